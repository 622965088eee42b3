import { Modal } from 'react-native';
import { DialogName } from './DialogName';
import type { WindowProps } from './Window';

export const Window = ({ isPassing, children, ...props }: WindowProps) => (
  // A passing window may be gone within a frame. Its fade then never ends, and it keeps the focus unseen.
  <Modal {...props} animationType={isPassing ? 'none' : props.animationType}>
    {children}
    <DialogName />
  </Modal>
);
