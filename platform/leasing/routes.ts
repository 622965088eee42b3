/*
 * Lists, shows, deletes and ends leases, and serves their subleases, files and contract document.
 * Reading handlers filter through viewer, so a resident reaches only leases that concern his
 * household; handlers that change something check a staff right first. Both ways of ending a lease
 * check the request completely and then meet in endLease, which updates the lease, its dues and
 * the notifications together. A lease holds its units until that sets its last day.
 */
import { type Context, Hono } from 'hono';
import { transactionCategories } from '../accounting/catalogue';
import { duesOfLease, paidOf, removeTransactions, sumOf } from '../accounting/records';
import { headOf, isResident, type Person } from '../accounts/records';
import { bodyOf, management, ok, recordIn, recordSent, refuse, refuseField } from '../common/answers';
import { addDays, type Day, dayOf, today } from '../common/days';
import { list, numberAsked, numbersAsked, searched, sorted } from '../common/lists';
import { halalas } from '../common/money';
import { allowed, may, readerOf, signedIn } from '../common/rights';
import type { Company } from '../company';
import { documentOf } from '../files/documents';
import { attachedTo } from '../files/records';
import { send } from '../files/views';
import { notify } from '../notifications/records';
import { leaseEnd, unitRelease } from './bodies';
import { leaseMessage } from './news';
import { leaseDocumentOf } from './papers';
import {
  awaitsMoveOut,
  daysLeftOf,
  holdsUnits,
  isRunning,
  isUnderLease,
  type Lease,
  leaseOn,
  leaseStatusOf,
  tenantNameOf,
  unitsOfLease,
} from './records';
import { contractFileView, contractView, leaseDetailsView, leaseRow, subleaseView } from './views';

export const leasingRoutes = new Hono();
const routes = leasingRoutes.basePath(management);

/** Residents see the leases that they hold, and those of the units that they own. */
const isSeenBy = (company: Company, person: Person, lease: Lease) =>
  !isResident(person) ||
  [lease.tenant, ...unitsOfLease(company, lease).map(({ owner }) => owner)].includes(headOf(person));

/**
 * The reader is resolved once per request, and the returned test can then be run over many leases.
 */
function viewer(context: Context) {
  const person = readerOf(context, 'leases');
  return (lease: Lease) => isSeenBy(context.var.company, person, lease);
}

/** The details of a lease offer their buttons to all staff who are led there, and so to all who look tenants up. */
export const ofStaff = (context: Context) => allowed(context, 'VIEW', 'tenants');

const leaseIn = (context: Context) => recordIn(context, context.var.company.leases, viewer(context));

/** The lease that a parameter of the query names. */
function leaseAsked(context: Context, name: string) {
  // A lease that the reader may not see gets the same refusal as one that doesn't exist, so the
  // answer doesn't reveal which it was.
  const isSeen = viewer(context);
  const lease = context.var.company.leases.get(context.req.query(name));
  return lease && isSeen(lease) ? lease : refuseField(name, ['العقد غير موجود', 'There is no such lease']);
}

/** 1 for up to 30 days, 2 for up to 60, 3 for up to 90, and 4 for more. */
const spanOf = (lease: Lease) => Math.min(4, Math.ceil(daysLeftOf(lease) / 30) || 1);

routes.get('/rf/leases', context => {
  const isSeen = viewer(context);
  const { company } = context.var;
  const tenant = numberAsked(context, 'user_id');
  const [statuses, spans] = [numbersAsked(context, 'status'), numbersAsked(context, 'days_remaining')];
  // A filter that wasn't sent lets everything pass. Spans need a running lease, because others
  // have 0 days left and would count as span 1. With 45 days left, 45 / 30 rounds up to 2; with
  // 200 it gives 7, capped at 4.
  const asked = company.leases.filter(
    lease =>
      isSeen(lease) &&
      (!tenant || lease.tenant === tenant) &&
      (!statuses || statuses.includes(leaseStatusOf(lease).id)) &&
      (!spans || (isRunning(lease) && spans.includes(spanOf(lease)))),
  );
  const found = searched(context, asked, lease => [
    lease.contract_number,
    tenantNameOf(company, lease),
    ...unitsOfLease(company, lease).map(({ name }) => name),
  ]);
  const inOrder = sorted(context, found, {
    contract_number: lease => lease.contract_number,
    created_at: lease => lease.created_at,
    updated_at: lease => lease.updated_at,
  });
  return list(context, inOrder, leaseRow);
});

routes.get('/rf/leases/:id{[0-9]+}', context => ok(context, leaseDetailsView(context, leaseIn(context))));

routes.get('/leases/:id{[0-9]+}', context => ok(context, contractView(context, leaseIn(context))));

routes.delete('/rf/leases/:id', context => {
  ofStaff(context);
  const { company } = context.var;
  const { leases, subleases, requests, ratings } = company;
  const lease = leaseIn(context);
  // Whatever hangs on the lease goes first, and the lease itself last.
  subleases.remove(...subleases.filter(sublease => sublease.lease === lease.id));
  removeTransactions(company, duesOfLease(company, lease.id));
  requests.remove(...requests.filter(request => isUnderLease(lease, request)));
  // This must follow the removal of the requests, as it finds ratings by their request being gone.
  ratings.remove(...ratings.filter(({ request }) => !requests.get(request)));
  leases.remove(lease);
  return ok(context);
});

/**
 * Both limits are inclusive: today and the earliest day itself are accepted. Days are ISO dates,
 * so comparing them as text puts them in order of time.
 */
function checkLastDay(field: string, day: Day, earliest: Day) {
  if (day > today()) refuseField(field, ['لا يمكن اختيار تاريخ في المستقبل', "The date can't lie ahead"]);
  if (day < earliest) {
    refuseField(field, [`يجب ألا يسبق التاريخ \u200E${earliest}`, `The date can't be before ${earliest}`]);
  }
}

