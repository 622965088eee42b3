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

const PREVIEW_SECONDS = 3600;

/** The pages of a PDF file. Whoever reads them gets them as they are now; a small picture may be a little older. */
export const Pdf = ({ uri, preview, onError, style }: PdfProps) =>
  isWebAddress(uri) && (
    <PdfView
      source={{ uri, cache: preview, expiration: PREVIEW_SECONDS }}
      trustAllCerts={false}
      singlePage={preview}
      onError={onError}
      style={style}
    />
  );
