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
    // A message may lead a screen on to another record: nothing that was open about the first may act on that.
    screenLayout={({ children, route }) => (
      <Suspense key={recordsOf(route.params)} fallback={loading}>
        {children}
      </Suspense>
    )}
  >
    {Object.entries(routes).map(([name, screen]) => (
      <Stack.Screen key={name} name={name} component={screen} initialParams={initialParams[name]} />
    ))}
  </Stack.Navigator>
);
