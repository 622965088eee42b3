import {
  QueryClientProvider,
  type QueryKey,
  QueryObserver,
  queryOptions,
  useQuery,
} from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { AxiosError, type AxiosResponse } from 'axios';
import type { PropsWithChildren } from 'react';
import { i18n, languageReady } from '@/localization/i18n';
import { AlertHelper } from './alerts';
import { type Decided, noteDecision, useChange, useIsDecided } from './change';
import { handleError } from './errors';
import { changesUnderWay, queryClient } from './query';
import { store } from './store/store';

const Cached = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

const alerts: string[] = [];
const isStale = () => queryClient.getQueryState(['Leases', 4])?.isInvalidated;
const isCovered = () => store.getState().misc.loading;
const failure = (status: number, data: object) =>
  new AxiosError('refused', undefined, undefined, undefined, { status, data } as AxiosResponse);

beforeEach(async () => {
  await languageReady;
  alerts.length = 0;
  AlertHelper.setDropDown({ alertWithType: (_type, title, message) => alerts.push(message || title) });
  queryClient.setQueryData(['Leases', 4], { id: 4 });
  queryClient.setMutationDefaults([], { gcTime: Infinity });
});

afterEach(() => queryClient.clear());

/** A change whose requests stay open until the test ends them. */
function openChange(options?: {
  rowOf?: (variables: { id: number }) => number;
  onSuccess?: () => void;
  contested?: QueryKey[];
}) {
  const ends: ((failure?: unknown) => void)[] = [];
  const send = jest.fn(
    (_variables: { id: number }) =>
      new Promise((resolve, reject) => ends.push(failure => (failure ? reject(failure) : resolve('stored')))),
  );
  const { result, unmount } = renderHook(
    () =>
      useChange({
        send,
        refreshes: [['Leases']],
        success: 'Saved',
        coversScreen: true,
        ...options,
      }),
    { wrapper: Cached },
  );
  const press = (call: Parameters<typeof result.current.mutate>[0]) =>
    act(async () => result.current.mutate(call));
  const end = (failure?: unknown) => act(async () => ends.shift()?.(failure));
  return { send, press, end, unmount };
}

test('a second press is ignored until the answer has come, which refreshes before the screen hears of it', async () => {
  const { send, press, end } = openChange();
  const heard = jest.fn();
  await press({ id: 4, onSuccess: answer => heard(answer, isStale()) });
  await press({ id: 5 });
  expect(send.mock.calls).toEqual([[{ id: 4 }]]);
  expect(isCovered()).toBe(true);

  await end();
  expect(heard.mock.calls).toEqual([['stored', true]]);
  expect(alerts).toEqual(['Saved']);
  expect(isCovered()).toBe(false);

  await press({ id: 5 });
  expect(send).toHaveBeenCalledTimes(2);
});

describe('while the lists are still being read again', () => {
  const answers: (() => void)[] = [];
  const lease = queryOptions({
    queryKey: ['Leases', 4],
    queryFn: () => new Promise<Decided>(resolve => answers.push(() => resolve({}))),
    staleTime: Infinity,
  });
  let stop = () => {};
  beforeEach(() => {
    stop = new QueryObserver(queryClient, lease).subscribe(() => {});
  });
  afterEach(() => {
    stop();
    answers.length = 0;
  });

  test.each([
    ['a success', undefined],
    ['a refusal', failure(400, { message: 'No' })],
  ])('the next press counts after %s, and nobody waits for the lists', async (_name, error) => {
    const { send, press, end } = openChange();
    await press({ id: 4 });
    expect(changesUnderWay()).toBe(1);
    await end(error);
    expect([answers.length, changesUnderWay()]).toEqual([1, 0]);
    await press({ id: 5 });
    expect(send.mock.calls).toEqual([[{ id: 4 }], [{ id: 5 }]]);
  });

  test('a decision counts on every screen, until the record is read again', async () => {
    const { press, end } = openChange({ onSuccess: () => noteDecision([['Leases']], 4) });
    const other = renderHook(() => useIsDecided(useQuery(lease).data ?? {}), {
      wrapper: Cached,
    });
    await press({ id: 4 });
    expect(other.result.current).toBe(false);
    await end();
    expect([isCovered(), changesUnderWay(), other.result.current]).toEqual([false, 0, true]);
    // The pages of a long list are read one after the other.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000);
    other.rerender(undefined);
    expect(other.result.current).toBe(true);
    clock.mockRestore();

    await act(async () => answers.shift()?.());
    expect(other.result.current).toBe(false);
  });
});

