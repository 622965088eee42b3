import { queryClient } from '@/core/query';
import { setTourModalStatus } from '@/core/session';
import { store } from '@/core/store/store';
import { fill, press, routesInFront, see } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

walk([
  {
    route: 'Dashboards',
    in: 'dashboardTab',
    who: 'admin',
    title: 'the guided tour',
    before: () => store.dispatch(setTourModalStatus(true)),
    press: ['dashboard.dashboardMenu.start', ...Array(7).fill('common.next')],
    async steps() {
      await press('common.goToProperties');
      expect(routesInFront()).toContain('PropertiesList');
    },
  },
  {
    route: 'Dashboards',
    in: ['Tabs', 'dashboardTab'],
    who: 'owner',
    title: 'two handovers',
    before() {
      const data = [1, 2].map(id => ({ property_details: { id, name: `وحدة ${id}` } }));
      platform.order('GET /rf/users/agreements', { status: 200, body: { data } });
      platform.order('POST /rf/users/agreements', { status: 200, body: {} });
      void queryClient.invalidateQueries({ queryKey: ['OwnerHandoverAgreements'] });
    },
    async steps() {
      await fill('dashboard.ownerHandover.idNumber', '1098765432');
      await press('dashboard.ownerHandover.agree');
      see('وحدة 2');
      await press('dashboard.ownerHandover.agree');
      see('dashboard.ownerFlow.welcomeText');
      await press('dashboard.ownerFlow.close');
    },
  },
  { route: 'OverdueReceipts', in: 'dashboardTab', who: 'accountingManager' },
  { route: 'ExpiringLease', who: 'leasingManager', press: ['ExpiringLeases.expiredLeases'] },
]);