/** Frees the units. Instalments after that day are no longer owed, and what is left of the deposit is. */
function endLease(context: Context, lease: Lease, day: Day, deducted = 0) {
  const { company } = context.var;
  const { rent, deposit, refund } = transactionCategories;
  // isRunning is evaluated before anything is assigned. Once actual_end_at is set it would be
  // false, and no lease would count as terminated. A lease that had already run out thus gets
  // false here and keeps its expired status.
  Object.assign(lease, { isTerminated: isRunning(lease), actual_end_at: day, updated_at: Date.now() });

  const dues = duesOfLease(company, lease.id);
  // An instalment due on the last day itself stays owed, and so does a later one with any payment
  // on it.
  const isVoid = ({ category, due_on, payments }: (typeof dues)[number]) =>
    [rent.id, deposit.id].includes(category) && due_on > day && payments.length === 0;
  removeTransactions(company, dues.filter(isVoid));

  // The list still contains the entries just removed, but those had no payments and add nothing to
  // the sum.
  const deposits = dues.filter(({ category }) => category === deposit.id);
  // The refund starts from what was paid, not from the agreed deposit: 500,000 halalas paid less
  // 10,050 deducted leaves 489,950. If the deductions reach or exceed the paid sum, no refund is
  // raised.
  const amount = sumOf(deposits, paidOf) - deducted;
  if (amount > 0) {
    company.transactions.add({
      category: refund.id,
      assignee: lease.tenant,
      unit: lease.units[0],
      lease: lease.id,
      amount,
      tax: 0,
      due_on: addDays(today(), 14),
      payments: [],
      created_at: Date.now(),
    });
  }

  const by = signedIn(context);
  // Told are active people who may update leases, except the one who ended this one.
  const hears = (person: Person) => person !== by && person.isActive && may(person, 'UPDATE', 'leases');
  // The move-out from an expired lease sends no message.
  if (lease.isTerminated)
    notify(company, company.people.filter(hears), leaseMessage(company, lease, 'terminated'));
}

// The pattern admits just these two kinds, so anything but "terminate" is a move-out below.
routes.post('/rf/leases/change-status/:kind{terminate|move-out}', async context => {
  ofStaff(context);
  const { company } = context.var;
  const isTerminate = context.req.param('kind') === 'terminate';
  const { rf_lease_id, end_at, deductions = [] } = await bodyOf(context, leaseEnd);
  const lease = recordSent('rf_lease_id', company.leases, rf_lease_id);

  if (!holdsUnits(lease)) refuse(422, ['سبق إنهاء هذا العقد', 'This lease has already been ended']);
  // Termination is for leases that don't await a move-out, and a move-out for those that do, so
  // equal values mean the wrong action: terminating an expired lease gives true and true, moving
  // out of an active one false and false.
  if (isTerminate === awaitsMoveOut(lease)) {
    refuse(422, ['حالة العقد لا تسمح بهذا الإجراء', "The lease's status doesn't allow this"]);
  }
  // A termination may reach back to the day the lease was created, a move-out only to the lease's
  // last day.
  checkLastDay('end_at', end_at, isTerminate ? dayOf(lease.created_at) : lease.end_date);
  // Riyals become halalas before they are added, so the sum is in the unit of the deposit it is
  // compared with.
  const deducted = sumOf(deductions, ({ deduction_amount }) => halalas(deduction_amount));
  if (deducted > lease.deposit) {
    refuseField('deductions', ['الخصومات تتجاوز مبلغ التأمين', 'The deductions exceed the deposit']);
  }
  endLease(context, lease, end_at, deducted);
  return ok(context);
});

// Starts from a unit instead of a lease, and accepts running and expired leases alike. The whole
// lease ends, so its other units are freed too, and with no deductions the paid deposit is owed
// back in full.
routes.post('/properties/:id/unassign-tenant', async context => {
  allowed(context, 'MOVE_OUT_TENANT_TO_LEASE', 'leases');
  const { company } = context.var;
  const { moved_out_at } = await bodyOf(context, unitRelease);
  const lease =
    leaseOn(company, recordIn(context, company.units).id) ??
    refuse(422, ['لا يوجد مستأجر في هذه الوحدة', 'The unit has no tenant']);
  checkLastDay('moved_out_at', moved_out_at, dayOf(lease.created_at));
  endLease(context, lease, moved_out_at);
  return ok(context);
});

routes.get('/rf/sub-leases', context => {
  // Looking the lease up first limits the answer to subleases of a lease that the reader may see.
  const { id } = leaseAsked(context, 'lease_id');
  const subleases = context.var.company.subleases.filter(({ lease }) => lease === id);
  return list(context, subleases, subleaseView);
});

routes.delete('/rf/sub-leases/:id', context => {
  ofStaff(context);
  const { subleases } = context.var.company;
  subleases.remove(recordIn(context, subleases));
  return ok(context);
});

routes.get('/images/models', context => {
  const { company } = context.var;
  const { id } = leaseAsked(context, 'model_id');
  if (context.req.query('model_type') !== 'lease') refuseField('model_type', 'The model type is unknown.');
  const files = attachedTo(company, 'lease', id).map(file =>
    contractFileView(context, company.files.require(file)),
  );
  return ok(context, files);
});

// Registered without the management prefix. The document is composed from the current records at
// each request; the last part of the path isn't read.
leasingRoutes.get('/stored/leases/:id/:language/:name', context => {
  const { company } = context.var;
  const lease = recordIn(context, company.leases);
  return send(documentOf(context.req.param('language'), leaseDocumentOf(company, lease)));
});
