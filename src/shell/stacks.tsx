import { settingsAccountRoutes } from '@/accounts/routes';
import type { Inside, RouteTable } from '@/core/navigation';
import { announcementRoutes, eventCalendarRoutes } from '@/engagement/announcements/routes';
import { settingsSurveyRoutes } from '@/engagement/surveys/routes';
import { propertiesStackRoutes } from '@/properties/routes';
import { workflowRoutes } from '@/requests/routes';
import { visitorRequestRoutes, visitorsTabRoutes } from '@/visitors/routes';
import { notBuilt } from './notBuilt';
import { RouteStack } from './RouteStack';

const stackOf = (routes: RouteTable) => () => <RouteStack routes={routes} />;

const properties = {
  ...propertiesStackRoutes,
  ...notBuilt('MoveOut', 'RentalContracts', 'AddRentalContracts'),
};
export const PropertiesStack = stackOf(properties);

const requests = {
  ...notBuilt('RequestsList', 'AddMainRequestsType', 'AddNewRequest'),
  ...workflowRoutes,
  ...visitorRequestRoutes,
  EventDetails: announcementRoutes.EventDetails,
};
export const Requests = stackOf(requests);

const visitors = { ...visitorsTabRoutes, ...visitorRequestRoutes, ...notBuilt('VisitorAddNewAccess') };
export const VisitorsStack = stackOf(visitors);

const accounting = notBuilt('AccountingScreen');
export const AccountingStack = stackOf(accounting);

const contacts = notBuilt('ContactTypes', 'ContactsList', 'ContactsTenantsList');
export const ContactsStack = stackOf(contacts);

const suggestions = notBuilt('Suggestions', 'SuggestionDetails');
export const SuggestionsStack = stackOf(suggestions);

export const EventCalendarStack = stackOf(eventCalendarRoutes);

const settings = {
  ...notBuilt('ListSettings', 'Suggestions', 'SetUpFaceID', 'MyParking'),
  ...settingsAccountRoutes,
  ...settingsSurveyRoutes,
};
export const SettingsStack = stackOf(settings);

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      propertiesTab: Inside<typeof properties>;
      requestsTab: Inside<typeof requests>;
      VisitorsTab: Inside<typeof visitors>;
      accountingTab: Inside<typeof accounting>;
      contactsTab: Inside<typeof contacts>;
      SuggestionsStack: Inside<typeof suggestions>;
      EventCalendarStack: Inside<typeof eventCalendarRoutes>;
      Settings: Inside<typeof settings>;
    }
  }
}
