/*
 * Defines the small signs of fields, rows and dialogs as rows of data for the shared drawing.
 * Those with `fill` take the caller's colour; those with `ink` keep their own.
 */
import { theme } from '@/core/theme/theme';
import { chevron, icon } from './Drawing';

// Signs within fields, buttons and rows
export const CalendarIcon = icon({ size: [24, 24], fill: theme.black, draw: 'calendar-week' });
/**
 * A chevron's weight follows its longer side: 0.12 × 10 = 1.2.
 */
export const DropdownChevronIcon = chevron('down', { size: [10, 6], ink: '#232425' });
export const FilterLinesIcon = icon({ size: [25, 24], fill: theme.black, draw: 'funnel-simple' });
export const FilterTriangleIcon = icon({ size: [25, 24], fill: theme.black, draw: 'funnel' });
export const StepperMinusIcon = icon({ size: [24, 24], ink: '#4F5154', draw: 'minus', weight: 2 });
/**
 * The default weight for 14 units would be about 1.1; a fixed 2 equals that of the minus.
 */
export const StepperPlusIcon = icon({
  size: [14, 14],
  ink: '#4F5154',
  draw: 'plus',
  view: [24, 24, 208, 208],
  weight: 2,
});
export const LocationPinIcon = icon({ size: [24, 24], fill: '#525451', draw: 'map-pin' });
export const BannerZoomIcon = icon({ size: [19, 18], ink: 'white', draw: 'corners-out' });
export const MenuRowChevronIcon = chevron('right', { size: [6, 10], ink: '#09121F' });
export const MenuLogoutIcon = icon({ size: [19, 20], ink: '#FF4242', draw: 'leave' });

// Answers of dialogs and strips
export const PopUpSuccessIcon = icon({
  size: [80, 80],
  ink: '#1EC27B',
  draw: [['circle-fill', undefined, 'white'], 'check-circle-fill'],
});
export const PopUpCancelIcon = icon({
  size: [80, 80],
  ink: '#FF4242',
  draw: [['circle-fill', undefined, 'white'], 'x-circle-fill'],
});
/**
 * The square view fits the width, 24 / 250, so the sign stands in the middle of the tall frame
 * with about 9 units free above and below. The white disc shows through wherever the sign is open.
 */
const notice = (ink: string) =>
  icon({
    size: [24, 42],
    ink,
    draw: [['circle-fill', undefined, 'white'], 'info-fill'],
    view: [3, 3, 250, 250],
  });
export const WarningErrorIcon = notice('#FF4242');
export const WarningSuccessIcon = notice('#007B8E');
