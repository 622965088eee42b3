import { StyleSheet } from 'react-native';
import { isWebAddress } from './openLink';
import type { PdfProps } from './Pdf';

/** The browser's own reader. */
export const Pdf = ({ uri, preview, onError, style }: PdfProps) =>
  isWebAddress(uri) && (
    <iframe
      src={preview ? `${uri}#toolbar=0&navpanes=0&view=Fit` : uri}
      title="PDF"
      tabIndex={preview ? -1 : 0}
      onError={onError}
      style={{
        border: 0,
        pointerEvents: preview ? 'none' : 'auto',
        ...(StyleSheet.flatten(style) as object),
      }}
    />
  );
