import { CommonActions, createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type ComponentType, lazy, type ReactNode } from 'react';

/** What every screen is given: its navigation, and the parameters that its route declares. */
export type ScreenProps<Route extends keyof ReactNavigation.RootParamList> = NativeStackScreenProps<
  ReactNavigation.RootParamList & ParamListBase,
  Route & string
>;

export type RouteTable = Record<string, ComponentType>;

type Loaders<Routes> = {
  [Name in keyof Routes]: () => Promise<{
    default: (
      props: Name extends keyof ReactNavigation.RootParamList ? ScreenProps<Name> : never,
    ) => ReactNode;
  }>;
};

/** The screens of a room by route name; each is loaded when it is first opened. */
export function defineRoutes<Routes extends object>(loaders: Loaders<Routes>) {
  const entries = Object.entries(loaders) as [string, () => Promise<{ default: ComponentType }>][];
  const screens: RouteTable = Object.fromEntries(entries.map(([name, load]) => [name, lazy(load)]));
  return screens as RouteTable & { [Name in keyof Routes]: ComponentType };
}

/** The container's reference, for code outside the screens. */
export const navigationRef = createNavigationContainerRef<ReactNavigation.RootParamList & ParamListBase>();

/** Goes to a route, or nowhere while no navigator is there to show it. */
export function navigateToScreen(route: string, params: object = {}) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(route, params));
  else console.error('Navigation container is not ready yet.');
}
