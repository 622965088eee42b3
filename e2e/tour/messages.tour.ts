// Where push messages and the notifications of the centre lead.
import { Platform } from 'react-native';
import { navigationRef, type RouteName } from '@/core/navigation';
import type { NotifyType } from '@/core/pushRouting';
import { queryClient } from '@/core/query';
import texts from '@/localization/texts/translation.ar.json';
import { inArabic } from '../../platform/common/words';
import { known } from '../../platform/known';
import { type Notification, notificationsOf } from '../../platform/notifications/records';
import { press, pressMessage, read } from './hands';
import { asMember } from './member';
import { type Person, platform } from './platform';
import { rest } from './time';
import { type Row, visit } from './walk';

/** The screen, and the request by which it reads the record. */
type Opening = [screen: RouteName, path: string];

/**
 * Looks the kind up in a table that is built anew for each notification, as the paths need its id.
 * A TRANSACTION about record 7 gives `TransactionOverview` and `/transactions/7`, whereas a
 * PAYMENT takes its transaction from `data` and not from the record it is about.
 */
function openingOf({ notify_type, about: [, id], data }: Notification): Opening {
  const visitDetails: Opening = ['MarketVisitDetailsScreen', `/marketplace/visits/${id}`];
  const openings: { [Kind in NotifyType]?: Opening } = {
    REQUEST: [
      data?.category_id === 4 ? 'ManagerRequestDetails' : 'RequestDetails',
      `/rf/users/requests/${id}`,
    ],
    VISITOR_ACCESS_REQUEST: ['VisitorDetails', `/rf/users/visitor-access/${id}`],
    PAYMENT: ['TransactionOverview', `/transactions/${data?.transaction_id}`],
    TRANSACTION: ['TransactionOverview', `/transactions/${id}`],
    lease: ['LeaseDetails', `/rf/leases/${id}`],
    FACILITY_BOOKING: ['BookingDetails', `/rf/bookings/${id}`],
    FORM: ['SurveyFormDetails', `/forms/${id}`],
    SUGGESTION: ['SuggestionDetails', `/suggestions/${id}`],
    OFFER: ['OfferDetails', `/offers/${id}`],
    OFFER_REQUEST: ['OfferDetails', `/offers/${id}`],
    ANNOUNCEMENT: ['EventDetails', `/rf/announcements/${id}`],
    scheduled_marketplace_visit: visitDetails,
    canceled_marketplace_visit: visitDetails,
    rejected_marketplace_visit: visitDetails,
    completed_marketplace_visit: visitDetails,
  };
  const opening = openings[notify_type];
  // The table may lack kinds, so one without an entry fails the test here instead of being passed
  // over.
  if (!opening) throw new Error(`The platform sends "${notify_type}", which opens nothing.`);
  return opening;
}

async function expectToOpen(notification: Notification, act: () => Promise<void>) {
  const [screen, path] = openingOf(notification);
  // Requests from before the press must not count as the reading of this record.
  platform.received.length = 0;
  // A record left in the cache could be shown without a request. Marking everything stale makes
  // the screen read it again, and `refetchType: 'none'` keeps the queries in use from sending
  // requests of their own at this point.
  void queryClient.invalidateQueries({ refetchType: 'none' });
  await act();
  // Compared as one pair, so that a failure shows both which screen is in front and whether the
  // record was requested.
  expect([navigationRef.getCurrentRoute()?.name, platform.requests(`GET ${path}`).length > 0]).toEqual([
    screen,
    true,
  ]);
}

/** The push service delivers every value as a text. */
const pushOf = ({ notify_type, about: [, id], data }: Notification) => ({
  data: Object.fromEntries(
    Object.entries({ notify_type, id, ...data }).map(([name, value]) => [name, `${value}`]),
  ),
});

/**
 * Matches the title alone or with a number after it, such as a title followed by " 3".
 */
const bell = new RegExp(`^${texts.notifications.title}( \\d+)?$`);

async function pressInCentre(notification: Notification) {
  // The phone draws only the first rows of a list.
  const { notifications } = platform.company;
  notifications.remove(...notifications.all());
  notifications.add(notification);
  // Unlike in `expectToOpen`, queries in use are fetched again at once, so the list holds the
  // single new notification before the bell is pressed.
  void queryClient.invalidateQueries({ queryKey: ['NOTIFICATIONS'] });
  await rest();
  await expectToOpen(notification, () => press(bell, inArabic(notification.title)));
  // `openAll` calls this in a loop, so each round has to end where the bell can be pressed again.
  await press('common.back');
}

/** It arrives while the one before it is in front. */
const pressPushed = (notification: Notification) =>
  expectToOpen(notification, () => pressMessage(pushOf(notification)));

/** The record of every notification can be read, and the newest of each kind is opened. */
async function openAll(reader: number, open: typeof pressInCentre) {
  const all = notificationsOf(platform.company, reader);
  for (const notification of all) await read(openingOf(notification)[1]);
  // A later entry replaces an earlier one with the same key, so after the reversal the first of
  // `all` wins. The screen is part of the key: requests with category 4 and other requests make
  // two entries, and both are opened. The map is complete before the first opening, because
  // `pressInCentre` clears the platform's notifications.
  const kinds = new Map(all.toReversed().map(one => [`${one.notify_type} ${openingOf(one)[0]}`, one]));
  // Without this, a reader who has no notifications would pass with nothing opened.
  expect(kinds.size).toBeGreaterThan(0);
  for (const notification of kinds.values()) await open(notification);
}

// The two ways are shared out between the phones. The centre is a window, which only an iPhone is particular about.
const way = Platform.OS === 'ios' ? pressInCentre : pressPushed;

const expectNoFaults = async (row: Row) => expect(await visit(row)).toEqual([]);

test.each<Person>([
  'admin',
  'accountAdmin',
  'manager',
  'owner',
  'tenant',
  'professional',
  'accountingManager',
  'leasingManager',
  'marketingManager',
  'serviceManager',
])('the messages of %s open their records', who =>
  expectNoFaults({ route: 'Tabs', who, steps: () => openAll(known.people[who], way) }),
);

test('the messages of a member open his visits', () =>
  expectNoFaults({
    route: 'MarketStack',
    who: 'signedOut',
    before: asMember,
    // The member goes through the centre on both systems, not by `way`.
    steps: () => openAll(known.members.regular, pressInCentre),
  }));

test('the kinds that name no record lead to a tab, or nowhere', () =>
  expectNoFaults({
    route: 'NewProfile',
    who: 'admin',
    async steps() {
      // The order matters, as all four arrive in one visit: the first two expect the screen on
      // which it began, so they come before the two that move on.
      for (const [notify_type, screen] of [
        ['SURVEY', 'NewProfile'],
        ['MARKETPLACE_BOOKING_PROEPRTY_NEW', 'NewProfile'],
        ['INVITATION', 'ContactTypes'],
        ['COMPLAINT', 'RequestsList'],
      ] as const) {
        await pressMessage({ data: { notify_type, id: '1' } });
        expect(navigationRef.getCurrentRoute()?.name).toBe(screen);
      }
    },
  }));
