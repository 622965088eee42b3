/*
 * Checks how document tiles and the banner behave with incomplete data, and how the banner keeps
 * time. The timing test replaces the clock and reads the page turns from the calls to the
 * scroller's scrollTo.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, ScrollView } from 'react-native';
import { AlertHelper } from '@/core/alerts';
import { languageReady } from '@/localization/i18n';
import { BannerSlider } from './BannerSlider';
import { DefaultNoImage } from './DefaultNoImage';
import { DocumentItem } from './DocumentItem';

// Only isRTL is replaced. Left to right, page n lies at n times the width, which the page numbers
// below rely on.
jest.mock('@/device/direction', () => ({ ...jest.requireActual('@/device/direction'), isRTL: false }));

beforeAll(() => languageReady);
// The banner test installs fake timers, which would otherwise stay on for later tests.
afterEach(() => jest.useRealTimers());

test('a document without an address has its tile, says that it will not open, and can be selected', () => {
  const showError = jest.spyOn(AlertHelper, 'showError').mockImplementation(() => {});
  const onSelectedChange = jest.fn();
  const item = { name: 'Deed', url: null, selected: true };

  fireEvent.press(render(<DocumentItem item={item} />).getByRole('link'));
  render(<DocumentItem item={item} enableEdit onSelectedChange={onSelectedChange} />);
  fireEvent.press(screen.getByRole('checkbox', { checked: true }));
  // The tile was selected, so a press asks for false. The single error comes from the first tile,
  // as pressing the editable one opens nothing.
  expect(onSelectedChange.mock.calls).toEqual([[false]]);
  expect(showError).toHaveBeenCalledTimes(1);
});

test('a banner whose pictures come as an object in place of a list has its placeholder', () => {
  render(<BannerSlider bannerData={{ 1: { url: 'a' } } as never} />);
  expect(screen.UNSAFE_getByType(DefaultNoImage)).toBeTruthy();
});

test('the banner goes round its pictures, waits again after a swipe, and stops when it leaves', () => {
  jest.useFakeTimers();
  const { width } = Dimensions.get('window');
  render(<BannerSlider bannerData={[{ url: 'a' }, { url: null }, { url: 'c' }]} />);
  const scroller = screen.UNSAFE_getByType(ScrollView);
  const scrollTo = jest.mocked(scroller.instance.scrollTo);
  // Turns each offset into a page number: with a width of 750, x = 1500 is page 2.
  const pages = () => scrollTo.mock.calls.map(([{ x }]: [{ x: number }]) => x / width);
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

  for (let tick = 0; tick < 4; tick++) wait(4000);
  expect(pages()).toEqual([0, 1, 2, 0]);

  // 6000 ms pass after the last turn but only 3000 after the swipe, so a fifth call would mean
  // that the swipe hadn't restarted the 4000 ms wait.
  wait(3000);
  fireEvent.scroll(scroller, { nativeEvent: { contentOffset: { x: 2 * width } } });
  wait(3000);
  expect(pages()).toHaveLength(4);

  screen.unmount();
  wait(8000);
  expect(pages()).toHaveLength(4);
});
