import { open, press, see } from '../hands';
import { type Row, walk } from '../walk';

const dashboard = { in: 'dashboardTab', who: 'admin' } as const;

walk([
  { route: 'ReportScreen', who: 'admin' },
  {
    route: 'LeaseStatement',
    who: 'leasingManager',
    // From the dashboard the name would open the form of that stack.
    before: () => open(['ReportScreen']),
    press: ['BulkUpload.Download'],
    steps: () => see('reports.leaseStatementContent.generateReport'),
  },
  { route: 'OwnerStatementReport', who: 'accountingManager', press: ['custom', /^المالك, /] },
  {
    route: 'MaintenanceRequests',
    who: 'serviceManager',
    press: [/^الحالة, /, /^الفئة, /, /^العقارات, /],
    steps: () => press('common.save', 'Preview'),
  },

  {
    ...dashboard,
    route: 'MeasurePerformance',
    who: 'accountingManager',
    press: ['performanceMeasure.requests', 'performanceMeasure.leases'],
  },
  ...(['TenantStatement', 'RentRoll', 'LeaseStatement'] as const).map(
    (route): Row => ({ ...dashboard, route }),
  ),
  { ...dashboard, route: 'PropertyExpenses', press: ['Expenses Categories', 'Download'] },
]);
