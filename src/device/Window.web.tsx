import { Modal } from 'react-native';
import type { WindowProps } from './Window';

export const Window = ({ isPassing, ...props }: WindowProps) => <Modal {...props} />;
