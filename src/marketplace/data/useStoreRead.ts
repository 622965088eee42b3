import { useEffect, useReducer, useState } from 'react';
import { useAppDispatch } from '@/core/store/store';
import { useIsMarketSignedIn } from './account';
import type { getAvailableDaysAction } from './bookings';
import type { fetchListPropertiesAction, fetchPropertyDetailsAction } from './catalogue';

type Read = ReturnType<
  typeof fetchListPropertiesAction | typeof fetchPropertyDetailsAction | typeof getAvailableDaysAction
>;
type Ended = { read: Read; turn: string; isError: boolean; status?: number };

/**
 * Dispatches a read, and abandons it for the next. It tells how this very read stands: the store's one flag
 * speaks of whichever has ended last.
 */
export function useStoreRead(read: Read) {
  const dispatch = useAppDispatch();
  const [attempt, refetch] = useReducer(count => count + 1, 0);
  const [ended, setEnded] = useState<Ended>();
  // The answers hold the member's favourites.
  const turn = `${useIsMarketSignedIn()} ${attempt}`;

  useEffect(() => {
    const running = dispatch(read as ReturnType<typeof fetchPropertyDetailsAction>);
    void running.then(({ meta, payload }) => {
      const isError = meta.requestStatus === 'rejected';
      if (isError && meta.aborted) return;
      setEnded({ read, turn, isError, status: typeof payload === 'number' ? payload : undefined });
    });
    return () => running.abort();
  }, [dispatch, read, turn]);

  const own = ended?.read === read && ended.turn === turn ? ended : undefined;
  return {
    isLoading: !own,
    /** Until then the store holds what another screen has read. */
    hasEndedOnce: ended !== undefined,
    isError: own?.isError ?? false,
    status: own?.status,
    refetch: () => refetch(),
  };
}
