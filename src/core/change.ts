import {
  type Mutation,
  type MutationKey,
  type MutationScope,
  partialMatchKey,
  type QueryKey,
  useIsMutating,
  useMutation,
  useQueryClient,
} from '@tanstack/react-query';
import { useEffect, useReducer, useRef } from 'react';
import { i18n } from '@/localization/i18n';
import { AlertHelper, alertsSoFar } from './alerts';
import { isTold, mapErrors, refusesFields } from './errors';
import { type Identified, putInCache } from './lists';
import { logFailure } from './log';
import { changesUnderWay, noteAnswer } from './query';
import { setLoading, store } from './store/store';

/** What a screen may put among the variables. A screen that has been left is not called back. */
export type Outcomes<Answer = unknown> = {
  onSuccess?: (answer: Answer) => void;
  /** If this shows an alert, no other follows. */
  onError?: (failure: unknown) => void;
  onSettled?: () => void;
};

type Change<Variables, Answer> = {
  send: (variables: Variables) => Promise<Answer>;
  /** Beginnings of the keys that are read again: after a failure too, since somebody else may have been quicker. */
  refreshes?: QueryKey[];
  /** The same for lists that a success takes back to their first page, where the new row stands. */
  restarts?: QueryKey[];
  /**
   * Read again after a failure, even one that names a field: what somebody else may have taken or changed. Also what a
   * success deletes.
   */
  contested?: QueryKey[];
  /** The text of the success alert. */
  success?: string;
  /** What follows a success even when the screen has been left. What it puts into the cache is read again, too. */
  onSuccess?: (answer: Answer, variables: Variables) => unknown;
  /** Tells a failure that nobody else has told; false where there is to be no alert. */
  tell?: ((failure: unknown) => void) | false;
  /** The global loader covers the screen meanwhile. */
  coversScreen?: boolean;
  /** For rows that share one change: only a second press on the same row is ignored. */
  rowOf?: (variables: Variables) => unknown;
  /** By which another screen can tell that it is under way. */
  mutationKey?: MutationKey;
  /** Changes with the same one are sent one after the other, whatever screen they come from. */
  scope?: MutationScope;
};

const LONGEST_SAVE_MS = 60_000;
const LONGEST_READ_MS = 10_000;

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/** Waits for the changes that are under way. False: the time is up, and one still is. */
async function changesEnd() {
  const stepMs = 100;
  for (let waited = 0; changesUnderWay() > 0; waited += stepMs) {
    if (waited >= LONGEST_SAVE_MS) return false;
    await pause(stepMs);
  }
  return true;
}

/** Signs out by `leave` when all changes have ended, or says that one was cut off. */
export async function leaveAfterChanges(leave: () => Promise<unknown>) {
  store.dispatch(setLoading(true));
  const isSaved = await changesEnd();
  await leave();
  store.dispatch(setLoading(false));
  if (!isSaved) AlertHelper.showError(i18n.t('newProfile.saveCutOff'));
}

/**
 * A request that changes something. It is never sent twice: neither by a retry, nor by a second press before its answer.
 * With the answer it is over, whatever is still being read again.
 */
export function useChange<Variables extends object = object, Answer = unknown>({
  send,
  refreshes = [],
  restarts = [],
  contested = [],
  success,
  onSuccess,
  tell = mapErrors,
  coversScreen,
  rowOf,
  mutationKey,
  scope,
}: Change<Variables, Answer>) {
  type Call = Variables & Outcomes<Answer>;
  const cache = useQueryClient();
  const running = useRef(new Set<unknown>());
  const [, redraw] = useReducer((ended: number) => ended + 1, 0);
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const outcomesOf = (call: Call): Outcomes<Answer> => (isMounted.current ? call : {});
  const readAgain = (keys: QueryKey[]) => {
    const predicate = ({ queryKey }: { queryKey: QueryKey }) =>
      keys.some(key => partialMatchKey(queryKey, key));
    // What is still being read may be older than the change. A first reading would not be begun again by itself.
    void cache.cancelQueries({ predicate });
    return cache.invalidateQueries({ predicate });
  };
  const cover = (isCovered: boolean) => coversScreen && store.dispatch(setLoading(isCovered));
  const end = (call: Call) => {
    cover(false);
    outcomesOf(call).onSettled?.();
  };

  const {
    mutate,
    mutateAsync: _unguarded,
    ...state
  } = useMutation({
    mutationKey,
    scope,
    retry: false,
    mutationFn: ({ onSuccess, onError, onSettled, ...variables }: Call) => send(variables as Variables),
    onSuccess: async (answer, call) => {
      const ending = onSuccess?.(answer, call);
      void readAgain(refreshes);
      for (const queryKey of restarts) void cache.resetQueries({ queryKey });
      await ending;
      noteAnswer(call);
      if (success) AlertHelper.showMessage('success', success);
      outcomesOf(call).onSuccess?.(answer);
      end(call);
    },
    onError: (failure, call) => {
      logFailure(failure);
      void readAgain(refusesFields(failure) ? contested : [...contested, ...refreshes, ...restarts]);
      const alerts = alertsSoFar();
      outcomesOf(call).onError?.(failure);
      if (tell && alertsSoFar() === alerts && !isTold(failure)) tell(failure);
      end(call);
    },
    onSettled: (_answer, _failure, call) => {
      running.current.delete(rowOf?.(call));
      // The state above is that of the latest call only.
      if (rowOf) redraw();
    },
  });

  return {
    ...state,
    /** Whether a second press on this row would be ignored. */
    isRunning: (call: Variables) => running.current.has(rowOf?.(call)),
    mutate(...[call = {} as Call]: object extends Variables ? [Call?] : [Call]) {
      const row = rowOf?.(call);
      if (running.current.has(row)) return;
      running.current.add(row);
      cover(true);
      mutate(call);
    },
  };
}

/** What a cached record holds beside its own fields, from a decision about it until it is read again. */
export type Decided = { decidedAt?: number };

/**
 * Where the next press on the same button would mean something else (accept, then start): a success tells so that the
 * record, wherever these keys have it, is no longer as it was read.
 */
export const noteDecision = (queryKeys: QueryKey[], id: number | string) =>
  putInCache(queryKeys, { id, decidedAt: Date.now() });

/**
 * Whether what can be done next with a record isn't known yet: a decision about it, on whatever screen, has no answer yet
 * or has come since it was read. Ten seconds after the answer at most.
 */
export function useIsDecided({ id, decidedAt = 0 }: Decided & Identified, mutationKey?: MutationKey) {
  const isOfRecord = ({ state }: Mutation) =>
    String((state.variables as { requestID?: unknown } | undefined)?.requestID) === String(id);
  const underWay = useIsMutating({
    mutationKey,
    predicate: change => Boolean(mutationKey) && isOfRecord(change),
  });
  const [, redraw] = useReducer((times: number) => times + 1, 0);
  useEffect(() => {
    const rest = decidedAt + LONGEST_READ_MS - Date.now();
    if (rest <= 0) return;
    const timer = setTimeout(redraw, rest);
    return () => clearTimeout(timer);
  }, [decidedAt]);
  return underWay > 0 || Date.now() < decidedAt + LONGEST_READ_MS;
}
