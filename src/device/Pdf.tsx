import type { StyleProp, ViewStyle } from 'react-native';
import PdfView, { type PdfRef } from 'react-native-pdf';
import { isWebAddress } from './openLink';

export type PdfProps = {
  uri?: string | null;
  /** Only the first page, as a picture of the document. */
  preview?: boolean;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
};

const PREVIEW_SECONDS = 3600;

type Reader = PdfRef & { lastRNBFTask?: { cancel?: () => void } | null };

/** The reader itself goes on fetching when it is closed, and at last deletes the file that the next one writes. */
const stopWhenClosed = (reader: Reader | null) => () => reader?.lastRNBFTask?.cancel?.();

/** The pages of a PDF file. Whoever reads them gets them as they are now; a small picture may be a little older. */
export const Pdf = ({ uri, preview, onError, style }: PdfProps) =>
  isWebAddress(uri) && (
    <PdfView
      ref={stopWhenClosed}
      source={{ uri, cache: preview, expiration: PREVIEW_SECONDS }}
      trustAllCerts={false}
      singlePage={preview}
      onError={onError}
      style={style}
    />
  );
