import type { TFunction } from 'i18next';
import { getCreationSchema, isPhoneNumber, lettersRegExp, nationalIdReg, ownNameRegExp } from './userDetails';

test.each([
  [
    'names',
    (text: string) => lettersRegExp.test(text),
    {
      right: ['نورة', 'عبد الله القحطاني', 'Nora Al Otaibi', 'Nora\u00A0Otaibi', 'a'.repeat(30)],
      wrong: ['', '   ', 'a'.repeat(31), 'Nora2', 'نورة٢', 'Al-Otaibi', 'نورة 🙂', 'a\tb\tc'],
    },
  ],
  ['own names', (text: string) => ownNameRegExp.test(text), { right: ['نو', 'a_b'], wrong: ['ن', 'a1'] }],
  [
    'national IDs',
    (text: string) => nationalIdReg.test(text),
    { right: ['1045200331', '2123'], wrong: ['', '4045200331'] },
  ],
  [
    'phone numbers',
    isPhoneNumber,
    {
      right: ['500000004', '0500000004', '500000', '+966500000004', '+966 (50) 000-0004'],
      wrong: ['', '50000', '5x0000004', ' 500000004', '٥٠٠٠٠٠٠٠٤', `${'5'.repeat(200)}x`],
    },
  ],
])('%s are told from what is none', (_what, isRight, { right, wrong }) => {
  expect(right.filter(text => !isRight(text))).toEqual([]);
  expect(wrong.filter(isRight)).toEqual([]);
});

test('a person is refused field by field, with the first thing that is wrong', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 9) });
  const schema = getCreationSchema({ t: ((key: string) => key) as TFunction });
  const objections = (person: object) =>
    schema
      .safeParse({ last_name: 'x', ...person })
      .error?.issues.map(({ path, message }) => [path[0], message]) ?? [];

  expect(objections({ email: 7, georgian_birthdate: '2026-03-09', first_name: undefined })).toEqual([]);
  expect(
    objections({ first_name: '', last_name: '', phone_number: '', georgian_birthdate: '2026-03-10' }),
  ).toEqual([
    ['first_name', 'UserDetailsForm.firstNameError'],
    ['last_name', 'UserDetailsForm.lastNameError'],
    ['phone_number', 'signUp.errorMobile'],
    ['georgian_birthdate', 'UserDetailsForm.dateOfBirthError'],
  ]);
  expect(objections({ last_name: undefined, georgian_birthdate: 'soon' })).toEqual([
    ['last_name', 'signUp.errorName'],
    ['georgian_birthdate', 'UserDetailsForm.dateOfBirthError'],
  ]);
});
