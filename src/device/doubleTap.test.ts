import type { GestureResponderEvent } from 'react-native';
import { asBack, expectTap } from './doubleTap';
import { tapGuard } from './tapGuard';

/** A tap that begins at this time. On a rolling list it does no more than stop it. */
type Tap = { at: number; x?: number; stops?: true };

/** Plays taps, and tells of those that get through to what lies under them. */
type Play = (taps: Tap[], press: (tap: Tap) => void) => void;

const HELD_MS = 50;

const onPhone: Play = (taps, press) => {
  for (const tap of taps) {
    const event = (timestamp: number) =>
      ({ nativeEvent: { pageX: tap.x ?? 0, pageY: 0, timestamp } }) as GestureResponderEvent;
    const isKept = tapGuard.onStartShouldSetResponderCapture?.(event(tap.at));
    if (!isKept && !tap.stops) press(tap);
    // A list that Android stops takes the touch over.
    const end = tap.stops ? tapGuard.onTouchCancel : tapGuard.onTouchEnd;
    end?.(event(tap.at + HELD_MS));
  }
};

const watchers: Record<string, (event: object) => void> = {};
globalThis.addEventListener = (type: string, watcher: unknown) =>
  Object.assign(watchers, { [type]: watcher });
require('./tapGuard.web');

const touch = ({ at, x = 0 }: Tap) => watchers.pointerdown?.({ clientX: x, clientY: 0, timeStamp: at });

/** A browser makes no click of a touch that stops a list. */
const clickWith = (press: (tap: Tap) => void) => (tap: Tap) => {
  if (tap.stops) return;
  const stopPropagation = jest.fn();
  const place = { clientX: tap.x ?? 0, clientY: 0, timeStamp: tap.at + HELD_MS };
  watchers.click?.({ ...place, detail: 1, preventDefault() {}, stopPropagation });
  if (stopPropagation.mock.calls.length === 0) press(tap);
};

const inBrowser: Play = (taps, press) => {
  for (const tap of taps) {
    touch(tap);
    clickWith(press)(tap);
  }
};

/** It tells of all that has been touched meanwhile before it makes the first click. */
const inBusyBrowser: Play = (taps, press) => {
  taps.forEach(touch);
  taps.forEach(clickWith(press));
};

const every = (ms: number, count = 4) => Array.from({ length: count }, (_, index) => ({ at: index * ms }));

describe.each([
  ['a phone', onPhone],
  ['a browser', inBrowser],
  ['a busy browser', inBusyBrowser],
])('on %s', (_, play) => {
  test.each<[string, Tap[], number[], (() => void)?]>([
    ['a double tap presses once', every(300, 2), [0]],
    ['slow taps all press', every(500), [0, 500, 1000, 1500]],
    ['of quick taps only the first presses', every(300), [0]],
    ['"Back" takes every second one', every(300), [0, 600], asBack(() => {})],
    ['one that stopped a list keeps back none after it', [{ at: 0, stops: true }, { at: 300 }], [300]],
    ['two controls are pressed in quick succession', [{ at: 0 }, { at: 100, x: 60 }], [0, 100]],
    ['a stepper takes every tap', every(100), [0, 100, 200, 300], expectTap],
  ])('%s', (_title, taps, expected, onPress = () => {}) => {
    const pressed: number[] = [];
    expectTap();
    play(taps, ({ at }) => {
      pressed.push(at);
      onPress();
    });
    expect(pressed).toEqual(expected);
  });
});
