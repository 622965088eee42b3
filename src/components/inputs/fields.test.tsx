import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { useForm } from 'react-hook-form';
import { TextInput } from 'react-native';
import { countryOf, nationalPhoneOf, withoutCode } from '@/data/countries';
import { i18n, languageReady } from '@/localization/i18n';
import { AppPhoneInput, longestNumber } from './AppPhoneInput';
import { IconTextInput } from './IconTextInput';
import { IconTextInputController } from './IconTextInputController';
import { LabeledTextInput } from './LabeledTextInput';
import { MainInput, MainInputController } from './MainInput';

beforeAll(() => languageReady);

type Typed = (text: string) => void;

const saudiPhone = (typed: Typed) => <AppPhoneInput formattedValue="+966" onChangeText={typed} />;
const heldPhone = (typed: Typed) => (
  <AppPhoneInput formattedValue="+966" value="501112233" onChangeText={typed} />
);
const digitField = (typed: Typed) => (
  <IconTextInput
    value="1011122233"
    onChangeText={typed}
    textInputProps={{ keyboardType: 'number-pad', maxLength: 10 }}
  />
);

test.each<[string, string, string, (typed: Typed) => ReactElement]>([
  ['IconTextInput', 'شقة ١٢۴', 'شقة 124', typed => <IconTextInput onChangeText={typed} />],
  [
    'IconTextInput, as typed',
    '١٢',
    '١٢',
    typed => <IconTextInput disableAutoParseArabic onChangeText={typed} />,
  ],
  ['LabeledTextInput', '۴۵', '45', typed => <LabeledTextInput onChangeText={typed} />],
  ['MainInput', '١٢', '١٢', typed => <MainInput options={{ onChangeText: typed }} />],
  [
    'MainInput with numbers',
    '١٢٫۵',
    '12.5',
    typed => <MainInput options={{ onChangeText: typed, keyboardType: 'decimal-pad' }} />,
  ],
  ['AppPhoneInput', '٠٥٠', '050', typed => <AppPhoneInput onChangeText={typed} />],
  ['A Saudi phone field', '0512345678', '0512345678', saudiPhone],
  ['A Saudi phone field', '\u202a+966 51 234 5678\u202c', '512345678', saudiPhone],
  ['A Saudi phone field', '٩٦٦ ٥١ ٢٣٤ ٥٦٧٨', '512345678', saudiPhone],
  ['A Saudi phone field', '9665123456', '9665123456', saudiPhone],
  ['A Saudi phone field', '20 10 1234 5678', '201012345678', saudiPhone],
  ['A phone field with a number', '\u202a+966 51 234 5678\u202c', '512345678', heldPhone],
  ['A phone field with a number', '201012345678', '201012345678', heldPhone],
  ['A phone field with a number', '5011122334', '501112233', heldPhone],
  ['A field of ten digits', '1 012 345 678', '1012345678', digitField],
  ['A field of ten digits', '10111222334', '1011122233', digitField],
  ['A field of ten digits', '101112223344', '101112223344', digitField],
  ['A field of ten digits', '20334455667', '20334455667', digitField],
])('%s hands over %s as %s', (_, text, expected, field) => {
  const typed = jest.fn();
  render(field(typed));
  const input = screen.UNSAFE_getByType(TextInput);
  // The phone would cut what is pasted before the field hears of it.
  expect(input.props.maxLength).toBeUndefined();
  fireEvent.changeText(input, text);
  expect(typed).toHaveBeenCalledWith(expected);
});

let formDrawings = 0;

function Form() {
  const { control } = useForm({ defaultValues: { name: '', price: '' } });
  formDrawings++;
  return (
    <>
      <IconTextInputController control={control} name="name" />
      <MainInputController control={control} name="price" />
    </>
  );
}

test('typing into a form draws the field anew, not the form', () => {
  render(<Form />);
  const before = formDrawings;
  const fields = () => screen.UNSAFE_getAllByType(TextInput);
  for (const field of [...fields(), ...fields()]) fireEvent.changeText(field, 'Sara');
  expect(fields().map(({ props }) => props.value)).toEqual(['Sara', 'Sara']);
  expect(formDrawings).toBe(before);
});

test.each([
  ['+966512345678', '512345678', 9],
  ['+966', undefined, 9],
  ['+9660512345678', '0512345678', 10],
  ['+966', '9665123456', 14],
  ['+201012345678', '1012345678', 14],
  [undefined, '0512345678', 14],
])('a number written %s and %s has up to %i digits', (formatted, plain, longest) =>
  expect(longestNumber(formatted, plain)).toBe(longest),
);

test.each([
  [{ national_phone_number: '512000222', phone_number: '+966512000222' }, '512000222'],
  [{ phone_number: '+966512000222' }, '512000222'],
  [{ phone_number: '00201012345678', phone_country_code: 'EG' }, '1012345678'],
  [{ phone_number: '+966512000222', phone_country_code: 'EG' }, '+966512000222'],
  [{ phone_number: '966512000' }, '966512000'],
  [{ phone_number: null }, ''],
])('the field begins with the number of %j without its code', (person, number) => {
  expect(nationalPhoneOf(person)).toBe(number);
});

test.each([
  ['SA', '9660512345678', '0512345678'],
  ['SA', '96651234567', '96651234567'],
  ['SA', '201012345678', '201012345678'],
  ['EG', '201012345678', '1012345678'],
  ['KW', '96551234567', '51234567'],
  ['KW', '96512345', '96512345'],
  ['BR', '55999991234', '55999991234'],
  ['KZ', '7012345678', '7012345678'],
])('in %s the number %s is %s', (country, whole, national) =>
  expect(withoutCode(countryOf(country), whole)).toBe(national),
);

test('the phone field shows the country of a record that arrives later, until the user chooses another', async () => {
  const onChangeCountry = jest.fn();
  const onChangeFormattedText = jest.fn();
  const phone = (currentCode?: string) => (
    <AppPhoneInput value="971501234567" {...{ currentCode, onChangeCountry, onChangeFormattedText }} />
  );
  render(phone());
  screen.getByRole('button', { name: /\+966$/ });
  screen.rerender(phone('EG'));
  fireEvent.press(screen.getByRole('button', { name: /^Egypt/ }));
  const search = await screen.findByPlaceholderText(i18n.t('contacts.searchPlaceholder'));
  fireEvent.changeText(search, 'nowhere');
  screen.getByText(i18n.t('noResultFound', { ns: 'market' }));
  fireEvent.changeText(search, '٩٧١');
  fireEvent.press(screen.getByText('United Arab Emirates'));
  expect(onChangeCountry).toHaveBeenCalledWith(expect.objectContaining({ cca2: 'AE', callingCode: ['971'] }));
  expect(onChangeFormattedText).toHaveBeenCalledWith('+971501234567');
  screen.getByRole('button', { name: /^United Arab Emirates/ });
});
