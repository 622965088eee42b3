import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { settingsAccountRoutes } from '@/accounts/routes';
import { type Inside, navigateToScreen, type RouteTable } from '@/core/navigation';
import { announcementRoutes, eventCalendarRoutes } from '@/engagement/announcements/routes';
import { settingsSurveyRoutes } from '@/engagement/surveys/routes';
import { propertiesStackRoutes } from '@/properties/routes';
import { workflowRoutes } from '@/requests/routes';
import { parkingRoutes, visitorRequestRoutes, visitorsStackRoutes } from '@/visitors/routes';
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

type VisitorsRoute = keyof typeof visitorsStackRoutes;

/** `goTo` among the tab's first parameters names a screen that opens above the list, with these parameters. */
export function VisitorsStack() {
  const [first] = useState(useRoute().params as { goTo?: VisitorsRoute } | undefined);
  useEffect(() => {
    if (first?.goTo) navigateToScreen('VisitorsTab', { screen: first.goTo, params: first } as never);
  }, [first]);
  return <RouteStack routes={visitorsStackRoutes} />;
}

const accounting = notBuilt('AccountingScreen');
export const AccountingStack = stackOf(accounting);

const contacts = notBuilt('ContactTypes', 'ContactsList', 'ContactsTenantsList');
export const ContactsStack = stackOf(contacts);

const suggestions = notBuilt('Suggestions', 'SuggestionDetails');
export const SuggestionsStack = stackOf(suggestions);

export const EventCalendarStack = stackOf(eventCalendarRoutes);

const settings = {
  ...notBuilt('ListSettings', 'Suggestions', 'SetUpFaceID'),
  ...settingsAccountRoutes,
  ...settingsSurveyRoutes,
  ...parkingRoutes,
};
export const SettingsStack = stackOf(settings);

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      propertiesTab: Inside<typeof properties>;
      requestsTab: Inside<typeof requests>;
      VisitorsTab: Inside<typeof visitorsStackRoutes> | { goTo: VisitorsRoute };
      accountingTab: Inside<typeof accounting>;
      contactsTab: Inside<typeof contacts>;
      SuggestionsStack: Inside<typeof suggestions>;
      EventCalendarStack: Inside<typeof eventCalendarRoutes>;
      Settings: Inside<typeof settings>;
    }
  }
}
