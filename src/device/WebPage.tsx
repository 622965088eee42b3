import type { ReactElement } from 'react';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes';
import { openLink } from './openLink';

export type WebPageProps = {
  uri: string;
  /** What the page is, for screen readers. */
  title?: string;
  /** Shown until the page has loaded. */
  loading: ReactElement;
  /** The page can't be reached, or its server refuses it. */
  onError: () => void;
};

/** Pages lead to pages, and have frames without an address that they fill themselves. */
export const isPage = (address: string) => /^(https?:\/\/|about:)/i.test(address);

/** A number or a mailbox is for the phone, when the user has pressed it. Android doesn't tell who did. */
function mayOpen({ url, navigationType }: ShouldStartLoadRequest) {
  const isPressed = Platform.OS === 'android' || navigationType === 'click';
  if (isPressed && /^(tel|mailto):/i.test(url)) void openLink(url);
  return isPage(url);
}

/** A hosted page inside a screen. */
export const WebPage = ({ uri, title, loading, onError }: WebPageProps) => (
  <WebView
    source={{ uri }}
    // What is not on this list the library would hand to the phone unasked, links into this application too.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={mayOpen}
    onOpenWindow={({ nativeEvent }) => void openLink(nativeEvent.targetUrl)}
    aria-label={title}
    startInLoadingState
    renderLoading={() => loading}
    onError={onError}
    onHttpError={onError}
  />
);
