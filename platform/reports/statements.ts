/*
 * Builds three reports from a company's records: money for owners, leases as of today, and
 * maintenance requests. Each function filters the records by what was asked, then returns a title,
 * columns, rows and totals for the views to present. The cells of a row are matched to the columns
 * by position, so both lists must keep the same order. Totals are summed over the same filtered
 * records as the rows and so agree with them.
 */
import { transactionCategories, transactionCategoryOf } from '../accounting/catalogue';
import { directionOf, leftOf, paidOf, sumOf, type Transaction } from '../accounting/records';
import { nameOf } from '../accounts/records';
import { type Day, dayOf, today } from '../common/days';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { tenantCompanyOf } from '../contacts/records';
import { holdsUnits, type Lease, leaseStatuses, leaseStatusOf } from '../leasing/records';
import { HOME, requestStatuses, type ServiceRequest, statusOf, VISIT } from '../requests/records';
import type { Report } from './views';

/** Without a list, all are meant. */
type Ids = number[] | undefined;
type Period = { date_from: Day; date_to: Day };

/**
 * No list lets everything through, even a record without an id. Once there is a list, a missing id
 * fails, and an empty list matches nothing.
 */
const isAmong = (ids: Ids, id?: number) => !ids || (id !== undefined && ids.includes(id));
/**
 * Both ends count. Days are text with the year first, so comparing the text compares the dates.
 */
const isWithin = ({ date_from, date_to }: Period, day: Day) => date_from <= day && day <= date_to;
const isRunning = (lease: Lease) => leaseStatusOf(lease) === leaseStatuses.active;

const periodText = ({ date_from, date_to }: Period): Text => [
  `من ${date_from} إلى ${date_to}`,
  `From ${date_from} to ${date_to}`,
];

/**
 * Prefers the name of the company a tenant belongs to over the person's own. Gives undefined when
 * nobody has that id, and the cell stays without a name.
 */
function partyName(company: Company, id?: number) {
  const person = company.people.get(id);
  return person && (tenantCompanyOf(company, id)?.name ?? nameOf(person));
}

const amounts = (...titles: Text[]) => titles.map(title => ({ title, isAmount: true }));

/** What fell due for owners: their own transactions, and those of their units. */
export function ownerStatement(
  company: Company,
  asked: Period & { onlyActive: boolean; owners: Ids },
): Report {
  // A transaction assigned to an owner is his, whatever unit it names; otherwise it goes to the
  // owner of its unit. With neither, this is undefined and the filter below drops the row.
  const ownerOf = ({ assignee, unit }: Transaction) =>
    company.people.get(assignee)?.role === 'Owners' ? assignee : company.units.get(unit)?.owner;
  const transactions = company.transactions
    .filter(transaction => {
      const [owner, lease] = [ownerOf(transaction), company.leases.get(transaction.lease)];
      // Asking for active leases removes rows whose lease is not running, but rows tied to no
      // lease stay, since there is nothing to judge them by.
      return (
        owner &&
        isAmong(asked.owners, owner) &&
        isWithin(asked, transaction.due_on) &&
        !(asked.onlyActive && lease && !isRunning(lease))
      );
    })
    .sort((a, b) => a.due_on.localeCompare(b.due_on));
  const moneyIn = (row: Transaction) => (directionOf(row) === 'in' ? row.amount : 0);
  // Whatever isn't money in is money out, so exactly one of the two columns carries the amount: an
  // outgoing 500 gives 0 and 500.
  const moneyOut = (row: Transaction) => row.amount - moneyIn(row);

  // Payer or payee is the transaction's assignee, who can be the owner himself, in which case both
  // name columns agree.
  return {
    title: ['كشف حساب المالك', 'Owner Statement'],
    subtitle: periodText(asked),
    columns: [
      { title: ['الاستحقاق', 'Due on'] },
      { title: ['المالك', 'Owner'], share: 1.5 },
      { title: ['الوحدة', 'Unit'], share: 1.2 },
      { title: ['البند', 'Item'], share: 1.2 },
      { title: ['الدافع أو المستفيد', 'Payer or payee'], share: 1.5 },
      ...amounts(['الإيرادات', 'Money in'], ['المصروفات', 'Money out'], ['المتبقي', 'Remaining']),
    ],
    rows: transactions.map(row => [
      row.due_on,
      partyName(company, ownerOf(row)),
      company.units.get(row.unit)?.name,
      transactionCategoryOf(row.category).name,
      partyName(company, row.assignee),
      moneyIn(row),
      moneyOut(row),
      leftOf(row),
    ]),
    totals: [
      [['إجمالي الإيرادات', 'Total money in'], sumOf(transactions, moneyIn)],
      [['إجمالي المصروفات', 'Total money out'], sumOf(transactions, moneyOut)],
      [['إجمالي المتبقي', 'Total remaining'], sumOf(transactions, leftOf)],
    ],
  };
}

