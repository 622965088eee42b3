import type { AxiosInstance } from 'axios';
import { tellNoAnswer } from './errors';
import { http, mngmtHttp } from './http';

// Requests that report through callbacks, for the session's thunks. New code uses the clients.

export type Callbacks<Body> = {
  success?: (body: Body) => void;
  error?: (failure: unknown) => void;
  headers?: Record<string, string>;
};

/** A request that nobody answers must not keep its spinner for ever. */
const LONGEST_WAIT_MS = 60_000;

const request =
  (client: AxiosInstance, method: 'get' | 'post' | 'delete') =>
  <Body>(path: string, { success, error, headers }: Callbacks<Body>, data?: unknown) => {
    client.request<Body>({ method, url: path, data, headers, timeout: LONGEST_WAIT_MS }).then(
      answer => success?.(answer.data),
      failure => {
        console.log(path, String(failure));
        if (client === http) tellNoAnswer(failure);
        error?.(failure);
      },
    );
  };

export const get = request(http, 'get');
export const post = request(http, 'post');
export const getMngmt = request(mngmtHttp, 'get');
export const deleteMngmt = request(mngmtHttp, 'delete');
