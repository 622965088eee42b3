import { walk } from '../walk';

walk([
  { route: 'OverdueReceipts', in: 'dashboardTab', who: 'accountingManager' },
  { route: 'ExpiringLease', who: 'leasingManager', press: ['ExpiringLeases.expiredLeases'] },
]);