test('what a screen that was left is still reading comes too late after a change', async () => {
  let land = (_record: object) => {};
  const queryFn = () => new Promise<object>(resolve => (land = resolve));
  void queryClient.prefetchQuery({ queryKey: ['Leases', 4], queryFn });
  const { press, end } = openChange();
  await press({ id: 4 });
  await end();
  await act(async () => land({}));
  expect([queryClient.getQueryData(['Leases', 4]), isStale()]).toEqual([{ id: 4 }, true]);
});

test('a first reading that a change has overtaken is begun again', async () => {
  const answers: ((record: object) => void)[] = [];
  const queryFn = () => new Promise<object>(resolve => answers.push(resolve));
  const stop = new QueryObserver(queryClient, { queryKey: ['Leases', 5], queryFn }).subscribe(() => {});
  const { press, end } = openChange();
  await press({ id: 5 });
  await end();
  await act(async () => {
    for (const [turn, land] of answers.entries()) land({ turn });
  });
  expect(queryClient.getQueryData(['Leases', 5])).toEqual({ turn: 1 });
  stop();
});

test("rows that share a change don't wait for each other", async () => {
  const { send, press } = openChange({ rowOf: ({ id }) => id });
  for (const id of [4, 5, 4]) await press({ id });
  expect(send.mock.calls).toEqual([[{ id: 4 }], [{ id: 5 }]]);
});

const told = Object.assign(failure(400, { message: 'No' }), { isTold: true });

test.each([
  ['a lost answer', new AxiosError('Network Error', 'ERR_NETWORK'), undefined, true, ['common.noConnection']],
  ['a gateway that gave up', failure(504, {}), undefined, true, ['common.tryAgainError']],
  ['a refusal', failure(422, { message: 'No', errors: null }), undefined, true, ['No']],
  ['a field refused', failure(422, { errors: { name: ['Short'] } }), undefined, false, ['Short']],
  ['a record that is gone', failure(404, { message: 'Gone' }), undefined, true, ['Gone']],
  ["a refusal in the screen's words", failure(400, {}), () => AlertHelper.showError('Mine'), true, ['Mine']],
  ['a refusal that the client has told', told, (error: unknown) => handleError(error, {}), true, []],
])('%s is told once and not sent again', async (_name, error, onError, refreshes, texts) => {
  const { send, press, end } = openChange();
  await press({ id: 4, onError });
  await end(error);
  expect(alerts).toEqual(texts.map(text => i18n.t(text as 'common.error')));
  expect(isStale()).toBe(refreshes);
  expect(isCovered()).toBe(false);
  expect(send).toHaveBeenCalledTimes(1);
});

test('what others have a hand in is read again even when a field is refused', async () => {
  const { press, end } = openChange({ contested: [['Leases', 4]] });
  await press({ id: 4 });
  await end(failure(422, { errors: { amount: ['Too much'] } }));
  expect(isStale()).toBe(true);
});

test('a screen that was left is not called back, but its user is told', async () => {
  const { press, end, unmount } = openChange();
  const onSuccess = jest.fn();
  await press({ id: 4, onSuccess });
  unmount();
  await end();
  expect(onSuccess).not.toHaveBeenCalled();
  expect([alerts, isStale()]).toEqual([['Saved'], true]);
});
