/*
 * Builds the marketplace as three layers: a root stack, a bottom tab bar as its first screen, and
 * a stack of its own inside each tab. All the stacks draw on one table of screens through a
 * picking helper, so the same screen can stand in several of them. A screen opened in a tab's
 * stack leaves the bar in view, while one opened in the root stack covers it. The global types at
 * the end are derived from the same tables, so they follow when a screen is added to a stack.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FocusAwareStatusBar } from '@/components/frame/FocusAwareStatusBar';
import { leastBarHeight, StandsOnTabs } from '@/components/frame/freeEdges';
import { Text } from '@/components/Text';
import type { Inside } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { rF, rvMatch } from '@/core/theme/scale';
import { CalenderTabIcon, HeartTabIcon, HomeTabIcon } from '@/icons/marketplace';
import { AccountSheets } from '@/marketplace/components/AccountSheets';
import { useRestoredToken } from '@/marketplace/data/account';
import { MarketRouteNames, marketAccountRoutes, marketCatalogueRoutes } from '@/marketplace/routes';
import { RouteStack } from './RouteStack';

/**
 * If both tables had a screen of the same name, the account one would win.
 */
const screens = { ...marketCatalogueRoutes, ...marketAccountRoutes };

/**
 * Copies the named entries in the order given, and that order decides where a stack begins:
 * explore starts at DashboardScreen. A name that is not in the table fails to compile. The cast
 * gives back the exact names, which Object.fromEntries loses.
 */
const pick = <Name extends keyof typeof screens>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, screens[name]])) as Record<Name, ComponentType>;

const explore = pick(
  'DashboardScreen',
  'SearchPropertyScreen',
  'PropertyDetailsScreen',
  'CommunityDetailsScreen',
  'NeighbourhoodsScreen',
  'NotificationsScreen',
  'CreateAccountScreen',
  'Book Visit',
  'SideMenu',
  'EditProfile',
  'PayScreen',
);
/**
 * MarketVisitDetailsScreen stands here and in the root stack, so it can be shown inside the tab or
 * above the tabs.
 */
const visits = pick('MarketVisitsScreen', 'MarketVisitDetailsScreen', 'NotificationsScreen', 'SideMenu');
const favourites = pick('FavouriteScreen', 'NotificationsScreen', 'PropertyDetailsScreen', 'SideMenu');

/**
 * These wrappers stand at module level so that their identity is stable; made during a render,
 * they would remount the tab's stack and lose its history.
 */
const HomeTabStackNavigation = () => <RouteStack routes={explore} />;
const MyVisitsTabStackNavigation = () => <RouteStack routes={visits} />;
const FavouriteTabStackNavigation = () => (
  <RouteStack id={MarketRouteNames.STACK_FAVOURITE} routes={favourites} />
);

/**
 * Each name does three jobs: route name, React key, and translation key in the market namespace. A
 * changed name therefore needs a matching translation.
 */
const tabs = [
  { name: MarketRouteNames.TAB_EXPLORE, Icon: HomeTabIcon, stack: HomeTabStackNavigation },
  { name: MarketRouteNames.TAB_MY_VISITS, Icon: CalenderTabIcon, stack: MyVisitsTabStackNavigation },
  { name: MarketRouteNames.TAB_FAVOURITE, Icon: HeartTabIcon, stack: FavouriteTabStackNavigation },
];

const Tab = createBottomTabNavigator();

function BottomTabNavigation() {
  const { t } = useTranslation('market');
  const { bottom } = useSafeAreaInsets();
  // The bar takes the larger of its scaled height and the least height plus the bottom inset. With
  // an inset of 34 it is at least leastBarHeight + 34, so the labels stay clear of the system's
  // edge.
  return (
    <StandsOnTabs value={true}>
      <FocusAwareStatusBar barStyle="dark-content" />
      <Tab.Navigator
        screenOptions={{
          headerShown: false,
          tabBarActiveTintColor: KivoColors.kivo_primary_main,
          tabBarInactiveTintColor: KivoColors.kivo_grey_400,
          tabBarLabelPosition: 'below-icon',
          tabBarStyle: { height: Math.max(rvMatch(70, 90), leastBarHeight + bottom), paddingTop: 4 },
        }}
      >
        {tabs.map(({ name, Icon, stack }) => (
          <Tab.Screen
            key={name}
            name={name}
            component={stack}
            options={{
              tabBarAccessibilityLabel: t(name),
              tabBarIcon: ({ color }) => <Icon fill={color} />,
              // The colour comes last in the style array, so the tint of the active or inactive
              // tab wins over the shared label style.
              tabBarLabel: ({ color }) => <Text style={[styles.label, { color }]}>{t(name)}</Text>,
            }}
          />
        ))}
      </Tab.Navigator>
    </StandsOnTabs>
  );
}

/**
 * The tabs must stay the first entry, since the stack begins there. The other screens are laid
 * over them.
 */
const root = {
  STACK_BOTTOM_TAB_NAVIGATION: BottomTabNavigation,
  ...pick(
    'SignInScreen',
    'OTPScreen',
    'CreateAccountScreen',
    'PropertyDetailsScreen',
    'MarketVisitDetailsScreen',
  ),
};

const MarketPlaceMainStackNavigation = () => <RouteStack routes={root} />;

/** The public marketplace, open to anyone. Its sheets stand beside its screens, so that each can open them. */
export default function MarketAppEntry() {
  // Called above both the screens and the sheets, so it belongs to the whole marketplace and not
  // to one tab.
  useRestoredToken();
  return (
    <>
      <MarketPlaceMainStackNavigation />
      <AccountSheets />
    </>
  );
}

/**
 * The names of the tabs are read from the list above, so a new tab extends that type by itself;
 * the screens of its stack need an entry of their own.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      MarketStack: Inside<typeof root>;
      STACK_BOTTOM_TAB_NAVIGATION: Inside<Record<(typeof tabs)[number]['name'], unknown>>;
      Explore: Inside<typeof explore>;
      'My Visits': Inside<typeof visits>;
      Favourite: Inside<typeof favourites>;
    }
  }
}

const styles = StyleSheet.create({ label: { fontSize: rF(12), textAlign: 'center' } });
