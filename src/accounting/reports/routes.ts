/*
 * Registers the report screens in two sets, each name paired with a function that imports its
 * screen when called. None of them takes parameters. "LeaseStatement" stands in both sets with a
 * different module behind it, so the screen that opens depends on the navigator the set is mounted
 * in.
 */
import { defineRoutes } from '@/core/navigation';

type Plain<Name extends string> = Record<Name, undefined>;

type ReportRoutes = Plain<'ReportScreen' | 'OwnerStatementReport' | 'LeaseStatement' | 'MaintenanceRequests'>;

type DashboardReportRoutes = Plain<
  'MeasurePerformance' | 'TenantStatement' | 'RentRoll' | 'LeaseStatement' | 'PropertyExpenses'
>;

export const reportRoutes = defineRoutes<ReportRoutes>({
  ReportScreen: () => import('./screens/ReportScreen'),
  OwnerStatementReport: () => import('./screens/OwnerStatementReport'),
  LeaseStatement: () => import('./screens/LeaseStatement'),
  MaintenanceRequests: () => import('./screens/MaintenanceRequests'),
});

/** Inside the tab "dashboardTab", where "LeaseStatement" names a form that sends nothing. */
export const dashboardReportRoutes = defineRoutes<DashboardReportRoutes>({
  MeasurePerformance: () => import('./screens/MeasurePerformance'),
  TenantStatement: () => import('./screens/forms/TenantStatement'),
  RentRoll: () => import('./screens/forms/RentRoll'),
  LeaseStatement: () => import('./screens/forms/LeaseStatement'),
  PropertyExpenses: () => import('./screens/forms/PropertyExpenses'),
});

declare global {
  namespace ReactNavigation {
    // An interface may inherit "LeaseStatement" twice only while both types agree, so its
    // parameters must change in both together.
    interface RootParamList extends ReportRoutes, DashboardReportRoutes {}
  }
}
