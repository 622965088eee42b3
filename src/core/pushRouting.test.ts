/*
 * Checks where a push message leads, both as a computed destination and as a call to `navigate`.
 * The table cases ask `destinationOf` directly, while the later ones press an item through
 * `handleNotificationNavigation`. Permissions and the alert's drop-down are shared state, so the
 * cases that depend on them set them first.
 */
import { languageReady } from '@/localization/i18n';
import { AlertHelper } from './alerts';
import { updateAbility } from './permissions';
import { destinationOf, handleNotificationNavigation } from './pushRouting';
import { store } from './store/store';

test.each([
  [{ notify_type: 'REQUEST', id: '5', category_id: '4' }, 'ManagerRequestDetails', { requestID: 5 }],
  [{ notify_type: 'REQUEST', id: 5, category_id: 1 }, 'RequestDetails', { requestID: 5 }],
  [{ notify_type: 'PAYMENT', transaction_id: '9' }, 'TransactionOverview', { transactionId: 9 }],
  [{ notify_type: 'OFFER_REQUEST', id: 3 }, 'OfferDetails', { id: 3 }],
  [
    { notify_type: 'completed_marketplace_visit', id: 8, is_market_place: '1' },
    'MarketVisitDetailsScreen',
    { id: 8 },
  ],
])('%p leads to %s', (data, route, params) => {
  // `toEqual` passes over undefined fields, so the offer's absent `selectedCategory` does no harm
  // here.
  expect(destinationOf(data)).toEqual([route, params]);
});

// `constructor` would be found on a plain object; the map doesn't know it. The flag `'0'` is a
// truthy text, yet counts as unset.
test.each([
  {},
  { notify_type: 'SURVEY' },
  { notify_type: 'constructor' },
  { notify_type: 'PAYMENT' },
  { notify_type: 'completed_marketplace_visit', id: 8, is_market_place: '0' },
])('%p leads nowhere', data => {
  expect(destinationOf(data)).toBeNull();
});

test('a visitor request opens in the requests tab, or by itself for those without one', () => {
  const message = { notify_type: 'VISITOR_ACCESS_REQUEST', id: '2' };
  updateAbility([{ action: 'VIEW', subject: 'REQUEST_TAB' }]);
  expect(destinationOf(message)).toEqual([
    'requestsTab',
    { screen: 'VisitorDetails', params: { id: 2 }, initial: false },
  ]);
  // An empty list withdraws the tab's permission granted above.
  updateAbility([]);
  expect(destinationOf(message)).toEqual(['VisitorDetails', { id: 2 }]);
});

test('a request that has gone to somebody else is told, not opened', async () => {
  await languageReady;
  const alert = jest.fn();
  const navigate = jest.fn();
  // Stands in for the drop-down, so that the error can be counted.
  AlertHelper.setDropDown({ alertWithType: alert });
  handleNotificationNavigation(
    { type: 'ReAssignRequestNotification', data: { notify_type: 'REQUEST', id: 1 } },
    navigate,
  );
  expect(alert).toHaveBeenCalledTimes(1);
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  ['Admins', 'dashboardTab'],
  ['Tenants', 'EventDetails'],
])('an announcement that %s press in the centre leads to %s', (role, route) => {
  const navigate = jest.fn();
  // Holds for one read of the store, the one that looks up the role.
  jest.spyOn(store, 'getState').mockReturnValueOnce({ user: { data: { role } } } as never);
  handleNotificationNavigation({ data: { notify_type: 'ANNOUNCEMENT', id: 7 } }, navigate);
  // Compares the whole list of calls, so a second navigation would fail too.
  expect(navigate.mock.calls).toEqual([[route, expect.anything()]]);
});

// Missing data is treated as an empty message, whose kind has no destination.
test.each([undefined, null, {}, { data: null }])('a press on the message %p opens nothing', message => {
  const navigate = jest.fn();
  handleNotificationNavigation(message, navigate);
  expect(navigate).not.toHaveBeenCalled();
});
