/*
 * Runs the hook against the real store, with the push, document and rooms modules mocked, and
 * counts the calls in that order. Nothing resets the counts, so each expectation includes the
 * calls before it.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { logOut, saveUserData } from '@/core/session';
import { clearUserData, restoreAccount } from '@/core/store/marketplace';
import { store } from '@/core/store/store';
import { deleteKeptDocuments } from '@/device/keptDocuments';
import { removeNotifications } from '@/device/push';
import { useEndOfSignIn } from './endOfSignIn';

jest.mock('@/device/keptDocuments', () => ({ deleteKeptDocuments: jest.fn(async () => {}) }));
jest.mock('@/device/push', () => ({ removeNotifications: jest.fn(async () => {}) }));

/**
 * The factory below reads this only when loadRooms is called, by which time it is set. Jest lets a
 * hoisted factory use an outer variable whose name starts with mock.
 */
const mockForget = jest.fn();
jest.mock('./loadRooms', () => ({ loadRooms: async () => ({ forgetMarketAnswers: mockForget }) }));

const calls = () =>
  [removeNotifications, deleteKeptDocuments, mockForget].map(one => jest.mocked(one).mock.calls.length);

const start = () =>
  renderHook(useEndOfSignIn, {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });

test('what a sign-in has left on the phone goes when it ends, and not when a crash takes the screens away', async () => {
  await store.dispatch(saveUserData({ access_token: 'token', data: { id: 1 } }));
  start().unmount();
  start();
  expect(calls()).toEqual([0, 0, 0]);
  await act(() => store.dispatch(logOut()));
  expect(calls()).toEqual([1, 1, 0]);

  // This needs an act of its own: the hook must have rendered with the membership before it can
  // notice its end.
  act(() => void store.dispatch(restoreAccount({ isSignIn: true })));
  await act(async () => void store.dispatch(clearUserData()));
  expect(calls()).toEqual([2, 2, 1]);
});
