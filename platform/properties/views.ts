/*
 * Turns stored communities, buildings and units into the records that the frontend's pages expect,
 * with wordings chosen for the request. Rows serve lists and pickers, and the detail views spread
 * a row and then add or replace fields, so a change to a row also reaches the details. Related
 * records are looked up by id in the company held by the context, and a missing one mostly leaves
 * its field undefined. The lookups give forms their choices from the catalogue. Nothing here
 * changes stored data.
 */
import type { Context } from 'hono';
import type { CommunityFormLookups } from '@/properties/data/communityForm';
import type { CommunityOrBuildingRecord } from '@/properties/data/communityOrBuilding';
import type { UnitListItem } from '@/properties/data/propertiesList';
import type { PropertyPickerRecord } from '@/properties/data/propertyPicker';
import type { UnitDetailsRecord, UnitTenant } from '@/properties/data/unitDetails';
import type { UnitFormMetadata } from '@/properties/data/unitForm';
import { UnitStatus, UnitStatusNames } from '../../src/data/unitStatus';
import { personView } from '../accounts/views';
import { flag } from '../common/answers';
import { numberAsked } from '../common/lists';
import { positionView } from '../common/positions';
import { bothNames, named, say, type Text } from '../common/words';
import { tenantCompanyOf } from '../contacts/records';
import { filesView, fileView, iconOf } from '../files/views';
import { leaseOn } from '../leasing/records';
import { leaseView } from '../leasing/views';
import { amenities, categories, categoryOf, netArea, specifications, unitAmenities } from './catalogue';
import { cityOf, districtOf } from './cities';
import { type Building, type Community, isInScope, type Scope, type Unit, unitStatusOf } from './records';

type Pictured = { id: number; name: Text; icon: string };

/**
 * The stored icon is a name; iconOf replaces it with what the client gets.
 */
const withIcon = (context: Context, item: Pictured) => ({
  ...named(context, item),
  icon: iconOf(context, item.icon),
});

/** Those with the ids, or all. */
export const amenitiesView = (context: Context, all: Pictured[], ids?: readonly number[]) =>
  all.filter(({ id }) => ids?.includes(id) ?? true).map(amenity => withIcon(context, amenity));

const currency = { id: 1, name: ['ريال سعودي', 'Saudi Riyal'] } as const;
const country = { id: 1, name: ['المملكة العربية السعودية', 'Saudi Arabia'] } as const;

// Communities and buildings

export function placeView(context: Context, community?: Community) {
  // Both lookups run even without a community, and a place that isn't found stays undefined
  // instead of reaching named.
  const [city, district] = [cityOf(community?.city), districtOf(community?.district)].map(
    place => place && named(context, place),
  );
  // The separator follows the language, since Arabic has its own comma. A district Olaya in the
  // city Riyadh reads "Olaya, Riyadh" in English. Without a city there is no location.
  return { city, district, location: city && `${district?.name}${say(context, ['، ', ', '])}${city.name}` };
}

/** Whether the contact that a picker has named is assigned to it. */
function isSelected(context: Context, kind: keyof Scope, id: number) {
  // The contact comes from the query of the request and not from the row, so the rows of one
  // answer are all tested against the same person. Without a contact the result is undefined and
  // not false.
  const contact = context.var.company.people.get(numberAsked(context, 'contact_id'));
  return contact && isInScope(contact.scope, kind, id);
}

export function communityRow(context: Context, community: Community): PropertyPickerRecord {
  const { buildings, units } = context.var.company;
  // Made once, as the row gives it in one of two forms by the parity of the id: community 3 gets
  // the record, community 4 gets the same record as JSON text. Readers of rows have to accept
  // both.
  const map = positionView(context, community.map);
  return {
    ...named(context, community),
    ...placeView(context, community),
    buildings_count: buildings.filter(building => building.community === community.id).length,
    units_count: units.filter(unit => unit.community === community.id).length,
    images: filesView(context, community.images),
    // Lists give the position as a record or as its text.
    map: community.id % 2 ? map : JSON.stringify(map),
    is_selected_property: isSelected(context, 'communities', community.id),
  };
}

