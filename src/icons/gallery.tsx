/*
 * Lays out the icon modules as sheets for the gallery, one for each group. Every export of a
 * module is treated as a component, so anything that isn't one has to be taken out first.
 */
import type { ComponentType } from 'react';
import { Text, View } from 'react-native';
import * as amenities from './amenities';
import * as brandShapes from './brandShapes';
import * as car from './CarParkingIcon';
import * as controls from './controls';
import ErrorIllustration from './ErrorIllustration';
import * as emptyStates from './emptyStates';
import * as update from './ForceUpdateSvg';
import * as general from './general';
import * as marketplace from './marketplace';
import * as menu from './menu';
import * as notifications from './notifications';
import * as property from './property';
import * as stepper from './stepper';
import * as tabs from './tabs';

type Size = { width?: number; height?: number };

/** These have no size of their own, or one that no screen uses. */
const sizes: Record<string, Size> = {
  CloseIcon: { width: 24, height: 24 },
  StatusChartIcon: { width: 24, height: 24 },
};

/**
 * Each ground with the colour of the captions on it; the icons themselves aren't told of it.
 */
const grounds = { '#FFFFFF': '#525451', '#2E3032': '#FFFFFF' };

/**
 * Returns a component, which the gallery mounts itself. An icon without an entry in `sizes` gets
 * no properties, as spreading undefined adds none.
 */
const sheet = (icons: Record<string, ComponentType<Size>>) => () =>
  Object.entries(grounds).map(([backgroundColor, color]) => (
    <View
      key={backgroundColor}
      style={{ backgroundColor, flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 12 }}
    >
      {Object.entries(icons).map(([name, Icon]) => (
        <View key={name} style={{ alignItems: 'center', justifyContent: 'flex-end', gap: 4 }}>
          <Icon {...sizes[name]} />
          <Text style={{ color, fontSize: 9 }}>{name}</Text>
        </View>
      ))}
    </View>
  ));

/**
 * `getArrow` is called as a plain function; mounted directly, it would receive the properties
 * object as its argument.
 */
const { getArrow, ...marketplaceIcons } = marketplace;
/**
 * The suffix keeps these keys apart from the plain tabs, which they would otherwise replace when
 * both are spread into one sheet.
 */
const focused = Object.entries(tabs).map(([name, Tab]) => [`${name}, focused`, () => <Tab focused />]);

/** Every icon at its own size, on a light and on a dark ground. */
const iconSheet = {
  controls: sheet(controls),
  general: sheet({ ...general, ...car }),
  property: sheet(property),
  menu: sheet(menu),
  notifications: sheet(notifications),
  stepper: sheet(stepper),
  tabs: sheet({ ...tabs, ...Object.fromEntries(focused) }),
  marketplace: sheet({ ...marketplaceIcons, getArrow: () => getArrow() }),
  amenities: sheet(amenities),
  emptyStates: sheet({ ...emptyStates, ...update, ErrorIllustration }),
  brandShapes: sheet(brandShapes),
};

/**
 * The keys are the values that `only` accepts: `?page=icons&only=tabs` shows just the tabs.
 */
export default iconSheet;
