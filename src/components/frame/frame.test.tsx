import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { navigateToScreen, navigationRef } from '@/core/navigation';
import { switchNotFoundScreenAction } from '@/core/notFound';
import { queryClient } from '@/core/query';
import { store } from '@/core/store/store';
import { languageReady } from '@/localization/i18n';
import { SafeView } from './SafeView';

const Stack = createNativeStackNavigator();

const Screen = ({ route }: { route: { name: string } }) => (
  <SafeView>
    <Text>{route.name}</Text>
  </SafeView>
);

test('a details screen without its item gives way to the not-found view until it is left', async () => {
  await languageReady;
  render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="RequestsList" component={Screen} />
            <Stack.Screen name="RequestDetails" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
  );
  const answer404 = () => act(() => void store.dispatch(switchNotFoundScreenAction(true)));

  answer404();
  expect(screen.getByText('RequestsList')).toBeTruthy();
  act(() => void store.dispatch(switchNotFoundScreenAction(false)));

  act(() => navigateToScreen('RequestDetails', { requestID: 1 }));
  answer404();
  expect(screen.queryByText('RequestDetails')).toBeNull();
  expect(screen.getByRole('heading', { name: 'تفاصيل الطلب' })).toBeTruthy();

  fireEvent.press(screen.getByRole('button', { name: 'رجوع' }));
  expect(screen.getByText('RequestsList')).toBeTruthy();
  expect(store.getState().globalReducer.showNotFoundScreen).toBe(false);
});
