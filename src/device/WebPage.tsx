import type { ReactElement } from 'react';
import { WebView } from 'react-native-webview';

export type WebPageProps = {
  uri?: string;
  /** What the page is, for screen readers. */
  title?: string;
  /** Shown until the page has loaded. */
  loading: ReactElement;
};

/** A hosted page inside a screen. */
export const WebPage = ({ uri, title, loading }: WebPageProps) => (
  <WebView
    source={uri ? { uri } : undefined}
    aria-label={title}
    startInLoadingState
    renderLoading={() => loading}
  />
);
