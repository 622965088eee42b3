import { i18n } from '@/localization/i18n';
import { bankSchema, bankValues, typedIban } from './bankForm';
import { visitsBody, visitsValues } from './visitsForm';

const { t } = i18n;
const digits = (count: number) => '1'.repeat(count);
const account = {
  beneficiary_name: 'شركة Vora',
  bank_name: 'Waha',
  account_number: digits(14),
  iban: `SA${digits(22)}`,
};

test.each([
  [{}, undefined],
  [{ account_number: digits(20), iban: `SA${digits(28)}` }, undefined],
  [{ beneficiary_name: '' }, 'beneficiaryRequired'],
  [{ bank_name: '  ' }, 'bankRequired'],
  [{ bank_name: 'Bank 1' }, 'invalidName'],
  [{ account_number: '' }, 'accountRequired'],
  [{ account_number: '12.5' }, 'accountNotDigits'],
  [{ account_number: digits(13) }, 'accountTooShort'],
  [{ account_number: digits(21) }, 'accountTooLong'],
  [{ iban: '' }, 'ibanNotSaudi'],
  [{ iban: `SA${digits(21)}X` }, 'ibanNotDigits'],
  [{ iban: `SA${digits(21)}` }, 'ibanTooShort'],
  [{ iban: `SA${digits(29)}` }, 'ibanTooLong'],
] as const)('an account with %j has the fault %s', (part, fault) => {
  const { error } = bankSchema(t).safeParse(bankValues({ ...account, ...part }));
  expect(error?.issues[0]?.message).toBe(fault && t(`bankDetails.${fault}`));
});

test.each([
  ['S', 'SA'],
  ['SAA', 'SA'],
  ['9', 'SA'],
  ['SA03-80٠0 ', 'SA03 8000'],
  ['SAsa03', 'SA03'],
  ['0380', 'SA03 80'],
  ['0380SA', 'SA03 80'],
  ['9SA03', 'SA03'],
  ['A03 80', 'SA03 80'],
  ['SAX', 'SAX'],
  ['AE07 0331', 'SA'],
  ['IBAN: SA03 80', 'SA03 80'],
])('"%s" typed as an IBAN becomes "%s"', (typed, shown) => expect(typedIban(typed)).toBe(shown));

const hours = { start_time: '00:00:00', end_time: '12:00:00' };
const none = { start_time: null, end_time: null };
const week = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

test.each([
  [null, { is_all_day: 1, days: week, ...none }],
  [
    { is_all_day: '1', days: ['FRIDAY'], ...hours },
    { is_all_day: 1, days: ['Friday'], ...none },
  ],
  [
    { is_all_day: '0', days: ['monday'], ...hours },
    { is_all_day: 0, days: ['Monday'], ...hours },
  ],
])('the visiting hours %j are saved again as %j', (stored, body) => {
  expect(visitsBody(visitsValues(stored))).toEqual(body);
});

test('hours that a screen has sent stay with it while every day is whole', () => {
  const sent = { is_all_day: 1, days: week, ...hours };
  expect(visitsBody(visitsValues(sent, sent))).toEqual(sent);
});
