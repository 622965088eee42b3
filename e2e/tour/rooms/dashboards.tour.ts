/*
 * Takes an admin through the guided tour and an owner through two unit handovers and a pull to
 * refresh, then opens the overdue receipts and expiring leases. The store, the query cache and the
 * platform's answers are prepared before the steps that depend on them. The pull is checked by
 * counting requests per path before and after it.
 */
import { queryClient } from '@/core/query';
import { setTourModalStatus } from '@/core/session';
import { store } from '@/core/store/store';
import { fill, press, propOf, routesInFront, see } from '../hands';
import { platform } from '../platform';
import { rest } from '../time';
import { walk } from '../walk';

/** A browser has no pull. A spinner that stays fails the row by itself. */
async function pullAsksForUnitsAndNews() {
  // The last three paths are listed to prove that a pull leaves them alone. Their order must match
  // the expected counts below.
  const paths = ['/rf/units', '/rf/announcements', '/rf/transactions', '/rf/users/agreements', '/forms'];
  const counts = () => paths.map(path => platform.requests(`GET ${path}`).length);
  const before = counts();
  // Calls the screen's own refresh handler, then waits for things to settle, as counting at once
  // could miss requests still to be sent.
  propOf<() => void>('onRefresh')();
  await rest();
  // Compares growth, not totals, since opening the screen may already have asked. Units going from
  // 1 to 2 requests gives 1, and agreements staying at 3 gives 0.
  expect(counts().map((count, index) => count - Number(before[index]))).toEqual([1, 1, 0, 0, 0]);
}

walk([
  {
    route: 'Dashboards',
    in: 'dashboardTab',
    who: 'admin',
    title: 'the guided tour',
    before: () => store.dispatch(setTourModalStatus(true)),
    press: ['dashboard.dashboardMenu.start', ...Array(7).fill('common.next')],
    // Start and seven presses of next come first, so a tour with more or fewer stages would not
    // arrive at this button.
    async steps() {
      await press('common.goToProperties');
      expect(routesInFront()).toContain('PropertiesList');
    },
  },
  {
    route: 'Dashboards',
    in: ['Tabs', 'dashboardTab'],
    who: 'owner',
    title: 'two handovers, and a pull',
    // The answers are ordered before the query is invalidated. The other way round, a new read
    // could still get the platform's usual agreements.
    before() {
      const data = [1, 2].map(id => ({ property_details: { id, name: `وحدة ${id}` } }));
      platform.order('GET /rf/users/agreements', { status: 200, body: { data } });
      platform.order('POST /rf/users/agreements', { status: 200, body: {} });
      void queryClient.invalidateQueries({ queryKey: ['OwnerHandoverAgreements'] });
    },
    // The ID number is typed once and serves both handovers. Agreeing to the first brings up unit
    // 2, agreeing to the second brings the welcome, and that is closed before the pull.
    async steps() {
      await fill('dashboard.ownerHandover.idNumber', '1098765432');
      await press('dashboard.ownerHandover.agree');
      see('وحدة 2');
      await press('dashboard.ownerHandover.agree');
      see('dashboard.ownerFlow.welcomeText');
      await press('dashboard.ownerFlow.close');
      await pullAsksForUnitsAndNews();
    },
  },
  { route: 'OverdueReceipts', in: 'dashboardTab', who: 'accountingManager' },
  { route: 'ExpiringLease', who: 'leasingManager', press: ['ExpiringLeases.expiredLeases'] },
]);
