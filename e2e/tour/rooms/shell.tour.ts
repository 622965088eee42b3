import { open, press, pressMessage, routesInFront, signIn } from '../hands';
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
    route: 'Tabs',
    who: 'admin',
    title: 'a pressed message is no matter of the next person',
    async steps() {
      await pressMessage({ data: { notify_type: 'COMPLAINT' } });
      expect(routesInFront()).toContain('requestsTab');
      await open(['NewProfile']);
      await press('newProfile.logout');
      await signIn('tenant');
      expect(routesInFront()).toContain('dashboardTab');
    },
  },
]);
