/*
 * Declares icons as module constants, each built once by `icon` or `chevron` from a natural size,
 * a glyph and a colour rule. A colour under `fill` or `color` is a default that the caller's
 * property of that name replaces, while a colour under `ink` stays whatever the caller passes.
 * `box` sets the coordinates of the drawing when they differ from the size on screen. Theme
 * colours are read as the module loads, so an icon keeps the value found then.
 */
import { Path } from 'react-native-svg';
import { KivoColors } from '@/core/theme/palette';
import { theme } from '@/core/theme/theme';
import { chevron, icon } from './Drawing';

/**
 * `primary` is only a shorter local name; the grey keeps its palette name.
 */
const { kivo_primary_main: primary, kivo_grey_400 } = KivoColors;

// Actions
export const PenIcon = icon({ size: [18, 18], fill: '#525451', draw: 'pencil-simple' });
/**
 * Red by `ink`, so a caller's `fill` cannot recolour it.
 */
export const TrashIcon = icon({ size: [20, 20], ink: '#FF4242', draw: 'trash' });
export const PlusIcon = icon({ size: [18, 18], fill: 'white', draw: 'plus' });
/**
 * Layers are painted in order, the disc before the plus. The plus sits in the middle: 7 + 18 + 7 =
 * 32. Its white is set on the layer itself, so a caller's `fill` is meant for the disc.
 */
export const PlusInCircleSolid = icon({
  size: [32, 32],
  fill: primary,
  draw: ['disc-fill', ['plus', [7, 7, 18, 18], '#fff']],
});
/**
 * Drawn in a frame of 48 and shown at 144, so a unit of the drawing covers three on screen. A
 * caller that gives 20 x 20 shrinks the whole cross with it.
 */
export const CloseIcon = icon({
  size: [144, 144],
  box: [48, 48],
  ink: theme.black,
  draw: 'x',
  view: [32, 32, 192, 192],
  weight: 3.5,
});
export const CloseIconSmall = icon({ size: [24, 25], ink: '#09121F', draw: 'x' });
/**
 * An empty string as `fill` counts as no colour here and leaves the white default. The marketplace
 * module exports a `CrossIcon` too, whose colour is fixed, so the import path decides which rule
 * applies.
 */
export const CrossIcon = icon({
  size: [30, 30],
  box: [24, 24],
  fill: '#FFFFFF',
  skipsEmptyFill: true,
  draw: 'x',
});
/**
 * The frame of 36 is shown at 30, so the caret comes out at five sixths of its drawn size. The
 * marketplace module has another `ArrowRight`, which is recoloured through `color`.
 */
export const ArrowRight = icon({
  size: [30, 30],
  box: [36, 36],
  fill: '#09121F',
  skipsEmptyFill: true,
  draw: 'caret-right',
});
export const ViewAllRightArrow = chevron('right', {
  size: [8, 8],
  box: [5, 7],
  fill: kivo_grey_400,
  skipsEmptyFill: true,
});
export const SearchIcon = icon({ size: [21, 21], ink: '#969798', draw: 'magnifying-glass' });
export const ShareIcon = icon({ size: [14, 14], fill: theme.primaryColor, draw: 'arrow-square-out' });
export const ZoomIcon = icon({ size: [19, 16], ink: 'white', draw: 'corners-out' });
export const UploadIcon = icon({ size: [24, 24], ink: '#657688', draw: 'cloud-arrow-up' });
/**
 * `takes` limits the caller to the colour: a width of 50 is ignored and the icon stays 25 x 24,
 * while a `fill` of red is used.
 */
export const DownloadReceiptIcon = icon({
  size: [25, 24],
  fill: '#008EA5',
  skipsEmptyFill: true,
  takes: ['fill'],
  draw: 'download-simple',
});
export const ClipboardIcon = icon({ size: [24, 24], ink: primary, draw: 'copy' });
export const CopyToClipboard = icon({ size: [9, 9], ink: '#7F8184', draw: 'copy' });
export const TickIcon = icon({ size: [24, 24], ink: primary, draw: 'checks' });
/**
 * The frame of 24 is shown at 18, three quarters of its size.
 */
export const CenterLocationIcon = icon({ size: [18, 18], box: [24, 24], ink: '#0F0F0F', draw: 'gps-fix' });
/**
 * The code sits in the middle of the corner marks: 8 + 20 + 8 = 36. The outer array lists the
 * layers; the inner one is a single layer with its place.
 */
export const QRIcon = icon({
  size: [36, 36],
  ink: '#fff',
  draw: ['corners-out', ['qr-code', [8, 8, 20, 20]]],
});

// Dialogs and notices
export const XIconInCircle = icon({ size: [67, 68], ink: '#FF4242', draw: 'x-circle-fill' });
/**
 * `rigid` leaves out the view box, so the artwork never scales. A caller's 20 x 20 changes the
 * frame alone, and the check keeps the dimensions it has at 80.
 */
