/*
 * Serves the HTTP routes through which units are read, added, edited, put on the marketplace and
 * given an owner. Handlers that name a unit in the path get it from unitIn, which limits the
 * search to the units that the user may see. The forms for adding and editing share unitSent,
 * which checks the body against the company's records and reshapes it into the stored fields.
 * Handlers change the stored unit in place, and the read routes build their answers from it with
 * the functions in views. A listing on the unit blocks its editing until the listing is withdrawn.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { countryCodeOf } from '../accounts/countries';
import { addPerson } from '../accounts/records';
import { bodyOf, management, ok, recordIn, recordSent, refuse, refuseField } from '../common/answers';
import { byName, flagAsked, list, numberAsked, numbersAsked } from '../common/lists';
import { allowed, signedIn } from '../common/rights';
import { checkFiles } from '../files/records';
import { leasesByUnit } from '../leasing/records';
import { listingBody, ownerBody, position, type price, unitBody } from './bodies';
import { categoryOf, specifications, unitAmenities } from './catalogue';
import { areaOf, type Unit, unitStatusOf, unitsOf, unitsSeenBy, withTax } from './records';
import { unitLookups, unitRow, unitView } from './views';

export const unitRoutes = new Hono();
const routes = unitRoutes.basePath(management);

/**
 * The list of visible units is worked out once, before the lookup, and not again for each
 * candidate. The test compares by reference, so unitsSeenBy has to return the stored objects and
 * not copies.
 */
function unitIn(context: Context) {
  const { company } = context.var;
  const seen = unitsSeenBy(company, signedIn(context));
  return recordIn(context, company.units, unit => seen.includes(unit));
}

/** Without `is_paginate` the question is for the user's own units. */
routes.get('/rf/units', context => {
  const { company } = context.var;
  // Only the absence of the flag matters: a flag sent as false still asks for the units that the
  // user can see.
  const isOwn = flagAsked(context, 'is_paginate') === undefined;
  const community = numberAsked(context, 'rf_community_id');
  const building = numberAsked(context, 'rf_building_id');
  const statuses = numbersAsked(context, 'status');
  const categories = numbersAsked(context, 'categories');
  // The leases are gathered only when a status filter was sent. Otherwise held stays undefined,
  // and that switches the status test off below.
  const held = statuses && leasesByUnit(company);
  // The filters combine with "and". A community or building that is missing or 0 doesn't narrow
  // the list.
  const units = (isOwn ? unitsOf : unitsSeenBy)(company, signedIn(context)).filter(
    unit =>
      (!community || unit.community === community) &&
      (!building || unit.building === building) &&
      (!held || statuses.includes(unitStatusOf(unit, held.has(unit.id)))) &&
      (!categories || categories.includes(unit.category)),
  );
  return list(context, byName(context, units), unitRow);
});

// Has to be registered before the route with :id, because Hono tries handlers in the order of
// registration and "create" would otherwise be read as an id.
routes.get('/rf/units/create', context => {
  signedIn(context);
  return ok(context, unitLookups(context));
});

routes.get('/rf/units/:id', context => ok(context, unitView(context, unitIn(context))));

async function unitSent(context: Context) {
  // Returns the complete set of form fields without an id, so adding and editing can both use it.
  // Owner and listing are not among them, so they survive an edit, while a building left out of
  // the form is overwritten with undefined and so cleared.
  const { company } = context.var;
  const { marketplace, ...sent } = await bodyOf(context, unitBody);
  const { photos_ids, documents_ids, floor_plan_ids } = sent;
  const community = recordSent('rf_community_id', company.communities, sent.rf_community_id).id;
  // An unknown building is refused here too, since its community comes out as undefined and can't
  // equal the id.
  if (sent.rf_building_id && company.buildings.get(sent.rf_building_id)?.community !== community) {
    refuseField('rf_building_id', ['العمارة ليست في هذا المجمع', 'The building is not in the community']);
  }
  if (!categoryOf(sent.category_id).options.some(type => type.id === sent.type_id)) {
    refuseField('type_id', 'The type is not of the category.');
  }
  checkFiles(company, { photos_ids, documents_ids, floor_plan_ids });

  // The form sends specifications and amenities in one list, and the id decides which is which. If
  // 4 is a specification and 101 is not, the entries 4 with "120" and 101 with "1" become the
  // specifications { 4: "120" } and the amenities [101].
  const values = sent.specifications.map(
    ({ rf_specification_id: id, value }) => [Number(id), value] as const,
  );
  const amenities = values.map(([id]) => id).filter(id => !specifications.has(id));
  const unknown = amenities.find(id => !unitAmenities.some(amenity => amenity.id === id));
  if (unknown !== undefined) refuseField('specifications', `There is no specification ${unknown}.`);

  // An entry that the platform numbers is one that it has stored.
  const priced = (entry?: z.infer<typeof price>) => entry && { ...entry, id: entry.id ?? 1 };
  // A map that doesn't parse as a position is stored as null and doesn't refuse the form.
  return {
    name: sent.name,
    category: sent.category_id,
    type: sent.type_id,
    community,
    building: sent.rf_building_id,
    year_build: sent.year_build,
    map: position.safeParse(sent.map).data ?? null,
    specifications: Object.fromEntries(values.filter(([id]) => specifications.has(id))),
    amenities,
    areas: sent.areas,
    rooms: sent.rooms,
    photos: photos_ids,
    plans: floor_plan_ids,
    documents: documents_ids,
    rent: priced(marketplace.rent),
    sale: priced(marketplace.sale),
  } satisfies Omit<Unit, 'id'>;
}

