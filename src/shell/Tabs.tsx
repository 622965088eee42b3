/*
 * Turns the user's role, permissions and data into a list of tab names, then renders a bottom tab
 * navigator with a screen for each of them. The tabs table feeds it all: its keys make the TabName
 * type and set the order of the bar, and its entries give the screen and icon. A professional gets
 * the same navigator with the bar hidden and requestsTab as its initial route, other users start
 * on dashboardTab. The brand's configuration may replace the active colour, the background and the
 * height.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type ComponentType, Suspense } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { leastBarHeight, StandsOnTabs } from '@/components/frame/freeEdges';
import { Text } from '@/components/Text';
import BrandConfig from '@/core/config/tenant';
import { useModulesManagement } from '@/core/modules';
import type { Inside, RouteParams } from '@/core/navigation';
import { AbilitySubjects, isUserAnOwnerOrTenant, isUserAProfessional, useAbility } from '@/core/permissions';
import { useAppSelector, useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { IS_ANDROID, rS, rV, rvMatch } from '@/core/theme/scale';
import { offerListRoutes } from '@/engagement/offers/routes';
import {
  AccountingIcon,
  ContactsIcon,
  DashboardIcon,
  OffersIcon,
  PropertiesIcon,
  RequestsIcon,
  VisitorsIcon,
} from '@/icons/tabs';
import { DashboardStack } from './DashboardStack';
import { AccountingStack, ContactsStack, PropertiesStack, Requests, VisitorsStack } from './stacks';

const Tab = createBottomTabNavigator<Pick<RouteParams, TabName>>();

/**
 * Each default applies by itself and only to an undefined field: a brand that sets just
 * activeTabColor keeps the white background and the computed height. Without customBottomTabs, all
 * three defaults hold.
 */
const {
  activeTabColor = KivoColors.kivo_primary_main,
  tabBackgroundColor = KivoColors.white,
  // A browser has no bar of its own below the tabs.
  customHight = Platform.OS === 'web' ? 68 : rvMatch(90, 100),
} = BrandConfig.customBottomTabs ?? {};

/** A glyph is drawn from the corner of its frame: one that is just as wide keeps it above its label. */
const tabs = {
  dashboardTab: { screen: DashboardStack, Icon: DashboardIcon, width: 18 },
  OffersTab: { screen: offerListRoutes.OffersTab, Icon: OffersIcon, width: 22 },
  VisitorsTab: { screen: VisitorsStack, Icon: VisitorsIcon, width: 27 },
  propertiesTab: { screen: PropertiesStack, Icon: PropertiesIcon, width: 20 },
  // The hammer and the receipt bear each other's names.
  requestsTab: { screen: Requests, Icon: AccountingIcon, width: 19 },
  accountingTab: { screen: AccountingStack, Icon: RequestsIcon, width: 18 },
  contactsTab: { screen: ContactsStack, Icon: ContactsIcon, width: 18 },
};

/**
 * Taken from the table's keys, so a new tab there also needs a rule in useTabNames before the
 * types agree.
 */
type TabName = keyof typeof tabs;

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Tabs: Inside<Record<TabName, unknown>>;
    }
  }
}

/** The tabs of this user, by role, rules and company modules. */
function useTabNames(role?: string | null): TabName[] {
  useModulesManagement();
  const ability = useAbility();
  const hasVisitors = useAppSelector(state => Boolean(state.user.data?.visitor_access_enabled));
  const canView = (subject: keyof typeof AbilitySubjects) => ability.can('VIEW', AbilitySubjects[subject]);
  const isResident = isUserAnOwnerOrTenant(role);

  // Offers and visitors need an owner or tenant besides the right to view them. Visitors also need
  // the flag in the user's data, where missing data counts as false.
  const shown: Record<TabName, boolean> = {
    dashboardTab: !isUserAProfessional(role),
    OffersTab: isResident && canView('OFFERS_SUBJECT'),
    VisitorsTab: isResident && hasVisitors && canView('VISITOR_ACCESS_REQUEST_SUBJECT'),
    propertiesTab: canView('PROPERTY_TAB_SUBJECT'),
    requestsTab: canView('REQUEST_TAB_SUBJECT'),
    accountingTab: canView('ACCOUNTING_TAB_SUBJECT'),
    contactsTab: canView('CONTACTS_TAB_SUBJECT'),
  };
  // Filtering the table's keys keeps their order: an owner who may view only offers and contacts
  // gets dashboardTab, OffersTab, contactsTab. Anyone but a professional has at least the
  // dashboard, so only a professional's list can come out empty.
  const names = (Object.keys(tabs) as TabName[]).filter(name => shown[name]);
  // A professional without any rights still finds the profile, and the way out.
  return names.length > 0 ? names : ['requestsTab'];
}

export function Tabs() {
  const { t } = useTranslation();
  const role = useRole();
  const names = useTabNames(role);
  const { bottom } = useSafeAreaInsets();
  const isProfessional = isUserAProfessional(role);
  // The tab's name doubles as its translation key, except that owners and tenants read another
  // text for the dashboard.
  const labelOf = (name: TabName) =>
    t(name === 'dashboardTab' && isUserAnOwnerOrTenant(role) ? 'ownerDashboardTab' : name);

  // The least height wins over the bar's fixed height: with a bottom inset of 34, the bar never
  // gets lower than leastBarHeight + 34, even if the brand asks for less.
  return (
    <Tab.Navigator
      initialRouteName={isProfessional ? 'requestsTab' : 'dashboardTab'}
      screenLayout={({ children }) => (
        <StandsOnTabs value={!isProfessional}>
          <Suspense>{children}</Suspense>
        </StandsOnTabs>
      )}
      screenOptions={{
        headerShown: false,
        tabBarShowLabel: false,
        tabBarStyle: isProfessional
          ? { display: 'none' }
          : [styles.bar, { minHeight: leastBarHeight + bottom }],
      }}
    >
      {names.map(name => {
        const { screen, Icon, width } = tabs[name];
        return (
          <Tab.Screen
            key={name}
            name={name}
            component={screen as ComponentType}
            options={{
              tabBarAccessibilityLabel: labelOf(name),
              // The label is drawn as part of the icon, since the navigator's own labels are
              // turned off above. It takes the brand's active colour when focused, while the icon
              // is handed the navigator's colour.
              tabBarIcon: ({ focused, color }) => (
                <View style={styles.item}>
                  <Icon focused={focused} color={color} width={width} height={22} />
                  <Text numberOfLines={1} style={[styles.label, focused && { color: activeTabColor }]}>
                    {labelOf(name)}
                  </Text>
                </View>
              ),
            }}
            listeners={({ navigation }) => ({
              tabPress: event => {
                if (name !== 'requestsTab') return;
                // The press always lands on the list, whatever the stack showed last.
                event.preventDefault();
                // With the default press prevented, this call has to do both: bring the tab to the
                // front and choose the screen in its stack. With pop, the stack goes back to a
                // matching list it already holds instead of putting a second one on top.
                navigation.navigate(name, { screen: 'RequestsList', pop: true });
              },
            })}
          />
        );
      })}
    </Tab.Navigator>
  );
}

const styles = StyleSheet.create({
  bar: {
    backgroundColor: tabBackgroundColor,
    height: customHight,
    paddingHorizontal: rS(15),
    paddingTop: rV(10),
    borderTopWidth: 0,
  },
  item: { alignItems: 'center', width: IS_ANDROID ? 76 : 80 },
  label: { fontSize: rS(12), fontWeight: '400', color: KivoColors.kivo_grey_400 },
});
