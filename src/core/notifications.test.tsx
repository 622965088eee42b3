/*
 * Runs the notification hooks against a fake management client, with the real query cache and the
 * real store. Reads are answered from a small table of pages, and writes by a spy that each case
 * sets up. Since cache and store are shared by the cases, the cache is emptied before each one,
 * and the count is set wherever it matters.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { languageReady } from '@/localization/i18n';
import { AlertHelper } from './alerts';
import { mngmtHttp } from './http';
import { useMarkAllAsRead, useMarkAsRead, useNotificationsListData } from './notifications';
import { queryClient } from './query';
import { setNotificationCount } from './session';
import { store } from './store/store';

/**
 * With an endless lifetime the query library starts no clean-up timers, which could otherwise keep
 * Jest from ending.
 */
const forever = { gcTime: Number.POSITIVE_INFINITY };
queryClient.setDefaultOptions({ queries: forever, mutations: forever });

const Cached = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

/**
 * Reads the store afresh at each call, so it shows the value after the latest dispatch.
 */
const count = () => store.getState().user.notificationCount;

/** Two pages of the company's list, which have shifted by one between the requests, and one of the marketplace's. */
const pages: Record<string, number[]> = {
  '/notifications?page=1': [4, 3],
  '/notifications?page=2': [3, 2],
  '/notifications?page=1&is_market_place=1': [9],
};

beforeEach(async () => {
  await languageReady;
  queryClient.clear();
  jest.spyOn(mngmtHttp, 'get').mockImplementation(async path => {
    if (path.endsWith('unread-count')) return { data: { data: null } };
    // Item 4 alone is unread. The company's list has two pages and the marketplace's has one.
    const data = pages[path]?.map(id => ({ id, read: id !== 4 }));
    return { data: { data, meta: { last_page: path.includes('market') ? 1 : 2 } } };
  });
});

test('each list has its own pages, and an item that moved to the next one shows once', async () => {
  const company = renderHook(() => useNotificationsListData(false), { wrapper: Cached }).result;
  const market = renderHook(() => useNotificationsListData(true), { wrapper: Cached }).result;
  await waitFor(() => expect(company.current.hasNextPage).toBe(true));
  act(() => company.current.loadMore());
  await waitFor(() => expect(company.current.hasNextPage).toBe(false));

  // The pages hold 4, 3 and 3, 2; the second 3 is dropped and the order stays.
  expect(company.current.data?.map(({ id }) => id)).toEqual([4, 3, 2]);
  expect(market.current.data?.map(({ id }) => id)).toEqual([9]);
});

test('the count follows what is read, and a refused "mark all" is told and changes nothing', async () => {
  const put = jest.spyOn(mngmtHttp, 'put').mockResolvedValue({});
  const showError = jest.spyOn(AlertHelper, 'showError');
  const one = renderHook(() => useMarkAsRead(false), { wrapper: Cached }).result;
  const all = renderHook(() => useMarkAllAsRead(false), { wrapper: Cached }).result;

  store.dispatch(setNotificationCount(1));
  // Item 3 was read before, so the count stays at 1.
  await act(() => new Promise<void>(onSettled => one.current.mutate({ id: 3, read: true, onSettled })));
  expect(count()).toBe(1);
  await act(() => new Promise<void>(onSettled => one.current.mutate({ id: 4, onSettled })));
  // This item carries no `read`, so each press subtracts: 1 becomes 0, and the second press is
  // held at 0.
  await act(() => new Promise<void>(onSettled => one.current.mutate({ id: 4, onSettled })));
  expect(count()).toBe(0);
  expect(put).toHaveBeenCalledWith('notifications/4/mark-as-read');

  store.dispatch(setNotificationCount(5));
  // Holds for one call; the next `put` resolves again.
  put.mockRejectedValueOnce(new Error('no connection'));
  await act(() => new Promise(onError => all.current.mutate({ onError })));
  expect(showError).toHaveBeenCalledTimes(1);
  expect(count()).toBe(5);
  await act(() => new Promise(onSuccess => all.current.mutate({ onSuccess })));
  expect(count()).toBe(0);
});
