/*
 * Reads the figures for the performance tabs and turns them into what the charts draw. Each
 * exported query goes through `usePerformance`, which also reports a failure. The server may send
 * numbers as text or null, so values pass through `numberOf` before any sum or point is made. For
 * a line chart the data goes from `pointsOf` to `scaleOf`, which labels its steps with
 * `formatNumber`.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { AlertHelper } from '@/core/alerts';
import { shortMonth } from '@/core/dates';
import { isTold, serverMessageOf } from '@/core/errors';
import { rounded } from '@/core/format';
import { getDataOrNull, mngmtHttp } from '@/core/http';
import type { FromServer } from '@/core/records';
import { recordError } from '@/device/crashReports';
import { i18n } from '@/localization/i18n';

type Month = { name: string; value: number | string };

export type FinancialPerformance = FromServer<{
  MoneyInGraph: Month[];
  MoneyOutGraph: Month[];
  totalMoneyIn: number | string;
  totalMoneyOut: number | string;
}>;

/**
 * `as const` keeps the names as literals, from which `RequestSlice` is derived, so a slice added
 * here widens the type too.
 */
export const requestSlices = [
  { name: 'new', color: '#002A37' },
  { name: 'delayed', color: '#004256D6' },
  { name: 'assigned', color: '#004256D6' },
  { name: 'accepted', color: '#008EA585' },
  { name: 'started', color: '#CCE8ED' },
  { name: 'completed', color: '#CCD9DD' },
  { name: 'canceled', color: '#FF8484' },
] as const;

export type RequestSlice = (typeof requestSlices)[number]['name'];

/** By the days that a lease has left. */
export const leaseBuckets = [
  { key: '0', label: '0', title: '0days' },
  { key: '1_30', label: '1-30', title: '1_30days' },
  { key: '31_60', label: '31-60', title: '31_60days' },
  { key: '61_90', label: '60-90', title: '60_90days' },
  { key: '91_120', label: '91-120', title: '120days' },
  { key: '121', label: '121', title: '121_days' },
] as const;

export type LeaseBucket = (typeof leaseBuckets)[number]['key'];

type Counts<Key extends string> = FromServer<Record<Key, number | string>>;

/** Figures are read anew for every showing of their tab, and only once. */
function usePerformance<Figures extends object>(key: string, path: string, params?: object) {
  // With `params` in the key, another date type is another query; the previous figures stay in
  // place until its answer arrives.
  const query = useQuery({
    queryKey: [key, params],
    // An answer of null becomes an empty object, so readers can take fields from it without a
    // check.
    queryFn: async (): Promise<Partial<Figures>> =>
      (await getDataOrNull<Figures>(mngmtHttp, `/reports/performance/${path}`, params)) ?? {},
    placeholderData: keepPreviousData,
    gcTime: 0,
    retry: false,
  });
  const { error } = query;
  // It depends on the error alone, so a render with the same error neither records nor alerts
  // twice.
  useEffect(() => {
    if (!error) return;
    recordError(error);
    if (!isTold(error)) AlertHelper.showError(i18n.t('common.error'), serverMessageOf(error));
  }, [error]);
  return query;
}

export const useFinancialPerformance = () =>
  usePerformance<FinancialPerformance>('performanceFinancial', 'financial');

/** From 1 for a day to 4 for a year. */
export const useRequestsPerformance = (date_type: number) =>
  usePerformance<Counts<RequestSlice>>('performanceRequests', 'requests', { date_type });

export const useLeasesPerformance = () => usePerformance<Counts<LeaseBucket>>('performanceLeases', 'leases');

/**
 * '2' gives 2, while null, undefined and unreadable text give 0, so one bad value can't turn a sum
 * into NaN.
 */
export const numberOf = (value: unknown) => Number(value) || 0;

/**
 * Sums whatever fields the answer has, including a status that has no slice of its own.
 */
export const countsTotal = (counts: object) =>
  Object.values(counts).reduce<number>((sum, count) => sum + numberOf(count), 0);

export const pointsOf = (graph: FinancialPerformance['MoneyInGraph']) =>
  (graph ?? []).map(({ name, value }) => ({ value: numberOf(value), label: shortMonth(name ?? '') }));

export type Point = ReturnType<typeof pointsOf>[number];

const suffixes = ['', 'K', 'M', 'B', 'T'];

export function formatNumber(number: number) {
  let steps = 0;
  // The step is chosen before rounding, so 999,999 stays in thousands as "1000.0 K". The last
  // suffix is the limit: 3e15 is "3000.0 T".
  while (number >= 1000 ** (steps + 1) && steps < suffixes.length - 1) steps += 1;
  // `toFixed` alone would make 1.15 into "1.1", as its binary value lies just below; rounding
  // first gives "1.2".
  return `${rounded(number / 1000 ** steps, 1).toFixed(1)} ${suffixes[steps]}`;
}

/** The top of the line chart's scale and its six labels. A chart of nothing is flat, on a scale of its own. */
export function scaleOf(points: Point[]) {
  // The 0 keeps the top from being negative, or -Infinity for no points; the factor leaves a tenth
  // of room above the highest point.
  const top = Math.max(0, ...points.map(({ value }) => value)) * 1.1;
  const labels = [0.2, 0.4, 0.6, 0.8, 1].map(share => (top > 0 ? formatNumber(top * share) : ' '));
  return { top: top || 1, labels: ['0', ...labels] };
}
