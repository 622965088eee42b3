import { useLayoutEffect } from 'react';
import { Modal } from 'react-native';
import { DialogName } from './DialogName';
import type { WindowProps } from './Window';

/** The toolkit would scroll to where the focus returns: away from the end of a list, whose next page was loading. */
function useFocusInPlace(isOpen?: boolean) {
  useLayoutEffect(() => {
    const focused = globalThis.document?.activeElement as HTMLElement | null;
    if (!isOpen || !focused) return;
    focused.blur();
    return () => focused.focus({ preventScroll: true });
  }, [isOpen]);
}

export function Window({ isPassing, children, ...props }: WindowProps) {
  useFocusInPlace(isPassing && props.visible);
  return (
    // A passing window may be gone within a frame. Its fade then never ends, and it keeps the focus unseen.
    <Modal {...props} animationType={isPassing ? 'none' : props.animationType}>
      {children}
      <DialogName />
    </Modal>
  );
}
