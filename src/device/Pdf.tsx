import type { StyleProp, ViewStyle } from 'react-native';
import PdfView from 'react-native-pdf';
import { isWebAddress } from './openLink';

export type PdfProps = {
  uri?: string | null;
  /** Only the first page, as a picture of the document. */
  preview?: boolean;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The pages of a PDF file. */
export const Pdf = ({ uri, preview, onError, style }: PdfProps) =>
  isWebAddress(uri) && (
    <PdfView
      source={{ uri, cache: true }}
      trustAllCerts={false}
      singlePage={preview}
      onError={onError}
      style={style}
    />
  );
