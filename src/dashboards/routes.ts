import { defineRoutes } from '@/core/navigation';

/** The first screen of the dashboard tab. The signed-in stack gives this name to the tab's whole stack. */
export type HomeRoutes = { Dashboards: undefined };

export const managerHomeRoutes = defineRoutes<HomeRoutes>({
  Dashboards: () => import('./screens/DashboardMenu'),
});

export const residentHomeRoutes = defineRoutes<HomeRoutes>({
  Dashboards: () => import('./screens/DashboardOwner'),
});

type AttentionRoutes = { ExpiringLease: undefined; OverdueReceipts: undefined };

export const attentionRoutes = defineRoutes<AttentionRoutes>({
  ExpiringLease: () => import('./screens/ExpiringLease'),
  OverdueReceipts: () => import('./screens/OverdueReceipts'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HomeRoutes, AttentionRoutes {}
  }
}
