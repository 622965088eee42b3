import { useQuery } from '@tanstack/react-query';
import { formatDate } from '@/core/dates';
import { type ApiEnvelope, dataOf, mngmtHttp } from '@/core/http';
import type { FromServer } from '@/core/records';
import { graphKeys } from './keys';
import type { TransactionFilter } from './transactions';

type Sum = number | string;

/** The series of all transactions has `month` and `amount`, the other two `month_name` and `total`. */
export type AccountingGraphPoint = FromServer<{
  month: string;
  amount: Sum;
  month_name: string;
  total: Sum;
  paid: Sum;
  outstanding: Sum;
  overdue: Sum;
}>;

/** What is shown, and the first day of the month. */
export type PeriodBound = { string: string; value: string };
export type Period = { start: PeriodBound; end: PeriodBound };

export const boundOf = (value: string, pattern = 'MMM YYYY'): PeriodBound => ({
  string: formatDate(value, pattern),
  value,
});

export const defaultPeriod = (): Period => ({
  start: boundOf('2022-02-01', 'YYYY MMM'),
  end: boundOf('2024-03-01', 'YYYY MMM'),
});

const paths = ['all-transactions', 'money-in-transactions', 'money-out-transactions'] as const;

type Answer = AccountingGraphPoint[] | ApiEnvelope<AccountingGraphPoint[]> | null;

export const useGraphData = (filter: TransactionFilter, { start, end }: Period) =>
  useQuery({
    queryKey: [graphKeys[filter], start.value, end.value],
    queryFn: async () => {
      const params = { from: start.value, to: end.value };
      const { data } = await mngmtHttp.get<Answer>(`/transactions-graph/${paths[filter]}`, { params });
      return (Array.isArray(data) ? data : dataOf({ data })).filter(Boolean);
    },
  });

export const graphTotal = (
  series: AccountingGraphPoint[],
  name: 'amount' | 'paid' | 'outstanding' | 'overdue',
) => series.reduce((sum, point) => sum + (Number(point[name]) || 0), 0).toFixed(2);

/** Of the grid's height. Months without anything, or with less, lie flat. */
export const getPercentage = (value: number, largest: number) => (value > 0 ? (value / largest) * 100 : 0);

export const barsOf = (series: AccountingGraphPoint[], type: TransactionFilter) =>
  series.map(point => ({
    value: Number(type === 0 ? point.amount : point.total) || 0,
    month: String((type === 0 ? point.month : point.month_name) ?? ''),
  }));

/** The first days of two months. The start is chosen first, and stays until the choice is reset. */
export type MonthRangeSelection = { start?: string; end?: string };

/** Nothing when the month doesn't lie after the start. */
export function withMonth({ start }: MonthRangeSelection, month: string): MonthRangeSelection | undefined {
  if (!start) return { start: month };
  return month > start ? { start, end: month } : undefined;
}
