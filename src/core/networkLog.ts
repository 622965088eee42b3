/*
 * Keeps a list of recent HTTP requests in memory and tells its watchers whenever that list
 * changes. Interceptors add an entry when a request leaves and complete it when the answer or the
 * failure comes back. All recorded clients share one list and one counter, so ids stay distinct
 * across them.
 */
import type { AxiosError, AxiosInstance, AxiosResponse } from 'axios';
import BrandConfig from './config/tenant';
import { http, mngmtHttp, tenancyHttp } from './http';
import { axiosAPI } from './marketHttp';

export type LoggedRequest = {
  id: number;
  method: string;
  url: string;
  startedAt: number;
  duration?: number;
  /** Stays empty when no answer came. */
  status?: number;
  sent?: unknown;
  received?: unknown;
};

const KEPT_REQUESTS = 100;

let requests: LoggedRequest[] = [];
const watchers = new Set<() => void>();

/**
 * Puts a new array in place rather than editing the old one, so readers can compare references.
 * With the newest first, the cut at 100 drops the oldest.
 */
function change(next: LoggedRequest[]) {
  requests = next.slice(0, KEPT_REQUESTS);
  for (const watcher of watchers) watcher();
}

/** The latest requests, newest first; for development builds. */
export const networkLog = {
  read: () => requests,
  clear: () => change([]),
  watch(watcher: () => void) {
    watchers.add(watcher);
    return () => watchers.delete(watcher);
  },
};

/**
 * The first three match anywhere in a name, the rest only as a whole: `access_token` is masked,
 * `status_code` is not.
 */
const isSecret = /token|password|signature|^(code|vid|confirmation_code)$/i;

/** A body as it may be shown: without what signs somebody in. */
export const readable = (body: unknown) =>
  JSON.stringify(
    body instanceof FormData ? Object.fromEntries(body.entries()) : body,
    (name, value) => (isSecret.test(name) && value !== null ? '•••' : value),
    2,
  );

let lastId = 0;

/** Notes every request of the client from now on. */
export function record(client: AxiosInstance) {
  // Axios hands the config object back with the answer, so it serves as the key.
  const ids = new WeakMap<object, number>();

  client.interceptors.request.use(request => {
    lastId += 1;
    ids.set(request, lastId);
    const { method = 'get', url = '', data } = request;
    change([
      { id: lastId, method: method.toUpperCase(), url, startedAt: Date.now(), sent: data },
      ...requests,
    ]);
    return request;
  });

  const finish = (config?: object, response?: AxiosResponse) => {
    const id = config && ids.get(config);
    const end = (request: LoggedRequest) => ({
      ...request,
      duration: Date.now() - request.startedAt,
      status: response?.status,
      received: response?.data,
    });
    // An entry already cut or cleared matches no id; the late answer then adds nothing.
    change(requests.map(request => (request.id === id ? end(request) : request)));
  };

  client.interceptors.response.use(
    response => {
      finish(response.config, response);
      return response;
    },
    (failure: AxiosError) => {
      finish(failure.config, failure.response);
      throw failure;
    },
  );
}

if (BrandConfig.hasNetworkLogger)
  for (const client of [http, mngmtHttp, tenancyHttp, axiosAPI]) record(client);
