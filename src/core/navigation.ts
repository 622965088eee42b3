import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type NavigatorScreenParams,
  type PartialState,
} from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ComponentType, ReactNode } from 'react';
import { late } from './lateCode';
import { logFailure } from './log';

/** Every route with its parameters, as the rooms declare them. */
export type RouteParams = {
  [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name];
};

export type RouteName = keyof RouteParams;

/** A route, and the parameters that it needs. */
export type Destination = {
  [Name in RouteName]: undefined extends RouteParams[Name]
    ? [route: Name, params?: RouteParams[Name]]
    : [route: Name, params: RouteParams[Name]];
}[RouteName];

/** The parameters of a tab or stack that holds the routes of this table: none, or one of them as `screen`. */
export type Inside<Table> = NavigatorScreenParams<Pick<RouteParams, keyof Table & RouteName>> | undefined;

/** What every screen is given: its navigation, and the parameters that its route declares. */
export type ScreenProps<Route extends RouteName> = NativeStackScreenProps<RouteParams, Route>;

export type RouteTable = Record<string, ComponentType>;

type Loaders<Routes> = {
  [Name in keyof Routes]: () => Promise<{
    default: (props: Name extends RouteName ? ScreenProps<Name> : never) => ReactNode;
  }>;
};

/** The screens of a room by route name; each is loaded when it is first opened. */
export function defineRoutes<Routes extends object>(loaders: Loaders<Routes>) {
  const entries = Object.entries(loaders) as [string, () => Promise<{ default: ComponentType }>][];
  const screens: RouteTable = Object.fromEntries(
    entries.map(([name, load]) => [
      name,
      late((take, fail) => {
        const code: ReturnType<typeof load> & { value?: { default: ComponentType } } = load();
        // What lies in the same bundle is there at once: see babel.config.js.
        if (code.value) take(code.value.default);
        else code.then(({ default: screen }) => take(screen), fail);
      }),
    ]),
  );
  return screens as { [Name in keyof Routes]: ComponentType };
}

/**
 * What a screen is opened for: its records, each by its kind and its number, and what is to be done with them. Neither a
 * filter nor what an inner screen is given counts.
 */
export function recordsOf(params: object = {}) {
  const named = Object.entries(params as Record<string, { id?: unknown } | null>);
  const records = named
    .filter(([name]) => !/^(params|filter.*)$/.test(name))
    .flatMap(([name, value]) => {
      const id = /id$/i.test(name) ? value : value?.id;
      // The record may come along with its number: `transactionId` and `transactionData`.
      return id == null ? [] : `${name.replace(/(Id|Data)$/i, '')} ${id}`;
    });
  const purposes = named.filter(([name, value]) => name === 'type' || value === (true as unknown));
  return records.length > 0 ? [...new Set(records), ...purposes].join() : undefined;
}

/** The contact and lease screens that several rooms open. */
export const ScreenNames = {
  ContactsTenantsList: 'ContactsTenantsList',
  ContactsAddTenant: 'ContactsAddTenant',
  ViewTenant: 'ViewTenant',
  PaymentDetails: 'PaymentDetails',
  FamilyMembers: 'FamilyMembers',
  ContactLeasesList: 'ContactLeasesList',
  ContactActiveRequestsList: 'ContactActiveRequestsList',
  ContactsAddRelatedCompany: 'ContactsAddRelatedCompany',
  RelatedCompanies: 'RelatedCompanies',
  LeasesList: 'LeasesList',
  LeaseDetails: 'LeaseDetails',
  LeaseEscalationDetails: 'LeaseEscalationDetails',
  LeasePaymentDetails: 'LeasePaymentDetails',
  LeaseTermsAndConditions: 'LeaseTermsAndConditions',
  LeaseListSubLease: 'LeaseListSubLease',
  LeaseLegalRepresentative: 'LeaseLegalRepresentative',
} as const satisfies { [Name in RouteName]?: Name };

/** The route that the quick action and its link open. */
export const ADD_MAIN_REQUEST_TYPE = 'AddMainRequestsType';

/** The action that leads to a destination, for destinations that stand in a table. */
export const goTo = ([route, params]: Destination) => CommonActions.navigate(route, params);

/** The container's reference, for code outside the screens. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

/** Goes to a route, or nowhere while no navigator is there to show it. */
export function navigateToScreen(...to: Destination) {
  if (navigationRef.isReady()) navigationRef.dispatch(goTo(to));
  else logFailure('Navigation container is not ready yet.');
}

type State = NavigationState | PartialState<NavigationState>;

const routesWithin = (state?: State): string[] =>
  state ? [...(state.routeNames ?? []), ...state.routes.flatMap(route => routesWithin(route.state))] : [];

/** Whether a screen lies above the first one of its tab or stack. */
const isOpenAbove = (state?: State): boolean =>
  state !== undefined &&
  ((state.type === 'stack' && Boolean(state.index)) || isOpenAbove(state.routes[state.index ?? 0]?.state));

/** What is open may be half filled in. The way to a record through its tab would lose it, so the record opens above. */
function aboveFront(to: Destination) {
  const { screen, params, initial } = (to[1] ?? {}) as {
    screen?: RouteName;
    params?: object;
    initial?: false;
  };
  const isRecord = screen && initial === false;
  return isRecord && isOpenAbove(navigationRef.getRootState()) ? ([screen, params] as Destination) : to;
}

/** For places to which something from outside leads: one that this user doesn't have changes nothing. */
export function navigateIfThere(...to: Destination) {
  if (routesWithin(navigationRef.getRootState()).includes(to[0])) navigateToScreen(...aboveFront(to));
}

/** The tabs are still to come, as long as the terms stand before them. */
const awaitsTabs = (state?: State): boolean =>
  state?.routeNames?.includes('Tabs')
    ? !state.routes.some(route => route.name === 'Tabs' && route.state)
    : Boolean(state?.routes.some(route => awaitsTabs(route.state)));

/** The same, as soon as a navigator is there, and the tabs if the way leads through one. The result calls that off. */
export function navigateWhenReady(...to: Destination) {
  const canGo = () => {
    const state = navigationRef.isReady() && navigationRef.getRootState();
    return state && (routesWithin(state).includes(to[0]) || !awaitsTabs(state));
  };
  if (canGo()) return navigateIfThere(...to);
  const stopWaiting = navigationRef.addListener('state', () => {
    if (!canGo()) return;
    stopWaiting();
    navigateIfThere(...to);
  });
  return stopWaiting;
}
