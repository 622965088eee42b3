import { i18n } from '@/localization/i18n';
import { addOrEditFeesSchema } from './feeForm';

test.each([
  ['رسوم 2', ` ${'a'.repeat(20)} `, undefined],
  ['  ', 'Fee', 'arabicNameIsRequired'],
  ['رسوم A', 'Fee', 'nameCanOnlyContainArabicLettersNumbersAndSpace'],
  ['رسوم', '', 'englishNameIsRequired'],
  ['رسوم', `${'a'.repeat(20)}!`, 'nameCanOnlyContainLettersNumbersAndSpace'],
  ['رسوم', 'a'.repeat(21), 'nameCannotExceed20Characters'],
] as const)('the names "%s" and "%s" have the fault %s', (arabic_fee_name, english_fee_name, fault) => {
  const { error } = addOrEditFeesSchema(i18n.t).safeParse({ arabic_fee_name, english_fee_name });
  expect(error?.issues[0]?.message).toBe(fault && i18n.t(fault));
});
