/*
 * Joins the route tables of the feature areas into one stack for each tab or section, and declares
 * the parameters each stack accepts. Most stacks come straight from stackOf; the requests,
 * visitors and accounting tabs are written out because they first call useGoTo, which can open a
 * further screen when the tab mounts. Where tables are spread together, a later one wins over an
 * earlier one of the same name, and the first key decides which screen is in front.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { accountingStackRoutes, transactionRoutes } from '@/accounting/routes';
import { settingsAccountRoutes } from '@/accounts/routes';
import { contactRoutes } from '@/contacts/routes';
import { tenantsStackRoutes } from '@/contacts/tenants/routes';
import { type Destination, type Inside, navigateToScreen, type RouteTable } from '@/core/navigation';
import { UserRoles } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { announcementRoutes, eventCalendarRoutes } from '@/engagement/announcements/routes';
import { settingsSuggestionRoutes, suggestionRoutes } from '@/engagement/suggestions/routes';
import { settingsSurveyRoutes } from '@/engagement/surveys/routes';
import { propertiesLeasingRoutes } from '@/leasing/routes';
import { propertiesStackRoutes } from '@/properties/routes';
import {
  contactsRequestRoutes,
  newRequestRoutes,
  requestsTabRoutes,
  workflowRoutes,
} from '@/requests/routes';
import { feeRoutes } from '@/settings/fees/routes';
import { marketSettingsRoutes } from '@/settings/marketplace/routes';
import { moduleSettingsRoutes } from '@/settings/modules/routes';
import { providerRoutes } from '@/settings/providers/routes';
import { settingsRoutes } from '@/settings/routes';
import { serviceSettingsRoutes } from '@/settings/services/routes';
import { parkingRoutes, visitorRequestRoutes, visitorsStackRoutes } from '@/visitors/routes';
import { kitRoutes } from './kitRoutes';
import { RouteStack } from './RouteStack';

/**
 * Call this at module level only: each call makes a new component type, and one made during a
 * render would mount the stack anew and lose its screens.
 */
const stackOf = (routes: RouteTable) => () => <RouteStack routes={routes} />;

/** `goTo` among a tab's first parameters names a screen that opens above the list, with these parameters. */
function useGoTo(tab: 'requestsTab' | 'VisitorsTab' | 'accountingTab') {
  // State keeps the parameters of the first render, so later ones, such as those the effect below
  // sends to this same tab, don't set it off again.
  const [first] = useState(useRoute().params as { goTo?: string } | undefined);
  useEffect(() => {
    // With { goTo: 'EventDetails' } on requestsTab, this navigates to requestsTab with
    // EventDetails as the screen and hands it the whole first object, goTo included.
    if (first?.goTo) navigateToScreen(...([tab, { screen: first.goTo, params: first }] as Destination));
  }, [tab, first]);
}

const properties = {
  ...propertiesStackRoutes,
  ...propertiesLeasingRoutes,
};
export const PropertiesStack = stackOf(properties);

/**
 * GoogleMap and EventDetails are picked singly, so the other screens of their tables don't become
 * part of this stack.
 */
const requests = {
  ...requestsTabRoutes,
  ...newRequestRoutes,
  GoogleMap: kitRoutes.GoogleMap,
  ...workflowRoutes,
  ...visitorRequestRoutes,
  EventDetails: announcementRoutes.EventDetails,
};

export function Requests() {
  useGoTo('requestsTab');
  const role = useRole();
  // Initial parameters are keyed by route name, so only RequestsList receives the active tab:
  // NEIGHBORHOOD for service managers, HOME for any other role.
  const activeTab = role === UserRoles.ServiceManagers ? 'NEIGHBORHOOD' : 'HOME';
  return <RouteStack routes={requests} initialParams={{ RequestsList: { activeTab } }} />;
}

export function VisitorsStack() {
  useGoTo('VisitorsTab');
  return <RouteStack routes={visitorsStackRoutes} />;
}

export function AccountingStack() {
  useGoTo('accountingTab');
  return <RouteStack routes={accountingStackRoutes} />;
}

const contacts = {
  ...contactRoutes,
  ...tenantsStackRoutes,
  ...contactsRequestRoutes,
  ...transactionRoutes,
};
export const ContactsStack = stackOf(contacts);

export const SuggestionsStack = stackOf(suggestionRoutes);

export const EventCalendarStack = stackOf(eventCalendarRoutes);

const settings = {
  ...settingsRoutes,
  ...serviceSettingsRoutes,
  ...providerRoutes,
  ...moduleSettingsRoutes,
  ...feeRoutes,
  ...marketSettingsRoutes,
  ...settingsAccountRoutes,
  ...settingsSuggestionRoutes,
  ...settingsSurveyRoutes,
  ...parkingRoutes,
};
export const SettingsStack = stackOf(settings);

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      propertiesTab: Inside<typeof properties>;
      /**
       * The goTo form belongs to the three tabs that call useGoTo. Its type is the keys of that
       * tab's own table, so a name the stack doesn't hold fails type checking.
       */
      requestsTab: Inside<typeof requests> | { goTo: keyof typeof requests };
      VisitorsTab: Inside<typeof visitorsStackRoutes> | { goTo: keyof typeof visitorsStackRoutes };
      accountingTab: Inside<typeof accountingStackRoutes> | { goTo: keyof typeof accountingStackRoutes };
      contactsTab: Inside<typeof contacts>;
      SuggestionsStack: Inside<typeof suggestionRoutes>;
      EventCalendarStack: Inside<typeof eventCalendarRoutes>;
      Settings: Inside<typeof settings>;
    }
  }
}
