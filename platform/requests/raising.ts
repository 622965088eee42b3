/*
 * Takes in new requests by three routes, moves appointments, and assigns professionals. Each of
 * the three checks the person, the unit and the service in its own way and then hands the fields
 * to raise, which stores the request and announces it. A refusal breaks off the handler, so the
 * checks stand before the first change to a record. Assignment offers and accepts the same
 * candidates, and leaves the change of status to the workflow.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { nameOf, type Person } from '../accounts/records';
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
import { list, searched } from '../common/lists';
import { allowed, signedIn } from '../common/rights';
import { say } from '../common/words';
import type { Company } from '../company';
import { checkFiles } from '../files/records';
import { unitsSeenBy } from '../properties/records';
import { covers, managersSubCategory, professionalsFor } from '../services/records';
import { assignedBody, complaintBody, olderBody, requestBody, rescheduleBody } from './bodies';
import {
  addRequest,
  HOME,
  isRequestSeenBy,
  NEIGHBOURHOOD,
  type ServiceRequest,
  statusOf,
  subjectOf,
  TO_MANAGER,
  VISIT,
} from './records';
import { checkSlot, slotsOf } from './slots';
import { announce, checkStep, takeStep } from './workflow';

// How a request comes to be, gets its appointment, and finds its professional.

export const raisingRoutes = new Hono();
/**
 * Routes added here land in raisingRoutes as well, with the management prefix in front.
 */
const routes = raisingRoutes.basePath(management);

const notOffered = (field: string) =>
  refuseField(field, ['هذه الخدمة غير متاحة حاليًا', 'This service is not available at present']);

function unitSent(
  company: Company,
  person: Person,
  field: string,
  unit: number,
  kind: 'id' | 'community' = 'id',
) {
  // For 'community', the first unit there that the person may see stands for the community. A unit
  // that doesn't exist and one the person can't see get the same refusal.
  const found = unitsSeenBy(company, person).find(one => one[kind] === unit);
  return (
    found ?? refuseField(field, ['لا يمكنك تقديم طلب لهذه الوحدة', "You can't raise a request for this unit"])
  );
}

/**
 * Category and attachments are checked before addRequest, so a refusal leaves nothing stored;
 * announce comes last because it needs the stored request.
 */
function raise(context: Context, fields: Parameters<typeof addRequest>[1]) {
  const { company } = context.var;
  if (!company.categories.get(fields.category)?.isActive) notOffered('rf_category_id');
  checkFiles(company, { attachments: fields.attachments });
  const request = addRequest(company, fields);
  announce(company, request);
  return { id: request.id };
}

routes.get('/rf/users/requests/available-slots', context => {
  signedIn(context);
  const { company } = context.var;
  // Query values are text, hence the coercion. A month is asked for by its first day, so other
  // dates are refused.
  const month = z.object({ rf_sub_category_id: z.coerce.number(), start_date: z.iso.date().endsWith('-01') });
  const { rf_sub_category_id, start_date } = checked(month, context.req.query());
  const sub = recordSent('rf_sub_category_id', company.subCategories, rf_sub_category_id);
  return ok(context, slotsOf(company, sub, start_date));
});

/** The outside company that was chosen with one of its services, and its next number. */
function providerSent(company: Company, { company_id, service_id, rf_type_id }: z.infer<typeof requestBody>) {
  // Only zeros in both fields mean that no outside company was chosen; one id alone goes on to the
  // checks.
  if (!company_id && !service_id) return undefined;
  const { id, isActive, services } = recordSent('company_id', company.providers, company_id);
  const service = services.find(({ id }) => id === service_id);
  if (!isActive || !service?.isActive || service.type !== rf_type_id) notOffered('service_id');
  // Requests of other companies count as 0, and the extra 0 keeps Math.max from giving -Infinity
  // when there are no requests. If the highest number is 57, the next is 58; a company's first
  // request gets 1. Nothing is awaited between this count and addRequest, so no other request can
  // take the number.
  const numbers = company.requests.all().map(({ provider }) => (provider?.id === id ? provider.number : 0));
  return { id, number: Math.max(0, ...numbers) + 1 };
}

