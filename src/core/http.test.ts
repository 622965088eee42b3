import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { DeviceEventEmitter } from 'react-native';
import { languageReady } from '@/localization/i18n';
import { AlertHelper } from './alerts';
import { http, mngmtHttp } from './http';
import { axiosAPI } from './marketHttp';
import { navigationRef } from './navigation';
import { logOut, saveUserData, setAccessToken } from './session';
import { getItem, saveItem } from './storage';
import { logoutAction, restoreAccount } from './store/marketplace';
import { store } from './store/store';

type Answer = { status?: number; body?: unknown; before?: () => unknown };

const alerts: string[] = [];
const maintenance = jest.fn();

beforeAll(async () => {
  await languageReady;
  AlertHelper.setDropDown({ alertWithType: (_type, title, message) => alerts.push(title || message) });
  DeviceEventEmitter.addListener('showMaintenanceScreen', maintenance);
});

beforeEach(async () => {
  jest.useFakeTimers();
  await signIn('first');
  alerts.length = 0;
  maintenance.mockClear();
});

afterEach(() => jest.runAllTimers());

const signIn = (access_token: string, expire_at = '2999-01-01T00:00:00Z') =>
  store.dispatch(saveUserData({ access_token, subdomain: 'Vora', data: { id: 1, expire_at } }));

const isSignedIn = () => store.getState().user.authed;
const isNotFoundShown = () => store.getState().globalReducer.showNotFoundScreen;

/** Sends a request that is answered as given, and waits until the answer has had its effect. */
async function ask(client: typeof http, url: string, { status = 200, body = {}, before }: Answer = {}) {
  const adapter = async (config: InternalAxiosRequestConfig) => {
    await before?.();
    const response = { status, data: body, statusText: '', headers: {}, config };
    if (status < 300) return response;
    throw new AxiosError('refused', undefined, config, undefined, response);
  };
  const answer = await client.get(url, { adapter }).catch((failure: AxiosError) => failure.response);
  for (let turn = 0; turn < 60; turn++) await Promise.resolve();
  return answer;
}

test('every request names its company, its user and its language', async () => {
  const answer = await ask(mngmtHttp, 'rf/units');
  expect(answer?.config.headers).toMatchObject({
    'X-Tenant': 'Vora',
    Authorization: 'Bearer first',
    'X-App-Locale': 'ar',
  });

  await store.dispatch(logOut());
  expect((await ask(http, '/tenancy/login'))?.config.headers.Authorization).toBeUndefined();
});

test('401s close together end the sign-in with one alert; later ones alert anew', async () => {
  await Promise.all([
    ask(mngmtHttp, 'rf/units', { status: 401 }),
    ask(mngmtHttp, 'rf/leases', { status: 401 }),
    ask(http, '/tenancy/api/profile-update', { status: 401, body: { message: 'Unauthenticated.' } }),
  ]);
  expect(isSignedIn()).toBe(false);
  expect(alerts).toHaveLength(1);

  jest.advanceTimersByTime(20_000);
  await signIn('second');
  await ask(mngmtHttp, 'rf/units', { status: 401 });
  expect(alerts).toHaveLength(2);
});

const memberSignsIn = (token: string) => saveItem('AUTH_TOKEN', token);

test.each([
  ['a record', mngmtHttp, 'rf/units', 200, () => signIn('second')],
  ['a refusal', http, '/tenancy/api/me', 422, () => signIn('second')],
  ['a 401', mngmtHttp, 'rf/units', 401, () => signIn('second')],
  ["a member's profile", http, '/tenancy/marketplace/profile/me', 200, () => memberSignsIn('next')],
  ["a member's 401", axiosAPI, 'profile/edit-profile', 401, () => memberSignsIn('next')],
])(
  '%s for an earlier sign-in reaches nobody, and ends nothing',
  async (_what, client, url, status, before) => {
    await memberSignsIn('member');
    const next = jest.fn();
    const adapter = async (config: InternalAxiosRequestConfig) => {
      await before();
      const response = { status, data: { data: {} }, statusText: '', headers: {}, config };
      if (status < 300) return response;
      throw new AxiosError('refused', undefined, config, undefined, response);
    };
    await expect(client.post(url, {}, { adapter }).then(next)).rejects.toMatchObject({
      code: 'ERR_CANCELED',
    });
    for (let turn = 0; turn < 60; turn++) await Promise.resolve();
    expect([next.mock.calls, alerts, isSignedIn()]).toEqual([[], [], true]);
    expect(await getItem('AUTH_TOKEN')).toBeTruthy();
    await store.dispatch(logoutAction({}));
  },
);

