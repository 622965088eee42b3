import {
  AxiosError,
  type AxiosInstance,
  type AxiosRequestConfig,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';
import dayjs from 'dayjs';
import { i18n } from '@/localization/i18n';
import { AlertHelper } from './alerts';
import { createClient, forgetEarlierSignIns } from './client';
import BrandConfig from './config/tenant';
import { type ErrorBody, mapErrors } from './errors';
import { EVENTS, raiseCustomEvent } from './events';
import { convertArabicNumbersToEnglish } from './format';
import { navigationRef } from './navigation';
import { notFoundUrlEndpoint, switchNotFoundScreenAction } from './notFound';
import { changesUnderWay } from './query';
import { changeSessionExpired, logOut } from './session';
import { AsyncKeys, getItem } from './storage';
import { clearUserData, logoutAction } from './store/marketplace';
import { setLoading, store } from './store/store';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** For requests that the user didn't start: `http` doesn't tell their failures. */
    isSilent?: boolean;
    /** The screen that was in front when the request left. */
    askedOn?: string;
    /** The token of the marketplace account, where the request carries that. */
    marketToken?: string | null;
  }
  interface AxiosError {
    /** The client has shown an alert, and no second one is to follow. */
    isTold?: boolean;
  }
}

/** What every answer of the platform looks like. */
export type ApiEnvelope<Data> = { code?: number; message?: string | null; data?: Data | null };

export const MAINTENANCE_STATUS_CODE = 503;

const SESSION_EXPIRED_FLAG_MS = 15_000;

const isDetailPath = (path = '') => notFoundUrlEndpoint.some(fragment => path.includes(fragment));

const screenInFront = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/** The only paths on which the marketplace account speaks in place of a signed-in management user. */
const marketPath = /^\/?(tenancy\/)?marketplace\/(?!admin\/)/;

const storedMarketToken = () => getItem<string>(AsyncKeys.AUTH_TOKEN);

async function prepare(request: InternalAxiosRequestConfig) {
  request.askedOn = screenInFront();
  if (marketPath.test(request.url ?? '')) request.marketToken = await storedMarketToken();
  const { subdomain, access_token } = store.getState().user;
  const token = request.marketToken || access_token;
  const headers = {
    'X-Tenant': subdomain,
    Authorization: token && `Bearer ${token}`,
    'X-App-Locale': i18n.language,
  };
  for (const [name, value] of Object.entries(headers)) if (value) request.headers.set(name, value);
  // Names and numbers are stored with ASCII digits, whichever somebody searches with.
  for (const name of ['query', 'search']) {
    const text = request.params?.[name];
    if (text) request.params = { ...request.params, [name]: convertArabicNumbersToEnglish(text) };
  }
  return request;
}

const tokenNow = ({ marketToken }: InternalAxiosRequestConfig) =>
  marketToken ? storedMarketToken() : store.getState().user.access_token;

function isExpired() {
  const expiry = store.getState().user.data?.expire_at;
  return Boolean(expiry) && dayjs().isAfter(expiry);
}

/** The request that brings the news tells its own outcome. Of another change that is under way nobody else would. */
async function userSessionExpired({ method }: AxiosRequestConfig = {}) {
  const alreadyTold = store.getState().user.isSessionExpired;
  const isChangeCutOff = changesUnderWay() > (method === 'get' ? 0 : 1);
  const loggedOut = store.dispatch(logOut());
  store.dispatch(changeSessionExpired(true));
  await loggedOut;
  if (!alreadyTold) AlertHelper.showMessage('error', i18n.t('common.sessionExpired'));
  if (isChangeCutOff) AlertHelper.showError(i18n.t('newProfile.saveCutOff'));
  store.dispatch(setLoading(false));
  setTimeout(() => store.dispatch(changeSessionExpired(false)), SESSION_EXPIRED_FLAG_MS);
}

/** A management user stays signed in. */
async function marketSessionExpired() {
  const isFirst = store.getState().authSlice.isSignIn;
  store.dispatch(clearUserData());
  if (isFirst) AlertHelper.showMessage('error', i18n.t('common.sessionExpired'));
  await store.dispatch(logoutAction({}));
}

