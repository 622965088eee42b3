/*
 * Declares the marketplace's icons with the shared `icon` and `chevron` builders, plus `getArrow`,
 * which picks a chevron by reading direction. Some names, such as `CrossIcon`, `SearchIcon` and
 * `ArrowRight`, also exist among the general icons with other sizes or colour rules, so the import
 * path matters.
 */
import { Circle } from 'react-native-svg';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL } from '@/core/theme/scale';
import { chevron, type IconProps, icon } from './Drawing';

const { kivo_primary_main: primary } = KivoColors;
/**
 * The default of three of the four tab icons; being a `fill`, it gives way to the caller's colour.
 */
const faint = '#B6B6B6';

// Tabs
export const HomeTabIcon = icon({ size: [25, 24], fill: '#008EA5', draw: 'house' });
export const CalenderTabIcon = icon({ size: [25, 24], fill: faint, draw: 'calendar-day' });
export const HeartTabIcon = icon({ size: [25, 24], fill: faint, draw: 'heart' });
export const CoinTabIcon = icon({ size: [21, 20], fill: faint, draw: 'currency-circle-dollar' });

// Buttons
export const SharedIcon = icon({ size: [24, 25], ink: '#232425', draw: 'share-network' });
export const CrossIcon = icon({ size: [30, 30], box: [24, 24], ink: '#FFFFFF', draw: 'x' });
export const OutlineHeart = icon({ size: [24, 24], fill: KivoColors.kivo_grey_300, draw: 'heart' });
export const FilledHeart = icon({
  size: [24, 24],
  ink: KivoColors.kivo_system_error_main,
  draw: 'heart-fill',
  view: [8, 8, 240, 240],
});
export const HeartOutlineIcon = icon({ size: [16, 17], fill: primary, draw: 'heart' });
export const LocationMapIcon = icon({ size: [16, 17], fill: primary, draw: 'pinned-map' });

// Chevrons
export const ArrowLeftHeaderIcon = chevron('left', { size: [8, 14], fill: KivoColors.kivo_grey_1000 });
/**
 * Listens to `color` alone: given a red `fill` and a blue `color`, it is drawn blue.
 */
export const ArrowLeft = chevron('left', { size: [8, 14], color: primary });
/**
 * The two chevrons differ in natural size, so `getArrow` without properties gives 6 x 10 in
 * left-to-right layouts and 8 x 14 in right-to-left ones.
 */
export const ArrowRight = chevron('right', { size: [6, 10], color: primary });

/** The chevron that points to the end of a line of text. */
export const getArrow = (props?: IconProps) => (IS_RTL ? ArrowLeft : ArrowRight)(props);

// Pages
/** The dot of a page; without a colour it takes the one around it. */
export const CircleIcon = icon({
  size: [12, 12],
  box: [24, 24],
  fill: 'black',
  color: 'black',
  // The dot spans 2 to 22 in the frame of 24; shown at 12, it is 10 wide.
  draw: ink => <Circle cx={12} cy={12} r={10} fill={ink} />,
});
export const SearchIcon = icon({ size: [24, 24], ink: '#969798', draw: 'magnifying-glass' });
export const SpecificationYearbuilt = icon({ size: [18, 18], ink: '#969798', draw: 'calendar-days' });
/**
 * The wide view fits the frame: 392 / 256 and 1567 / 1024 are both about 1.53.
 */
export const NoDataPaymentIcon = icon({
  size: [140, 140],
  box: [1567, 1024],
  ink: KivoColors.kivo_primary_84,
  draw: 'no-payments',
  view: [0, 0, 392, 256],
  weight: 22,
});