describe('with an account of the marketplace', () => {
  beforeEach(async () => {
    await saveItem('AUTH_TOKEN', 'market');
    store.dispatch(restoreAccount({ isSignIn: true, userData: { token: 'market' } }));
  });
  afterEach(() => store.dispatch(logoutAction({})));

  const tokenOn = async (client: typeof http, url: string) =>
    (await ask(client, url))?.config.headers.Authorization;

  const copies = async () => [await getItem('AUTH_TOKEN'), store.getState().authSlice.userData.token];

  test.each([
    ['marketplace/visits', mngmtHttp, 'market'],
    ['/marketplace/community/4', mngmtHttp, 'market'],
    ['/tenancy/marketplace/profile/me', http, 'market'],
    ['marketplace/admin/settings/visits', mngmtHttp, 'first'],
    ['/marketplace/admin/settings/banks', mngmtHttp, 'first'],
    ['/api/marketplace/settings', http, 'first'],
    ['rf/units/marketplace/4', mngmtHttp, 'first'],
    ['/notifications?page=1&is_market_place=1', mngmtHttp, 'first'],
  ])('%s carries the right token', async (url, client, token) => {
    expect(await tokenOn(client, url)).toBe(`Bearer ${token}`);
  });

  test('401s to its token end only its own sign-in, with one alert', async () => {
    await Promise.all([
      ask(mngmtHttp, 'marketplace/visits', { status: 401 }),
      ask(http, '/tenancy/marketplace/profile/me', { status: 401 }),
    ]);
    expect([isSignedIn(), store.getState().authSlice.isSignIn]).toEqual([true, false]);
    expect(alerts).toHaveLength(1);
    expect(await copies()).toEqual([null, undefined]);
    expect(await tokenOn(mngmtHttp, 'marketplace/units')).toBe('Bearer first');
  });

  test('a refused management sign-in takes it along', async () => {
    await ask(mngmtHttp, 'marketplace/admin/settings/visits', { status: 401 });
    expect(isSignedIn()).toBe(false);
    expect(await copies()).toEqual([null, undefined]);
  });

  test('without a management user its end takes the token out of the user state too', async () => {
    await store.dispatch(logOut());
    store.dispatch(setAccessToken('market'));
    await ask(mngmtHttp, 'marketplace/favorites', { status: 401 });
    expect(await tokenOn(mngmtHttp, '/notifications/unread-count')).toBeUndefined();
  });
});

test('a 401 on a page of notifications ends nothing', async () => {
  await ask(mngmtHttp, '/notifications?page=2', { status: 401 });
  expect(isSignedIn()).toBe(true);
});

test('an answer after the expiry ends the sign-in, and still arrives', async () => {
  await signIn('first', '2001-01-01T00:00:00Z');
  expect((await ask(mngmtHttp, 'rf/units', { body: { data: [1] } }))?.data).toEqual({ data: [1] });
  expect(isSignedIn()).toBe(false);
});

test.each([
  ['a status of 503', http, { status: 503 }, true],
  ['a body code of 503 in a success', mngmtHttp, { body: { code: 503 } }, true],
  ['a body code of 503 in a failure of http', http, { status: 500, body: { code: 503 } }, true],
  ['a body code of 503 in a failure of mngmtHttp', mngmtHttp, { status: 500, body: { code: 503 } }, false],
])('%s speaks of maintenance', async (_name, client, answer, speaks) => {
  await ask(client, 'rf/units', answer);
  expect(maintenance).toHaveBeenCalledTimes(speaks ? 1 : 0);
});

test('a change that is answered with the code of maintenance has failed', async () => {
  const adapter = async (config: InternalAxiosRequestConfig) => ({
    status: 200,
    data: { code: 503 },
    statusText: '',
    headers: {},
    config,
  });
  await expect(mngmtHttp.post('rf/units', {}, { adapter })).rejects.toMatchObject({
    response: { status: 503 },
  });
  expect(maintenance).toHaveBeenCalledTimes(1);
});

test('a late 404 says nothing of another screen', async () => {
  const isReady = jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const front = jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: 'first' } as never);
  await ask(mngmtHttp, 'rf/leases/4', {
    status: 404,
    before: () => front.mockReturnValue({ key: 'second' } as never),
  });
  expect(isNotFoundShown()).toBe(false);
  isReady.mockRestore();
});

test('a 404 on a detail path shows the not-found view until such a path answers', async () => {
  await ask(mngmtHttp, 'rf/leases', { status: 404 });
  expect(isNotFoundShown()).toBe(false);
  await ask(mngmtHttp, 'rf/leases/4', { status: 404 });
  expect(isNotFoundShown()).toBe(true);
  await ask(mngmtHttp, 'rf/units');
  expect(isNotFoundShown()).toBe(true);
  await ask(mngmtHttp, 'rf/leases/5');
  expect(isNotFoundShown()).toBe(false);
});

test('http tells each refused field, else the message; a body that says nothing is no crash', async () => {
  const errors = { phone: ['wrong number'], email: ['wrong address', 'too long'] };
  await ask(http, '/tenancy/login', { status: 422, body: { message: 'invalid', errors } });
  await ask(http, '/tenancy/login', { status: 400, body: { message: 'no' } });
  await ask(http, '/tenancy/login', { status: 500, body: null });
  expect(alerts.slice(0, 3)).toEqual(['wrong number', 'wrong address\ntoo long', 'no']);
  expect(alerts[3]).toBeTruthy();
});
