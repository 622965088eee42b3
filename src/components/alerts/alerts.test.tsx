import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { Text, View } from 'react-native';
import { AlertHelper } from '@/core/alerts';
import { expectTap, startTap } from '@/device/doubleTap';
import { languageReady } from '@/localization/i18n';
import { DropDownAlert } from './DropDownAlert';
import { Modal } from './Modal';
import { PopUp } from './PopUp';

beforeAll(() => languageReady);

test('alerts follow each other, each for its three seconds, above an open window too', () => {
  jest.useFakeTimers();
  AlertHelper.showError('before there is a banner');
  const root = (
    <View testID="root">
      <DropDownAlert />
    </View>
  );
  const { rerender } = render(<View>{root}</View>);
  expect(screen.queryByRole('alert')).toBeNull();

  act(() => {
    AlertHelper.showMessage('success', 'saved');
    AlertHelper.showError('too large', ['20 MB', '30 MB']);
    AlertHelper.showError('too large', ['20 MB', '30 MB']);
  });
  act(() => jest.advanceTimersByTime(50 + 2999));
  expect(screen.getByText('saved')).toBeTruthy();
  act(() => jest.advanceTimersByTime(1));
  expect(screen.queryByText('saved')).toBeNull();
  expect(screen.getByText('20 MB\n30 MB')).toBeTruthy();

  rerender(
    <View>
      {root}
      <Modal>
        <Text>form</Text>
      </Modal>
    </View>,
  );
  expect(screen.getByText('too large')).toBeTruthy();
  expect(within(screen.getByTestId('root')).queryByText('too large')).toBeNull();
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.queryByRole('alert')).toBeNull();
  jest.useRealTimers();
});

test.each([true, false])(
  'of quick taps that begin on a banner the third counts only over "Back": %s',
  isOverBack => {
    jest.useFakeTimers();
    render(<DropDownAlert />);
    act(() => {
      AlertHelper.showError('saved');
      jest.advanceTimersByTime(50);
    });
    const touch = (time: number) => ({ x: 0, y: 0, time });
    expectTap();
    startTap(touch(0));
    const [overBack] = screen.UNSAFE_getAllByProps({ 'aria-hidden': true });
    fireEvent.press((isOverBack && overBack) || screen.getByRole('alert'));
    expect(screen.queryByRole('alert')).toBeNull();
    expect([300, 600].map(time => startTap(touch(time)))).toEqual([true, !isOverBack]);
    jest.useRealTimers();
  },
);

test('what is said as a window closes shows once, after it has gone', () => {
  jest.useFakeTimers();
  const shownIn = (window: boolean) => (
    <View>
      <View testID="root">
        <DropDownAlert />
      </View>
      <Modal visible={window}>
        <Text>Delete it?</Text>
      </Modal>
    </View>
  );
  const { rerender } = render(shownIn(true));
  act(() => AlertHelper.showMessage('success', 'deleted'));
  expect(screen.queryByRole('alert')).toBeNull();
  rerender(shownIn(false));
  act(() => jest.advanceTimersByTime(50));
  expect(within(screen.getByTestId('root')).getByRole('alert')).toBeTruthy();
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

test('a window waits while another screen is in front of its own', () => {
  let isInFront = true;
  let notify = () => {};
  const navigation = {
    isFocused: () => isInFront,
    addListener: (_event: string, listener: () => void) => {
      notify = listener;
      return () => {};
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const turn = (front: boolean) =>
    act(() => {
      isInFront = front;
      notify();
    });

  jest.useFakeTimers();
  render(
    <NavigationContext value={navigation}>
      <Modal>
        <Text>Cancel this one?</Text>
      </Modal>
    </NavigationContext>,
  );
  turn(false);
  act(() => jest.runAllTimers());
  expect(screen.queryByText('Cancel this one?')).toBeNull();
  turn(true);
  expect(screen.getByText('Cancel this one?')).toBeTruthy();
  jest.useRealTimers();
});

test.each([
  ['successful', {}, { حسنًا: 'close' }],
  ['cancel', {}, { نعم: 'confirm', إلغاء: 'close' }],
  ['cancel', { isOneButton: true, oneButtonTitle: 'فهمت' }, { فهمت: 'confirm' }],
  ['cancel', { isLoading: true }, { نعم: undefined, إلغاء: 'close' }],
  ['confirmCheckIn', { translation: '' }, { نعم: 'confirm', لا: 'close' }],
  ['notification', {}, { 'تقديم النموذج': 'confirm', تجاهل: 'close' }],
] as const)('the card "%s" with %p answers by its buttons', (variation, settings, answers) => {
  const answered = jest.fn();
  render(
    <PopUp
      visible
      variation={variation}
      {...settings}
      onConfirm={() => answered('confirm')}
      onRequestClose={() => answered('close')}
    />,
  );
  expect(screen.getAllByRole('button')).toHaveLength(Object.keys(answers).length);
  for (const [name, answer] of Object.entries(answers)) {
    answered.mockClear();
    fireEvent.press(screen.getByRole('button', { name }));
    expect(answered.mock.calls.flat()).toEqual(answer ? [answer] : []);
  }
});
