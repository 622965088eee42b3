import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AppButton } from './AppButton';
import { MainButton } from './MainButton';
import { NumberPicker } from './NumberPicker';
import { AppButtonGroup, ButtonGroup, TopTabSelector } from './SegmentedControls';

test.each([
  [
    'MainButton',
    (onPress: () => void) => <MainButton title="Save" variation="textSolid" loading onPress={onPress} />,
  ],
  ['MainButton, off', (onPress: () => void) => <MainButton title="Save" disabled onPress={onPress} />],
  ['AppButton', (onPress: () => void) => <AppButton title="Save" loading onPress={onPress} />],
  ['AppButton, off', (onPress: () => void) => <AppButton title="Save" isDisabled onPress={onPress} />],
])('%s ignores presses while it works or is off, and keeps its name', (_, button) => {
  const onPress = jest.fn();
  render(button(onPress));
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(onPress).not.toHaveBeenCalled();
});

test.each([
  // value, settings, after minus, after plus
  [0, {}, undefined, 1],
  [50, { max: 50 }, 49, undefined],
  [7, { max: 0 }, 6, 8],
  ['3', {}, 2, 4],
  [null, {}, undefined, 1],
  [15, { decreaseBy: 30, increaseBy: 30 }, -15, 45],
  [5, { isIncreaseDisabled: true, isDecreaseDisabled: true }, undefined, undefined],
])('a step from %p with %p', (value, settings, less, more) => {
  const setValue = jest.fn();
  render(<NumberPicker fieldName="floors" value={value} setValue={setValue} {...settings} />);
  for (const [name, expected] of [
    ['−', less],
    ['+', more],
  ] as const) {
    setValue.mockClear();
    fireEvent.press(screen.getByRole('button', { name }));
    expect(setValue.mock.calls).toEqual(expected === undefined ? [] : [['floors', expected]]);
  }
});

const chosenTab = () => screen.getByRole('tab', { selected: true });

const tabs = { width: 300, buttons: ['GENERAL', 'ADDITIONAL'], customTitles: ['General', 'Additional'] };

function Tabs({ onChange }: { onChange: (value: string) => void }) {
  const [value, setValue] = useState('');
  const change = (next: string) => {
    onChange(next);
    setValue(next);
  };
  return <TopTabSelector {...tabs} state={[value, change]} />;
}

describe('tabs', () => {
  test('choose the first entry when shown without a choice, and hand over the pressed one', () => {
    const onChange = jest.fn();
    render(<Tabs onChange={onChange} />);
    expect(chosenTab()).toHaveTextContent('General');
    fireEvent.press(screen.getByText('Additional'));
    expect(chosenTab()).toHaveTextContent('Additional');
    expect(onChange.mock.calls).toEqual([['GENERAL'], ['ADDITIONAL']]);
  });

  test('speak of positions when asked to', () => {
    const onChange = jest.fn();
    render(<TopTabSelector {...tabs} returnIndex state={[1, onChange]} />);
    expect(chosenTab()).toHaveTextContent('Additional');
    fireEvent.press(screen.getByText('General'));
    expect(onChange.mock.calls).toEqual([[0]]);
  });

  test.each([
    <TopTabSelector<string | number> key={0} {...tabs} buttons={[1, 2]} state={['2', jest.fn()]} />,
    <ButtonGroup<string | number> key={0} {...tabs} buttons={['1', '2']} state={[2, jest.fn()]} />,
    <AppButtonGroup key={0} buttons={tabs.customTitles} state={['1' as never, jest.fn()]} />,
  ])('take a number and its text for the same (%#)', control => {
    render(control);
    expect(chosenTab()).toHaveTextContent('Additional');
  });

  test('store nothing when there are none', () => {
    const onChange = jest.fn();
    render(<ButtonGroup buttons={[]} state={['', onChange]} />);
    expect(onChange).not.toHaveBeenCalled();
  });
});
