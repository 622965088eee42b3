import { AbilityProvider } from '@casl/react';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { languageReady } from '@/localization/i18n';
import { mngmtHttp } from './http';
import { Modules, useModulesManagement } from './modules';
import { ability, updateAbility } from './permissions';
import { queryClient } from './query';
import { store } from './store/store';

afterAll(() => queryClient.clear());

const Signed = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>
      <AbilityProvider value={ability}>{children}</AbilityProvider>
    </QueryClientProvider>
  </Provider>
);

const permissions = [
  { action: 'VIEW', subject: 'offers' },
  { action: 'CREATE', subject: 'offers' },
  { action: 'UPDATE', subject: 'facilities' },
];

test('modules give and take the right to view, and a refused switch goes back', async () => {
  await languageReady;
  const answer = (data: unknown) => ({ data: { data } });
  const modules = [1, 2, 4].map(id => ({ id, is_active: id === 1 ? '0' : '1' }));
  jest.spyOn(mngmtHttp, 'get').mockImplementation(async () => answer(modules));
  const post = jest.spyOn(mngmtHttp, 'post');

  store.dispatch({ type: 'SET_DATA', payload: { id: 1, permissions } });
  updateAbility(permissions);
  const { result } = renderHook(useModulesManagement, { wrapper: Signed });
  await waitFor(() => expect(result.current.isModuleEnabled(Modules.FACILITIES)).toBe(true));

  expect(ability.can('VIEW', 'offers')).toBe(false);
  expect(ability.can('CREATE', 'offers')).toBe(true);
  expect(ability.can('VIEW', 'facilities')).toBe(true);
  expect(ability.can('VIEW', 'directories')).toBe(false);

  post.mockRejectedValueOnce(new Error('no connection'));
  await act(() => new Promise(onError => result.current.toggleModule(Modules.OFFERS, { onError })));
  expect(result.current.isModuleEnabled(Modules.OFFERS)).toBe(false);

  post.mockImplementationOnce(async () => {
    modules[0] = { id: 1, is_active: '1' };
    return answer(null);
  });
  await act(() => new Promise(onSuccess => result.current.toggleModule(Modules.OFFERS, { onSuccess })));
  await waitFor(() => expect(ability.can('VIEW', 'offers')).toBe(true));

  // Somebody else is quicker: the platform's one request would turn the module on again.
  post.mockClear();
  modules[0] = { id: 1, is_active: '0' };
  await act(() => new Promise(onSuccess => result.current.toggleModule(Modules.OFFERS, { onSuccess })));
  expect(post).not.toHaveBeenCalled();
  await waitFor(() => expect(ability.can('VIEW', 'offers')).toBe(false));

  // What was switched meanwhile is known when a phone comes back to the application.
  modules[0] = { id: 1, is_active: '1' };
  act(() => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active'));
  await waitFor(() => expect(ability.can('VIEW', 'offers')).toBe(true));

  // A new user record rebuilds the rules, and the modules are folded in again.
  act(() => updateAbility(permissions));
  await waitFor(() => expect(ability.can('VIEW', 'facilities')).toBe(true));
});
