/*
 * Covers which addresses a hosted page may load or hand to the phone, and whose messages the
 * captcha accepts. The native web view is a bare element here, so the tests fire its handlers
 * themselves and look at what comes of them.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, View } from 'react-native';
import { WebPage } from './WebPage';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

// The two rows for the same number differ only in the click. They hold for an iPhone, since
// mayOpen takes any navigation on Android for a press.
test.each([
  ['https://vora.example/terms', 'other', true, false],
  ['about:blank', 'other', true, false],
  ['kivo://AddMainRequestsType', 'click', false, false],
  ['whatsapp://send?phone=1', 'click', false, false],
  ['tel:+966500000001', 'click', false, true],
  ['tel:+966500000001', 'other', false, false],
  ['file:///data/user/0/secret.pdf', 'click', false, false],
])('a page that leads to %s (%s) loads it: %p, opens it on the phone: %p', (url, navigationType, ...done) => {
  const open = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  render(<WebPage uri="https://vora.example" title="page" loading={<View />} onError={() => {}} />);
  const page = screen.getByLabelText('page');
  expect(page.props.originWhitelist).toEqual(['*']);
  const loads = fireEvent(page, 'shouldStartLoadWithRequest', { url, navigationType });
  expect([loads, open.mock.calls.length > 0]).toEqual(done);
});

test('the captcha believes its own page only', () => {
  Object.assign(process.env, {
    EXPO_PUBLIC_CAPTCHA_PAGE: 'https://captcha.example/check',
    EXPO_PUBLIC_SITE_KEY: 'key',
  });
  // Required here and not imported at the top, so that the variables are set before the module
  // runs.
  const { Captcha } = jest.requireActual<typeof import('./Captcha')>('./Captcha');
  const tokens: string[] = [];
  render(<Captcha onToken={token => tokens.push(token)} />);
  const page = screen.UNSAFE_getByType('WebView' as never);
  // Android names the host alone, and an iPhone the whole address.
  for (const url of [
    'https://captcha.example',
    'https://captcha.example/check?hl=ar',
    'https://other.example/check',
  ])
    fireEvent(page, 'message', { nativeEvent: { url, data: url } });
  // Each message carries its own address as the token, so this list shows which senders were
  // believed.
  expect(tokens).toEqual(['https://captcha.example', 'https://captcha.example/check?hl=ar']);
});
