import 'react-native-gesture-handler/jestSetup';
import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { languageReady } from '@/localization/i18n';
import { closeSheet, openSheet, SHEET_TYPES, SheetModal } from './SheetModal';
import { TermsSheet } from './Webview';

type Navigation = NonNullable<React.ContextType<typeof NavigationContext>>;

const { WEBVIEW } = SHEET_TYPES;

test('of two sheets with one id the one on the screen in front opens, and never one behind', async () => {
  await languageReady;
  let front = 'booking';
  render(
    <View>
      {['request', 'booking'].map(name => (
        <NavigationContext value={{ isFocused: () => front === name } as Navigation} key={name}>
          <SheetModal id={WEBVIEW}>
            <Text>{name}</Text>
          </SheetModal>
        </NavigationContext>
      ))}
      <NavigationContext value={{ isFocused: () => front === 'no terms' } as Navigation}>
        <TermsSheet />
      </NavigationContext>
    </View>,
  );

  await act(() => openSheet('NOT_MOUNTED'));
  expect(screen.queryByText(/./)).toBeNull();

  await act(() => void openSheet(WEBVIEW));
  expect(screen.getByText('booking')).toBeTruthy();
  await act(() => closeSheet(WEBVIEW));
  expect(screen.queryByText(/./)).toBeNull();

  for (front of ['no terms', 'no sheet']) {
    await act(() => void openSheet(WEBVIEW));
    expect(screen.queryByText(/./)).toBeNull();
  }

  front = 'request';
  await act(() => void openSheet(WEBVIEW));
  expect(screen.getByText('request')).toBeTruthy();
});
