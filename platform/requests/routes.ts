/*
 * Serves the list and the details of requests, their invoices, the changes of status and the
 * ratings of professionals. Each change of status is registered through change, which checks that
 * the step is allowed, lets an optional record function check and keep what was sent, and only
 * then takes the step. The routes for raising requests are mounted here too.
 */
import { type Context, Hono } from 'hono';
import type { ZodType } from 'zod';
import { nameOf } from '../accounts/records';
import { bodyOf, management, ok, recordIn, recordSent, refuse, refuseField } from '../common/answers';
import { flagAsked, list, numberAsked, numbersAsked, searched, sorted } from '../common/lists';
import { riyals } from '../common/money';
import { allowed, signedIn } from '../common/rights';
import type { Company } from '../company';
import { documentOf } from '../files/documents';
import { checkFiles, type FileIds } from '../files/records';
import { send } from '../files/views';
import { isUnderLease } from '../leasing/records';
import { flowOf } from '../services/records';
import {
  canceledBody,
  completeBody,
  quotationBody,
  rateBody,
  resolvedBody,
  startBody,
  stepBody,
} from './bodies';
import { invoiceAddress, invoiceOf } from './invoice';
import { raisingRoutes } from './raising';
import {
  hasInvoice,
  isActive,
  isOfHousehold,
  isRated,
  isRequestSeenBy,
  type RequestStatus,
  requestStatuses,
  type ServiceRequest,
  statusOf,
} from './records';
import { ratesView, requestRowView, requestView } from './views';
import { checkStep, takeStep } from './workflow';

/**
 * Copies the routes that raisingRoutes has by now, which is all of them, since an imported module
 * runs before its importer.
 */
export const requestRoutes = new Hono().route('/', raisingRoutes);
const routes = requestRoutes.basePath(management);

routes.get('/rf/users/requests', context => {
  const { company } = context.var;
  const isSeen = isRequestSeenBy(company, signedIn(context));
  const statuses = numbersAsked(context, 'rf_status_id');
  const categories = numbersAsked(context, 'rf_category_id');
  const [user, unit, lease] = ['user_id', 'rf_unit_id', 'rf_lease_id'].map(name =>
    numberAsked(context, name),
  );
  const onlyActive = flagAsked(context, 'active_requests');

  // A filter that wasn't sent lets every request pass, and those that were sent must all hold. The
  // user may be the one who raised the request or its assignee. An id of 0 counts as not sent.
  const asked = company.requests.filter(
    request =>
      isSeen(request) &&
      (statuses?.includes(requestStatuses[statusOf(request)].id) ?? true) &&
      (categories?.includes(request.category) ?? true) &&
      (!onlyActive || isActive(request)) &&
      (!user || request.resident === user || request.assignee === user) &&
      (!unit || request.unit === unit) &&
      (!lease || isUnderLease(company.leases.get(lease), request)),
  );
  const found = searched(context, asked, request => {
    const resident = company.people.get(request.resident);
    return [
      `${request.id}`,
      company.serviceTypes.get(request.type)?.name,
      company.subCategories.get(request.subCategory)?.name,
      company.units.get(request.unit)?.name,
      resident && nameOf(resident),
    ];
  });
  return list(context, sorted(context, found, { created_at: request => request.created_at }), requestRowView);
});

/** A professional who has turned a request down may still look at it. */
function requestIn(context: Context) {
  const { company } = context.var;
  const person = signedIn(context);
  // Goes by the present assignee. A step in the history keeps who took it, so that person still
  // gets in after the assignment has changed.
  const isSeen = isRequestSeenBy(company, person);
  return recordIn(
    context,
    company.requests,
    request => isSeen(request) || request.history.some(({ by }) => by === person.id),
  );
}

routes.get('/rf/users/requests/:id{[0-9]+}', context =>
  ok(context, requestView(context, requestIn(context))),
);

routes.get('/invoice-by-request/:id', context => {
  const request = requestIn(context);
  const total = riyals(request.quotation?.total ?? 0);
  // Answers null until the work is resolved with a total above 0.
  return ok(context, hasInvoice(request) ? { total, url: invoiceAddress(context, request) } : null);
});

requestRoutes.get('/stored/requests/:id/invoice.pdf', context => {
  const { company } = context.var;
  const request = recordIn(context, company.requests, hasInvoice);
  return send(documentOf(context.req.query('language'), invoiceOf(company, request)));
});

type Stepping<Body> = { company: Company; request: ServiceRequest; body: Body };

