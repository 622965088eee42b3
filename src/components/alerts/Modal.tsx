import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';
import { EdgesAreFree } from '@/components/frame/freeEdges';
import { Window, type WindowProps } from '@/device/Window';
import { AlertPlace } from './DropDownAlert';

/** Whether the screen that holds this is the one in front. */
function useIsInFront() {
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

/**
 * A window of its own, which may open over or right after any other. Alerts show above its content too. When a
 * message opens another screen, it waits for the return to its own: its question would seem to be about the other.
 */
export function Modal({ visible = true, children, ...props }: WindowProps) {
  const isShown = useIsInFront() && visible;
  return (
    <Window statusBarTranslucent navigationBarTranslucent visible={isShown} {...props}>
      <EdgesAreFree value={false}>
        {children}
        {isShown && <AlertPlace />}
      </EdgesAreFree>
    </Window>
  );
}
