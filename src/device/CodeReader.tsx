import { CameraView, useCameraPermissions } from 'expo-camera';
import { StyleSheet } from 'react-native';

export type ScannedCode = { type: string; value: string };

export type CodeReaderProps = {
  /** Names the field that stands for the camera in a browser. */
  label: string;
  onRead: (codes: ScannedCode[]) => void;
};

/** Asks once for each mount. False until the user has agreed. */
export function useCameraPermission() {
  const [permission] = useCameraPermissions({ request: true });
  return permission?.granted ?? false;
}

/** The back camera's picture, in which QR and EAN-13 codes are read. */
export const CodeReader = ({ onRead }: CodeReaderProps) => (
  <CameraView
    facing="back"
    barcodeScannerSettings={{ barcodeTypes: ['qr', 'ean13'] }}
    // Android shortens `data` for display, and keeps the code's own text in `raw`.
    onBarcodeScanned={({ type, data, raw }) => onRead([{ type, value: raw ?? data }])}
    style={StyleSheet.absoluteFill}
  />
);
