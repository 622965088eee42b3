import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { restart } from '@/device/restart';
import { hideSplashScreen } from '@/device/splashScreen';
import { languageReady } from '@/localization/i18n';
import texts from '@/localization/texts/translation.ar.json';
import { HeadlessCheck } from './HeadlessCheck';

const mockPhone = { isRTL: true, FirstScreen: () => <Text>sign-in</Text> };
jest.mock('@/device/direction', () => ({
  forceRTL() {},
  get isRTL() {
    return mockPhone?.isRTL;
  },
}));
jest.mock('@/device/fonts', () => ({ loadFonts: async () => [] }));
jest.mock('@/device/restart');
jest.mock('@/device/splashScreen');
jest.mock('./Routes', () => ({ Routes: () => <mockPhone.FirstScreen /> }));

jest.useFakeTimers();
Object.assign(window, { addEventListener() {}, removeEventListener() {} });

async function start() {
  await languageReady;
  render(<HeadlessCheck />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

test('no screen is drawn the wrong way round while the restart for it is under way', async () => {
  mockPhone.isRTL = false;
  await start();
  expect(restart).toHaveBeenCalled();
  expect(screen.queryByText('sign-in')).toBeNull();

  // A restart that never comes.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText('sign-in')).toBeTruthy();
});

test('the crash screen of a start that fails is not hidden by the splash picture', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  mockPhone.isRTL = true;
  mockPhone.FirstScreen = () => {
    throw new Error('broken');
  };
  await start();
  expect(await screen.findByText(texts['oops-something-went-wrong'])).toBeTruthy();
  expect(hideSplashScreen).toHaveBeenCalled();
});
