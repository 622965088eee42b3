import {
  type NavigationAction,
  NavigationRouteContext,
  type Router,
  type StackNavigationState,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Suspense, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { Spinner } from '@/components/Spinner';
import { type RouteTable, recordsOf } from '@/core/navigation';

const Stack = createNativeStackNavigator();

const loading = <Spinner style={StyleSheet.absoluteFill} />;

type State = StackNavigationState<Record<string, object | undefined>>;

type Route = { name: string; params?: object };

/** The route around the stack that couldn't do what a screen asked for, and passed it on. */
const passedOnBy = new WeakMap<NavigationAction, string | undefined>();

/**
 * A screen goes back, or on, in its own place: when its save is answered, a message may have put another screen above it.
 */
const goesInPlace =
  (holder?: string) =>
  <Action extends NavigationAction>(router: Router<State, Action>): Partial<Router<State, Action>> => ({
    getStateForAction(state, action, options) {
      const source = passedOnBy.get(action) ?? action.source;
      const above = source ? state.routes.findIndex(({ key }) => key === source) + 1 : 0;
      const isCovered = above > 0 && above < state.routes.length;
      const own = isCovered ? { ...state, index: above - 1, routes: state.routes.slice(0, above) } : state;
      const next = router.getStateForAction(own, action, options);
      if (!next) passedOnBy.set(action, holder);
      if (!next || !isCovered) return next;
      const opened = next.routes[above];
      const isOpened = ({ name, params }: Route) =>
        name === opened?.name && recordsOf(params) === recordsOf(opened.params);
      // Asked for in quick succession, by a scanner or two fingers, it lies above already.
      if (opened && state.routes.slice(above).some(isOpened)) return state;
      const routes = [...next.routes, ...state.routes.slice(above)];
      return { ...next, index: routes.length - 1, routes } as State;
    },
  });

type Props = {
  id?: string;
  routes: RouteTable;
  initialRouteName?: string;
  initialParams?: Record<string, object>;
};

/** A stack of screens from a table, the first one in front. Screens draw their own headers. */
export function RouteStack({ id, routes, initialRouteName, initialParams = {} }: Props) {
  const holder = useContext(NavigationRouteContext)?.key;
  return (
    <Stack.Navigator
      id={id}
      initialRouteName={initialRouteName}
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <Suspense fallback={loading}>{children}</Suspense>}
      // Read once, when the stack begins.
      UNSTABLE_router={goesInPlace(holder)}
    >
      {Object.entries(routes).map(([name, screen]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={screen}
          initialParams={initialParams[name]}
          // A message about another record opens above what the user was asked, or was typing, about this one.
          getId={({ params }) => recordsOf(params)}
        />
      ))}
    </Stack.Navigator>
  );
}
