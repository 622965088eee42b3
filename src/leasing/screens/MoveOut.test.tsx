import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { ScreenProps } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { store } from '@/core/store/store';
import { i18n, languageReady } from '@/localization/i18n';
import MoveOut from './MoveOut';

jest.mock('../data/leaseDetails', () => ({
  ...jest.requireActual('../data/leaseDetails'),
  useLeaseDetails: () => ({}),
}));
jest.mock('../components/ReviewRecords', () => ({
  ...jest.requireActual('../components/ReviewRecords'),
  ReviewRecords: () => null,
}));

const Stack = createNativeStackNavigator<{ Lease: undefined; MoveOut: object }>();

test("the phone's own way back leads one step back, and what was typed stays", async () => {
  await languageReady;
  const navigation = createNavigationContainerRef<{ Lease: undefined; MoveOut: object }>();
  render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Lease">{() => null}</Stack.Screen>
            <Stack.Screen name="MoveOut">
              {props => <MoveOut {...(props as unknown as ScreenProps<'MoveOut'>)} />}
            </Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
  );
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  const back = () => act(() => navigation.goBack());

  act(() => navigation.navigate('MoveOut', { leaseData: { id: 7, security_deposit_amount: 100 } }));
  press(i18n.t('selectMoveOutDate'));
  press(i18n.t('common.confirm'));
  press(i18n.t('common.next'));
  press(i18n.t('common.add'));
  fireEvent.changeText(screen.getByLabelText(i18n.t('description')), 'Key');
  back();
  press(i18n.t('common.next'));
  expect(screen.getByLabelText(i18n.t('description')).props.value).toBe('Key');

  back();
  back();
  expect(navigation.getCurrentRoute()?.name).toBe('Lease');
});
