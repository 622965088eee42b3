/*
 * Builds the icons of notifications. Most come from `tile`, which centres a white glyph on a disc
 * that stays 32 wide whatever the tile's size; the two bells at the end are plain icons. The
 * glyph's white is an `ink`, so a caller cannot recolour it.
 */
import { type GlyphName, icon } from './Drawing';

/** A white glyph on a coloured disc, one for each kind of message. */
const tile = (draw: GlyphName, disc = '#FFD568', size = 32, glyph = 18) =>
  icon({
    size: [size, size],
    ink: 'white',
    draw: [
      ['disc-fill', [(size - 32) / 2, (size - 32) / 2, 32, 32], disc],
      [draw, [(size - glyph) / 2, (size - glyph) / 2, glyph, glyph]],
    ],
  });

/**
 * With the defaults the disc starts at 0 and the glyph at (32 - 18) / 2 = 7.
 */
export const NotfBellIcon = tile('bell-fill');
export const NotfAnnouncemtIcon = tile('megaphone-fill');
export const NotfSurveyIcon = tile('note-pencil-fill', '#FF8484');
export const TransactionNotificationsIcon = tile('card-check-fill');
/**
 * `undefined` keeps the default disc colour and size. The larger glyph starts at (32 - 23) / 2 =
 * 4.5.
 */
export const FacilityNotificationsIcon = tile('facility-fill', undefined, undefined, 23);
export const VisitorAccessNotificationIcon = tile('contacts-book-fill');
export const OffersNotificationIcon = tile('tag-fill');
export const SuggestionsNotificationIcon = tile('chat-centered-fill');
export const HomeRequestNotificationIcon = tile('house-fill');
export const FileWithTimeIcon = tile('page-clock-fill');
export const NotificationBookingSubmittedIcon = tile('calendar-dots-fill');
export const NotificationBookingAcceptedIcon = tile('calendar-check-fill');
export const NotificationBookingCanclledIcon = tile('calendar-x-fill');
/**
 * A tile of 33 moves the disc to 0.5 and the glyph to 7.5, and neither grows.
 */
export const SuccessfullyScheduledIcon = tile('calendar-dots-fill', undefined, 33);
export const CompletedVisitIcon = tile('calendar-check-fill', undefined, 33);
export const RejectedVisitIcon = tile('calendar-x-fill', undefined, 33);

export const BellIcon = icon({ size: [24, 24], ink: '#525451', draw: 'bell' });
/**
 * Black until the caller gives a `fill`.
 */
export const NotfBellFilledMainColorIcon = icon({ size: [80, 80], fill: 'black', draw: 'bell-fill' });