/**
 * The map has to follow the spread: it replaces the row's value, so the details carry the position
 * as a record for even ids too.
 */
export const communityView = (context: Context, community: Community): CommunityOrBuildingRecord => ({
  ...communityRow(context, community),
  map: positionView(context, community.map),
  description: say(context, community.description),
  documents: filesView(context, community.documents),
  amenities: amenitiesView(context, amenities.community, community.amenities),
  currency: named(context, currency),
  country: named(context, country),
});

/**
 * Without a list of ids amenitiesView keeps every community amenity, which is what a form needs to
 * offer.
 */
export const communityLookups = (context: Context): CommunityFormLookups => ({
  currencies: [named(context, currency)],
  countries: [named(context, country)],
  amenities: amenitiesView(context, amenities.community),
});

export function buildingRow(context: Context, building: Building) {
  const { communities, units } = context.var.company;
  // A building has no city or district of its own here; its place is that of its community. If the
  // community isn't found, the place and the community are left undefined.
  const community = communities.get(building.community);
  const row = {
    ...named(context, building),
    ...placeView(context, community),
    community: community && named(context, community),
    units_count: units.filter(unit => unit.building === building.id).length,
    images: filesView(context, building.images),
    map: positionView(context, building.map),
    is_selected_property: isSelected(context, 'buildings', building.id),
  } satisfies PropertyPickerRecord;
  // The year is added outside the literal, so satisfies doesn't check it against
  // PropertyPickerRecord.
  return { ...row, year_build: building.year_build };
}

export function buildingView(context: Context, building: Building): CommunityOrBuildingRecord {
  // The count is taken out of the row because this record carries it as units; left in the spread,
  // it would be sent under both names.
  const { units_count, ...row } = buildingRow(context, building);
  return {
    ...row,
    units: units_count,
    no_floors: building.no_floors,
    documents: filesView(context, building.documents),
    amenities: [],
  };
}

// Units

function statusView(context: Context, status: UnitStatusNames) {
  // The value depends on the status alone: 6 for leased, 3 for sold and leased, and 1 for the
  // rest.
  const { id, name_ar, name_en, priority } = UnitStatus[status];
  // Leased units carry the value that opens their rental contract to administrators.
  const value = status === UnitStatusNames.LEASED ? 6 : status === UnitStatusNames.SOLD_LEASED ? 3 : 1;
  // The Arabic name is trimmed, so spaces around it in the status table don't reach the client.
  const name = say(context, [name_ar.trim(), name_en]);
  // The creation time is the same constant for every status.
  return { id, name, value, priority, created_at: '2025-01-01 00:00:00' };
}

/** An owner or a tenant as units and leases name them; a company lends its speaker its name. */
function occupantView(context: Context, id?: number): UnitTenant | null {
  const { company } = context.var;
  const person = company.people.get(id);
  // Covers a unit without an owner or a lease as well as an id that no person has; the field is
  // then null.
  if (!person) return null;
  const view = personView(context, person);
  // Repeats the birth date under the name that units use and reduces the nationality to its name,
  // replacing the object from personView.
  const individual = { ...view, birthdate: view.georgian_birthdate, nationality: view.nationality?.Name };
  const firm = tenantCompanyOf(company, id);
  if (!firm) return individual;
  // The firm's names come after the spread and so replace the person's, while the person's
  // remaining fields stay, so the contact is still that of the speaker.
  return {
    ...individual,
    ...bothNames(firm.name),
    name: say(context, firm.name),
    companyLogo: fileView(context, firm.logo),
    commercial_registration_no: firm.commercial_registration_no,
    tax_identifier_no: firm.tax_identifier_no,
    address: firm.address && say(context, firm.address),
    contact_source: person.source && say(context, person.source),
    website: firm.website,
  };
}