routes.post('/rf/users/requests', async context => {
  signedIn(context);
  const { company } = context.var;
  const body = await bodyOf(context, requestBody);
  const { rf_category_id: category, rf_type_id, date_time, description, attachments, maps, data } = body;
  // The right depends on the category, so the body has to be read first.
  const person = allowed(context, 'CREATE', subjectOf(category));
  if (body.user_id !== person.id) refuseField('user_id', 'A request is raised in its own name.');

  const unit = unitSent(company, person, 'rf_unit_id', body.rf_unit_id);
  const sub = recordSent('rf_sub_category_id', company.subCategories, body.rf_sub_category_id);
  if (sub.category !== category || !sub.isActive || !covers(sub.scope, unit))
    notOffered('rf_sub_category_id');
  const type = company.serviceTypes.get(rf_type_id || undefined);
  // These sub-categories may go without a type, but only if it was sent empty. A type that was
  // sent must be active and belong to the sub-category, whatever the code.
  const mayLackType = ['6', '8', '9'].includes(sub.code) && rf_type_id === '';
  if (!mayLackType && !(type?.isActive && type.subCategory === sub.id)) notOffered('rf_type_id');

  // True for both mismatches: a home request without a time compares true with false, and a
  // neighbourhood request with one compares false with true.
  if ((date_time === undefined) !== (category === NEIGHBOURHOOD)) {
    refuseField('date_time', 'A home request has an appointment, and a neighbourhood request has none.');
  }
  if (date_time) checkSlot(company, sub, ['date_time', date_time]);

  // providerSent runs while the fields are being gathered, so its refusal still comes before
  // anything is stored. Three empty car fields are kept as no car.
  const raised = raise(context, {
    category,
    subCategory: sub.id,
    type: type?.id,
    unit: unit.id,
    resident: person.id,
    provider: providerSent(company, body),
    description,
    appointment: date_time,
    maps,
    car: Object.values(data).some(Boolean) ? data : undefined,
    attachments,
  });
  return ok(context, raised);
});

routes.put('/rf/users/requests/:id{[0-9]+}', async context => {
  const { company } = context.var;
  const request = recordIn(context, company.requests, isRequestSeenBy(company, signedIn(context, 'Owners')));
  const { date_time } = await bodyOf(context, rescheduleBody);
  // Once a professional is assigned the status is no longer new, and the appointment stays as it
  // is.
  if (statusOf(request) !== 'new' || request.category !== HOME) {
    refuse(409, ['لم يعد بالإمكان تعديل موعد هذا الطلب', 'This request can no longer be rescheduled']);
  }
  const sub = company.subCategories.get(request.subCategory) ?? notOffered('date_time');
  checkSlot(company, sub, ['date_time', date_time], request);
  request.appointment = date_time;
  return ok(context);
});

// The older interface

const MANAGER_TYPE = 9;

routes.post('/requests', async context => {
  signedIn(context);
  const { company } = context.var;
  const { type, subtype, date, model_id, model_type, ...sent } = await bodyOf(context, olderBody);
  // The manager's type wins over visitors, and a visitors list makes a visit even when it is
  // empty.
  const category = type === MANAGER_TYPE ? TO_MANAGER : sent.visitors ? VISIT : HOME;
  const person = allowed(context, 'CREATE', subjectOf(category));
  const unit = unitSent(
    company,
    person,
    'model_id',
    model_id,
    model_type === 'community' ? 'community' : 'id',
  );
  const sub = company.subCategories.get(category === TO_MANAGER ? managersSubCategory : type);
  // Who names a model type has chosen among all hours of the day, not among the free ones.
  if (sub && !model_type) checkSlot(company, sub, ['date', date]);

  // A visit's type may name a sub-category of another category. It has served for the slot check
  // and is not kept.
  const raised = raise(context, {
    category,
    subCategory: sub?.category === category ? sub.id : undefined,
    type: company.serviceTypes.get(subtype)?.id,
    unit: unit.id,
    resident: person.id,
    description: sent.description,
    appointment: date,
    maps: sent.maps,
    visitors: sent.visitors,
    attachments: sent.attachments,
  });
  return ok(context, raised);
});

routes.post('/new/complaints', async context => {
  const { company } = context.var;
  const person = allowed(context, 'CREATE', 'neighbourhoodServices');
  const { unit_id, subcategory_id, description, maps } = await bodyOf(context, complaintBody);
  const data = raise(context, {
    category: NEIGHBOURHOOD,
    subCategory: recordSent('subcategory_id', company.subCategories, subcategory_id).id,
    unit: unitSent(company, person, 'unit_id', unit_id).id,
    resident: person.id,
    description,
    maps,
    attachments: [],
  });
  return context.json({ code: 200, success: true, data });
});

// Assignment

const candidatesFor = (company: Company, request: ServiceRequest) =>
  professionalsFor(company, request, company.units.get(request.unit));

routes.get('/rf/users/requests/professionals', context => {
  signedIn(context);
  const { company } = context.var;
  const request = recordSent('rf_request_id', company.requests, Number(context.req.query('rf_request_id')));
  allowed(context, 'ASSIGN_STAFF', subjectOf(request.category));
  const found = searched(context, candidatesFor(company, request), person => [nameOf(person)]);
  return list(context, found, (context, person) => ({ id: person.id, name: say(context, nameOf(person)) }));
});

routes.post('/rf/requests/change-status/assigned', async context => {
  const { company } = context.var;
  const person = signedIn(context);
  const { rf_request_id, assignee_id } = await bodyOf(context, assignedBody);
  const request = recordSent('rf_request_id', company.requests, rf_request_id);
  checkStep(company, request, 'assigned', person);
  // Works the candidates out afresh, as they may have changed since the professionals route listed
  // them.
  if (!candidatesFor(company, request).some(({ id }) => id === assignee_id)) {
    refuseField('assignee_id', [
      'هذا الفني غير متاح لهذا الطلب',
      'This professional is not available for the request',
    ]);
  }
  takeStep(company, request, { status: 'assigned', by: person.id, to: assignee_id });
  return ok(context);
});
