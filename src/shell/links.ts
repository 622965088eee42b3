import { useEffect } from 'react';
import { extractRequestType } from '@/core/format';
import { navigateToScreen } from '@/core/navigation';
import { useAppSelector } from '@/core/store/store';
import { initialLink, onLink } from '@/device/links';

const createRequest = 'AddMainRequestsType';

/** Whoever writes a link chooses its text: only routes that need nothing else can be opened by it. */
const openedByLink = new Set([
  createRequest,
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
  'LeasesList',
  'MarketStack',
  'MyAllDues',
]);

const routeOf = (link: string | null) => (link ? extractRequestType(link) : null);

/** Follows the links that reach the application, once the user has accepted the terms. */
export function useLinks() {
  const isAllowed = useAppSelector(state => state.user.privacyPolicyAccepted);

  useEffect(() => {
    if (!isAllowed) return;
    initialLink().then(
      link => {
        if (routeOf(link) === createRequest) navigateToScreen(createRequest);
      },
      cause => console.log('Error fetching initial URL:', cause),
    );
    return onLink(link => {
      const route = routeOf(link);
      if (route && openedByLink.has(route)) navigateToScreen(route);
    });
  }, [isAllowed]);
}
