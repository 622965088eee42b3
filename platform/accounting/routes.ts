/*
 * Answers the requests about transactions, payments, reminders, monthly sums, invoice settings and
 * papers. Handlers that change something first check the caller's rights, then read the body
 * through a schema, compare it with the company's records, and only then write. A refusal ends the
 * request, so the lines after one count on its condition being false. `isSeen` is the rule of
 * visibility shared by the lists and the single records. The company and its tables come from the
 * request's context.
 */
import { type Context, Hono } from 'hono';
import { headOf, isResident, nameOf } from '../accounts/records';
import {
  bodyOf,
  checked,
  management,
  ok,
  recordIn,
  recordSent,
  refuse,
  refuseField,
} from '../common/answers';
import { daysBetween, today } from '../common/days';
import { list, numberAsked, pageOf, searched, sorted } from '../common/lists';
import { halalas, riyals } from '../common/money';
import { allowed, readerOf, signedIn } from '../common/rights';
import { bothNames, languageOf, named, say } from '../common/words';
import { documentOf } from '../files/documents';
import { addressOf, send } from '../files/views';
import { leasesByUnit } from '../leasing/records';
import { notify } from '../notifications/records';
import { unitsOf } from '../properties/records';
import { amountIn, invoiceSettings, newPayment, newTransaction, period, reminder } from './bodies';
import { type Direction, transactionCategories, transactionCategoryOf } from './catalogue';
import { monthNameOf, sumsByMonth } from './months';
import { paidMessage, recordedMessage, reminderMessage } from './news';
import { invoiceOf, receiptOf } from './papers';
import {
  assigneeOf,
  directionOf,
  duesOf,
  duesOfLease,
  leftOf,
  pay,
  type Transaction,
  transactionStatusOf,
} from './records';
import { invoiceSettingsView, paymentView, transactionView } from './views';

export const accountingRoutes = new Hono();
/**
 * Handlers added to `routes` answer under the `management` path, those added to `accountingRoutes`
 * at the bare path; both belong to the one exported app.
 */
const routes = accountingRoutes.basePath(management);

/** Residents see only their own. */
function isSeen(context: Context) {
  // Runs when the test is made and not when it is applied, so `readerOf` judges the caller even if
  // there is no record to look at.
  const reader = readerOf(context, 'transactions');
  return ({ assignee }: Transaction) => !isResident(reader) || assignee === headOf(reader);
}

const seen = (context: Context, direction?: Direction) =>
  context.var.company.transactions
    .filter(isSeen(context))
    .filter(transaction => !direction || directionOf(transaction) === direction);

/**
 * A transaction that the caller may not see is answered with 404.
 */
const transactionIn = (context: Context) =>
  recordIn(context, context.var.company.transactions, isSeen(context));

/**
 * A payment has no assignee of its own, so it is as visible as its transaction, and `readerOf` is
 * asked about both kinds.
 */
function paymentIn(context: Context) {
  readerOf(context, 'payments');
  const { payments, transactions } = context.var.company;
  return recordIn(context, payments, ({ transaction }) => isSeen(context)(transactions.require(transaction)));
}

function found(context: Context, transactions: Transaction[]) {
  const { company } = context.var;
  return searched(context, transactions, transaction => [
    `${transaction.id}`,
    `${riyals(transaction.amount)}`,
    assigneeOf(company, transaction),
    transactionCategoryOf(transaction.category).name,
    company.leases.get(transaction.lease)?.contract_number,
  ]);
}

const latest = (context: Context, transactions: Transaction[]) =>
  list(
    context,
    sorted(context, transactions, { created_at: ({ created_at }) => created_at }),
    transactionView,
  );

/**
 * The key is unknown so that a missing or strange `filter_type` can be looked up as well. It gives
 * undefined, and the list then holds both directions.
 */
const directions = new Map<unknown, Direction>([
  ['money_in', 'in'],
  ['money_out', 'out'],
]);

routes.get('/transactions', context =>
  latest(context, found(context, seen(context, directions.get(context.req.query('filter_type'))))),
);

// A resident who asks for another contact gets an empty list and no refusal, since both filters
// have to match.
routes.get('/contacts/:id/transactions', context => {
  const contact = Number(context.req.param('id'));
  return latest(
    context,
    seen(context).filter(({ assignee }) => assignee === contact),
  );
});

routes.get('/rf/transactions', context => {
  const { company } = context.var;
  // The default steps in when no status was asked for, and -1 then lets every status through.
  const [lease, user, status = -1] = ['rf_lease_id', 'user_id', 'status'].map(name =>
    numberAsked(context, name),
  );
  // A lease goes before a person, and with neither the dues are those of the caller's head. Both
  // functions look through the whole company, so residents depend on the `isSeen` filter that
  // follows.
  const dues = lease ? duesOfLease(company, lease) : duesOf(company, user ?? headOf(signedIn(context)));
  const wanted = dues
    .filter(isSeen(context))
    .filter(transaction => status === -1 || transactionStatusOf(transaction).id === status);
  // Passed on in the order of the dues, without the sorting by creation that `latest` does.
  return list(context, found(context, wanted), transactionView);
});

