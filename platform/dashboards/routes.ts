/*
 * Counts and lists what awaits the staff, and lets a buyer sign for a unit he has bought. The
 * staff routes check the role and the right to view, then read the company's tables from the
 * request context; the two lists are narrowed by the reader's search before they are sorted. Both
 * agreement routes go through handoversOf, so a buyer can sign only for what he is also shown. A
 * signature changes shared state: the buyer's ID number, the company's files, the unit's documents
 * and the pending handovers.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { RequiresAttentionCounts } from '@/dashboards/data/attention';
import { transactionCategoryOf, transactionStatuses } from '../accounting/catalogue';
import { assigneeOf, directionOf, transactionStatusOf } from '../accounting/records';
import { transactionView } from '../accounting/views';
import { nameOf, staffRoles } from '../accounts/records';
import { bodyOf, checked, management, ok, refuseField } from '../common/answers';
import { today } from '../common/days';
import { list, searched } from '../common/lists';
import { allowed, may, signedIn } from '../common/rights';
import { languageOf } from '../common/words';
import type { Company } from '../company';
import { documentOf } from '../files/documents';
import { daysLeftOf } from '../leasing/records';
import { NEIGHBOURHOOD, statusOf, subjectOf } from '../requests/records';
import { agreementView, expiringLeaseView, partsOf, signedAgreementOf } from './views';

export const dashboardRoutes = new Hono();
/**
 * Hono's basePath returns a second app on the same router, so what is registered on `routes` is
 * served through the exported dashboardRoutes.
 */
const routes = dashboardRoutes.basePath(management);

const HOME_SERVICE = 1;

/** What should have come in by now. */
function overdueOf({ transactions }: Company) {
  // Taken once, so that the whole filter measures by the same day even if midnight passes
  // meanwhile.
  const day = today();
  return transactions.filter(
    one => directionOf(one) === 'in' && transactionStatusOf(one, day) === transactionStatuses.overdue,
  );
}

routes.get('/dashboard/requires-attention', context => {
  const reader = signedIn(context, ...staffRoles);
  const { company } = context.var;
  // Gives undefined instead of 0 to a reader without the right, which keeps "not allowed" apart
  // from "nothing new". The right is asked for the category's own subject, so a reader may get one
  // count and not the other.
  const newOf = (category: number) =>
    may(reader, 'VIEW', subjectOf(category))
      ? company.requests.filter(request => request.category === category && statusOf(request) === 'new')
          .length
      : undefined;
  return ok(context, {
    requests_approval: newOf(HOME_SERVICE),
    pending_complaints: newOf(NEIGHBOURHOOD),
    overdue_recipes: may(reader, 'VIEW', 'transactions') ? overdueOf(company).length : undefined,
  } satisfies RequiresAttentionCounts);
});

routes.get('/dashboard/require-attentions/overdueRecipes', context => {
  signedIn(context, ...staffRoles);
  allowed(context, 'VIEW', 'transactions');
  const { company } = context.var;
  const found = searched(context, overdueOf(company), transaction => [
    assigneeOf(company, transaction),
    transactionCategoryOf(transaction.category).name,
  ]);
  return list(
    context,
    found.sort((a, b) => a.due_on.localeCompare(b.due_on)),
    transactionView,
  );
});

/**
 * Query values arrive as text, so the choice is checked as text and only then made the number that
 * the filter compares with ===.
 */
const expiry = z.object({ type: z.enum(['1', '2', '3']).transform(Number) });

routes.get('/dashboard/require-attentions/expiringLeases', context => {
  signedIn(context, ...staffRoles);
  allowed(context, 'VIEW', 'leases');
  const { company } = context.var;
  const { type } = checked(expiry, context.req.query());
  // Rounds up to periods of 30 days: 30 days left give 1, 31 give 2 and 90 give 3. With 0 days
  // left or fewer the result is below 1, so such a lease matches no type.
  const ending = company.leases.filter(lease => Math.ceil(daysLeftOf(lease) / 30) === type);
  const found = searched(context, ending, lease => {
    const { unit, building, community, tenant } = partsOf(company, lease);
    return [`Unit ${unit?.id}`, unit?.name, building?.name, community?.name, tenant && nameOf(tenant)];
  });
  return list(
    context,
    found.sort((a, b) => a.end_date.localeCompare(b.end_date)),
    expiringLeaseView,
  );
});

/** The units that the user has yet to sign for. A family doesn't sign for its head. */
function handoversOf(context: Context) {
  const buyer = signedIn(context);
  const { handovers, units } = context.var.company;
  return handovers.all().flatMap(handover => {
    const unit = units.get(handover.unit);
    // flatMap flattens the empty array away, so a handover drops out when its unit is not found or
    // has another owner.
    return unit?.owner === buyer.id ? { handover, buyer, unit } : [];
  });
}

routes.get('/rf/users/agreements', context =>
  ok(
    context,
    handoversOf(context).map(({ buyer, unit }) => agreementView(context, buyer, unit)),
  ),
);

const signature = z.object({
  unit_id: z.number().int(),
  national_id: z.string().regex(/^[a-zA-Z0-9]{1,15}$/),
});

routes.post('/rf/users/agreements', async context => {
  signedIn(context, 'Owners');
  const { company } = context.var;
  const { unit_id, national_id } = await bodyOf(context, signature);
  // Looks among the signer's own handovers, so someone else's unit, an unknown one and one already
  // signed for get the same answer. The body has been awaited by now and nothing below waits, so
  // two requests cannot both take the same handover.
  const { handover, buyer, unit } =
    handoversOf(context).find(({ unit }) => unit.id === unit_id) ??
    refuseField('unit_id', [
      'لا توجد اتفاقية بانتظار توقيعك لهذه الوحدة',
      'No agreement waits for this unit',
    ]);
  // A number on record must match exactly, letter case included. Where there is none, the number
  // sent becomes the record.
  if (buyer.national_id && buyer.national_id !== national_id) {
    refuseField('national_id', ['رقم الهوية لا يطابق بيانات المشتري', "The ID number is not the buyer's"]);
  }
  buyer.national_id = national_id;
  const content = documentOf(languageOf(context), signedAgreementOf(company, buyer, unit, national_id));
  const paper = company.files.add({ content, created_at: Date.now(), notes: 'handover-contract' });
  unit.documents = [...unit.documents, paper.id];
  // Comes last: if making or storing the document throws, the handover still waits and can be
  // signed again.
  company.handovers.remove(handover);
  return ok(context);
});