export const TickInCircle = icon({
  size: [80, 80],
  rigid: true,
  ink: '#1EC27B',
  draw: 'check-circle-fill',
});
export const ExclamationInCircle = icon({
  size: [67, 68],
  fill: theme.primaryColor,
  draw: 'info-fill',
});
export const ExclamationInCircleHollow = icon({ size: [13, 13], ink: '#FFC225', draw: 'warning-circle' });
export const InfoIcon = icon({
  size: [68, 68],
  fill: primary,
  skipsEmptyFill: true,
  draw: 'info-fill',
});
/**
 * The white disc comes first and so lies under the glyph, which keeps the background from showing
 * through the glyph's gaps.
 */
export const IconSR = icon({
  size: [24, 25],
  ink: primary,
  draw: [['circle-fill', undefined, 'white'], 'info-fill'],
});

// Times and statuses
export const StarIcon = icon({
  size: [24, 24],
  fill: KivoColors.rating_orange,
  // The outline is stroked in the same colour as the fill to round the points. A stroke of 2
  // reaches 1 beyond the path, so the top tip at 2.6 ends at 1.6, still inside the frame of 24.
  draw: ink => (
    <Path
      d="M12 2.6l2.8 6.1 6.7.8-5 4.5 1.4 6.6-5.9-3.3-5.9 3.3L7.5 14l-5-4.5 6.7-.8z"
      fill={ink}
      stroke={ink}
      strokeWidth={2}
      strokeLinejoin="round"
    />
  ),
});
export const HistoryIcon = icon({ size: [24, 24], ink: theme.black, draw: 'history' });
export const ClockIcon = icon({ size: [24, 25], fill: '#008EA5', draw: 'clock' });
export const CalenderIconWithTick = icon({ size: [24, 24], ink: '#969798', draw: 'calendar-check' });
export const EventCalenderIcon = icon({
  size: [25, 27],
  scaled: true,
  box: [27, 29],
  color: theme.primaryColor,
  draw: 'calendar-dots',
});
/**
 * Without a `size` there is no natural width or height, so the caller has to give both. Being
 * rigid, the drawing does not follow them.
 */
export const StatusChartIcon = icon({ box: [18, 18], rigid: true, color: '#969798', draw: 'chart-line' });

// Documents
export const PDFIcon = icon({ size: [24, 24], fill: '#232425', draw: 'file-pdf' });
export const ExcelIcon = icon({ size: [24, 24], ink: '#232425', draw: 'file-xls' });
export const FileIcon = icon({ size: [19, 22], fill: primary, draw: 'file' });
/**
 * The same glyph and view as `TwoPapersIcon`, but here the caller may change the colour. The view
 * of 168 x 240 has nearly the proportions of the frame, 0.70 for both.
 */
export const DocumentsIcon = icon({
  size: [23, 33],
  fill: kivo_grey_400,
  draw: 'pages',
  view: [46, 8, 168, 240],
});
export const TwoPapersIcon = icon({ size: [23, 33], ink: '#004256', draw: 'pages', view: [46, 8, 168, 240] });
export const PaperNoteIcon = icon({ size: [20, 21], ink: '#525451', draw: 'note' });
export const HandoverIcon = icon({ size: [70, 70], ink: primary, draw: 'signed-page' });
export const LeaseStatementIcon = icon({ size: [24, 24], ink: '#525451', draw: 'two-items' });

// People, money, work
export const UserWithTick = icon({ size: [19, 22], ink: '#525451', draw: 'person-check' });
export const FamilyIcon = icon({ size: [20, 21], ink: '#525451', draw: 'three-people' });
export const MailIcon = icon({ size: [20, 20], ink: primary, draw: 'letter' });
export const MessageIcon = icon({ size: [22, 19], ink: '#008EA5', draw: 'chats' });
export const PhoneIconOutline = icon({ size: [14, 14], ink: theme.primaryColor, draw: 'phone' });
export const WhatsUpIcon = icon({ size: [15, 16], fill: 'black', draw: 'whatsapp-logo' });
/**
 * Green by `ink` and so fixed, while the black variant above takes a caller's `fill`.
 */
export const WhatsUpIconGreen = icon({ size: [24, 24], ink: '#1EC27B', draw: 'whatsapp-logo' });
export const LanguageIcon = icon({ size: [20, 20], fill: '#657688', draw: 'globe' });
export const DollarInCircleIcon = icon({ size: [16, 16], ink: '#4F5154', draw: 'currency-circle-dollar' });
export const WalletIcon = icon({ size: [20, 19], ink: '#525451', draw: 'wallet' });
/**
 * Two names in the array are two layers over the same frame, not a glyph and its place.
 */
export const BankCardIcon = icon({ size: [34, 34], ink: '#969798', draw: ['card', 'band-fill'] });
export const Briefcase = icon({ size: [20, 21], ink: '#525451', draw: 'briefcase' });
export const HammerIcon = icon({ size: [19, 21], ink: '#525451', draw: 'hammer' });
export const DisabledFavIcon = icon({ size: [14, 13], ink: '#E3E3E3', draw: 'heart-fill' });
