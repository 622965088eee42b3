import { act, render } from '@testing-library/react-native';
import { Keyboard, Platform } from 'react-native';
import { KeyboardEvents } from 'react-native-keyboard-controller';
import { KeyboardRoot } from './KeyboardScrollView';

jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));

test('on Android whoever makes room for the keyboard hears of one over a dialog', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const heard: unknown[] = [];
  Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => heard.push(endCoordinates.height));
  Keyboard.addListener('keyboardDidHide', () => heard.push('hidden'));
  render(<KeyboardRoot />);
  // In the order in which they come from the window that has the keyboard.
  for (const [, tell] of jest.mocked(KeyboardEvents.addListener).mock.calls) {
    act(() => tell({ height: 300 } as Parameters<typeof tell>[0]));
  }
  expect(heard).toEqual([300, 'hidden']);
});
