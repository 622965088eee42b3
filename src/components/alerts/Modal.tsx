import { EdgesAreFree } from '@/components/frame/freeEdges';
import { useIsInFront } from '@/components/frame/useIsInFront';
import { Window, type WindowProps } from '@/device/Window';
import { AlertPlace } from './DropDownAlert';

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
