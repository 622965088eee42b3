import { recordingRoutes } from '@/accounting/routes';
import { signedInAccountRoutes } from '@/accounts/routes';
import type { Inside } from '@/core/navigation';
import { isUserAProfessional } from '@/core/permissions';
import { useAppSelector } from '@/core/store/store';
import { announcementRoutes } from '@/engagement/announcements/routes';
import { offerListRoutes } from '@/engagement/offers/routes';
import { propertyRoutes } from '@/properties/routes';
import { newRequestRoutes } from '@/requests/routes';
import { kitRoutes } from './kitRoutes';
import { notBuilt } from './notBuilt';
import { RouteStack } from './RouteStack';
import { EventCalendarStack } from './stacks';

const home = notBuilt('Dashboards');

const routes = {
  ...notBuilt(
    'ContractDetails',
    'ExpiringLease',
    'OverdueReceipts',
    'MoveOut',
    'ReviewMoveOut',
    'TenantStatement',
    'RentRoll',
    'LeaseStatement',
    'PropertyExpenses',
    'DirectoryList',
    'ViewDirectory',
    'LeasesMoveOut',
    'MeasurePerformance',
  ),
  Offers: offerListRoutes.Offers,
  GoogleMap: kitRoutes.GoogleMap,
  NewProfile: signedInAccountRoutes.NewProfile,
  DocumentsList: propertyRoutes.DocumentsList,
  ...recordingRoutes,
  ...announcementRoutes,
  AssignToReq: newRequestRoutes.AssignToReq,
  EventCalendarStack,
};

/** The home of the user's role, and the screens that it opens. */
export function DashboardStack() {
  const role = useAppSelector(state => state.user.data?.role);
  return <RouteStack routes={isUserAProfessional(role) ? routes : { ...home, ...routes }} />;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      dashboardTab: Inside<typeof home & typeof routes>;
    }
  }
}
