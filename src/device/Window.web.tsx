import { useEffect } from 'react';
import { Modal } from 'react-native';
import { DialogName } from './DialogName';
import type { WindowProps } from './Window';

/** The toolkit scrolls to where it returns the focus: away from the end of a list, whose next page was loading. */
function FocusInPlace() {
  useEffect(() => {
    const focused = globalThis.document?.activeElement as HTMLElement | null;
    focused?.blur();
    return () => focused?.focus({ preventScroll: true });
  }, []);
  return null;
}

export const Window = ({ isPassing, children, ...props }: WindowProps) => (
  // A passing window may be gone within a frame. Its fade then never ends, and it keeps the focus unseen.
  <Modal {...props} animationType={isPassing ? 'none' : props.animationType}>
    {children}
    <DialogName />
    <FocusInPlace />
  </Modal>
);