/** The change of that name leads into the status, unless `record` refuses what was sent with it. */
function change<Body extends { rf_request_id: number; reason?: string }>(
  type: string,
  status: RequestStatus,
  schema: ZodType<Body>,
  record?: (stepping: Stepping<Body>) => void,
) {
  routes.post(`/rf/requests/change-status/${type}`, async context => {
    const { company } = context.var;
    const person = signedIn(context);
    const body = await bodyOf(context, schema);
    const request = recordSent('rf_request_id', company.requests, body.rf_request_id);
    checkStep(company, request, status, person);
    // The step is checked before record writes to the request, and taken after it. A record
    // function therefore has to do all its refusing before its first assignment, or a refused
    // change would leave a half-altered request in its old status.
    record?.({ company, request, body });
    takeStep(company, request, { status, by: person.id, reason: body.reason });
    return ok(context);
  });
}

function checkPhotos(company: Company, { category }: ServiceRequest, field: string, ids: FileIds) {
  checkFiles(company, { [field]: ids });
  // An empty list is refused unless the category's flow waives the photo; with no permissions set,
  // one is required.
  if (
    ids.length === 0 &&
    !flowOf(company, category).permissions?.not_require_professional_upload_request_photo
  ) {
    refuseField(field, ['يلزم إرفاق صورة واحدة على الأقل', 'At least one photo is required']);
  }
}

// The name in the address can differ from the status it leads to, as quoteAccept does from
// quoteAccepted, so both are given.
change('accept', 'accepted', stepBody);
change('reject', 'rejected', stepBody);
change('quoteAccept', 'quoteAccepted', stepBody);
change('quoteRejected', 'quoteRejected', stepBody);
change('canceled', 'canceled', canceledBody);
change('complete', 'completed', completeBody);

change('start', 'started', startBody, ({ company, request, body: { before_starting = [] } }) => {
  checkPhotos(company, request, 'before_starting', before_starting);
  request.before_starting = before_starting;
});

change('quoteRaised', 'quoteRaised', quotationBody, ({ company, request, body }) => {
  const { service_fees: service, total_fees: total, spare_parts, additional_fees } = body;
  const amounts = [service, ...[...spare_parts, ...additional_fees].map(({ amount }) => amount)];
  // Checked one by one, since a line of -50 beside a service of 100 would still match a total of
  // 50.
  if (amounts.some(amount => amount < 0)) {
    refuseField('total_fees', ['لا يمكن أن يكون المبلغ سالبًا', "An amount can't be negative"]);
  }
  const type = company.serviceTypes.get(request.type);
  // At a fixed price the lines don't count towards the total. Otherwise 100 for the service, 85
  // and 27.50 for parts and 30 for a fee make 242.50 due, compared in halalas as 24250. The list
  // holds at least the service fee, so reduce needs no starting value.
  const due = type?.fee_type === 'fixed' ? type.price : amounts.reduce((sum, amount) => sum + amount);
  if (type && total !== due) {
    refuseField('total_fees', ['الإجمالي لا يطابق بنود عرض السعر', "The total doesn't match the quotation"]);
  }
  request.quotation = { service, spareParts: spare_parts, additionalFees: additional_fees, total };
});

change('resolved', 'resolved', resolvedBody, ({ company, request, body }) => {
  checkPhotos(company, request, 'after_completing', body.after_completing);
  // Without permissions the code is needed. It is compared before the photos are kept, so a wrong
  // code leaves the request as it was.
  const needsCode = !flowOf(company, request.category).permissions
    ?.not_require_professional_enter_request_code;
  if (needsCode && body.confirmation_code !== request.confirmation_code) {
    refuseField(
      'confirmation_code',
      body.confirmation_code === undefined
        ? ['رمز التأكيد مطلوب', 'The confirmation code is required']
        : ['رمز التأكيد غير صحيح', 'The confirmation code is wrong'],
    );
  }
  request.after_completing = body.after_completing;
});

routes.get('/rf/users/rates/:id', context => {
  allowed(context, 'VIEW', 'serviceProfessionals');
  const { id } = recordIn(context, context.var.company.people, ({ role }) => role === 'serviceProfessionals');
  return context.json({ code: 200, message: ratesView(context, id) });
});

routes.post('/rf/users/rates', async context => {
  const { company } = context.var;
  const person = signedIn(context, 'Owners', 'Tenants');
  const { rf_request_id, user_id, ...rating } = await bodyOf(context, rateBody);
  const request = recordSent('rf_request_id', company.requests, rf_request_id);
  // Members of the household may rate, but only finished work, and user_id has to name the
  // professional assigned to it.
  if (
    !isOfHousehold(company, person)(request) ||
    statusOf(request) !== 'resolved' ||
    request.assignee !== user_id
  ) {
    refuse(403, ['لا يمكنك تقييم هذا الطلب', "You can't rate this request"]);
  }
  // There is one rating for a request, whoever in the household gave it.
  if (isRated(company, request))
    refuse(409, ['تم تقييم هذا الطلب من قبل', 'This request has been rated already']);
  // What is left of the strict body is rate, tags and comment, so nothing else can slip into the
  // record.
  company.ratings.add({
    ...rating,
    request: request.id,
    professional: user_id,
    by: person.id,
    created_at: Date.now(),
  });
  return ok(context);
});
