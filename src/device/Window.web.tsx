import { Modal } from 'react-native';
import { DialogName } from './DialogName';
import type { WindowProps } from './Window';

export const Window = ({ isPassing, children, ...props }: WindowProps) => (
  <Modal {...props}>
    {children}
    <DialogName />
  </Modal>
);
