import { setLoading, useAppDispatch } from '@/core/store/store';

/** Options that have the global loader cover the screen while a mutation runs. */
export function useScreenCover() {
  const dispatch = useAppDispatch();
  return {
    onMutate: () => void dispatch(setLoading(true)),
    onSettled: () => void dispatch(setLoading(false)),
  };
}
