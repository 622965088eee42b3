/*
 * Computes the figures behind three performance charts from a company's records: money paid by
 * month, requests by stage, and leases by days left. Each exported function takes the company,
 * reads it without changing it and returns plain counts or sums. Requests and leases are sorted
 * into fixed groups by small tables, and today's date decides what counts as late or near its end.
 */
import type { FinancialPerformance, LeaseBucket, RequestSlice } from '@/accounting/reports/data/performance';
import type { Direction } from '../accounting/catalogue';
import { monthNameOf, sumsByMonth } from '../accounting/months';
import { directionOf, sumOf } from '../accounting/records';
import { addMonths, type Day, dayOf, daysBetween, today } from '../common/days';
import { halalas, riyals } from '../common/money';
import type { Company } from '../company';
import { holdsUnits } from '../leasing/records';
import { type RequestStatus, type ServiceRequest, statusOf } from '../requests/records';

/** What has been paid of the last six months' transactions. */
export function financialPerformance({ transactions }: Company, language: string): FinancialPerformance {
  // Going back five months from today covers six calendar months, the current one included.
  const graphOf = (direction: Direction) =>
    sumsByMonth(
      transactions.filter(transaction => directionOf(transaction) === direction),
      addMonths(today(), -5),
      today(),
    ).map(({ month, paid }) => ({ name: monthNameOf(month, language), value: paid }));
  // Adds up in halalas and converts back once, so fractions of a riyal don't drift. The totals
  // come from the graph's own values and therefore match its bars.
  const totalOf = (graph: { value: number }[]) => riyals(sumOf(graph, ({ value }) => halalas(value)));
  const [MoneyInGraph, MoneyOutGraph] = [graphOf('in'), graphOf('out')];
  return {
    MoneyInGraph,
    MoneyOutGraph,
    totalMoneyIn: totalOf(MoneyInGraph),
    totalMoneyOut: totalOf(MoneyOutGraph),
  };
}

/**
 * Typed as a full record, so a new request status won't compile until it is given a slice. The
 * quote steps count as work that has started.
 */
const slices: Record<RequestStatus, RequestSlice> = {
  new: 'new',
  assigned: 'assigned',
  accepted: 'accepted',
  started: 'started',
  quoteRaised: 'started',
  quoteAccepted: 'started',
  quoteRejected: 'started',
  resolved: 'completed',
  completed: 'completed',
  canceled: 'canceled',
  rejected: 'canceled',
};

/** A request is delayed when the day of its appointment has passed and the work has not begun. */
function sliceOf(request: ServiceRequest): RequestSlice {
  const slice = slices[statusOf(request)];
  // An appointment today is not late yet, and a request without one never is.
  const isLate = request.appointment !== undefined && request.appointment < today();
  return isLate && ['new', 'assigned', 'accepted'].includes(slice) ? 'delayed' : slice;
}

/** The requests that were raised after that day, by where they stand. */
export function requestPerformance({ requests }: Company, after: Day) {
  // Starts every slice at zero, so empty ones are still reported.
  const counts = { new: 0, delayed: 0, assigned: 0, accepted: 0, started: 0, completed: 0, canceled: 0 };
  // The given day itself is left out.
  for (const request of requests.filter(({ created_at }) => dayOf(created_at) > after)) {
    counts[sliceOf(request)] += 1;
  }
  return counts;
}

/**
 * Must stay in rising order, as the first limit that fits wins: 45 days skips 0 and 30 and lands
 * in 31_60.
 */
const mostDaysLeft: [number, LeaseBucket][] = [
  [0, '0'],
  [30, '1_30'],
  [60, '31_60'],
  [90, '61_90'],
  [120, '91_120'],
];

/** The leases that still hold their units, by the days that they have left. */
export function leasePerformance({ leases }: Company) {
  const day = today();
  const counts = { '0': 0, '1_30': 0, '31_60': 0, '61_90': 0, '91_120': 0, '121': 0 };
  for (const { end_date } of leases.filter(holdsUnits)) {
    // Zero or fewer days fall into the first group; beyond 120 nothing is found and the lease
    // counts under 121.
    counts[mostDaysLeft.find(([most]) => daysBetween(day, end_date) <= most)?.[1] ?? '121'] += 1;
  }
  return counts;
}
