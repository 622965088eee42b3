import type { ReactElement } from 'react';
import { WebView } from 'react-native-webview';

export type WebPageProps = {
  uri: string;
  /** What the page is, for screen readers. */
  title?: string;
  /** Shown until the page has loaded. */
  loading: ReactElement;
  /** The page can't be reached, or its server refuses it. */
  onError: () => void;
};

/** A hosted page inside a screen. */
export const WebPage = ({ uri, title, loading, onError }: WebPageProps) => (
  <WebView
    source={{ uri }}
    aria-label={title}
    startInLoadingState
    renderLoading={() => loading}
    onError={onError}
    onHttpError={onError}
  />
);
