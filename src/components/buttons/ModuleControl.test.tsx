import { AbilityProvider } from '@casl/react';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { Text } from '@/components/Text';
import { mngmtHttp } from '@/core/http';
import { Modules } from '@/core/modules';
import { ability } from '@/core/permissions';
import { queryClient } from '@/core/query';
import { store } from '@/core/store/store';
import { i18n, languageReady } from '@/localization/i18n';
import { ModuleControl } from './ModuleControl';

jest.mock('@/core/log');

queryClient.setMutationDefaults([], { gcTime: Number.POSITIVE_INFINITY });
afterAll(() => queryClient.clear());

function Settings() {
  const [isOn, setIsOn] = useState(true);
  return (
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <AbilityProvider value={ability}>
          <ModuleControl module={Modules.OFFERS} text={{ title: 'Offers' }} onToggle={() => setIsOn(!isOn)} />
          <Text>{isOn ? 'on' : 'off'}</Text>
        </AbilityProvider>
      </QueryClientProvider>
    </Provider>
  );
}

test("the switch waits for the list, asks for it again, and follows it with its screen's copy once it was pressed", async () => {
  await languageReady;
  // It stays on: another administrator's press comes before each of ours.
  const modules = { data: { data: [{ id: 1, is_active: '1' }] } };
  const get = jest
    .spyOn(mngmtHttp, 'get')
    .mockRejectedValueOnce(new Error('refused'))
    .mockResolvedValue(modules);
  let [succeed, fail] = [() => {}, () => {}];
  const post = jest.spyOn(mngmtHttp, 'post').mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        succeed = () => resolve({});
        fail = () => reject(new Error('no connection'));
      }),
  );
  const press = () => fireEvent.press(screen.getByRole('switch'));

  render(<Settings />);
  press();
  fireEvent.press(await screen.findByText(i18n.t('notEnabledButtonTitle')));
  await screen.findByRole('switch', { checked: true });
  expect(screen.getByText('on')).toBeTruthy();

  press();
  press();
  await waitFor(() => expect(post).toHaveBeenCalledTimes(1));
  await screen.findByRole('switch', { checked: false, disabled: true });
  expect(screen.getByText('off')).toBeTruthy();

  // The list is still being read again when the next press comes.
  get.mockReturnValueOnce(new Promise(() => {}));
  await act(async () => fail());
  await screen.findByRole('switch', { checked: true, disabled: false });
  expect(screen.getByText('on')).toBeTruthy();

  press();
  await waitFor(() => expect(post).toHaveBeenCalledTimes(2));
  await screen.findByRole('switch', { checked: false });
  expect(screen.getByText('off')).toBeTruthy();
  await act(async () => succeed());
  await screen.findByText('on');
  expect(screen.getByRole('switch')).toBeChecked();
});
