import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { setLoading, useAppDispatch } from '@/core/store/store';

/** The global loader covers the screen while it waits, and is in front. */
export function useGlobalLoader(isLoading: boolean) {
  const dispatch = useAppDispatch();
  const isWaiting = useIsFocused() && isLoading;
  useEffect(() => {
    if (!isWaiting) return;
    dispatch(setLoading(true));
    return () => void dispatch(setLoading(false));
  }, [isWaiting, dispatch]);
}
