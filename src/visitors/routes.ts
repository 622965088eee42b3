import { defineRoutes } from '@/core/navigation';

export type VisitorRequestRoutes = {
  /** The id may be whatever text a scanned code holds. */
  VisitorDetails: { id: number | string };
  VisitorAccessHistory: undefined;
};

export type VisitorsTabRoutes = { VisitorsList: undefined };

/** Inside "VisitorsTab" and "requestsTab", and for those who have neither. */
export const visitorRequestRoutes = defineRoutes<VisitorRequestRoutes>({
  VisitorDetails: () => import('./screens/VisitorDetails'),
  VisitorAccessHistory: () => import('./screens/VisitorAccessHistory'),
});

/** Inside "VisitorsTab" alone. */
export const visitorsTabRoutes = defineRoutes<VisitorsTabRoutes>({
  VisitorsList: () => import('./screens/VisitorsList'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends VisitorRequestRoutes, VisitorsTabRoutes {}
  }
}
