/*
 * Covers what belongs to the application as a whole: the maintenance, map and not-found screens,
 * the tabs by role, and how taps and pressed messages are handled. The last three rows guard
 * behaviour across screens, so they drive the application with `pressTwice`, `roll` and
 * `pressMessage`.
 */
import { known } from '../../../platform/known';
import { open, press, pressMessage, pressTwice, roll, routesInFront, see, signIn } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

walk([
  { route: 'Maintenance', who: 'signedOut' },
  { route: 'Maintenance', who: 'admin' },
  { route: 'PageNotFoundScreen', who: 'admin' },
  { route: 'GoogleMap', who: 'admin', params: { prevScreenName: 'Tabs' } },

  { route: 'requestsTab', who: 'professional' },
  { route: 'accountingTab', who: 'accountingManager' },
  { route: 'contactsTab', who: 'leasingManager' },

  {
    route: 'LeaseDetails',
    who: 'admin',
    title: 'a double tap asks, and answers nothing',
    params: { id: known.leases.active },
    async steps() {
      // The second tap must not land on the confirmation that the first one opens: the question
      // still stands, and no deletion has been sent.
      await pressTwice('leasing.deleteLease', 'common.yes');
      see('common.yes');
      expect(platform.requests(`DELETE /rf/leases/${known.leases.active}`)).toEqual([]);
    },
  },
  {
    route: 'LeasesList',
    who: 'admin',
    title: 'a tap stops the rolling list, and the next one opens its row',
    async steps() {
      // The list has to be moving before the taps: the first is spent on stopping it, and the
      // second opens the lease.
      roll();
      await pressTwice('viewDetails', 'viewDetails');
      expect(routesInFront()).toContain('LeaseDetails');
    },
  },

  {
    route: 'Tabs',
    who: 'admin',
    title: 'a pressed message is no matter of the next person',
    async steps() {
      // A complaint leads to the requests tab. After the logout the tenant must land on the
      // dashboard, which shows that the message was not kept for the next sign-in.
      await pressMessage({ data: { notify_type: 'COMPLAINT' } });
      expect(routesInFront()).toContain('requestsTab');
      await open(['NewProfile']);
      await press('newProfile.logout');
      await signIn('tenant');
      expect(routesInFront()).toContain('dashboardTab');
    },
  },
]);
