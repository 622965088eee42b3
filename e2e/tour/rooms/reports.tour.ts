/*
 * Opens the report screens, both from the main stack and from the dashboard tab, and presses their
 * filters and downloads. The performance charts get a check of their own: the vertical rules must
 * stand where the points are drawn in a mirrored layout.
 */
import { open, press, see } from '../hands';
import { shownViews } from '../phone/views';
import { type Row, walk } from '../walk';

/**
 * Spread first into a row, so that a later key wins: `MeasurePerformance` is visited by the
 * leasing manager, not by the admin.
 */
const dashboard = { in: 'dashboardTab', who: 'admin' } as const;

/** In Arabic the library turns the lines of a chart round, and leaves their rules as they are. */
function rulesMeetPoints() {
  // Gathers one numeric prop from the shown views of a type, with 'Android' dropped from the type
  // so that one name fits both phones. A missing, zero or non-numeric value turns into an empty
  // array, which `flatMap` removes.
  const places = (type: string, name: string) =>
    shownViews().flatMap(
      view => (view.type.replace('Android', '') === type && Number(view.props[name])) || [],
    );
  const width = Math.max(...places('RNSVGSvgView', 'bbWidth'));
  // Mirrors the points: in a chart 300 wide, a circle at 40 counts as 260, and a rule is expected
  // at 260.
  const points = places('RNSVGCircle', 'cx').map(x => width - x);
  // Without this, a screen with no chart would pass, since two empty sets are equal.
  expect(points).not.toEqual([]);
  // Sets, because several circles or lines may share one x and their order does not matter.
  expect(new Set(places('RNSVGLine', 'x1'))).toEqual(new Set(points));
}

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
    who: 'leasingManager',
    press: ['performanceMeasure.requests', 'performanceMeasure.leases', 'performanceMeasure.financial'],
    steps: rulesMeetPoints,
  },
  ...(['TenantStatement', 'RentRoll', 'LeaseStatement'] as const).map(
    (route): Row => ({ ...dashboard, route }),
  ),
  { ...dashboard, route: 'PropertyExpenses', press: ['Expenses Categories', 'Download'] },
]);
