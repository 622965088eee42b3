import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Suspense } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import type { RouteTable } from '@/core/navigation';
import { theme } from '@/core/theme/theme';

const Stack = createNativeStackNavigator();

const loading = <ActivityIndicator color={theme.primaryColor} style={StyleSheet.absoluteFill} />;

type Props = {
  routes: RouteTable;
  initialRouteName?: string;
  initialParams?: Record<string, object>;
};

/** A stack of screens from a table, the first one in front. Screens draw their own headers. */
export const RouteStack = ({ routes, initialRouteName, initialParams = {} }: Props) => (
  <Stack.Navigator
    initialRouteName={initialRouteName}
    screenOptions={{ headerShown: false }}
    screenLayout={({ children }) => <Suspense fallback={loading}>{children}</Suspense>}
  >
    {Object.entries(routes).map(([name, screen]) => (
      <Stack.Screen key={name} name={name} component={screen} initialParams={initialParams[name]} />
    ))}
  </Stack.Navigator>
);
