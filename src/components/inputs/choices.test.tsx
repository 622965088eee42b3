import { fireEvent, render, screen } from '@testing-library/react-native';
import { AppCheckBox } from './AppCheckBox';
import { CheckBoxGroup } from './CheckBoxGroup';
import { isSameChoice } from './ChoiceMark';

test.each([
  [1, '1', true],
  [true, 1, true],
  [0, '', false],
  [null, undefined, false],
])('%p and %p are the same choice: %p', (one, other, same) => expect(isSameChoice(one, other)).toBe(same));

const list = [
  { id: 2, name: 'Villa' },
  { id: 5, title: 'Apartment' },
  { id: 7, name: 'Land', isDisabled: true },
];

test.each([
  // selected before, single choice, pressed, selected after
  [undefined, false, 'Villa', [2]],
  [[2], false, 'Apartment', [2, 5]],
  [['2', 5], false, 'Villa', [5]],
  [[2], true, 'Apartment', [5]],
  [[5], true, 'Apartment', []],
  [[2], false, 'Land', undefined],
])('from %p (single: %p) a press on %s gives %p', (selectedIDS, isSingleSelect, name, after) => {
  const setValue = jest.fn();
  render(<CheckBoxGroup fieldName="types" {...{ list, selectedIDS, isSingleSelect, setValue }} />);
  fireEvent.press(screen.getByRole('checkbox', { name }));
  fireEvent.press(screen.getByText(name));
  expect(setValue.mock.calls).toEqual(after ? Array(2).fill(['types', after]) : []);
});

test('a check box that is off shows nothing ticked and keeps its value', () => {
  const setValue = jest.fn();
  render(<AppCheckBox disabled state={[true, setValue]} text="Send invite" />);
  fireEvent.press(screen.getByRole('checkbox', { checked: false }));
  expect(setValue).not.toHaveBeenCalled();
});
