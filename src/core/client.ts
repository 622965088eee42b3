import axios, {
  AxiosError,
  type AxiosInstance,
  type AxiosResponse,
  CanceledError,
  type CreateAxiosDefaults,
  type InternalAxiosRequestConfig,
} from 'axios';

const TIME_LIMIT_MS = 60_000;
const LONG_TIME_LIMIT_MS = 600_000;

/** The platform makes these files while the request waits. */
const makesFile = /(^|\/)reports\/|\/export\b|-download\//;

function carriesFile(body: unknown) {
  return body instanceof FormData && [...body.values()].some(part => typeof part === 'object');
}

function setTimeLimit(request: InternalAxiosRequestConfig) {
  const isLong = carriesFile(request.data) || makesFile.test(request.url ?? '');
  request.timeout ||= isLong ? LONG_TIME_LIMIT_MS : TIME_LIMIT_MS;
  return request;
}

/** Markup, or JSON that broke off and so stayed text. Other text may be an answer: an export's is its address. */
const isNoAnswer = (body: unknown) => typeof body === 'string' && /^\s*[<{[]/.test(body);

/** The sign-in page of a hotel's network comes as a success, though the request never got through. */
function refuseWebPage(response: AxiosResponse) {
  if (response.status >= 300 || !isNoAnswer(response.data)) return response;
  throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, response.config, response.request);
}

/** What every HTTP client is made of: it doesn't wait for ever, and takes no web page for an answer. */
export function createClient(defaults?: CreateAxiosDefaults) {
  const client = axios.create(defaults);
  client.interceptors.request.use(setTimeLimit);
  client.interceptors.response.use(refuseWebPage);
  return client;
}

type Token = string | null | undefined;

/**
 * An answer to a request of an earlier sign-in reaches nobody: it speaks of somebody else, and what was to follow it
 * would leave in the next person's name.
 */
export function forgetEarlierSignIns(
  client: AxiosInstance,
  tokenNow: (request: InternalAxiosRequestConfig) => Token | Promise<Token>,
) {
  const refuseLate = async (request?: InternalAxiosRequestConfig) => {
    const sent = request?.headers.get('Authorization');
    if (!request || !sent || sent === `Bearer ${await tokenNow(request)}`) return;
    throw new CanceledError('The sign-in has ended.', request);
  };
  client.interceptors.response.use(
    async response => {
      await refuseLate(response.config);
      return response;
    },
    async (failure: AxiosError) => {
      await refuseLate(failure.config);
      throw failure;
    },
  );
}

/** For services other than the platform, which must never see its headers. */
export const outsideHttp = createClient();

function segmentOf(value: string | number) {
  const segment = encodeURIComponent(value);
  // An empty segment would name the whole list. Dots are resolved on the way, even when encoded once.
  return /^\.{0,2}$/.test(segment) ? segment.replaceAll('.', '%252E') || '%20' : segment;
}

/** A path with values added, each as one segment whatever it holds: `pathTo('/rf/units', id, 'photos')`. */
export const pathTo = (base: string, ...values: (string | number)[]) =>
  [base.replace(/\/$/, ''), ...values.map(segmentOf)].join('/');
