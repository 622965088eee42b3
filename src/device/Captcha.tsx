import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { IS_RTL } from '@/core/theme/scale';
import { isPage } from './WebPage';

// Both come with the build: the page that hosts the check, and the key under which the brand is known to it.
const page = process.env.EXPO_PUBLIC_CAPTCHA_PAGE;
const sitekey = process.env.EXPO_PUBLIC_SITE_KEY;

const query = new URLSearchParams({
  sitekey: sitekey ?? '',
  hl: IS_RTL ? 'ar' : 'en',
  size: 'invisible',
  theme: 'light',
});

const hostOf = (address = '') => /^https?:\/\/[^/?#]+/i.exec(address)?.[0];

/** The unseen check that a person is signing in. Hands over a token whenever the page has one. */
export const Captcha = ({ onToken }: { onToken: (token: string) => void }) =>
  page && sitekey ? (
    <View style={styles.unseen} pointerEvents="none" aria-hidden>
      <WebView
        source={{ uri: `${page}?${query}` }}
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url }) => isPage(url)}
        onOpenWindow={() => {}}
        // The frames in the page can send messages too.
        onMessage={({ nativeEvent: { url, data } }) => hostOf(url) === hostOf(page) && onToken(data)}
      />
    </View>
  ) : null;

const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 1, height: 1, opacity: 0 } });
