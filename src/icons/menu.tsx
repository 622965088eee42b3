/*
 * Declares the icons of the settings and profile menus and of the dashboards. Menu icons are
 * mostly slate and dashboard icons mostly in the theme's primary colour, usually as a fixed `ink`.
 * Icons with several layers place the smaller glyph by left, top, width and height in the units of
 * the drawing's frame.
 */
import { KivoColors } from '@/core/theme/palette';
import { theme } from '@/core/theme/theme';
import { icon } from './Drawing';

const { kivo_primary_main: primary } = KivoColors;
/**
 * A test expects an icon in this colour to be drawn in `kivo_primary_main`, so the theme and the
 * palette have to agree.
 */
const { primaryColor } = theme;
const slate = '#4F5154';

// Settings menu
export const FormSettingsIcon = icon({
  size: [21, 20],
  ink: slate,
  draw: 'note-pencil',
  view: [20, 12, 224, 224],
});
/**
 * The gear takes the lower right part of the frame, from 12.5 to 23.5 across and from 12 to 23
 * down.
 */
export const LeaseSettingsIcon = icon({
  size: [24, 24],
  ink: slate,
  draw: ['three-lines', ['gear-six', [12.5, 12, 11, 11]]],
});
export const ServiceSettingsIcon = icon({ size: [24, 24], ink: slate, draw: 'hammer' });
/**
 * Unlike its neighbours, it can be recoloured by `fill`; an empty string keeps the slate.
 */
export const CompanyProfileSettingsIcon = icon({
  size: [24, 24],
  fill: slate,
  skipsEmptyFill: true,
  draw: 'briefcase',
});
/**
 * An empty `takes` shuts out the caller's size and colour: with a width of 50 and a red `fill` it
 * still comes out 20 x 18 in slate.
 */
export const DirectoryIcon = icon({
  size: [20, 18],
  ink: slate,
  takes: [],
  draw: 'folders',
  view: [18, 32, 228, 192],
});
export const VisitorAccessIcon = icon({ size: [24, 24], ink: slate, draw: 'contacts-book' });
export const MarketplaceIcon = icon({ size: [24, 24], ink: slate, draw: 'storefront' });
export const ResetAccountIcon = icon({
  size: [20, 22],
  color: slate,
  draw: 'repeat',
  view: [20, 20, 216, 216],
});

/** My cars, in the profile menu. */
export const ParkingIcon = icon({ size: [24, 24], ink: '#657688', draw: 'car' });

// Manager dashboard
export const PaperIcon = icon({ size: [33, 34], ink: primaryColor, draw: 'file-text' });
export const ChatIcon = icon({ size: [30, 26], ink: primaryColor, draw: 'chats', view: [16, 20, 224, 224] });
/**
 * The sign is centred in the uneven frame, 7 + 19 + 7 = 33 across and 7.5 + 19 + 7.5 = 34 down.
 */
export const DollarInSquareIcon = icon({
  size: [33, 34],
  fill: primaryColor,
  draw: ['square', ['currency-dollar', [7, 7.5, 19, 19]]],
});
export const ReportsIcon = icon({ size: [24, 24], fill: primaryColor, draw: 'newspaper' });
export const DashboardCalenderIcon = icon({ size: [33, 34], ink: primaryColor, draw: 'calendar-blank' });
/**
 * The plus is placed in the box of 24, not in the size of 28: 6 + 12 + 6 = 24.
 */
export const AddSuggestionsIcon = icon({
  size: [28, 28],
  scaled: true,
  box: [24, 24],
  ink: primaryColor,
  draw: ['chat-circle', ['plus', [6, 6, 12, 12]]],
});

// Dashboard of owners and tenants
export const PlusInCircle = icon({ size: [27, 28], ink: primaryColor, draw: 'plus-circle' });
export const UserWithPlus = icon({ size: [26, 30], fill: primary, draw: 'person-plus' });
export const CalenderBookingIcon = icon({
  size: [26, 26],
  scaled: true,
  box: [27, 29],
  ink: primaryColor,
  draw: 'calendar-lines',
});
export const BookIcon = icon({
  size: [26, 26],
  scaled: true,
  box: [25, 28],
  ink: primaryColor,
  draw: 'labelled-book',
});
