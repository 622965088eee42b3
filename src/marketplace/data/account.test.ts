import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { AlertHelper } from '@/core/alerts';
import { http } from '@/core/http';
import { axiosAPI } from '@/core/marketHttp';
import { getItem } from '@/core/storage';
import { logoutAction } from '@/core/store/marketplace';
import { store } from '@/core/store/store';
import { i18n, languageReady } from '@/localization/i18n';
import { getMeAction, loginAction, signUpAction, textOf, updateProfileAction } from './account';
import { addNewBooking } from './bookings';
import { nationalNumberOf } from './profile';
import { emailPattern, inSheet, onScreen } from './registration';

const alerts: string[] = [];

/** Without a status the request finds no connection. */
function answer(status: number | null, data?: unknown, meanwhile?: () => unknown) {
  const adapter = async (config: InternalAxiosRequestConfig) => {
    await meanwhile?.();
    if (!status) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    return { status, data, statusText: '', headers: {}, config };
  };
  for (const client of [http, axiosAPI]) client.defaults.adapter = adapter;
}

beforeEach(async () => {
  await languageReady;
  await store.dispatch(logoutAction({}));
  alerts.length = 0;
  AlertHelper.setDropDown({ alertWithType: (_type, title) => alerts.push(title) });
});

describe.each([
  ['a sign-in', loginAction],
  ['a registration', signUpAction],
])('%s', (_name, action) => {
  test.each([
    ['a refused field', 422, { message: 'invalid', errors: { code: ['wrong code'] } }, 'wrong code'],
    ['an error code in a success', 200, { code: 400, message: 'refused' }, 'refused'],
    ['a success without a token', 200, { code: 200, data: { user_id: 4 } }, 'common.tryAgainError'],
    ['an empty failure', 500, null, 'common.tryAgainError'],
    ['no connection', null, null, 'common.noConnection'],
  ])('fails by %s, and leaves the telling to its caller', async (_case, status, body, text) => {
    const [cb, cbErr, setLoader] = [jest.fn(), jest.fn(), jest.fn()];
    answer(status, body);
    await store.dispatch(action({ body: {}, cb, cbErr, setLoader }));

    expect(cbErr.mock.calls.map(([failure]) => textOf(failure))).toEqual([i18n.t(text as never)]);
    expect(cb).not.toHaveBeenCalled();
    expect(setLoader).toHaveBeenLastCalledWith(false);
    expect([store.getState().authSlice.isSignIn, await getItem('AUTH_TOKEN'), alerts]).toEqual([
      false,
      null,
      [],
    ]);
  });
});

test('a profile that arrives after the sign-out is not kept', async () => {
  answer(200, { code: 200, data: { token: 'secret', user_id: 4 } });
  await store.dispatch(loginAction({ body: {} }));
  answer(200, { code: 200, data: { id: 4, name: 'Lama' } }, () => store.dispatch(logoutAction({})));
  await store.dispatch(getMeAction({}));
  expect(JSON.stringify(store.getState())).not.toMatch(/Lama|secret/);
});

test('a change that is refused in the body of a success has failed', async () => {
  const [cb, cbErr] = [jest.fn(), jest.fn()];
  answer(200, { code: 400, message: 'no' });
  await store.dispatch(updateProfileAction({ body: {}, cb }));
  await store.dispatch(addNewBooking({ body: { day: '', time: '', message: '' }, cb, cbErr }));
  expect(cb).not.toHaveBeenCalled();
  expect(alerts).toEqual(['no']);
  expect(cbErr).toHaveBeenCalledWith({ message: 'no' });
});

test.each([
  ['+966 55 000 0001', 966, '550000001'],
  ['+4915112345678', '49', '15112345678'],
  ['15112345678', '49', '15112345678'],
  ['00966550000001', '966', '00966550000001'],
  ['+966550000001', null, '+966550000001'],
  [undefined, '966', undefined],
])('the number %s of the country %s is saved as %s', (phone_number, dial_code, saved) => {
  expect(nationalNumberOf({ phone_number, dial_code })).toBe(saved);
});

test.each([
  ['عبد الله', true, false],
  ['Sara2', true, false],
  ['ن'.repeat(21), false, true],
  ['   ', false, false],
  ['Sara!', false, false],
])('the name "%s" passes in the sheet: %s, on the screen: %s', (name, ...passes) => {
  expect([inSheet, onScreen].map(({ namePattern }) => namePattern.test(name))).toEqual(passes);
});

test('an e-mail address ends in two to four letters', () => {
  const endings = ['s', 'sa', 'INFO', 'email'];
  expect(endings.filter(ending => emailPattern.test(`lama+1@mail.${ending}`))).toEqual(['sa', 'INFO']);
});
