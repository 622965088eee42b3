/*
 * Lets the company's management edit sub-categories, service types and the flow of a category. A
 * handler first calls arranging, which checks the rights and yields the company, then finds the
 * record, reads the body and changes the record in place. subCategorySent and typeSent turn a body
 * into record fields, so that adding and updating share one set of checks. Deletions go through
 * checkUnused before anything is removed.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { nameOf } from '../accounts/records';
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
import { numberAsked } from '../common/lists';
import { allowed } from '../common/rights';
import type { Table } from '../common/table';
import { say } from '../common/words';
import { scopeOf } from '../contacts/records';
import { isActive as isOpen, type ServiceRequest } from '../requests/records';
import { amount, flowBody, subCategoryBody, typeBody } from './bodies';
import { free, professionalsFor, type ServiceType, type SubCategory, typesOf } from './records';
import { subCategoryView, typeView } from './views';

// The company arranges what can be asked for, and how it is handled.

export const catalogueRoutes = new Hono();
/**
 * Shares its routes with catalogueRoutes, so what is registered here under the longer path is
 * served by the exported app.
 */
const routes = catalogueRoutes.basePath(`${management}/rf/requests`);

/** Professionals may update home services too, but only the requests. */
export function arranging(context: Context) {
  // Both rights are needed. The results aren't used, so a missing right has to end the request
  // from within allowed.
  allowed(context, 'VIEW', 'settings');
  allowed(context, 'UPDATE', 'homeServices');
  return context.var.company;
}

// Registers one switch for each of three tables. The path and the table's key are listed apart
// because they differ in two of the rows.
for (const [path, table] of [
  ['categories', 'categories'],
  ['sub-categories', 'subCategories'],
  ['types', 'serviceTypes'],
] as const) {
  // There is no body: the call flips the present state, so sending it twice restores the first
  // one.
  routes.post(`/${path}/change-status/:id`, context => {
    // The cast narrows three kinds of record to the two fields they share. As an argument,
    // arranging runs before recordIn looks for the row.
    const row = recordIn(context, arranging(context)[table] as Table<{ id: number; isActive: boolean }>);
    row.isActive = !row.isActive;
    return ok(context);
  });
}

/**
 * Only open requests block a deletion; closed ones may go on naming an id that no longer exists.
 */
function checkUnused(context: Context, uses: (request: ServiceRequest) => boolean) {
  if (context.var.company.requests.find(request => uses(request) && isOpen(request))) {
    refuse(409, ['لا يمكن الحذف لوجود طلبات مفتوحة', "This can't be deleted while it has open requests"]);
  }
}

// Sub-categories

routes.get('/sub-categories', context => {
  // Sub-categories that are switched off are listed too, since the settings must be able to switch
  // them on again.
  const category = numberAsked(context, 'category_id');
  const all = arranging(context).subCategories.filter(sub => sub.category === category);
  return ok(
    context,
    all.map(sub => subCategoryView(context, sub)),
  );
});

async function subCategorySent(context: Context) {
  const body = await bodyOf(context, subCategoryBody);
  // hours is set to undefined for all-day service rather than left out: Object.assign copies the
  // undefined, which clears the hours that an earlier save had stored.
  return {
    category: body.rf_category_id,
    name: [body.name_ar, body.name_en],
    working_days: body.working_days,
    hours: body.is_all_day ? undefined : { start: body.start, end: body.end },
    scope: scopeOf(context.var.company, body.available_for),
  } satisfies Partial<SubCategory>;
}

routes.post('/sub-categories', async context => {
  // arranging is evaluated before the body is awaited, so rights are checked first. Code and state
  // are fixed here because the form doesn't send them.
  arranging(context).subCategories.add({ ...(await subCategorySent(context)), code: '1', isActive: true });
  return ok(context);
});

routes.put('/sub-categories/:id', async context => {
  // Fields that subCategorySent doesn't return, such as code, icon, description and isActive, keep
  // their values.
  Object.assign(recordIn(context, arranging(context).subCategories), await subCategorySent(context));
  return ok(context);
});

routes.delete('/sub-categories/:id', context => {
  const company = arranging(context);
  const sub = recordIn(context, company.subCategories);
  // Must come before the removals below, so that a refusal leaves the catalogue whole.
  checkUnused(context, ({ subCategory }) => subCategory === sub.id);
  // The types go along with their sub-category; otherwise they would point to an id that can't be
  // found.
  company.serviceTypes.remove(...typesOf(company, sub.id));
  company.subCategories.remove(sub);
  for (const person of company.people.all()) {
    // People without trades stay without them. A trade for a whole category has no subCategory and
    // is kept.
    person.trades &&= person.trades.filter(({ subCategory }) => subCategory !== sub.id);
  }
  return ok(context);
});

