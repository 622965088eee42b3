import { defineRoutes } from '@/core/navigation';
import type { CodeRequest } from './data/account';

export const MarketRouteNames = {
  TAB_EXPLORE: 'Explore',
  TAB_MY_VISITS: 'My Visits',
  TAB_FAVOURITE: 'Favourite',
  TAB_MY_PAYMENTS: 'My Payments',
  STACK_BOTTOM_TAB_NAVIGATION: 'STACK_BOTTOM_TAB_NAVIGATION',
  STACK_FAVOURITE: 'STACK_FAVOURITE',
  STACK_MY_PAYMENTS: 'STACK_MY_PAYMENTS',
  SCREEN_SIGN_IN: 'SignInScreen',
  SCREEN_OTP: 'OTPScreen',
  SCREEN_DASHBOARD: 'DashboardScreen',
  SCREEN_PROPERTY_DETAILS: 'PropertyDetailsScreen',
  SCREEN_COMMUNITY_DETAILS: 'CommunityDetailsScreen',
  SCREEN_BOOKING: 'Booking',
  SCREEN_BOOKING_DETAILS: 'BookingDetails',
  SCREEN_BOOK_VISIT: 'Book Visit',
  SCREEN_FAVOURITE: 'FavouriteScreen',
  SCREEN_PAYMENTS: 'PaymentsScreen',
  SCREEN_PAYMENTS_DETAILS: 'PaymentsDetailsScreen',
  SCREEN_NEIGHBOURHOODS: 'NeighbourhoodsScreen',
  SCREEN_NOTIFICATIONS: 'NotificationsScreen',
  SCREEN_SEARCH_PROPERTY: 'SearchPropertyScreen',
  SCREEN_CREATE_ACCOUNT: 'CreateAccountScreen',
  SCREEN_PAY: 'PayScreen',
  SCREEN_SIDE_MENU: 'SideMenu',
  SCREEN_EDIT_PROFILE: 'EditProfile',
  SCREEN_SIGNIN: 'SignInScreen',
  SCREEN_VISITS: 'MarketVisitsScreen',
  SCREEN_VISIT_DETAILS: 'MarketVisitDetailsScreen',
} as const;

type MarketCatalogueRoutes = {
  DashboardScreen: undefined;
  CommunityDetailsScreen: { propertyID: number };
  /** From "PMS" it is a preview, without the heart and without visits. */
  PropertyDetailsScreen: { id?: number; from?: 'PMS' };
  FavouriteScreen: undefined;
  NeighbourhoodsScreen: undefined;
  SearchPropertyScreen:
    | {
        searchTab?: 'buy' | 'rent';
        filter?: { location?: number[]; neighbourhoods?: number[]; sort?: string };
      }
    | undefined;
  PayScreen: { unitID: number; deposit?: number };
};

type MarketAccountRoutes = {
  /** With `prevScreen` it can be closed. */
  SignInScreen: { prevScreen?: string } | undefined;
  OTPScreen: CodeRequest;
  CreateAccountScreen: undefined;
  SideMenu: undefined;
  NotificationsScreen: undefined;
  MarketVisitsScreen: undefined;
  MarketVisitDetailsScreen: { id?: number | string };
  'Book Visit':
    | { edit?: boolean; bookingId?: number; bookingDetails?: { booking_date?: string | null } }
    | undefined;
};

/** What the company offers. The shell deals these and the next out to the marketplace's stacks. */
export const marketCatalogueRoutes = defineRoutes<MarketCatalogueRoutes>({
  DashboardScreen: () => import('./screens/DashboardScreen'),
  CommunityDetailsScreen: () => import('./screens/CommunityDetailsScreen'),
  PropertyDetailsScreen: () => import('./screens/PropertyDetailsScreen'),
  FavouriteScreen: () => import('./screens/Favourite'),
  NeighbourhoodsScreen: () => import('./screens/Neighbourhoods'),
  SearchPropertyScreen: () => import('./screens/SearchProperty'),
  PayScreen: () => import('./screens/PayScreen'),
});

/** The account and its visits. */
export const marketAccountRoutes = defineRoutes({
  SignInScreen: () => import('./screens/SignInScreen'),
  OTPScreen: () => import('./screens/OTPscreen'),
  CreateAccountScreen: () => import('./screens/CreateAccount'),
  SideMenu: () => import('./screens/SideMenu'),
  EditProfile: () => import('./screens/EditProfile'),
  NotificationsScreen: () => import('./screens/Notifications'),
  MarketVisitsScreen: () => import('./screens/MarketVisitsScreen'),
  MarketVisitDetailsScreen: () => import('./screens/MarketVisitDetailsScreen'),
  'Book Visit': () => import('./screens/BookVisit'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MarketCatalogueRoutes, MarketAccountRoutes {}
  }
}