// Has to stay above `/transactions/:id`: Hono tries handlers in the order they were added, and
// `:id` would match "categories" too.
routes.get('/transactions/categories', context => {
  allowed(context, 'VIEW', 'transactions');
  // `type` is 'in' or 'out' here, not the 0 or 1 of a new transaction; anything else gives an
  // empty list.
  const categories = Object.values(transactionCategories)
    .filter(({ direction }) => direction === context.req.query('type'))
    .map(category => ({
      ...named(context, category),
      ...bothNames(category.name),
      subcategories: category.subcategories.map(part => named(context, part)),
    }));
  return ok(context, categories);
});

routes.get('/transactions/:id', context => ok(context, transactionView(context, transactionIn(context))));

routes.post('/transactions', async context => {
  allowed(context, 'CREATE', 'transactions');
  const { company } = context.var;
  const sent = await bodyOf(context, newTransaction);
  const category = transactionCategoryOf(sent.category);
  // An unknown id gives undefined, which equals neither direction, so it is refused here as well.
  if (category?.direction !== (sent.type === 0 ? 'in' : 'out')) {
    refuseField('category', ['الفئة لا تناسب نوع المعاملة', 'The category is not of this kind']);
  }
  const subcategory = sent.subcategory.id ?? undefined;
  if (subcategory && !category.subcategories.some(({ id }) => id === subcategory)) {
    refuseField('subcategory.id', 'The subcategory belongs to another category.');
  }
  const assignee = recordSent('assignee.id', company.people, sent.assignee.id);
  const unit = recordSent('unit', company.units, sent.unit.id);
  // Only money that comes in is tied to the payer's units. `includes` compares by identity, so
  // both sides must hold the same unit object.
  if (sent.type === 0 && !unitsOf(company, assignee).includes(unit)) {
    refuseField('unit', ['هذه الوحدة لا تخص الدافع', "This unit is not the payer's"]);
  }
  const amount = amountIn(sent.amount);
  const tax = halalas(sent.vat_amount);
  // With `vat_status` 1 the tax is inside the amount, with 2 it comes on top. At 15%, 11,500
  // halalas contain 11,500 * 15 / 115 = 1,500, and 10,000 are charged 10,000 * 15 / 100 = 1,500.
  const due = (amount * sent.vat) / (sent.vat_status === 1 ? 100 + sent.vat : 100);
  // Status 0 demands a rate of 0, the others the company's own, where null counts as 0. One halala
  // of difference is allowed for rounding. The comparison is negated so that a tax of NaN is
  // refused too, which `> 1` would let pass.
  if (
    sent.vat !== (sent.vat_status ? (company.invoiceSettings.vat ?? 0) : 0) ||
    !(Math.abs(tax - due) <= 1)
  ) {
    refuseField('vat_amount', ['قيمة الضريبة لا تطابق نسبتها', "The VAT doesn't match the company's rate"]);
  }

  // The stored amount includes tax, so status 2 adds it here: 10,000 + 1,500 = 11,500. With status
  // 1 it is already inside.
  const transaction = company.transactions.add({
    category: category.id,
    subcategory,
    assignee: assignee.id,
    unit: unit.id,
    amount: amount + (sent.vat_status === 2 ? tax : 0),
    tax,
    due_on: sent.due_on,
    details: sent.details,
    payments: [],
    created_at: Date.now(),
  });
  // One cash payment of the whole sum, tax included, dated today. It comes before the view is
  // built, so the answer shows it.
  if (sent.paid) pay(company, transaction, { amount: transaction.amount, paid_at: today(), method: 1 });
  notify(company, [assignee], recordedMessage(company, transaction));
  return ok(context, transactionView(context, transaction));
});

routes.get('/transactions/:id/payments', context => {
  const { payments } = transactionIn(context);
  readerOf(context, 'payments');
  return ok(
    context,
    payments.map(payment => paymentView(context, payment)),
  );
});

routes.post('/transactions/:id/payments', async context => {
  allowed(context, 'CREATE', 'payments');
  const { company } = context.var;
  // Looked up before the body is read, so a transaction out of the caller's sight is answered
  // before any wrong field.
  const transaction = transactionIn(context);
  const { method, ...sent } = await bodyOf(context, newPayment);
  const amount = amountIn(sent.amount);
  // Once nothing is left every payment ends here, since `amountIn` has refused zero.
  if (amount > leftOf(transaction)) {
    refuseField('amount', ['المبلغ أكبر من المتبقي', 'The amount is more than what remains']);
  }
  // `amount` has to follow `...sent`, which still carries the typed string under the same name.
  const payment = pay(company, transaction, { ...sent, amount, method: method.id });
  notify(company, [{ id: transaction.assignee }], paidMessage(company, transaction, payment));
  return ok(context, paymentView(context, payment));
});

