import type { AxiosInstance } from 'axios';
import { mapErrors } from './errors';
import { http, mngmtHttp } from './http';
import { logFailure } from './log';

// Requests that report through callbacks, for the session's thunks. New code uses the clients.

export type Callbacks<Body> = {
  success?: (body: Body) => void;
  error?: (failure: unknown) => void;
  headers?: Record<string, string>;
  signal?: AbortSignal;
  /** What an answer must hold to count as a success. */
  needs?: (body?: Partial<Body>) => unknown;
};

const request =
  (client: AxiosInstance, method: 'get' | 'post' | 'delete') =>
  <Body>(path: string, { success, error, needs, ...options }: Callbacks<Body>, data?: unknown) => {
    const fail = (failure: unknown) => {
      logFailure(failure);
      if (client === http) mapErrors(failure);
      error?.(failure);
    };
    client.request<Body>({ method, url: path, data, ...options }).then(({ data: body }) => {
      if (needs && !needs(body ?? undefined)) fail(new Error(`The answer of ${path} is incomplete.`));
      else success?.(body);
    }, fail);
  };

export const get = request(http, 'get');
export const post = request(http, 'post');
export const getMngmt = request(mngmtHttp, 'get');
export const deleteMngmt = request(mngmtHttp, 'delete');
