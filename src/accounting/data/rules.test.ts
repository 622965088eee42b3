import { i18n, languageReady } from '@/localization/i18n';
import english from '@/localization/texts/translation.en.json';
import { balanceOf, typedAmount } from './amounts';
import { barsOf, getPercentage, graphTotal, withMonth } from './graph';
import { PaymentSchema } from './payments';
import { feesOf, summaryOf } from './summary';
import { holds, lastPaidAt, type TransactionRecord } from './transactions';
import { vatOf } from './vat';

beforeAll(async () => {
  await languageReady;
  i18n.addResourceBundle('en', 'translation', english);
  await i18n.changeLanguage('en');
});

test.each([
  ['100', 'EXCLUDING_VAT', '15.00', '115.00'],
  ['33.33', 'EXCLUDING_VAT', '5.00', '38.33'],
  ['250.50', 'EXCLUDING_VAT', '37.58', '288.08'],
  ['', 'EXCLUDING_VAT', '0.00', '0.00'],
  ['100.00', 'INCLUDING_VAT', '13.04', '100'],
  ['1000', 'INCLUDING_VAT', '130.43', '1000'],
  ['', 'INCLUDING_VAT', '0.00', '0'],
  ['1,000', 'INCLUDING_VAT', '130.43', '1000'],
  ['1,5', 'INCLUDING_VAT', '', ''],
] as const)(
  '"%s" %s at 15 has a tax of "%s" and a total of "%s"',
  (amount, option, vatAmount, totalAmount) => {
    expect(vatOf(amount, option, 15)).toEqual({ percentage: 15, vatAmount, totalAmount });
  },
);

test.each([
  ['500', []],
  ['500.01', ['Amount cannot exceed amount remaining']],
  ...['0', '-5', '', 'abc'].map((amount): [string, string[]] => [amount, ['Amount is required']]),
])('a payment of "%s" where 500 remain', (amount, messages) => {
  const payment = { method: { id: 1 }, amount, paid_at: '2026-01-05', details: '' };
  const { error } = PaymentSchema(i18n.t, 500).safeParse(payment);
  expect(error?.issues.map(({ message }) => message) ?? []).toEqual(messages);
});

test.each([
  ['1,250.50', '1250.50'],
  ['1،250،000', '1250000'],
  [' .5', '.5'],
  ...['', ' ', '.', 'abc', '1e3', '-50', '1,50', '0x10'].map((typed): [string, string] => [
    typed,
    'Amount is required',
  ]),
  ['12.345', 'Only two decimal places are allowed'],
])('"%s" is taken for "%s"', (typed, taken) => {
  const { data, error } = typedAmount('Amount is required').safeParse(typed);
  expect(data ?? error?.issues.map(({ message }) => message).join()).toBe(taken);
});

const rent: TransactionRecord = {
  id: 7,
  category: { id: 1, name: 'Rent' },
  amount: 1200,
  assignee: 'SAAD Alajmi',
  unit: { name: 'Flat 1' },
  lease_number: 'L-12',
  due_on: '2024-03-05',
  rental_amount: 1000,
  tax_amount: 150,
  additional_fees: [{ service_name: 'Keys', amount: 50 }],
};

test.each<[Partial<TransactionRecord>, string]>([
  [{}, 'Lease Number, Payer, Rent Amount, Tax Amount, Keys'],
  [{ category: { id: '19' } }, 'Lease Number, Payee, Rent Amount'],
  [{ amount: -90, lease_number: null, rental_amount: 0, tax_amount: 0 }, 'Unit Name, Payee, Keys'],
])('the summary of a rent with %j', (change, titles) => {
  const transaction = { ...rent, ...change };
  const always = ['Transaction ID', 'Transaction Type', 'Total Amount', 'Due Date'];
  const shown = [...summaryOf(i18n.t, transaction), ...feesOf(transaction)].map(({ title = '' }) => title);
  expect(shown.filter(title => !always.includes(title)).join(', ')).toBe(titles);
});

test('a card names the latest payment and a negative rest, and a search minds no case', () => {
  const payments = [{ paid_at: '2024-03-02' }, { paid_at: null }, { paid_at: '2024-01-05' }];
  expect(lastPaidAt({ id: 1, payments })).toBe('2024-03-02');
  expect([balanceOf(-1500), balanceOf(0)]).toEqual(['SAR (1,500.00)', 'SAR 0.00']);
  expect(['saad', '2024-0', '٢٠٢٤ ', 'flat'].map(search => holds(rent, search))).toEqual([
    true,
    true,
    true,
    false,
  ]);
});

test('a graph reads texts as numbers, sums without a tail, and draws nothing flat', () => {
  const series = [{ total: '50', paid: 0.1 }, { total: 100, paid: '0.2' }, { total: null }, { total: -5 }];
  expect(barsOf(series, 1).map(({ value }) => getPercentage(value, 100))).toEqual([50, 100, 0, 0]);
  expect([graphTotal(series, 'paid'), graphTotal([], 'amount'), getPercentage(0, 0)]).toEqual([
    '0.30',
    '0.00',
    0,
  ]);
});

test('a period ends after its start, and only its end is picked anew', () => {
  const start = '2023-03-01';
  const ends = ['2022-12-01', start, '2024-01-01'].map(month =>
    withMonth({ start, end: '2023-05-01' }, month),
  );
  expect(ends).toEqual([undefined, undefined, { start, end: '2024-01-01' }]);
});
