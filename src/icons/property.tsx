/*
 * Declares the icons for buildings, units and communities, grouped by the place that shows them.
 * Several icons share a glyph and differ in size or in whether the caller may recolour them, so
 * two that look alike are not always interchangeable. Icons with a `fill` accept another colour,
 * while those with an `ink`, which includes all the unit and community details, keep theirs.
 */
import { KivoColors } from '@/core/theme/palette';
import { chevron, icon } from './Drawing';

const { kivo_primary_main: primary, kivo_grey_400 } = KivoColors;
/**
 * Fixed colour of the unit facts on the cards.
 */
const dark = '#003748';
const grey = '#969798';

// Buildings and places
export const BuildingIcon = icon({ size: [18, 14], fill: grey, draw: 'buildings', view: [8, 16, 240, 208] });
/**
 * Drawn just like `BuildingsIconInUnitDetails`, with the same glyph, size and view, but this one
 * accepts a caller's `fill`.
 */
export const OneBuildingIcon = icon({
  size: [18, 16],
  fill: grey,
  draw: 'building',
  view: [16, 16, 224, 224],
});
export const SubTypeIcon = icon({ size: [14, 15], fill: grey, draw: 'house-bar', view: [24, 20, 208, 208] });
export const PropertyIcon = icon({
  size: [20, 18],
  fill: '#525451',
  draw: 'community',
  view: [12, 20, 232, 216],
});
export const HouseIcon = icon({ size: [18, 18], fill: kivo_grey_400, draw: 'house-window' });
/**
 * The pin is drawn in a narrow box of 18 x 23, while the icon takes up a square of 24 in the
 * layout.
 */
export const LocationIcon = icon({ size: [24, 24], box: [18, 23], fill: '#525451', draw: 'map-pin' });
export const FacilityIcon = icon({ size: [26, 25], ink: primary, draw: 'property-sign' });
/**
 * The gear is centred across the house, 7 + 10 + 7 = 24, and sits low in it, from 9.5 to 19.5 of
 * 25.
 */
export const SettingsInHomeIcon = icon({
  size: [24, 25],
  ink: grey,
  draw: ['house-simple', ['gear-six', [7, 9.5, 10, 10]]],
});

// Facts of a unit on the marketplace's cards
export const SharpIcon = icon({ size: [18, 18], ink: dark, draw: 'hash-straight' });
export const DollarInCircleIcon2 = icon({ size: [19, 18], ink: dark, draw: 'currency-circle-dollar' });
export const BedIcon = icon({ size: [18, 18], ink: dark, draw: 'bed' });
export const BathWashingIcon = icon({ size: [18, 18], ink: dark, draw: 'bathtub' });

// Details of a unit
export const BuildingsIconInUnitDetails = icon({
  size: [18, 16],
  ink: grey,
  draw: 'building',
  view: [16, 16, 224, 224],
});
export const HomeIconInUnitDetails = icon({ size: [18, 18], ink: grey, draw: 'house' });
/**
 * The white ground is listed first so that it lies under the pin; in the other order it would
 * cover the pin's lines. `undefined` gives the ground no place of its own, and its white is set
 * apart from the grey `ink`.
 */
export const MarkerIconInUnitDetails = icon({
  size: [18, 18],
  ink: grey,
  draw: [['ground-fill', undefined, 'white'], 'map-pin'],
});
export const CommunityIconInUnitDetails = icon({
  size: [18, 18],
  ink: grey,
  draw: [['ground-fill', undefined, 'white'], 'community'],
});
export const BuildingIconInUnitDetails = icon({
  size: [18, 14],
  ink: grey,
  draw: 'building-office',
  view: [8, 32, 240, 192],
});
export const CalenderIconInUnitDetails = icon({
  size: [14, 16],
  ink: grey,
  draw: 'calendar-days',
  view: [24, 12, 208, 216],
});
export const RulerIcon = icon({ size: [18, 18], ink: grey, draw: 'set-square' });
export const RoomIcon = icon({ size: [18, 18], ink: grey, draw: 'door-open' });
/**
 * The smaller relative of the menu's `DollarInSquareIcon`, with its own placement: 3.5 + 11 + 3.5
 * = 18.
 */
export const DollarInSquare = icon({
  size: [18, 18],
  ink: grey,
  draw: ['square', ['currency-dollar', [3.5, 3.5, 11, 11]]],
});

// Details of a community
export const MarkerIcon = icon({ size: [12, 12], ink: primary, draw: 'map-pin-fill' });
/**
 * The filled glyph at 12, where the building icons above use outlined ones at 18.
 */
export const UnitsIcon = icon({ size: [12, 12], ink: primary, draw: 'building-fill' });
export const CurrencyIcon = icon({ size: [18, 18], ink: grey, draw: 'banknotes' });
export const FlagIcon = icon({ size: [18, 18], ink: grey, draw: 'flag' });

/** The mark of the country picker. */
export const ChevronDownIcon = chevron('down', { size: [8, 5], ink: '#525451' });
