/*
 * Picks the icon for a notification by looking its kind up in a table, and draws the plain bell
 * for whatever the table doesn't hold.
 */
import type { NotifyType } from '@/core/pushRouting';
import {
  CompletedVisitIcon,
  FacilityNotificationsIcon,
  FileWithTimeIcon,
  HomeRequestNotificationIcon,
  NotfAnnouncemtIcon,
  NotfBellIcon,
  NotfSurveyIcon,
  NotificationBookingAcceptedIcon,
  NotificationBookingCanclledIcon,
  NotificationBookingSubmittedIcon,
  OffersNotificationIcon,
  RejectedVisitIcon,
  SuccessfullyScheduledIcon,
  SuggestionsNotificationIcon,
  TransactionNotificationsIcon,
  VisitorAccessNotificationIcon,
} from '@/icons/notifications';

/**
 * The keys must match the kinds letter for letter, including case and spelling, or the bell
 * appears instead. The table is partial, so a kind in NotifyType may go without an entry, and
 * several kinds may share an icon.
 */
const icons: { [Kind in NotifyType]?: typeof NotfBellIcon } = {
  ANNOUNCEMENT: NotfAnnouncemtIcon,
  SURVEY: NotfSurveyIcon,
  FACILITY_BOOKING: FacilityNotificationsIcon,
  TRANSACTION: TransactionNotificationsIcon,
  PAYMENT: TransactionNotificationsIcon,
  lease: FileWithTimeIcon,
  VISITOR_ACCESS_REQUEST: VisitorAccessNotificationIcon,
  OFFER: OffersNotificationIcon,
  SUGGESTION: SuggestionsNotificationIcon,
  REQUEST: HomeRequestNotificationIcon,
  MARKETPLACE_BOOKING_PROEPRTY_NEW: NotificationBookingSubmittedIcon,
  MARKETPLACE_BOOKING_PROEPRTY_CANCELED: NotificationBookingCanclledIcon,
  MARKETPLACE_BOOKING_PROEPRTY_APPROVED: NotificationBookingAcceptedIcon,
  canceled_marketplace_visit: RejectedVisitIcon,
  rejected_marketplace_visit: RejectedVisitIcon,
  scheduled_marketplace_visit: SuccessfullyScheduledIcon,
  completed_marketplace_visit: CompletedVisitIcon,
};

/** The icon of a kind of notification. */
export function renderIconByNotificationType(kind?: string | null) {
  // The cast only satisfies the type checker. Null, undefined or an unknown kind finds no entry at
  // run time and falls through to the bell.
  const Icon = icons[kind as NotifyType] ?? NotfBellIcon;
  return <Icon />;
}
