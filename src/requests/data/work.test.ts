import { closingTimeOf, stepsOf } from './progress';
import { quotationBody, quotationSchema } from './quotation';

const minute = (count: number) => new Date(Date.UTC(2026, 0, 1, 9, count)).toISOString();

/** A step a minute. The platform names none of those from 6 to 9. */
const after = (statuses: number[], assignee: { id: number } | null = { id: 6 }) => ({
  id: 1,
  assignee,
  request_statuses: statuses.map((id, index) => ({
    rf_status_id: String(id),
    name: id >= 6 && id <= 9 ? '' : `status ${id}`,
    created_at: minute(index),
  })),
});

test.each([
  [after([1]), '1 (2) (5) (3)'],
  [after([1, 2, 6, 5, 7]), '1 2 5 (3)'],
  [after([1, 5], null), '1 5 (3)'],
  [after([1, 4]), '1 4'],
  [after([1, 2, 6, 4]), '1 2 4'],
  [after([1, 2, 10, 2, 4]), '1 2 4'],
])('the stepper shows what is reached, case %#', (request, steps) => {
  expect(
    stepsOf(request)
      .map(({ id, reached }) => (reached ? id : `(${id})`))
      .join(' '),
  ).toBe(steps);
});

test('the work is timed from its start to its completion, if both are known', () => {
  const done = after([1, 2, 6, 5, 7, 8, 3]);
  expect(closingTimeOf({ ...done, start_time: minute(3) })).toBe(3 * 60_000);
  expect(closingTimeOf(done)).toBeUndefined();
  expect(closingTimeOf({ ...after([1, 5]), start_time: minute(1) })).toBeUndefined();
});

const typed = (serviceFee: string, ...amounts: string[]) => ({
  serviceFee,
  spareParts: amounts.map(amount => ({ description: '', amount })),
  additionalFees: [],
});

test.each([
  ['fixed', typed('', '100', '50'), 300, 300],
  ['range', typed('150', '40.5'), '150', 190.5],
  ['range', typed('', '0.1', '0.2', ''), 0, 0.3],
  ['free', typed(''), '0', 0],
  [undefined, typed('', '40.5'), 0, 40.5],
] as const)('a quotation for a %s price: %j', (fee_type, values, service_fees, total_fees) => {
  expect(quotationBody(fee_type && { fee_type, price: 300 }, values)).toMatchObject({
    service_fees,
    total_fees,
  });
});

test('an amount is a number with two decimals at most, or empty', () => {
  const isTaken = (amount: string) => quotationSchema.safeParse(typed('', amount)).success;
  expect(['', ' 12 ', '12.', '.5'].filter(amount => !isTaken(amount))).toEqual([]);
  expect(['ten', '1,200', '1e3', '0x10', '.', '1.2.3', '1.005'].filter(isTaken)).toEqual([]);
});
