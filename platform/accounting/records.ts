/*
 * Defines the company's books and works out the figures that follow from them. What is paid, what
 * is left, the net and the status are not stored but computed from a transaction's amount, tax,
 * fees and list of payments. That list has to agree with the `payments` table, which is why
 * payments are entered through `pay` and deleted through `removeTransactions`. `billLease` turns a
 * lease into transactions. Amounts are in halalas.
 */
import { nameOf } from '../accounts/records';
import { addMonths, type Day, type Moment, today } from '../common/days';
import { type Halalas, percentOf } from '../common/money';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { tenantCompanyOf } from '../contacts/records';
import { type Lease, rentsOf } from '../leasing/records';
import {
  type paymentMethods,
  transactionCategories,
  transactionCategoryOf,
  transactionStatuses,
} from './catalogue';

export type Payment = {
  id: number;
  transaction: number;
  amount: Halalas;
  paid_at: Day;
  method: keyof typeof paymentMethods;
  details?: Text;
};

/** Its category tells whether the money comes in or goes out; amounts are positive either way. */
export type Transaction = {
  id: number;
  category: number;
  subcategory?: number;
  /** The person who pays or is paid. */
  assignee: number;
  unit?: number;
  lease?: number;
  /** With tax and fees. */
  amount: Halalas;
  tax: Halalas;
  fees?: readonly { name: Text; amount: Halalas }[];
  due_on: Day;
  details?: Text;
  /** The rows of `payments` that name it; `pay` keeps both. */
  payments: Payment[];
  created_at: Moment;
};

type InvoiceSettings = {
  id: number;
  company_name?: Text;
  address?: Text;
  instructions?: Text;
  notes?: Text;
  /** Per cent. */
  vat: number | null;
  vat_number?: string;
  cr_number?: string;
};

export function accountingRecords() {
  const invoiceSettings: InvoiceSettings = { id: 1, vat: 15 };
  return { transactions: new Table<Transaction>(), payments: new Table<Payment>(), invoiceSettings };
}

/**
 * An empty list gives 0, so a transaction without payments has its whole amount left.
 */
export const sumOf = <Row>(rows: readonly Row[], amountOf: (row: Row) => Halalas): Halalas =>
  rows.reduce((sum, row) => sum + amountOf(row), 0);

export const directionOf = ({ category }: Transaction) => transactionCategoryOf(category).direction;
export const paidOf = ({ payments }: Transaction) => sumOf(payments, ({ amount }) => amount);
export const leftOf = (transaction: Transaction) => transaction.amount - paidOf(transaction);
export const feesOf = ({ fees = [] }: Transaction) => sumOf(fees, ({ amount }) => amount);

/** Without tax and fees. */
export const netOf = (transaction: Transaction) => transaction.amount - transaction.tax - feesOf(transaction);

/**
 * Being paid is tested first, so a settled transaction is never overdue. Days are YYYY-MM-DD
 * strings, which compare in order of time; what falls due today is still outstanding.
 */
export function transactionStatusOf(transaction: Transaction, day = today()) {
  if (leftOf(transaction) <= 0) return transactionStatuses.paid;
  return transaction.due_on < day ? transactionStatuses.overdue : transactionStatuses.outstanding;
}

/** A company's name stands for its representative. */
export function assigneeOf(company: Company, { assignee }: Transaction) {
  const person = company.people.get(assignee);
  // An id that matches neither a company nor a person gives undefined.
  return tenantCompanyOf(company, assignee)?.name ?? (person && nameOf(person));
}

/** What is open first, the longest overdue at the top; then what is paid, the latest first. */
function inDueOrder(transactions: Transaction[]) {
  const byDay = [...transactions].sort((a, b) => a.due_on.localeCompare(b.due_on));
  // `leftOf` serves as the test, since 0 is falsy. Open ones due on 3 January and 5 March and paid
  // ones of 1 February and 1 April come out as 3 January, 5 March, 1 April, 1 February.
  return [...byDay.filter(leftOf), ...byDay.filter(transaction => !leftOf(transaction)).reverse()];
}

export const duesOf = ({ transactions }: Company, person: number) =>
  inDueOrder(transactions.filter(({ assignee }) => assignee === person));

/** In the order of its schedule. */
export const duesOfLease = ({ transactions }: Company, id: number) =>
  transactions.filter(({ lease }) => lease === id).sort((a, b) => a.due_on.localeCompare(b.due_on));

/**
 * Doesn't compare the amount with what is left; the caller has to do that before.
 */
export function pay(company: Company, transaction: Transaction, paid: Omit<Payment, 'id' | 'transaction'>) {
  const payment = company.payments.add({ transaction: transaction.id, ...paid });
  transaction.payments.push(payment);
  return payment;
}

export function removeTransactions({ transactions, payments }: Company, rows: Transaction[]) {
  // A payment left behind would name a transaction that is gone, and `receiptOf` requires it.
  payments.remove(...rows.flatMap(row => row.payments));
  transactions.remove(...rows);
}

/**
 * 500 and 125 riyals, in halalas.
 */
const leasingFees = [
  { name: ['رسوم إدارية', 'Administration fee'], amount: 50_000 },
  { name: ['توثيق العقد', 'Contract registration'], amount: 12_500 },
] as const;

/** Enters a lease's deposit, and its instalments up to the day on which the tenant has left. */
export function billLease({ transactions }: Company, lease: Lease) {
  const { paymentsAYear, start_date, created_at } = lease;
  const bill = (category: number, due_on: Day, net: Halalas, tax = 0, fees?: Transaction['fees']) =>
    transactions.add({
      category,
      assignee: lease.tenant,
      unit: lease.units[0],
      lease: lease.id,
      amount: net + tax + sumOf(fees ?? [], ({ amount }) => amount),
      tax,
      fees,
      due_on,
      payments: [],
      created_at,
    });

  const { deposit, rent } = transactionCategories;
  // Due on the day of handover, without tax or fees, and billed however early the tenant left.
  const billed = lease.deposit > 0 ? [bill(deposit.id, lease.handover_date, lease.deposit)] : [];
  for (const [year, yearly] of rentsOf(lease).entries()) {
    // Rounded down: 100,000 halalas in 3 payments give 33,333 each, and the first of the year
    // becomes 33,334.
    const share = Math.floor(yearly / paymentsAYear);
    for (let turn = 0; turn < paymentsAYear; turn += 1) {
      // `paymentsAYear` has to divide 12 to give whole months. With 4, the second payment of the
      // second year falls 12 * 1 + 3 * 1 = 15 months after the start.
      const due_on = addMonths(start_date, 12 * year + (12 / paymentsAYear) * turn);
      // The due days rise from turn to turn, so the first one past the end closes the schedule.
      // One that falls on the end itself is still billed.
      if (lease.actual_end_at && due_on > lease.actual_end_at) return billed;
      // The year's first takes the halalas that don't divide.
      const net = turn === 0 ? yearly - share * (paymentsAYear - 1) : share;
      // Only the first instalment of the lease falls on the start day. Tax is taken from `net`, so
      // the 625 riyals of fees raise the amount but not the tax.
      const fees = due_on === start_date ? leasingFees : undefined;
      billed.push(bill(rent.id, due_on, net, percentOf(net, lease.vat), fees));
    }
  }
  return billed;
}
