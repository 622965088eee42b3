/*
 * Builds one stack out of a table that all roles share and a home table chosen by role. Owners and
 * tenants get the resident home, professionals get no home table, and everyone else gets the
 * manager home. The shared table also feeds the global navigation types, so a screen added to it
 * can be named as a target inside dashboardTab at once.
 */
import { dashboardReportRoutes } from '@/accounting/reports/routes';
import { recordingRoutes } from '@/accounting/routes';
import { signedInAccountRoutes } from '@/accounts/routes';
import { directoryRoutes } from '@/contacts/directory/routes';
import type { Inside } from '@/core/navigation';
import { isUserAnOwnerOrTenant, isUserAProfessional } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { attentionRoutes, type HomeRoutes, managerHomeRoutes, residentHomeRoutes } from '@/dashboards/routes';
import { announcementRoutes } from '@/engagement/announcements/routes';
import { offerListRoutes } from '@/engagement/offers/routes';
import { dashboardLeasingRoutes } from '@/leasing/routes';
import { propertyRoutes } from '@/properties/routes';
import { newRequestRoutes } from '@/requests/routes';
import { kitRoutes } from './kitRoutes';
import { RouteStack } from './RouteStack';
import { EventCalendarStack } from './stacks';

/**
 * For a professional this is the whole stack, and its first entry, from attentionRoutes, is where
 * the stack begins.
 */
const routes = {
  ...attentionRoutes,
  Offers: offerListRoutes.Offers,
  DirectoryList: directoryRoutes.DirectoryList,
  GoogleMap: kitRoutes.GoogleMap,
  NewProfile: signedInAccountRoutes.NewProfile,
  DocumentsList: propertyRoutes.DocumentsList,
  ...recordingRoutes,
  ...dashboardReportRoutes,
  ...dashboardLeasingRoutes,
  ...announcementRoutes,
  AssignToReq: newRequestRoutes.AssignToReq,
  EventCalendarStack,
};

/** The home of the user's role, and the screens that it opens. */
export function DashboardStack() {
  const role = useRole();
  const home = isUserAnOwnerOrTenant(role) ? residentHomeRoutes : managerHomeRoutes;
  // The home is spread first because a stack without an initial name begins at its first key.
  // Where both tables hold a name, the shared component wins but keeps the home's place in the
  // order.
  return <RouteStack routes={isUserAProfessional(role) ? routes : { ...home, ...routes }} />;
}

/**
 * The type joins the home tables with the shared one whatever the role, so the compiler accepts a
 * home screen that the present user's stack does not hold.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      dashboardTab: Inside<HomeRoutes & typeof routes>;
    }
  }
}
