/*
 * Turns stored transactions, payments and invoice settings into the records that the client reads.
 * Amounts of transactions and payments pass through `riyals` on the way out, and texts through
 * `say` or `named`, which take the request's context. The company comes from `context.var`, and
 * units, leases and attached files are looked up in it by id. The record types of the client check
 * each result at compile time.
 */
import type { Context } from 'hono';
import type { InvoiceSettingsRecord } from '@/accounting/data/invoiceSettings';
import type { PaymentRecord } from '@/accounting/data/payments';
import type { TransactionRecord } from '@/accounting/data/transactions';
import { formatNumbers } from '@/core/format';
import { written } from '../common/days';
import { type Halalas, riyals } from '../common/money';
import { named, say, type Text } from '../common/words';
import { attachedTo } from '../files/records';
import { filesView, fileView } from '../files/views';
import { isOld } from '../leasing/records';
import { paymentMethods, transactionCategories, transactionCategoryOf } from './catalogue';
import {
  assigneeOf,
  directionOf,
  feesOf,
  leftOf,
  netOf,
  type Payment,
  paidOf,
  type Transaction,
  transactionStatusOf,
} from './records';

/**
 * Puts the minus in front of what `formatNumbers` returns; zero and above get no sign.
 */
const formatted = (amount: number) => `${amount < 0 ? '-' : ''}${formatNumbers(amount)}`;

export function transactionView(context: Context, transaction: Transaction) {
  const { company } = context.var;
  const { category } = transaction;
  // Money that goes out is shown below zero, except a refund, which keeps its plus although its
  // direction may be `out`.
  const isNegative = directionOf(transaction) === 'out' && category !== transactionCategories.refund.id;
  // Subtracting from 0 rather than negating keeps a zero amount at 0; `-amount` would give -0. An
  // outgoing 500 becomes -500 before the conversion. Only `amount` and `left` are signed: `paid`,
  // tax and fees below keep the sign they are stored or computed with.
  const signed = (amount: Halalas) => riyals(isNegative ? 0 - amount : amount);
  const [amount, left] = [signed(transaction.amount), signed(leftOf(transaction))];
  const unit = company.units.get(transaction.unit);
  return {
    id: transaction.id,
    type: named(context, transactionStatusOf(transaction)),
    category: named(context, transactionCategoryOf(category)),
    amount,
    amount_fmt: formatted(amount),
    paid: riyals(paidOf(transaction)),
    left,
    left_fmt: formatted(left),
    due_on: transaction.due_on,
    created_at: written(transaction.created_at),
    assignee: say(context, assigneeOf(company, transaction) ?? ''),
    assignee_id: transaction.assignee,
    unit: unit ? { name: say(context, unit.name) } : null,
    lease_number: company.leases.get(transaction.lease)?.contract_number ?? null,
    rental_amount: category === transactionCategories.rent.id ? riyals(netOf(transaction)) : 0,
    tax_amount: riyals(transaction.tax),
    additional_fees: (transaction.fees ?? []).map(fee => ({
      service_name: say(context, fee.name),
      amount: riyals(fee.amount),
    })),
    additional_fees_amount: riyals(feesOf(transaction)),
    is_old: Number(isOld(transaction)),
    payments: transaction.payments.map(({ paid_at }) => ({ paid_at })),
  } satisfies TransactionRecord;
}

/**
 * The stored method is only a key, so its name is looked up in `paymentMethods`. Images are found
 * by the payment's own id, not by that of its transaction.
 */
export const paymentView = (
  context: Context,
  { id, amount, paid_at, method, details }: Payment,
): PaymentRecord => ({
  id,
  amount: riyals(amount),
  paid_at,
  method: named(context, { id: method, name: paymentMethods[method] }),
  details: details ? say(context, details) : null,
  images: filesView(context, attachedTo(context.var.company, 'transaction_payment', id)),
});

export function invoiceSettingsView(context: Context) {
  const { company } = context.var;
  // The four texts are taken out to be translated; whatever else the settings hold, `id` included,
  // passes to the client as it is. A new text field must be taken out here too.
  const { company_name, address, instructions, notes, ...numbers } = company.invoiceSettings;
  // An absent or empty text becomes null.
  const said = (text?: Text) => (text ? say(context, text) : null);
  return {
    ...numbers,
    company_name: said(company_name),
    address: said(address),
    instructions: said(instructions),
    notes: said(notes),
    logo: fileView(context, attachedTo(company, 'invoice_settings', numbers.id).at(-1)),
  } satisfies InvoiceSettingsRecord;
}
