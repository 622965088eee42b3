import { notifyManager, QueryClient, type UseQueryResult } from '@tanstack/react-query';
import { AxiosError, isAxiosError } from 'axios';

export const DEFAULT_STALE_TIME_5_MINUTES = 300_000;
export const STALE_TIME_1_MINUTE = 60_000;
/** For answers that are soon forgotten once no screen shows them. */
export const GC_TIME_30_SECONDS = 30_000;

// Without a connection a request fails and says so, in a browser too, instead of waiting unseen.
const always = { networkMode: 'always' } as const;

/** Android reports a wait that ran out as a lost connection, with this word in place of an answer. */
const hasRunOut = ({ request }: AxiosError) => request?.responseText === 'timeout';

/** A dropped connection or a stumble of the server. Not a refusal, a wait that ran out, or what was told already. */
function mayPass(failure: unknown) {
  if (!isAxiosError(failure) || failure.isTold) return false;
  return failure.response
    ? [500, 502].includes(failure.response.status)
    : failure.code === AxiosError.ERR_NETWORK && !hasRunOut(failure);
}

/** After one second and two more; then the user hears of it. */
const retry = (failures: number, failure: unknown) => failures < 2 && mayPass(failure);

export const queryClient = new QueryClient({
  defaultOptions: { queries: { ...always, retry }, mutations: always },
});

const answered = new WeakSet<object>();

export const noteAnswer = (variables: object) => answered.add(variables);

/** How many changes still wait for their answer. */
export const changesUnderWay = () =>
  queryClient.isMutating({ predicate: ({ state }) => !answered.has(state.variables as object) });

/** Whether a form may begin with a record: an older one would undo what was saved since. */
export const isLatest = ({ isSuccess, isFetching }: UseQueryResult<unknown>) => isSuccess && !isFetching;

// A button must know of its running request before a second press can reach it.
notifyManager.setScheduler(queueMicrotask);
