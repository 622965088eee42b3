import { type ModalProps, Modal as ToolkitModal } from 'react-native';
import { EdgesAreFree } from '@/components/frame/freeEdges';
import { nameDialogs } from '@/device/nameDialogs';
import { AlertPlace } from './DropDownAlert';

/** The toolkit's modal. It is a window of its own: alerts show above its content too. */
export const Modal = ({ visible = true, children, ...props }: ModalProps) => (
  <ToolkitModal
    statusBarTranslucent
    navigationBarTranslucent
    visible={visible}
    onShow={nameDialogs}
    {...props}
  >
    <EdgesAreFree value={false}>
      {children}
      {visible && <AlertPlace />}
    </EdgesAreFree>
  </ToolkitModal>
);
