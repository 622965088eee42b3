import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Suspense } from 'react';
import { StyleSheet } from 'react-native';
import { Spinner } from '@/components/Spinner';
import { type RouteTable, recordsOf } from '@/core/navigation';

const Stack = createNativeStackNavigator();

const loading = <Spinner style={StyleSheet.absoluteFill} />;

type Props = {
  id?: string;
  routes: RouteTable;
  initialRouteName?: string;
  initialParams?: Record<string, object>;
};

/** A stack of screens from a table, the first one in front. Screens draw their own headers. */
export const RouteStack = ({ id, routes, initialRouteName, initialParams = {} }: Props) => (
  <Stack.Navigator
    id={id}
    initialRouteName={initialRouteName}
    screenOptions={{ headerShown: false }}
    screenLayout={({ children }) => <Suspense fallback={loading}>{children}</Suspense>}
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
