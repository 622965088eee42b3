import { AxiosError, type AxiosRequestConfig, type InternalAxiosRequestConfig } from 'axios';
import { outsideHttp, pathTo } from './client';
import { getData, getDataOrNull, http, mngmtHttp, tenancyHttp } from './http';
import { logFailure } from './log';
import { axiosAPI } from './marketHttp';
import { readable } from './networkLog';
import { queryClient } from './query';
import { saveUserData } from './session';
import { store } from './store/store';

/** Has a request answered with this text, as it comes over the wire. */
const answered = (data: string, status = 200): AxiosRequestConfig => ({
  adapter: async (config: InternalAxiosRequestConfig) => {
    const response = { status, data, statusText: '', headers: {}, config };
    if (status < 300) return response;
    throw new AxiosError('refused', undefined, config, undefined, response);
  },
});

/** Has the toolkit's own request end as Android ends it, which names the reason by its words alone. */
const androidSays = (reason: string): AxiosRequestConfig => ({
  adapter(config) {
    const request = new (jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default)();
    request.open('GET', 'https://platform.example');
    request.__didCreateRequest(1);
    request.__didCompleteResponse(1, reason);
    return Promise.reject(new AxiosError('Network Error', AxiosError.ERR_NETWORK, config, request));
  },
});

function formWith(part: string | Blob) {
  const form = new FormData();
  form.append('code', part);
  return form;
}

describe.each(Object.entries({ http, mngmtHttp, tenancyHttp, axiosAPI, outsideHttp }))(
  '%s',
  (_name, client) => {
    test('takes no web page and no broken-off JSON for an answer, but a bare address', async () => {
      for (const body of ['<!DOCTYPE html><title>Hotel</title>', '\n <html>', '{"data":{"id":']) {
        const failure = await client.post('rf/buildings', {}, answered(body)).catch(error => error);
        expect(failure).toMatchObject({ code: 'ERR_NETWORK' });
        expect(failure.response).toBeUndefined();
      }
      const address = 'https://files.example/answers.xlsx';
      expect((await client.get('forms/1/export', answered(address))).data).toBe(address);
    });

    test('waits a minute, and ten for a file', async () => {
      const minutes = async (url: string, data?: FormData) =>
        Number((await client.post(url, data, answered('{}'))).config.timeout) / 60_000;
      expect(await minutes('rf/units')).toBe(1);
      expect(await minutes('/tenancy/api/profile-update', formWith('only text'))).toBe(1);
      expect(await minutes('/rf/files', formWith(new Blob(['picture'])))).toBe(10);
      expect(await minutes('/reports/lease-statement?is_active=1')).toBe(10);
      expect(await minutes('forms/3/export')).toBe(10);
    });
  },
);

test.each(['{"data":null}', '{}', 'null', ''])('a read answered with %p has no record', async body => {
  await expect(getData(mngmtHttp, 'rf/units/1', {}, answered(body))).rejects.toThrow('no record');
  expect(await getDataOrNull(mngmtHttp, 'rf/company_profile', {}, answered(body))).toBeNull();
});

test.each([
  ['a stumble of the server', mngmtHttp, answered('{}', 500), 3],
  ['a web page', mngmtHttp, answered('<html>'), 3],
  ['a refusal', mngmtHttp, answered('{}', 403), 1],
  ['maintenance', mngmtHttp, answered('{}', 503), 1],
  ['an alert of the client', http, answered('{}', 500), 1],
  ['no record', mngmtHttp, answered('{}'), 1],
  [
    'a wait that ran out',
    mngmtHttp,
    { adapter: () => Promise.reject(new AxiosError('', 'ECONNABORTED')) },
    1,
  ],
  ['a wait that ran out on Android', mngmtHttp, androidSays('timeout'), 1],
  ['a connection that was lost on Android', mngmtHttp, androidSays('Connection reset'), 3],
])('a read that fails by %s', async (name, client, options, tries) => {
  const queryFn = jest.fn(() => getData(client, 'rf/units', {}, options));
  await queryClient.fetchQuery({ queryKey: [name], queryFn, retryDelay: 0 }).catch(() => {});
  queryClient.clear();
  expect(queryFn).toHaveBeenCalledTimes(tries);
});

test.each(['.', '..', '', '../../admins', 'a/b?c=1#d', '%2e%2e', '..\\x', 'زائر 7'])(
  'the text %p stays one segment of its path',
  text => {
    const { pathname, search, hash } = new URL(
      pathTo('/visitors/', text, 'pass'),
      'https://platform.example',
    );
    expect(pathname + search + hash).toMatch(/^\/visitors\/[^/?#]+\/pass$/);
  },
);

test('no secret reaches the console or the network log', async () => {
  await store.dispatch(saveUserData({ access_token: 'secret', data: { id: 1 } }));
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  await mngmtHttp.post('/sign?code=secret', { code: 'secret' }, answered('{}', 500)).catch(logFailure);
  expect(log.mock.calls).toEqual([['POST /sign: refused']]);

  const bodies = [{ code: 4321 }, { data: [{ confirmation_code: 4321, token: '4321' }] }, formWith('4321')];
  for (const body of bodies) expect(readable(body)).toMatch(/^[^4]*•••[^4]*$/);
});
