import { useEffect } from 'react';
import BrandConfig from '@/core/config/tenant';
import { extractRequestType } from '@/core/format';
import { logFailure } from '@/core/log';
import {
  ADD_MAIN_REQUEST_TYPE,
  type Destination,
  navigateIfThere,
  navigateWhenReady,
  type RouteName,
  type RouteParams,
} from '@/core/navigation';
import { destinationOf, readAgain } from '@/core/pushRouting';
import { useAppSelector, useRole } from '@/core/store/store';
import { initialLink, onLink } from '@/device/links';

type PlainRoute = { [Name in RouteName]: undefined extends RouteParams[Name] ? Name : never }[RouteName];

/** Whoever writes a link chooses its text: only routes that need nothing else can be opened by it. */
const openedByLink = [
  ADD_MAIN_REQUEST_TYPE,
  'Tabs',
  'dashboardTab',
  'OffersTab',
  'VisitorsTab',
  'propertiesTab',
  'requestsTab',
  'accountingTab',
  'contactsTab',
  'Settings',
  'NewProfile',
  'SuggestionsStack',
  'EventCalendarStack',
  'DirectoryList',
  'FacilitiesList',
  'Bookings',
  'FacilitiesBookingsHistory',
  'Offers',
  'ExpiringLease',
  'OverdueReceipts',
  'LeasesList',
  'MarketStack',
  'MoveIn',
  'MyAllDues',
  'MyParking',
  'ReportScreen',
  'OwnerStatementReport',
  'LeaseStatement',
  'MaintenanceRequests',
  'TenantStatement',
  'RentRoll',
  'PropertyExpenses',
  'MeasurePerformance',
] as const satisfies PlainRoute[];

/**
 * The platform's web address leads to the same places as the application's own scheme. The phones let it in with any
 * query, which messengers like to add.
 */
const routeOf = (link: string | null) =>
  link ? extractRequestType(link.replace(`${BrandConfig.webLink}/`, 'kivo://').replace(/[?#].*/, '')) : null;

/** Follows the links that reach the application, once the user has accepted the terms. */
export function useLinks() {
  const isAllowed = useAppSelector(state => state.user.privacyPolicyAccepted);

  useEffect(() => {
    if (!isAllowed) return;
    // At every sign-in of this run: the link says what the phone was opened for.
    initialLink().then(link => {
      if (routeOf(link) === ADD_MAIN_REQUEST_TYPE) navigateIfThere(ADD_MAIN_REQUEST_TYPE);
    }, logFailure);
    return onLink(link => {
      const route = openedByLink.find(name => name === routeOf(link));
      if (route) navigateWhenReady(...([route] as Destination));
    });
  }, [isAllowed]);
}

/** Shows what an opened push message is about, as soon as there is a screen that may show it. */
export function useOpenedMessage() {
  const { notification, privacyPolicyAccepted } = useAppSelector(state => state.user);
  const role = useRole();

  useEffect(() => {
    const destination = privacyPolicyAccepted && notification && destinationOf(notification, role);
    if (!destination) return;
    readAgain(notification);
    return navigateWhenReady(...destination);
  }, [notification, privacyPolicyAccepted, role]);
}
