import axios, {
  type AxiosError,
  type AxiosInstance,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';
import dayjs from 'dayjs';
import { i18n } from '@/localization/i18n';
import { AlertHelper } from './alerts';
import BrandConfig from './config/tenant';
import { type ErrorBody, mapErrors } from './errors';
import { EVENTS, raiseCustomEvent } from './events';
import { notFoundUrlEndpoint, switchNotFoundScreenAction } from './notFound';
import { changeSessionExpired, logOut } from './session';
import { logoutAction } from './store/marketplace';
import { setLoading, store } from './store/store';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** For requests that the user didn't start: `http` doesn't tell their failures. */
    isSilent?: boolean;
  }
}

/** What every answer of the platform looks like. */
export type ApiEnvelope<Data> = { code?: number; message?: string; data: Data };

export const MAINTENANCE_STATUS_CODE = 503;

const SESSION_EXPIRED_FLAG_MS = 15_000;

const isDetailPath = (path = '') => notFoundUrlEndpoint.some(fragment => path.includes(fragment));

function setHeaders(request: InternalAxiosRequestConfig) {
  const { subdomain, access_token } = store.getState().user;
  const headers = {
    'X-Tenant': subdomain,
    Authorization: access_token && `Bearer ${access_token}`,
    'X-App-Locale': i18n.language,
  };
  for (const [name, value] of Object.entries(headers)) if (value) request.headers.set(name, value);
  return request;
}

/** An answer speaks for the sign-in that asked, not for one that has followed since. */
function isOfThisSignIn(request?: InternalAxiosRequestConfig) {
  const { access_token } = store.getState().user;
  return Boolean(access_token) && request?.headers.get('Authorization') === `Bearer ${access_token}`;
}

function isExpired() {
  const expiry = store.getState().user.data?.expire_at;
  return Boolean(expiry) && dayjs().isAfter(expiry);
}

async function userSessionExpired() {
  const alreadyTold = store.getState().user.isSessionExpired;
  const loggedOut = store.dispatch(logOut());
  store.dispatch(changeSessionExpired(true));
  void store.dispatch(logoutAction({}));
  await loggedOut;
  if (!alreadyTold) AlertHelper.showMessage('error', i18n.t('common.sessionExpired'));
  store.dispatch(setLoading(false));
  setTimeout(() => store.dispatch(changeSessionExpired(false)), SESSION_EXPIRED_FLAG_MS);
}

type Rules = {
  /** Failures whose body speaks of maintenance count, whatever their status. */
  readsMaintenanceInBody: boolean;
  /** A 401 on these paths ends nothing. */
  toleratedPath?: string;
  alertsFailures?: boolean;
};

function createClient(path: string, rules: Rules) {
  const client = axios.create({ baseURL: BrandConfig.baseURL + path, withCredentials: true });
  client.interceptors.request.use(setHeaders);

  client.interceptors.response.use(
    (response: AxiosResponse<{ code?: number }>) => {
      if (isDetailPath(response.config.url)) store.dispatch(switchNotFoundScreenAction(false));
      if (isExpired() && isOfThisSignIn(response.config)) void userSessionExpired();
      else if ([response.status, response.data?.code].includes(MAINTENANCE_STATUS_CODE)) {
        raiseCustomEvent(EVENTS.SHOW_MAINTENANCE_SCREEN);
      }
      return response;
    },
    (failure: AxiosError<ErrorBody & { code?: number }>) => {
      const { response, config } = failure;
      if (!response) throw failure;
      const url = config?.url ?? '';
      const isTolerated = rules.toleratedPath !== undefined && url.includes(rules.toleratedPath);

      if (response.status === 404 && isDetailPath(url)) store.dispatch(switchNotFoundScreenAction(true));
      if (response.status === 401 && !isTolerated) {
        if (isOfThisSignIn(config)) void userSessionExpired();
      } else if (
        response.status === MAINTENANCE_STATUS_CODE ||
        (rules.readsMaintenanceInBody && response.data?.code === MAINTENANCE_STATUS_CODE)
      ) {
        raiseCustomEvent(EVENTS.SHOW_MAINTENANCE_SCREEN);
      }
      if (rules.alertsFailures && !config?.isSilent) mapErrors(failure);
      throw failure;
    },
  );
  return client;
}

/** Tells each of its failures itself. */
export const http = createClient('', { readsMaintenanceInBody: true, alertsFailures: true });
export const mngmtHttp = createClient('/api-management', {
  readsMaintenanceInBody: false,
  toleratedPath: '/notifications?page',
});
export const tenancyHttp = createClient('/api/tenancy-management', { readsMaintenanceInBody: true });

const successStatusCodes = new Set([200, 201, 202, 203, 204, 205, 206, 207, 208, 226]);
export const isSuccessStatusCode = (status: number) => successStatusCodes.has(status);

/** The data of an answer, the envelope taken off. */
export const getData = async <Data>(client: AxiosInstance, path: string, params?: object): Promise<Data> =>
  (await client.get<ApiEnvelope<Data>>(path, { params })).data.data;
