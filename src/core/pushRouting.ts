import type { QueryKey } from '@tanstack/react-query';
import { i18n } from '@/localization/i18n';
import { AlertHelper } from './alerts';
import { type Destination, ScreenNames } from './navigation';
import { ability, isUserAProfessional, UserRoles } from './permissions';
import { queryClient } from './query';
import { store } from './store/store';
import type { PushPayload } from './store/userState';

export const Notifications_Notify_Type = {
  SCHEDULED_MARKETPLACE_VISIT: 'scheduled_marketplace_visit',
  CANCELED_MARKETPLACE_VISIT: 'canceled_marketplace_visit',
  REJECTED_MARKETPLACE_VISIT: 'rejected_marketplace_visit',
  COMPLETED_MARKETPLACE_VISIT: 'completed_marketplace_visit',
} as const;

export type NotifyType =
  | (typeof Notifications_Notify_Type)[keyof typeof Notifications_Notify_Type]
  | 'COMPLAINT'
  | 'VISITOR_ACCESS_REQUEST'
  | 'REQUEST'
  | 'PAYMENT'
  | 'TRANSACTION'
  | 'lease'
  | 'FACILITY_BOOKING'
  | 'FORM'
  | 'INVITATION'
  | 'SUGGESTION'
  | 'OFFER'
  | 'OFFER_REQUEST'
  | 'SURVEY'
  | 'ANNOUNCEMENT'
  | 'MARKETPLACE_BOOKING_PROEPRTY_NEW'
  | 'MARKETPLACE_BOOKING_PROEPRTY_CANCELED'
  | 'MARKETPLACE_BOOKING_PROEPRTY_APPROVED';

type Leads = (data: PushPayload, role?: string | null) => Destination | null;

const visitDetails: Leads = ({ id, is_market_place }) =>
  isSet(is_market_place) ? ['MarketVisitDetailsScreen', { id }] : null;

/** A visitor request opens above the list of the requests tab, for those who have that tab. */
export const visitorDetailsOf = (id: number | string): Destination =>
  ability.can('VIEW', 'REQUEST_TAB')
    ? ['requestsTab', { screen: 'VisitorDetails', params: { id }, initial: false }]
    : ['VisitorDetails', { id }];

const offerDetails: Leads = ({ id, offer_id, category }) => {
  const offer = offer_id || id;
  return offer ? ['OfferDetails', { id: offer, selectedCategory: category }] : null;
};

/** Flags and ids arrive as texts, numbers or truth values. */
const isSet = (value: unknown) => Boolean(value) && value !== '0' && value !== 'false';

// A map, because the kind comes from outside and may be any word.
const destinations = new Map<unknown, Leads>(
  Object.entries<Leads>({
    scheduled_marketplace_visit: visitDetails,
    canceled_marketplace_visit: visitDetails,
    rejected_marketplace_visit: visitDetails,
    completed_marketplace_visit: visitDetails,
    COMPLAINT: () => ['requestsTab'],
    VISITOR_ACCESS_REQUEST: ({ id }) => visitorDetailsOf(id ?? ''),
    REQUEST: ({ id, category_id }) => [
      Number(category_id) === 4 ? 'ManagerRequestDetails' : 'RequestDetails',
      { requestID: id ?? '' },
    ],
    PAYMENT: ({ transaction_id }) =>
      isSet(transaction_id) ? ['TransactionOverview', { transactionId: transaction_id ?? '' }] : null,
    TRANSACTION: ({ id = '' }) => ['TransactionOverview', { transactionId: id }],
    lease: ({ id }) => [ScreenNames.LeaseDetails, { id: id ?? '' }],
    FACILITY_BOOKING: ({ id }) => ['BookingDetails', { id }],
    FORM: ({ id }) => ['SurveyFormDetails', { formID: id }],
    INVITATION: data => ['contactsTab', { screen: 'ContactTypes', params: { item: data } }],
    SUGGESTION: data => ['SuggestionsStack', { screen: 'SuggestionDetails', params: { suggestion: data } }],
    OFFER: offerDetails,
    OFFER_REQUEST: offerDetails,
    // Professionals have the requests tab alone.
    ANNOUNCEMENT: ({ id = '' }, role) => [
      isUserAProfessional(role) ? 'requestsTab' : 'dashboardTab',
      { screen: 'EventDetails', params: { id }, initial: false },
    ],
  } satisfies { [Kind in NotifyType]?: Leads }),
);

type Keys = (data: PushPayload) => QueryKey[];

const record =
  (name: string): Keys =>
  ({ id }) => [[name, id]];
const transaction = (id: PushPayload['id'] | null) => [
  ['TRANSACTIONS', { id }],
  ['PAYMENT', { id }],
];
const offer: Keys = ({ id, offer_id }) => [[`OFFERS-${offer_id || id}`]];
const visit = record('VISIT_DETAILS');

/** Where the cache keeps what the kinds speak of. */
const cached = new Map<unknown, Keys>(
  Object.entries<Keys>({
    scheduled_marketplace_visit: visit,
    canceled_marketplace_visit: visit,
    rejected_marketplace_visit: visit,
    completed_marketplace_visit: visit,
    VISITOR_ACCESS_REQUEST: record('VisitorRequestDetails'),
    REQUEST: record('RequestDetails'),
    PAYMENT: ({ transaction_id }) => transaction(transaction_id),
    TRANSACTION: ({ id }) => transaction(id),
    lease: record('lease_details'),
    FACILITY_BOOKING: record('BookingDetails'),
    FORM: record('forms'),
    SUGGESTION: record('suggestions-query'),
    OFFER: offer,
    OFFER_REQUEST: offer,
    ANNOUNCEMENT: record('EventDetails'),
  } satisfies { [Kind in NotifyType]?: Keys }),
);

/** As the lists bring them, so that a record is in the cache once, and its screen stays as it is. */
function withNumbers(data: PushPayload): PushPayload {
  const { id, offer_id, transaction_id } = data;
  return {
    ...data,
    id: Number(id) || id,
    offer_id: Number(offer_id) || offer_id,
    transaction_id: Number(transaction_id) || transaction_id,
  };
}

/** The record has changed since it was read, and its screen may be in front already. */
export function readAgain(data: PushPayload) {
  const keys = cached.get(data.notify_type)?.(withNumbers(data)) ?? [];
  for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey });
}

/** Where a message leads, or null when it leads nowhere. */
export const destinationOf = (data: PushPayload, role?: string | null) =>
  destinations.get(data.notify_type)?.(withNumbers(data), role) ?? null;

type RoutedMessage = { type?: string | null; data?: PushPayload | null };

/** Goes where a pressed item of the notification centre leads. */
export function handleNotificationNavigation(
  message: RoutedMessage | null | undefined,
  navigate: (...to: Destination) => void,
  isMarket = false,
) {
  const data = withNumbers(message?.data ?? {});
  if (data.notify_type === 'REQUEST' && message?.type === 'ReAssignRequestNotification') {
    AlertHelper.showError('', i18n.t('notifications.reassigned'));
    return;
  }
  const { role } = store.getState().user.data ?? {};
  readAgain(data);
  // All but administrators read an announcement where they are.
  if (data.notify_type === 'ANNOUNCEMENT' && role !== UserRoles.Admin) {
    return navigate('EventDetails', { id: data.id ?? '' });
  }
  const destination = destinationOf(isMarket ? { ...data, is_market_place: true } : data, role);
  if (destination) navigate(...destination);
}