/**
 * A change that is answered with the code of maintenance was not stored, whatever its status: it fails. Requests that
 * accept every status (`validateStatus`) look at the code by themselves.
 */
function refuseUnmadeChange(response: AxiosResponse) {
  const { config, request } = response;
  if (config.method === 'get' || (config.validateStatus?.(MAINTENANCE_STATUS_CODE) ?? true)) return;
  const refused = { ...response, status: MAINTENANCE_STATUS_CODE };
  throw new AxiosError('In maintenance', AxiosError.ERR_BAD_RESPONSE, config, request, refused);
}

type Rules = {
  /** Failures whose body speaks of maintenance count, whatever their status. */
  readsMaintenanceInBody: boolean;
  /** A 401 on these paths ends nothing. */
  toleratedPath?: string;
  alertsFailures?: boolean;
};

function platformClient(path: string, rules: Rules) {
  const client = createClient({ baseURL: BrandConfig.baseURL + path, withCredentials: true });
  client.interceptors.request.use(prepare);
  forgetEarlierSignIns(client, tokenNow);

  client.interceptors.response.use(
    (response: AxiosResponse<{ code?: number }>) => {
      if (isDetailPath(response.config.url)) store.dispatch(switchNotFoundScreenAction(false));
      if (isExpired() && !response.config.marketToken) void userSessionExpired(response.config);
      else if ([response.status, response.data?.code].includes(MAINTENANCE_STATUS_CODE)) {
        raiseCustomEvent(EVENTS.SHOW_MAINTENANCE_SCREEN);
        refuseUnmadeChange(response);
      }
      return response;
    },
    (failure: AxiosError<ErrorBody & { code?: number }>) => {
      const { response, config } = failure;
      if (!response) throw failure;
      const url = config?.url ?? '';
      const isTolerated = rules.toleratedPath !== undefined && url.includes(rules.toleratedPath);

      if (response.status === 404 && isDetailPath(url) && config?.askedOn === screenInFront()) {
        store.dispatch(switchNotFoundScreenAction(true));
      }
      if (response.status === 401 && !isTolerated) {
        // The end of a sign-in has an alert of its own.
        failure.isTold = config?.headers.has('Authorization');
        if (config?.marketToken) void marketSessionExpired();
        else if (failure.isTold) void userSessionExpired(config);
      } else if (
        response.status === MAINTENANCE_STATUS_CODE ||
        (rules.readsMaintenanceInBody && response.data?.code === MAINTENANCE_STATUS_CODE)
      ) {
        raiseCustomEvent(EVENTS.SHOW_MAINTENANCE_SCREEN);
      }
      if (rules.alertsFailures && !config?.isSilent) {
        mapErrors(failure);
        failure.isTold = true;
      }
      throw failure;
    },
  );
  return client;
}

/** Tells by itself what the platform answers to a failed request. */
export const http = platformClient('', { readsMaintenanceInBody: true, alertsFailures: true });
export const mngmtHttp = platformClient('/api-management', {
  readsMaintenanceInBody: false,
  toleratedPath: '/notifications?page',
});
export const tenancyHttp = platformClient('/api/tenancy-management', { readsMaintenanceInBody: true });

const successStatusCodes = new Set([200, 201, 202, 203, 204, 205, 206, 207, 208, 226]);
export const isSuccessStatusCode = (status: number) => successStatusCodes.has(status);

/** The record in an answer. An answer without one is a failure. */
export function dataOf<Data>(answer: { data?: ApiEnvelope<Data> | null }): Data {
  const data = answer.data?.data;
  if (data === undefined || data === null) throw new Error('The answer holds no record.');
  return data;
}

type Read = [client: AxiosInstance, path: string, params?: object, options?: AxiosRequestConfig];

const read = <Data>(...[client, path, params, options]: Read) =>
  client.get<ApiEnvelope<Data> | null>(path, { params, ...options });

/** Reads a record that the screen can't do without. */
export const getData = async <Data>(...request: Read) => dataOf(await read<Data>(...request));

/** Reads a record of which there may be none yet. */
export const getDataOrNull = async <Data>(...request: Read) =>
  (await read<Data>(...request)).data?.data ?? null;
