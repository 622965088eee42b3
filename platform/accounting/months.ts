import { addMonths, type Day, today } from '../common/days';
import { riyals } from '../common/money';
import { leftOf, paidOf, sumOf, type Transaction } from './records';

/** The sums, in riyals, of what falls due in each month from that of `from` to that of `to`. */
export function sumsByMonth(transactions: Transaction[], from: Day, to: Day) {
  const months = new Map<string, Transaction[]>();
  for (let first = `${from.slice(0, 7)}-01`; first <= to; first = addMonths(first, 1)) {
    months.set(first.slice(0, 7), []);
  }
  for (const transaction of transactions) months.get(transaction.due_on.slice(0, 7))?.push(transaction);

  const day = today();
  return [...months].map(([month, rows]) => ({
    month,
    total: riyals(sumOf(rows, ({ amount }) => amount)),
    paid: riyals(sumOf(rows, paidOf)),
    outstanding: riyals(sumOf(rows, row => (row.due_on < day ? 0 : leftOf(row)))),
    overdue: riyals(sumOf(rows, row => (row.due_on < day ? leftOf(row) : 0))),
  }));
}

/** Of "YYYY-MM". */
export const monthNameOf = (month: string, language: string) =>
  new Date(`${month}-15`).toLocaleString(language, { month: 'long', calendar: 'gregory' });
