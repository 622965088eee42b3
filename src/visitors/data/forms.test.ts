import { i18n, languageReady } from '@/localization/i18n';
import { CarFormSchema } from './cars';
import { emptyVisitor, OtherVisitorSchema, VisitorRequestSchema } from './newRequest';

const { t } = i18n;
beforeAll(() => languageReady);

const firstFault = (result: { error?: { issues: { message: string }[] } }) =>
  result.error?.issues[0]?.message;

test.each([
  ['', false, 'dashboard.ownerOnboarding.enterNationalId', 'dashboard.ownerOnboarding.enterNationalId'],
  ['102345678', false, 'UserDetailsForm.nationalIdLength', 'UserDetailsForm.nationalIdLength'],
  ['4023456789', false, undefined, 'UserDetailsForm.nationalIdValidation'],
  ['3023456789', false, undefined, undefined],
  ['', true, undefined, undefined],
  ['40234', true, undefined, undefined],
  ['10234567890', true, 'UserDetailsForm.nationalIdLength', 'UserDetailsForm.nationalIdLength'],
] as const)('the ID "%s", optional: %s', (id_number, isOptional, ofMain, ofOther) => {
  const visitor = { ...emptyVisitor, first_name: 'A', last_name: 'B', phone_number: '5', id_number };
  const request = {
    ...visitor,
    rf_unit_id: 1,
    visit_date: '2030-01-01, 10:00',
    car: null,
    other_visitors: [],
  };
  expect(firstFault(VisitorRequestSchema(t, isOptional, false).safeParse(request))).toBe(ofMain && t(ofMain));
  expect(firstFault(OtherVisitorSchema(t, isOptional).safeParse(visitor))).toBe(ofOther && t(ofOther));
});

test('blanks are no name', () => {
  const blank = { ...emptyVisitor, first_name: '   ', last_name: '   ', phone_number: '5' };
  const { error } = OtherVisitorSchema(t, true).safeParse(blank);
  expect(error?.issues.map(({ path }) => path[0])).toEqual(['first_name', 'last_name']);
});

test.each([
  ['12 34', '', undefined],
  ['1234567890', 'a B c', undefined],
  [' ', 'ABC', 'carPlateNumbersRequired'],
  ['12345678901', 'ABC', 'CanOnlyContainNumbersMaximum10characters'],
  ['١٢٣٤', 'ABC', 'CanOnlyContainNumbersMaximum10characters'],
  ['1234', 'ABCDEF', 'canOnlyContainEnglishAlphabetsWithMaximumOf5Characters'],
  ['1234', 'أبج', 'canOnlyContainEnglishAlphabetsWithMaximumOf5Characters'],
] as const)('the plate "%s" "%s"', (car_number_plate, car_number_letters, fault) => {
  const car = { carMakeValue: 'Kia', carMakeTitle: '', carColorValue: '#FFFFFF', carColorTitle: '' };
  const result = CarFormSchema(t).safeParse({ ...car, car_number_plate, car_number_letters });
  expect(firstFault(result)).toBe(fault && t(fault));
});
