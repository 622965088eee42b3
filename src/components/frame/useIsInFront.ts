import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** Whether the screen that holds this is the one in front. What belongs to no screen always is. */
export function useIsInFront() {
  const navigation = useContext(NavigationContext);
  const watch = useCallback(
    (notify: () => void) => {
      const stops = (['focus', 'blur'] as const).map(event => navigation?.addListener(event, notify));
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(watch, () => navigation?.isFocused() ?? true);
}
