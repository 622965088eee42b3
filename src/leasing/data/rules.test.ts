import { i18n } from '@/localization/i18n';
import { fileNameOf } from './contractFiles';
import { LeaseDetailsData, type LeaseRecord, TenantDetailsData } from './leaseDetails';
import { formatLeaseData, LeaseFilterAndSortDTO } from './leasesList';
import { deductionSchema, deductionsTotal, refundOf } from './moveOut';

const { t } = i18n;

const messageFor = (entry: { amount?: string; description?: string }) =>
  deductionSchema.safeParse({ end_at: '', deductions: [{ amount: '1', description: 'x', ...entry }] }).error
    ?.issues[0]?.message;

test.each([
  [' ', 'mustBeANumber'],
  ['1,5', 'mustBeANumber'],
  ['0.00', 'zeroIsNotAllowed'],
  ['-1.234', 'onlyPositiveNumbersAreAllowed'],
  ['12.345', 'onlyTwoDecimalPlacesAreAllowed'],
  ['1e21', 'onlyTwoDecimalPlacesAreAllowed'],
  ['12.500', undefined],
  ['1 000', undefined],
] as const)('the amount "%s" is told %s', (amount, key) => {
  expect(messageFor({ amount })).toBe(key && t(key));
});

const wrongSign = 'descriptionCanOnlyIncludeLettersNumbersSpacesAndSpecialCharacters';

test.each([
  ['nothing', '', 'descriptionFieldIsRequired'],
  ['blanks', '   ', undefined],
  ['Arabic signs', 'دهان، 2 م² (لماذا؟)', undefined],
  ['a vowel sign', 'دَهان', wrongSign],
  ['a question mark', 'why?', wrongSign],
  ['1000 letters', 'a'.repeat(1000), undefined],
  ['501 letters that count twice', '𠀀'.repeat(501), 'theInputCannotExceed1000Characters'],
  ['too many, with a hyphen', `${'a'.repeat(1000)}-`, wrongSign],
] as const)('a description of %s', (_what, description, key) => {
  expect(messageFor({ description })).toBe(key && t(key));
});

test.each([
  [0.3, ['0.1', '0.2'], 0],
  ['150.24', ['100', '50.25'], -0.01],
  ['5000.00', ['1 00', '50.5'], 4849.5],
  [null, [], 0],
  [undefined, ['0.01'], -0.01],
])('of a deposit of %s, %j leave %s', (deposit, amounts, refund) => {
  expect(refundOf(deposit, deductionsTotal(amounts.map(amount => ({ amount, description: '' }))))).toBe(
    refund,
  );
});

test.each([
  ['all_leases', undefined, { sortBy: 'created_at', status: [30, 31] }],
  ['all_leases', { types: [], days: [1] }, { status: [], days: [1] }],
  ['archive', undefined, { sortBy: 'updated_at', sortDirection: 'desc', status: [33, 32] }],
  ['archive', { types: [] }, { status: [33, 32] }],
] as const)('the tab %s with %j asks for %j', (type, filter, options) => {
  expect(LeaseFilterAndSortDTO(filter as never, type)).toMatchObject(options);
});

test('a card cuts long names, and has no row for the last day', () => {
  const lease = {
    id: 1,
    community: { name: 'abcdefghijklmnopqrstuvwxy' },
    units: [{ name: 'Apartment 101' }, { name: 'Shop 2' }],
    days_remaining: 0,
  };
  const values = formatLeaseData(lease, 'all_leases', t).map(({ subtitle }) => subtitle);
  expect(values).toEqual(['abcdefghijklmnopqrst…', expect.stringMatching(/^Apartment 101.…$/), '--']);
});

test.each<[Partial<LeaseRecord>, string[]]>([
  [{ status: { id: 33 } }, ['leasing.terminatedDate']],
  [{ status: { id: 32 }, is_move_out: '1' }, ['leasing.moveOutDate']],
  [{ status: { id: 32 }, is_move_out: '0' }, []],
  [{ status: { id: 31 }, is_move_out: 1 }, []],
])('a lease that is %j names its last day as %j', (lease, keys) => {
  const rows = LeaseDetailsData({ id: 1, actual_end_at: '2025-03-05', ...lease }, t);
  const titles = rows.filter(({ subtitle }) => subtitle === '2025-03-05').map(({ title }) => title);
  expect(titles).toEqual(keys.map(key => t(key as never)));
});

test('a lease without escalations is said to have no yearly increase', () => {
  const increaseOf = (lease_escalations: LeaseRecord['lease_escalations']) =>
    LeaseDetailsData({ id: 1, lease_escalations }, t).at(-1)?.subtitle;
  expect([null, [], [{}]].map(increaseOf)).toEqual([t('no'), t('no'), t('yes')]);
});

test('a tenant of no known kind has no rows', () => {
  expect(TenantDetailsData({ id: 1, tenant: { id: 2, email: 'a@b.example' } }, t)).toEqual([]);
});

test.each([
  ['https://files.example/7/%D8%B9%D9%82%D8%AF%201.pdf?signature=a/b', 'عقد 1.pdf'],
  ['https://files.example/100%.png', '100%.png'],
  [null, ''],
])('the file at %s is called "%s"', (url, name) => {
  expect(fileNameOf({ id: 1, url })).toBe(name);
});
