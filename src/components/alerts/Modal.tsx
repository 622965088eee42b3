import { EdgesAreFree } from '@/components/frame/freeEdges';
import { Window, type WindowProps } from '@/device/Window';
import { AlertPlace } from './DropDownAlert';

/** A window of its own, which may open over or right after any other. Alerts show above its content too. */
export const Modal = ({ visible = true, children, ...props }: WindowProps) => (
  <Window statusBarTranslucent navigationBarTranslucent visible={visible} {...props}>
    <EdgesAreFree value={false}>
      {children}
      {visible && <AlertPlace />}
    </EdgesAreFree>
  </Window>
);