export function unitRow(context: Context, unit: Unit) {
  const { company } = context.var;
  const category = categoryOf(unit.category);
  // The type is searched among the options of the unit's own category. Something not found, such
  // as the building of a unit that has none, stays undefined through the map.
  const [type, community, building] = [
    category.options.find(option => option.id === unit.type),
    company.communities.get(unit.community),
    company.buildings.get(unit.building),
  ].map(record => record && named(context, record));
  // This one lease decides both the tenant and the status, so the two agree within a row.
  const lease = leaseOn(company, unit.id);
  const row = {
    ...named(context, unit),
    category: named(context, category),
    type,
    rf_community: community,
    rf_building: building,
    owner: occupantView(context, unit.owner),
    tenant: occupantView(context, lease?.tenant),
    status: statusView(context, unitStatusOf(unit, lease !== undefined)),
    photos: filesView(context, unit.photos),
  } satisfies UnitListItem;
  // Some pickers read the same under other names.
  return { ...row, ...bothNames(unit.name), community, building };
}

/**
 * Gives the details page the unit's filled-in fields. Object.entries yields whole-number keys in
 * ascending order, so the fields appear by id and not in the order in which the form sent them.
 */
export const specificationsView = (context: Context, unit: Unit) =>
  Object.entries(unit.specifications).flatMap(([key, value]) => {
    const field = specifications.get(Number(key));
    // A chosen option may be stored as a number or as its text, hence the conversion. A value of
    // "2" shows the wording of option 2 if the field has one; "120" in a field without options
    // shows as "120".
    const option = field?.options?.find(({ id }) => id === Number(value));
    const disaplay_value = option ? say(context, option.name) : String(value);
    // A stored key that the catalogue doesn't know yields an empty list, which flatMap drops.
    return field ? { ...withIcon(context, field), value, disaplay_value } : [];
  });

export function unitView(context: Context, unit: Unit): UnitDetailsRecord {
  const { company } = context.var;
  // The row knows the current lease only. A unit whose lease has ended therefore shows no tenant
  // here, though the lease below still names the earlier contract.
  const row = unitRow(context, unit);
  // A unit that is no longer let names its last lease.
  const lease =
    leaseOn(company, unit.id) ?? company.leases.filter(({ units }) => units.includes(unit.id)).at(-1);
  // The place is added to rf_community alone, and the row's community keeps the short form. Areas
  // and rooms are copied, so the answer doesn't share its arrays with the stored unit. Without any
  // lease the field is an empty list, not null.
  return {
    ...row,
    rf_community: row.community && {
      ...row.community,
      ...placeView(context, company.communities.get(unit.community)),
    },
    year_build: unit.year_build,
    map: positionView(context, unit.map),
    net_area: unit.specifications[netArea.id],
    floor_plans: filesView(context, unit.plans),
    documents: filesView(context, unit.documents),
    features: amenitiesView(context, unitAmenities, unit.amenities),
    specifications: specificationsView(context, unit),
    areas: [...unit.areas],
    rooms: [...unit.rooms],
    lease: lease ? leaseView(context, lease) : [],
    is_market_place: flag(unit.listing !== undefined),
    marketplace: { rent: unit.rent, sale: unit.sale },
  };
}

/**
 * The specifications are keyed by the type of their category, so the form can pick the fields once
 * a category is chosen. Icons are left out, and named comes after the spread of the field so that
 * its wording replaces the stored one. Fields without options keep them undefined.
 */
export const unitLookups = (context: Context): UnitFormMetadata => ({
  categories: categories.map(category => ({
    ...named(context, category),
    type: category.type,
    options: category.options.map(option => named(context, option)),
  })),
  communities: context.var.company.communities
    .all()
    .map(community => ({ ...named(context, community), map: positionView(context, community.map) })),
  specifications: Object.fromEntries(
    categories.map(category => [
      category.type,
      category.specifications.map(({ icon, options, ...field }) => ({
        ...field,
        ...named(context, field),
        options: options?.map(option => named(context, option)),
      })),
    ]),
  ),
  amenities_residential: amenitiesView(context, amenities.residential),
  amenities_commercial: amenitiesView(context, amenities.commercial),
});
