import Svg from 'react-native-svg';
import BrandConfig from '@/core/config/tenant';
import { isUserAnOwnerOrTenant } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { theme } from '@/core/theme/theme';
import { type Area, Glyph, type GlyphName, given, type IconProps } from './Drawing';

type TabIconProps = IconProps & { size?: number; focused?: boolean };

type TabGlyph = {
  focused: GlyphName;
  idle: GlyphName;
  /** Place of the glyph, whatever the size of the frame. */
  at: Area;
  /** What the frame measures beyond the size that it is given. */
  wider?: number;
  taller?: number;
  /** While idle, the glyph takes the colour of the frame. */
  inherits?: boolean;
};

const activeColor = BrandConfig.customBottomTabs?.activeTabColor || KivoColors.kivo_primary_main;

function tabPicture(glyph: TabGlyph, { size = 30, color, focused = false, ...rest }: TabIconProps) {
  const { at, wider = 0, taller = 0, inherits = false } = glyph;
  const frame = {
    width: size + wider,
    height: size + taller,
    fill: focused ? (color ?? 'grey') : theme.tabInactiveColor,
    ...given(rest),
  };
  const idleColor = inherits ? String(frame.fill) : KivoColors.kivo_grey_400;

  return (
    <Svg {...frame}>
      <Glyph
        name={focused ? glyph.focused : glyph.idle}
        ink={focused ? activeColor : idleColor}
        at={at}
        view={[16, 16, 224, 224]}
      />
    </Svg>
  );
}

const tabIcon = (glyph: TabGlyph) => (props: TabIconProps) => tabPicture(glyph, props);

const home: TabGlyph = { focused: 'house-fill', idle: 'house', at: [0, 0.27, 18, 18.73] };
const overview: TabGlyph = { focused: 'tiles-fill', idle: 'tiles', at: [0, 0, 18, 18] };

/** Residents have a home, staff have an overview. */
export function DashboardIcon(props: TabIconProps) {
  const role = useRole();
  return tabPicture(isUserAnOwnerOrTenant(role) ? home : overview, props);
}

export const PropertiesIcon = tabIcon({
  focused: 'community-fill',
  idle: 'community',
  at: [0, 0, 20, 18],
  taller: 1,
});
/** A calculator: the accounting tab shows it. */
export const RequestsIcon = tabIcon({
  focused: 'calculator-fill',
  idle: 'calculator',
  at: [0, 0, 18, 20],
  wider: 1,
  taller: 1,
});
/** A hammer: the requests tab shows it. */
export const AccountingIcon = tabIcon({
  focused: 'hammer-fill',
  idle: 'hammer',
  at: [0.5, 0, 18.5, 21],
  taller: 2,
});
export const OffersIcon = tabIcon({
  focused: 'tag-fill',
  idle: 'tag',
  at: [0.41, 0.1, 20.8, 20.8],
  taller: 2,
  inherits: true,
});
export const VisitorsIcon = tabIcon({
  focused: 'contacts-book',
  idle: 'contacts-book',
  at: [3, 2, 21, 20],
  taller: 2,
});
export const ContactsIcon = tabIcon({
  focused: 'person-book-fill',
  idle: 'person-book',
  at: [0, 0, 18, 20],
  taller: 2,
});