routes.get('/payments/:id', context => ok(context, paymentView(context, paymentIn(context))));

routes.post('/contacts/send-reminder', async context => {
  const isReadable = isSeen(context);
  const { company } = context.var;
  const { transaction_id } = await bodyOf(context, reminder);
  const transaction = recordSent('transaction_id', company.transactions, transaction_id);
  if (!isReadable(transaction)) refuseField('transaction_id', "The transaction is somebody else's.");
  // Without this the reminder would say that 0 remains.
  if (leftOf(transaction) === 0)
    refuse(422, ['هذه المعاملة مدفوعة بالكامل', 'This transaction is paid in full']);
  notify(company, [{ id: transaction.assignee }], reminderMessage(company, transaction));
  return ok(context, null, ['تم إرسال التذكير', 'The reminder has been sent']);
});

function seriesOf(context: Context, direction?: Direction) {
  const transactions = seen(context, direction);
  const { from, to } = checked(period, context.req.query());
  // Each month of the period gets a row even if nothing falls due in it, so the length needs a
  // bound. 36,600 days are about a hundred years.
  if (daysBetween(from, to) > 36_600) refuseField('to', ['المدة طويلة جدًا', 'The period is too long']);
  return sumsByMonth(transactions, from, to).map(({ month, ...sums }) => ({
    month_name: monthNameOf(month, languageOf(context)),
    ...sums,
  }));
}

// Renames two fields and wraps the rows with `ok`, while the two routes after it send `month_name`
// and `total` in a bare array; a client of one can't read the other.
routes.get('/transactions-graph/all-transactions', context =>
  ok(
    context,
    seriesOf(context).map(({ month_name, total, ...sums }) => ({
      month: month_name,
      amount: total,
      ...sums,
    })),
  ),
);

for (const direction of ['in', 'out'] as const) {
  routes.get(`/transactions-graph/money-${direction}-transactions`, context =>
    context.json(seriesOf(context, direction)),
  );
}

routes.get('/rf/contacts/tenant-and-owner', context => {
  allowed(context, 'CREATE', 'transactions');
  const { company } = context.var;
  const residents = company.people.filter(person => isResident(person) && !person.family);
  const { rows, paging } = pageOf(
    context,
    searched(context, residents, person => [nameOf(person), person.phone_number]),
  );
  // Built once for the page, and then asked for each unit of each person on it.
  const leases = leasesByUnit(company);
  const data = rows.map(person => ({
    id: person.id,
    name: say(context, nameOf(person)),
    role: person.role === 'Owners' ? 'Owner' : 'tenant',
    units: unitsOf(company, person).map(unit => {
      const lease = leases.get(unit.id);
      const active_lease = lease ? { start_date: lease.start_date, end_date: lease.end_date } : null;
      return { ...named(context, unit), active_lease };
    }),
  }));
  return context.json({ code: 200, data, meta: paging });
});

routes.get('/invoice-settings', context => {
  // Being signed in is enough to read the settings; changing them takes the right to update
  // payments.
  signedIn(context);
  return ok(context, invoiceSettingsView(context));
});

routes.post('/invoice-settings', async context => {
  allowed(context, 'UPDATE', 'payments');
  const sent = await bodyOf(context, invoiceSettings);
  // null and 0 skip the check and are both accepted.
  if (sent.vat && (sent.vat < 0 || sent.vat > 100)) {
    refuseField('vat', ['يجب أن تكون النسبة بين 0 و100', 'The rate must be between 0 and 100']);
  }
  // Merged and not replaced: `id` stays, and so do instructions and notes that the body leaves
  // out. A new rate holds for transactions entered from now on; stored ones keep their tax.
  Object.assign(context.var.company.invoiceSettings, sent);
  return ok(context, invoiceSettingsView(context));
});

/** The browser that opens it sends no language of the application's. */
const paperAt = (context: Context, path: string) =>
  ok(context, { url: addressOf(context, `/stored/${path}.pdf?language=${languageOf(context)}`) });

// Answers with an address, not with the file. The path given to `paperAt` has to match the one
// registered under `/stored`.
routes.get('/transaction-invoice-download/:id', context =>
  paperAt(context, `transactions/${transactionIn(context).id}/invoice`),
);

routes.get('/transaction-payment-invoice-download/:id', context =>
  paperAt(context, `payments/${paymentIn(context).id}/receipt`),
);

// The language comes from the query, where `paperAt` put it. The invoice is drawn anew at each
// request, with the payments recorded by then.
accountingRoutes.get('/stored/transactions/:id/invoice.pdf', context => {
  const { company } = context.var;
  const invoice = invoiceOf(company, recordIn(context, company.transactions));
  return send(documentOf(context.req.query('language'), invoice));
});

accountingRoutes.get('/stored/payments/:id/receipt.pdf', context => {
  const { company } = context.var;
  const receipt = receiptOf(company, recordIn(context, company.payments));
  return send(documentOf(context.req.query('language'), receipt));
});
