import { type NavigationProp, StackActions } from '@react-navigation/native';
import { navigateToScreen, navigationRef, type RouteParams } from '@/core/navigation';
import { ability, isUserAnOwnerOrTenant } from '@/core/permissions';
import { store } from '@/core/store/store';

// The screens that raise a request also open for those who have no requests tab, and so no list.

const hasTab = () => ability.can('VIEW', 'REQUEST_TAB');

type ListParams = RouteParams['RequestsList'];

export function showSubcategories(params: RouteParams['RequestsType']) {
  if (hasTab()) navigateToScreen('requestsTab', { screen: 'RequestsType', params, initial: false });
  else navigateToScreen('RequestsType', params);
}

/** Leaves nothing in the tab but a fresh list, and above it the details of the request, if one is named. */
export function resetToRequestsList(params?: ListParams, requestID?: number) {
  if (hasTab()) {
    const details = requestID ? [{ name: 'RequestDetails', params: { requestID } }] : [];
    navigateToScreen('requestsTab', { state: { routes: [{ name: 'RequestsList', params }, ...details] } });
  } else {
    if (navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop());
    if (requestID) navigateToScreen('RequestDetails', { requestID });
  }
}

/** Where a saved form leads. A message's screen that has come above it meanwhile stays there. */
export function leaveForRequestsList(
  navigation: NavigationProp<RouteParams>,
  ...to: Parameters<typeof resetToRequestsList>
) {
  if (navigation.isFocused()) resetToRequestsList(...to);
  else navigation.dispatch(StackActions.popToTop());
}

/** Only residents have the visitors tab. */
export function showVisitorForm() {
  const { role, visitor_access_enabled } = store.getState().user.data ?? {};
  if (isUserAnOwnerOrTenant(role) && visitor_access_enabled && ability.can('VIEW', 'visitorAccess')) {
    navigateToScreen('VisitorsTab', { screen: 'VisitorAddNewAccess', initial: false });
  } else navigateToScreen('VisitorAddNewAccess');
}