routes.post('/rf/units', async context => {
  allowed(context, 'CREATE', 'properties');
  context.var.company.units.add(await unitSent(context));
  return ok(context);
});

// The form is read and checked in full before Object.assign runs, so a refused form leaves the
// unit as it was.
routes.put('/rf/units/:id', async context => {
  allowed(context, 'UPDATE', 'properties');
  const unit = unitIn(context);
  if (unit.listing) refuse(409, ['الوحدة معروضة في السوق', 'The unit is listed on the marketplace']);
  Object.assign(unit, await unitSent(context));
  return ok(context);
});

// Here the position is required by the body's schema, whereas unitSent turns an unusable one into
// null.
routes.put('/rf/units/maps/:id', async context => {
  const unit = unitIn(context);
  unit.map = (await bodyOf(context, z.object({ map: position }))).map;
  return ok(context);
});

// The marketplace

routes.post('/rf/units/market-place', async context => {
  allowed(context, 'ADD_TO_MARKET_PLACE', 'properties');
  const { company } = context.var;
  const { type, description, price, tax_rate, deposit, amount_type, ...sent } = await bodyOf(
    context,
    listingBody,
  );
  const unit = recordSent('rf_unit_id', company.units, sent.rf_unit_id);
  checkFiles(company, { floor_plan_ids: sent.floor_plan_ids });
  // A price per square metre is multiplied by the area before tax is added: 50 for 120 square
  // metres is taxed as 6000. Any other amount type is taxed as it stands.
  const total_amount = withTax(amount_type === 'sqm' ? price * areaOf(unit) : price, tax_rate);
  // The offer is stored under its own type, so an earlier offer of the other type stays on the
  // unit.
  unit[type] = { id: unit.id, price, tax_rate, deposit, amount_type, total_amount };
  // Features with a falsy value are dropped, and a form without features gives an empty list.
  const shown = (sent.features || []).filter(({ value }) => value);
  unit.listing = { type, description, amenities: shown.map(feature => feature.rf_specification_id) };
  // An empty list keeps the floor plans that the unit already has.
  if (sent.floor_plan_ids.length > 0) unit.plans = sent.floor_plan_ids;
  return ok(context);
});

// Clears only the listing. The stored rent and sale offers stay, and the unit can be edited again.
routes.post('/rf/units/market-place/:id', context => {
  allowed(context, 'ADD_TO_MARKET_PLACE', 'properties');
  unitIn(context).listing = undefined;
  return ok(context);
});

// Owners

async function ownerSent(context: Context) {
  // The body either points to a person on record or holds the details of a new one, and the
  // presence of owner_id tells the two apart. The second case adds the person to the company at
  // once.
  const { company } = context.var;
  const sent = await bodyOf(context, ownerBody);
  if ('owner_id' in sent) {
    const owner = recordSent('owner_id', company.people, sent.owner_id);
    // Someone on record qualifies only as an active person with the role of owner who has no
    // family value set.
    if (owner.role === 'Owners' && owner.isActive && !owner.family) return owner;
    return refuseField('owner_id', ['هذا الشخص ليس مالكًا نشطًا', 'This person is not an active owner']);
  }
  // The fields named here are kept out of the details, so addPerson doesn't receive them as sent;
  // nationality goes in as a country code instead.
  const { age, invite_owner, iam_owner, nationality, ...details } = sent;
  return addPerson(company, {
    ...details,
    role: 'Owners',
    nationality: countryCodeOf(nationality ? nationality.Name : undefined),
  });
}

routes.post('/properties/:id/assign-owner', async context => {
  allowed(context, 'UPDATE', 'properties');
  const unit = unitIn(context);
  // Has to come before ownerSent, which may add a person: checked later, a refusal would leave a
  // new owner without the unit.
  if (unit.owner) refuse(409, ['للوحدة مالك بالفعل', 'The unit has an owner already']);
  unit.owner = (await ownerSent(context)).id;
  return ok(context);
});

// Only the link is removed, and the person stays on record. A unit without an owner passes through
// unchanged.
routes.post('/properties/:id/unassign-owner', context => {
  allowed(context, 'UPDATE', 'properties');
  unitIn(context).owner = undefined;
  return ok(context);
});
