/*
 * Exercises how windows share an iPhone's screen: which one is presented as a Modal, which are
 * laid over it, and what happens to both around a system picker. The helpers build windows by
 * name, and presented reads back the names found inside Modals. Timers are faked, so a test has to
 * let the time pass in which windows move and leave.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Modal, StyleSheet, Text, TextInput, View } from 'react-native';
import { Window } from './Window';
import { inSystemWindow } from './windows';

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

jest.useFakeTimers();
// The windows of the test before have to go first.
beforeEach(() => jest.advanceTimersByTimeAsync(2000));

/**
 * The name is the key too: naming a window again in a later render keeps the same instance, and
 * leaving it out unmounts it. Only "loader" is a passing one.
 */
const named = (name: string, visible = true, inside?: ReactNode) => (
  <Window key={name} transparent visible={visible} animationType="fade" isPassing={name === 'loader'}>
    <TextInput aria-label={name} />
    <Text>{name}</Text>
    {inside}
  </Window>
);

const show = (...windows: ReactNode[]) => screen.rerender(<View>{windows}</View>);
const start = (...windows: ReactNode[]) => render(<View>{windows}</View>);

/** The windows that the iPhone is asked to present. */
const presented = () =>
  screen.UNSAFE_queryAllByType(Modal).map(modal => modal.findAllByType(Text)[0]?.props.children);

// The third case keeps the first window mounted but invisible, while the last unmounts it with no
// time to fade. In neither is the screen free yet when the second arrives.
test.each([
  ['beside it', [named('first'), named('second')]],
  ['within it', [named('first', true, named('second'))]],
  ['while it leaves', [named('first', false), named('second')]],
  ['as it is taken away', [named('second')]],
])('a window that opens after another, %s, is seen at once and not presented', async (_, windows) => {
  start(named('first'));
  await pass(1000);
  expect(presented()).toEqual(['first']);

  show(...windows);
  expect(screen.getByText('second')).toBeOnTheScreen();
  expect(presented()).not.toContain('second');
});

test('a window outlives the one under it as it is, and the next on a free screen is presented again', async () => {
  start(named('first'), named('second'));
  const field = screen.getByLabelText('second');
  show(named('first', false), named('second'));
  await pass(1000);
  expect(screen.queryByText('first')).toBeNull();
  // The very same element has to remain: a window rebuilt in the other way would have a new field,
  // without what was typed.
  expect(screen.getByLabelText('second')).toBe(field);

  show();
  await pass(1000);
  // The loader comes first but doesn't count as a window, so the third still finds the screen
  // free.
  show(named('loader'), named('third'));
  expect(presented()).toEqual(['third']);
});

describe('a picker', () => {
  function openPicker() {
    let choose = () => {};
    const picker = jest.fn(() => new Promise<void>(resolve => (choose = resolve)));
    act(() => void inSystemWindow(picker));
    // Wrapped, because the inner function is replaced only once the picker runs; returning it
    // directly could hand out the empty one.
    return { picker, choose: () => choose() };
  }

  test('waits for a window that was taken away', async () => {
    start(named('sheet'));
    show();
    const { picker, choose } = openPicker();
    await pass(300);
    expect(picker).not.toHaveBeenCalled();
    await pass(300);
    expect(picker).toHaveBeenCalled();
    choose();
  });

  test('keeps the window it stands on, and is covered by no other', async () => {
    start(named('sheet'), named('choice'));
    const { choose } = openPicker();
    show(named('sheet', false), named('choice'), named('loader'));
    await pass(1000);
    await pass(1000);
    // Climbs from the text to a view whose style refuses touches, as LaidOver sets it. The prop of
    // the same name on a leaving window doesn't count.
    const isHidden = (name: string) => {
      let view = screen.getByText(name).parent;
      while (view && StyleSheet.flatten(view.props.style)?.pointerEvents !== 'none') view = view.parent;
      return Boolean(view);
    };
    // The sheet is invisible and has finished leaving, but stays mounted because the picker stands
    // on it.
    expect(presented()).toEqual(['sheet']);
    expect(['choice', 'loader'].map(isHidden)).toEqual([true, true]);

    choose();
    await pass(1000);
    expect(presented()).toEqual([]);
    expect(['choice', 'loader'].map(isHidden)).toEqual([false, false]);
  });

  test('that never answers leaves no window in the way', async () => {
    start(named('sheet'));
    const { choose } = openPicker();
    show(named('sheet', false));
    await pass(1000);
    // The touch alone releases the sheet, as the picker's promise is still pending here.
    fireEvent(screen.UNSAFE_getByType(Modal).findByProps({ collapsable: false }), 'touchStart');
    expect(presented()).toEqual([]);
    choose();
  });
});