/** Leases as they stand today. */
export function leaseStatement(company: Company, asked: { onlyActive: boolean; tenants: Ids }): Report {
  // Taken once, so the subtitle, the statuses shown and the amounts owed all refer to the same
  // day.
  const day = today();
  const leases = company.leases.filter(
    lease => isAmong(asked.tenants, lease.tenant) && (!asked.onlyActive || isRunning(lease)),
  );
  // Groups incoming transactions by lease in one pass, so that the sums below needn't search all
  // transactions again for each lease. Outgoing ones are left out and never reduce what is owed.
  const billed = new Map<number | undefined, Transaction[]>();
  for (const row of company.transactions.filter(row => row.lease && directionOf(row) === 'in')) {
    billed.set(row.lease, [...(billed.get(row.lease) ?? []), row]);
  }
  // Counts what is unpaid of rows due up to and including today. With 1,000 open since yesterday
  // and 1,000 due tomorrow, 1,000 is owed. A lease without transactions owes 0.
  const owed = ({ id }: Lease) => sumOf(billed.get(id) ?? [], row => (row.due_on <= day ? leftOf(row) : 0));
  // Adds what was actually paid of the deposit, not what was billed, and gives 0 once the lease no
  // longer holds its units.
  const held = (lease: Lease) =>
    sumOf(billed.get(lease.id) ?? [], row =>
      holdsUnits(lease) && row.category === transactionCategories.deposit.id ? paidOf(row) : 0,
    );

  // A lease over several units shows the name of the first one only, while its rent and sums are
  // those of the whole lease.
  return {
    title: ['كشف العقود', 'Lease Statement'],
    subtitle: [`حتى تاريخ ${day}`, `As of ${day}`],
    columns: [
      { title: ['رقم العقد', 'Lease'] },
      { title: ['المستأجر', 'Tenant'], share: 1.6 },
      { title: ['الوحدة', 'Unit'], share: 1.2 },
      { title: ['البداية', 'Starts'] },
      { title: ['النهاية', 'Ends'] },
      { title: ['الحالة', 'Status'], share: 1.2 },
      ...amounts(['الإيجار السنوي', 'Yearly rent'], ['التأمين', 'Deposit held'], ['المستحق', 'Owed']),
    ],
    rows: leases.map(lease => [
      lease.contract_number,
      partyName(company, lease.tenant),
      company.units.get(lease.units[0])?.name,
      lease.start_date,
      lease.end_date,
      leaseStatusOf(lease, day).name,
      lease.rent,
      held(lease),
      owed(lease),
    ]),
    totals: [
      [['مبالغ التأمين', 'Deposits held'], sumOf(leases, held)],
      [['الرصيد المستحق', 'Balance owed'], sumOf(leases, owed)],
    ],
  };
}

/** Requests keep no priority of their own: a fault in somebody's home comes first. */
const isUrgent = ({ category, car }: ServiceRequest) => category === HOME && !car;

/**
 * Everything but the period is optional, and a filter left out doesn't narrow the list. Filters
 * that are given must all match.
 */
type RequestFilters = Period &
  Partial<Record<'units' | 'assignees' | 'tenants' | 'statuses' | 'categories', Ids>> & {
    isUrgent?: boolean;
  };

/** The requests that were raised in a period. */
export function maintenanceReport(company: Company, asked: RequestFilters): Report {
  // Visits never appear, even when their category is asked for. When urgency isn't asked for, each
  // request is compared with its own urgency and passes; the ?? matters because false is a real
  // choice and must not count as missing.
  const requests = company.requests
    .filter(
      request =>
        request.category !== VISIT &&
        isWithin(asked, dayOf(request.created_at)) &&
        isAmong(asked.units, request.unit) &&
        isAmong(asked.assignees, request.assignee) &&
        isAmong(asked.tenants, request.resident) &&
        isAmong(asked.statuses, requestStatuses[statusOf(request)].id) &&
        isAmong(asked.categories, request.category) &&
        isUrgent(request) === (asked.isUrgent ?? isUrgent(request)),
    )
    .sort((a, b) => a.created_at - b.created_at);
  // The quoted total counts once the request stands at resolved. Before that, or without a
  // quotation, the cost is 0, so open quotes don't enter the total.
  const costOf = (request: ServiceRequest) =>
    statusOf(request) === 'resolved' ? (request.quotation?.total ?? 0) : 0;

  // The service column shows the request's type and falls back to its category when the type isn't
  // found. The id is written as text, so it is not handled as an amount.
  return {
    title: ['تقرير طلبات الصيانة', 'Maintenance Requests'],
    subtitle: periodText(asked),
    columns: [
      { title: ['الطلب', 'Request'], share: 0.7 },
      { title: ['التاريخ', 'Raised on'] },
      { title: ['الخدمة', 'Service'], share: 1.5 },
      { title: ['الوحدة', 'Unit'], share: 1.2 },
      { title: ['مقدم الطلب', 'Raised by'], share: 1.5 },
      { title: ['الفني', 'Professional'], share: 1.3 },
      { title: ['الحالة', 'Status'] },
      { title: ['التكلفة', 'Cost'], share: 0.8, isAmount: true },
    ],
    rows: requests.map(request => [
      `${request.id}`,
      dayOf(request.created_at),
      (company.serviceTypes.get(request.type) ?? company.categories.get(request.category))?.name,
      company.units.get(request.unit)?.name,
      partyName(company, request.resident),
      partyName(company, request.assignee),
      requestStatuses[statusOf(request)].name,
      costOf(request),
    ]),
    totals: [[['تكلفة الأعمال المكتملة', 'Cost of completed work'], sumOf(requests, costOf)]],
  };
}
