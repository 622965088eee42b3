import type { AxiosError } from 'axios';
import { IS_RTL } from '@/core/theme/scale';
import { AlertHelper } from './alerts';
import { createClient, forgetEarlierSignIns } from './client';
import BrandConfig from './config/tenant';
import { type ErrorBody, getFirstErrorValue, isTold, mapErrors } from './errors';
import { EVENTS, raiseCustomEvent } from './events';
import { MAINTENANCE_STATUS_CODE } from './http';
import { AsyncKeys, getItem, removeItem } from './storage';
import { clearUserData } from './store/marketplace';
import { store } from './store/store';

const { apiTenent, baseURL } = BrandConfig;

/** The client of the public marketplace, whose users have an account and a token of their own. */
export const axiosAPI = createClient({
  baseURL,
  headers: {
    'Cache-Control': 'no-cache',
    Accept: 'application/json',
    'X-Tenant': apiTenent || (baseURL.includes('staging') ? 'Demo' : ''),
  },
});

const storedToken = () => getItem<string>(AsyncKeys.AUTH_TOKEN);

axiosAPI.interceptors.request.use(async request => {
  const token = await storedToken();
  if (token) request.headers.set('Authorization', `Bearer ${token}`);
  request.headers.set('X-App-Locale', IS_RTL ? 'ar' : 'en');
  return request;
});

forgetEarlierSignIns(axiosAPI, storedToken);

async function responseStatusCodeHandler(status: number) {
  if (status === 401) {
    await removeItem(AsyncKeys.AUTH_TOKEN);
    store.dispatch(clearUserData());
  }
  if (status === MAINTENANCE_STATUS_CODE) raiseCustomEvent(EVENTS.SHOW_MAINTENANCE_SCREEN);
}

axiosAPI.interceptors.response.use(
  response => {
    void responseStatusCodeHandler(response.status);
    return response;
  },
  (failure: AxiosError) => {
    if (failure.response) void responseStatusCodeHandler(failure.response.status);
    throw failure;
  },
);

/** Tells a failure, an answer's body or a text once, then calls cbErr. */
export function catchHandler(failure: unknown, { cbErr }: { cbErr?: () => void } = {}) {
  const { response, message, isAxiosError } = (failure ?? {}) as Partial<AxiosError<ErrorBody>>;
  const body = response?.data;
  const firstError = getFirstErrorValue(body?.errors);
  const told = (Array.isArray(firstError) ? firstError[0] : firstError) || body?.message || message;
  if (isAxiosError && !response) mapErrors(failure);
  else if (!isTold(failure)) AlertHelper.showMessage('error', told || 'Error Happen');
  cbErr?.();
}