// Types

routes.get('/types/:id', context =>
  ok(context, typeView(context, recordIn(context, arranging(context).serviceTypes))),
);

routes.get('/types/professionals/:id', context => {
  const company = arranging(context);
  // The id in the path is that of a type; its sub-category leads to the trade. No unit is passed
  // to professionalsFor, so where a person works doesn't count here.
  const sub = company.subCategories.require(recordIn(context, company.serviceTypes).subCategory);
  const professionals = professionalsFor(company, { category: sub.category, subCategory: sub.id });
  return ok(
    context,
    professionals.map(person => ({ id: person.id, name: say(context, nameOf(person)) })),
  );
});

/**
 * Picks the amounts to validate for each fee type. These objects aren't strict, so the other
 * fields of the body are dropped instead of refused.
 */
const fees = {
  free: z.object({}),
  fixed: z.object({ price: amount }),
  range: z.object({ fee_from: amount, fee_to: amount }),
};

/**
 * subCategory is the fallback for a body that doesn't name one: an update passes the type's
 * present sub-category, while a new type leaves it at 0.
 */
async function typeSent(context: Context, subCategory = 0) {
  const body = await bodyOf(context, typeBody);
  const { subCategories } = context.var.company;
  // Starting from free sets the amounts that don't count to zero. With fee_type "fixed", price 50
  // and a leftover fee_from of 80, the price is taken and fee_from becomes 0.
  const fee = { ...free, ...checked<Partial<ServiceType>>(fees[body.fee_type] as z.ZodType<object>, body) };
  // Equal ends are refused too: 100 to 100 is a fixed price, not a range.
  if (body.fee_type === 'range' && fee.fee_from >= fee.fee_to) {
    refuseField('fee_to', [
      'يجب أن يكون الحد الأقصى أكبر من الحد الأدنى',
      'The range must end above its start',
    ]);
  }
  return {
    ...fee,
    fee_type: body.fee_type,
    name: [body.name_ar, body.name_en],
    subCategory: recordSent('rf_sub_category_id', subCategories, body.rf_sub_category_id ?? subCategory).id,
  } satisfies Partial<ServiceType>;
}

routes.post('/types', async context => {
  arranging(context).serviceTypes.add({ ...(await typeSent(context)), isActive: true });
  return ok(context);
});

routes.put('/types/:id', async context => {
  const type = recordIn(context, arranging(context).serviceTypes);
  Object.assign(type, await typeSent(context, type.subCategory));
  return ok(context);
});

routes.delete('/types/:id', context => {
  const { serviceTypes } = arranging(context);
  const type = recordIn(context, serviceTypes);
  checkUnused(context, request => request.type === type.id);
  serviceTypes.remove(type);
  return ok(context);
});

// The flow

routes.get('/service-settings/:id', context =>
  ok(context, recordIn(context, arranging(context).categories).flow),
);

// The saved flow is replaced as a whole, not merged, so a permission left out of the body is gone
// afterwards. The checks come before the assignment, and a refusal keeps the old flow.
routes.post('/service-settings/updateOrCreate', async context => {
  const { categories, profile } = arranging(context);
  // The category's id only says where to save, so it is split off from what is stored.
  const { rf_category_id, ...flow } = await bodyOf(context, flowBody);
  // Written as a negated comparison so that text which isn't a number is refused as well: "abc"
  // gives NaN, and NaN >= 0 is false.
  if (!(Number(flow.submit_request_before_value) >= 0)) {
    refuseField('submit_request_before_value', [
      'لا يمكن أن تكون المهلة سالبة',
      "The notice can't be negative",
    ]);
  }
  // An empty capacity_type means no limit, and the value then goes unchecked. With "day", both 0
  // and an empty value are refused.
  if (flow.capacity_type && !(Number(flow.capacity_value) >= 1)) {
    refuseField('capacity_value', [
      'يجب ألا تقل السعة عن طلب واحد',
      'The capacity must be at least one request',
    ]);
  }
  // Residents can't be shown a unified number that the profile doesn't have.
  if (flow.visibilities.show_unified_number_only && !profile.unified_number) {
    refuseField('visibilities', ['ليس للشركة رقم موحد', 'The company has no unified number']);
  }
  categories.require(rf_category_id).flow = flow;
  return ok(context);
});
