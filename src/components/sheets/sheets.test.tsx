/*
 * Checks which sheet answers openSheet when several share an id, or when the sheet's screen is not
 * in front. A fake navigation object is put into React Navigation's context, so the test decides
 * with show which screen has the focus. The first test leads one mounted tree through several
 * fronts, and each step relies on the state that the step before it left.
 */
import 'react-native-gesture-handler/jestSetup';
import { NavigationContext } from '@react-navigation/native';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { languageReady } from '@/localization/i18n';
import { closeSheet, openSheet, SHEET_TYPES, SheetModal } from './SheetModal';
import { TermsSheet } from './Webview';

type Navigation = NonNullable<React.ContextType<typeof NavigationContext>>;

const { WEBVIEW } = SHEET_TYPES;

/** Screens of which the one that is named comes to the front. */
function screens() {
  let front = '';
  const watchers = new Set<() => void>();
  // The event's name is ignored, so each change of front runs every watcher, whether its screen
  // gained or lost the focus.
  const addListener = (_event: string, watcher: () => void) => {
    watchers.add(watcher);
    return () => watchers.delete(watcher);
  };
  return {
    navigationOf: (name: string) =>
      ({ isFocused: () => front === name, addListener }) as unknown as Navigation,
    show: (name: string) =>
      act(() => {
        // Set before the watchers run, because isFocused compares against this variable and would
        // otherwise still answer for the old screen.
        front = name;
        for (const watcher of watchers) watcher();
      }),
  };
}

test('of two sheets with one id the one on the screen in front opens, and waits while another is there', async () => {
  await languageReady;
  const { navigationOf, show } = screens();
  render(
    <View>
      {['request', 'booking'].map(name => (
        <NavigationContext value={navigationOf(name)} key={name}>
          <SheetModal id={WEBVIEW}>
            <Text>{name}</Text>
          </SheetModal>
        </NavigationContext>
      ))}
      <NavigationContext value={navigationOf('no terms')}>
        <TermsSheet />
      </NavigationContext>
    </View>,
  );
  // The promise is dropped here, so act does not wait for openSheet to settle; the call with an
  // unmounted id does wait for it.
  const open = () => act(() => void openSheet(WEBVIEW));
  // The pattern matches any text, and queryByText throws on more than one match, so two sheets
  // open at once would fail the test.
  const shown = () => screen.queryByText(/./)?.props.children;

  await show('booking');
  await act(() => openSheet('NOT_MOUNTED'));
  expect(shown()).toBeUndefined();
  await open();
  expect(shown()).toBe('booking');

  await show('message');
  await waitFor(() => expect(shown()).toBeUndefined());
  // No sheet belongs to "message", so this call shows nothing yet; bringing "booking" to the front
  // is then enough, without a second call.
  await open();
  expect(shown()).toBeUndefined();
  await show('booking');
  expect(shown()).toBe('booking');
  await act(() => closeSheet(WEBVIEW));
  expect(shown()).toBeUndefined();

  await show('no terms');
  await open();
  expect(shown()).toBeUndefined();
  await show('request');
  await open();
  expect(shown()).toBe('request');
});

test('a single sheet that is opened behind another screen shows when its own comes to the front', async () => {
  const { navigationOf, show } = screens();
  render(
    <NavigationContext value={navigationOf('home')}>
      <SheetModal id={SHEET_TYPES.HANDOVER}>
        <Text>handover</Text>
      </SheetModal>
    </NavigationContext>,
  );
  await act(() => void openSheet(SHEET_TYPES.HANDOVER));
  expect(screen.queryByText('handover')).toBeNull();
  await show('home');
  expect(screen.getByText('handover')).toBeTruthy();
});
