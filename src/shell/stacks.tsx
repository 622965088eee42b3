import { settingsAccountRoutes } from '@/accounts/routes';
import type { RouteTable } from '@/core/navigation';
import { propertiesStackRoutes } from '@/properties/routes';
import { notBuilt } from './notBuilt';
import { RouteStack } from './RouteStack';

const stackOf = (routes: RouteTable) => () => <RouteStack routes={routes} />;

export const PropertiesStack = stackOf(propertiesStackRoutes);

export const Requests = stackOf(
  notBuilt(
    'RequestsList',
    'AddMainRequestsType',
    'RequestDetails',
    'ManagerRequestDetails',
    'AddNewRequest',
    'EventDetails',
    'VisitorDetails',
  ),
);

export const VisitorsStack = stackOf(notBuilt('VisitorsList', 'VisitorAddNewAccess', 'VisitorDetails'));

export const AccountingStack = stackOf(notBuilt('Accounting'));

export const ContactsStack = stackOf(notBuilt('ContactTypes', 'ContactsList', 'ContactsTenantsList'));

export const SuggestionsStack = stackOf(notBuilt('SuggestionsList', 'SuggestionDetails'));

export const EventCalendarStack = stackOf(notBuilt('EventCalendar'));

export const SettingsStack = stackOf({
  ...notBuilt('ListSettings', 'Suggestions', 'SetUpFaceID', 'MyParking'),
  ...settingsAccountRoutes,
});
