/*
 * Joins the route tables of the features into one stack, which Main puts inside its drawer, and
 * checks at compile time that each declared route name has a place. The tables entryRoutes and
 * welcomeRoutes are imported as types, so their names count in that check without their code being
 * loaded from here. The component reads from the store whether the terms are accepted and picks
 * the first screen by that. Its two hooks live as long as this stack does, so they start after
 * Main has applied the user's rules.
 */
import { useTranslation } from 'react-i18next';
import { reportRoutes } from '@/accounting/reports/routes';
import { signedInAccountingRoutes } from '@/accounting/routes';
import { signedInAccountRoutes, type welcomeRoutes } from '@/accounts/routes';
import { directoryRoutes } from '@/contacts/directory/routes';
import { contactRoutes, signedInContactRoutes } from '@/contacts/routes';
import { tenantRoutes } from '@/contacts/tenants/routes';
import BrandConfig from '@/core/config/tenant';
import type { RouteName, RouteParams } from '@/core/navigation';
import { useAppSelector } from '@/core/store/store';
import { attentionRoutes } from '@/dashboards/routes';
import { announcementRoutes } from '@/engagement/announcements/routes';
import { offerRoutes } from '@/engagement/offers/routes';
import { surveyRoutes } from '@/engagement/surveys/routes';
import { facilityRoutes } from '@/facilities/routes';
import { leasingRoutes } from '@/leasing/routes';
import { marketAccountRoutes, marketCatalogueRoutes } from '@/marketplace/routes';
import { propertyRoutes } from '@/properties/routes';
import { newRequestRoutes, workflowRoutes } from '@/requests/routes';
import { parkingRoutes, signedInVisitorRoutes } from '@/visitors/routes';
import { DashboardStack } from './DashboardStack';
import { kitRoutes } from './kitRoutes';
import { useLinks, useOpenedMessage } from './links';
import { publicRoutes } from './publicRoutes';
import { RouteStack } from './RouteStack';
import type { entryRoutes } from './rooms';
import { EventCalendarStack, SettingsStack, SuggestionsStack } from './stacks';
import { Tabs } from './Tabs';

/**
 * A later spread replaces an earlier entry of the same name, so the order matters as soon as two
 * tables share a key. ExpiringLease, MarketVisitDetailsScreen and PropertyDetailsScreen are taken
 * singly, without the rest of their tables.
 */
const routes = {
  Tabs,
  Dashboards: DashboardStack,
  ...publicRoutes,
  ...kitRoutes,
  ...signedInAccountRoutes,
  ...propertyRoutes,
  ...contactRoutes,
  ...signedInContactRoutes,
  ExpiringLease: attentionRoutes.ExpiringLease,
  ...tenantRoutes,
  ...directoryRoutes,
  ...announcementRoutes,
  ...leasingRoutes,
  EventCalendarStack,
  ...surveyRoutes,
  ...reportRoutes,
  ...newRequestRoutes,
  ...workflowRoutes,
  ...facilityRoutes,
  ...signedInAccountingRoutes,
  ...signedInVisitorRoutes,
  ...parkingRoutes,
  MarketVisitDetailsScreen: marketAccountRoutes.MarketVisitDetailsScreen,
  PropertyDetailsScreen: marketCatalogueRoutes.PropertyDetailsScreen,
  ...offerRoutes,
  SuggestionsStack,
  Settings: SettingsStack,
};

/**
 * Gathers the names that some route accepts as its nested screen parameter, so a screen inside
 * another navigator counts as mounted through that navigator's declaration. A route without such a
 * parameter adds nothing to the union.
 */
type Within = { [Name in RouteName]: Extract<RouteParams[Name], { screen?: unknown }>['screen'] }[RouteName];
type Mounted = Within | keyof typeof routes | keyof typeof entryRoutes | keyof typeof welcomeRoutes;

/** An error here names the routes that are declared, but that no navigator shows. */
void ({} satisfies Record<Exclude<RouteName, Mounted>, never>);

/** The screens that are opened from anywhere in the signed-in application. */
export function AppScreens() {
  const { t } = useTranslation();
  const isAccepted = useAppSelector(state => state.user.privacyPolicyAccepted);
  useLinks();
  useOpenedMessage();

  // A missing or false acceptance starts at Policies with olduser true; an accepted user starts at
  // Tabs. The parameters are handed over in both cases, with olduser false once the terms are
  // accepted.
  return (
    <RouteStack
      routes={routes}
      initialRouteName={isAccepted ? 'Tabs' : 'Policies'}
      initialParams={{
        Policies: {
          title: t('drawer.termsAndConditions'),
          url: BrandConfig.termsAndConditions,
          olduser: !isAccepted,
        },
      }}
    />
  );
}
