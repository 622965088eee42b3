/*
 * Serves the company's communities, buildings and units, along with listing on the marketplace and
 * assigning owners. Communities and buildings are arrays changed in place, whereas units are
 * computed from their number until keep stores a changed one. A request checks the person first,
 * then the body and what it refers to, and stores last. Lists go through wanted, which searches
 * and sorts, and page, which cuts and words the rows. State is held inside createProperties, so
 * each call of it starts from the seed again.
 */
import { type Context, Hono } from 'hono';
import type { z } from 'zod';
import { UnitStatus, UnitStatusNames } from '@/components/filters/unitStatus';
import type { CommunityFormLookups } from '@/properties/data/communityForm';
import type { CommunityOrBuildingRecord } from '@/properties/data/communityOrBuilding';
import type { Named, PropertyListItem, UnitListItem } from '@/properties/data/propertiesList';
import type { UnitDetailsRecord, UnitPerson } from '@/properties/data/unitDetails';
import type { CommunityBuilding, UnitFormMetadata } from '@/properties/data/unitForm';
import type { Accounts } from './account';
import { bodyOf, isArabic, list, ok, pageOf, refuse, refuseField, say } from './answers';
import { countryIn } from './company';
import type { Files } from './files';
import type { Person } from './people';
import { type createUnitMaps, position } from './places';
import {
  buildingBody,
  communityBody,
  listingBody,
  ownerBody,
  type price,
  unitBody,
} from './propertiesBodies';
import {
  amenities,
  categories,
  categoryOf,
  specifications,
  type Text,
  unitAmenities,
} from './propertiesCatalogue';
import { addressOf, createPropertyFiles } from './propertiesFiles';
import {
  type Building,
  type Community,
  cities,
  cityOf,
  createBuildings,
  createCommunities,
  districtOf,
  districts,
  ownerIds,
  seededLease,
  seededOutline,
  seededPerson,
  seededUnit,
  seededUnits,
  type Unit,
  type UnitOutline,
} from './propertiesSeed';

const { SOLD, SOLD_LEASED, LEASED, VACANT } = UnitStatusNames;

/** The company's communities, buildings and units, their owners and documents. */
export function createProperties(
  { current, people }: Accounts,
  files: Files,
  { maps }: ReturnType<typeof createUnitMaps>,
) {
  // Buildings are seeded from the communities, so these have to exist first.
  const communities = createCommunities();
  const buildings = createBuildings(communities);
  // Holds the units that were changed or added, whole. A unit that isn't in here is computed from
  // the seed each time it is asked for.
  const changedUnits = new Map<number, Unit>();
  // The newest owner comes first, which assign-owner relies on when it reads entry 0.
  const newOwners: (UnitPerson & { id: number })[] = [];
  const { recordsOf, checkFiles, remove, shown, ...fileRoutes } = createPropertyFiles(files);
  // The highest unit number. Units run from 1 up to it without gaps, as none is ever removed, so a
  // number in that range is a unit.
  let lastUnit = seededUnits;

  const routes = new Hono();
  // Mounted before the routes below, so the file routes come first should a path match both.
  routes.route('/', fileRoutes.routes);

  // Words and people

  const word = (context: Context, text: Text) => (typeof text === 'string' ? text : say(context, ...text));
  // Picks just the id and the name, in the language of the request, so no other field of the item
  // slips into an answer.
  const named = <Item extends { id: number; name: Text }>(context: Context, item: Item) => ({
    id: item.id,
    name: word(context, item.name),
  });
  const iconOf = (context: Context, icon: string) => addressOf(context, `/pages/icons/${icon}.svg`);
  const withIcon = (context: Context, item: { id: number; name: Text; icon: string }) => ({
    ...named(context, item),
    icon: iconOf(context, item.icon),
  });

  // Copies field by field, so that the permissions, role and devices of an account don't reach
  // those who look at a contact.
  const asContact = (person: Person) => ({
    id: person.id,
    name: person.name,
    first_name: person.first_name,
    last_name: person.last_name,
    phone_number: person.phone_number,
    gender: person.gender,
    email: person.email,
    image: person.image,
    national_id: person.national_id,
    nationality: person.nationality?.Name,
    birthdate: person.georgian_birthdate,
  });

  function personOf(context: Context, number?: number): (UnitPerson & { id: number }) | undefined {
    // A unit without an owner or tenant has no number, and 0 counts as none as well.
    if (!number) return undefined;
    const user = people.find(person => person.id === number);
    if (user) return { ...asContact(user), nationality: countryIn(context, user.nationality?.Iso2)?.Name };
    // Accounts come first, then owners added here, and the seed answers for the numbers left. The
    // order decides who is shown if a number occurs in more than one of them.
    return newOwners.find(owner => owner.id === number) ?? seededPerson(number, isArabic(context) ? 0 : 1);
  }

  /** The signed-in user, if the rules allow it. */
  function allowed(context: Context, action: string, subject: string) {
    const person = current(context);
    // Action and subject must both match one rule exactly. A person without permissions is
    // refused.
    const isAllowed = person.permissions?.some(rule => rule.action === action && rule.subject === subject);
    if (!isAllowed)
      refuse(403, say(context, 'ليس لديك صلاحية لهذا الإجراء', "You aren't allowed to do this"));
    return person;
  }

  // Communities and buildings

  const find = <Item extends { id: number }>(context: Context, items: Item[], number: unknown): Item =>
    items.find(item => item.id === Number(number)) ??
    refuse(404, say(context, 'هذا العقار لم يعد موجودًا', 'This property no longer exists'));

  // Gives undefined for an unknown number, where find refuses with 404. Callers use that to name
  // the field at fault or to leave the community out.
  const communityOf = (number: number) => communities.find(community => community.id === number);

  // A city or district that isn't found stays undefined and so drops out of the JSON.
  const placeOf = (context: Context, community?: Community) => {
    const city = cityOf(community?.city ?? 0);
    const district = districtOf(community?.district);
    return { city: city && named(context, city), district: district && named(context, district) };
  };

  // Goes through the outlines of all units on each call, once for each row of a list. That is
  // bearable because outlines keeps its array between calls.
  const unitsIn = (match: (unit: UnitOutline) => boolean) => outlines().filter(match).length;

  // Communities with an odd id give the map as a record and those with an even id as text: 3 gives
  // an object, 4 a string. Clients have to read both.
  const communityRow = (context: Context, community: Community): PropertyListItem => ({
    ...named(context, community),
    ...placeOf(context, community),
    buildings_count: buildings.filter(building => building.community === community.id).length,
    units_count: unitsIn(unit => unit.community === community.id),
    images: recordsOf(context, community.images),
    // Lists give the position as a record or as its text.
    map: community.id % 2 ? community.map : JSON.stringify(community.map),
  });

  // Buildings whose id ends in 7, such as 7 and 17, go without a district. A year_build of null
  // becomes undefined and is left out.
  const buildingRow = (context: Context, building: Building): PropertyListItem & { year_build?: number } => {
    const community = communityOf(building.community);
    const { city, district } = placeOf(context, community);
    return {
      ...named(context, building),
      community: community && named(context, community),
      city,
      // One or the other building has never been given its district.
      district: building.id % 10 === 7 ? undefined : district,
      units_count: unitsIn(unit => unit.building === building.id),
      images: recordsOf(context, building.images),
      map: building.map,
      year_build: building.year_build ?? undefined,
    };
  };

  /** The rows that a list is asked for, sorted and searched, as the platform does for all of them. */
  function wanted<Item extends { id: number; name: Text }>(context: Context, items: Item[]): Item[] {
    // Without parameters the newest item comes first. Any sortBy other than name sorts by id.
    const { search = '', sortBy = 'created_at', sortDirection = 'desc' } = context.req.query();
    const text = search.trim().toLowerCase();
    // Both branches give a new array. The sort below works in place and would otherwise reorder
    // the stored communities or buildings.
    const found = text
      ? items.filter(item => word(context, item.name).toLowerCase().includes(text))
      : [...items];
    // With numeric set, a name ending in 9 comes before one ending in 10, which plain text order
    // would turn round.
    const { compare } = new Intl.Collator(isArabic(context) ? 'ar' : 'en', { numeric: true });
    const direction = sortDirection === 'asc' ? 1 : -1;
    if (sortBy === 'name') {
      // Names are worded once for each item, not again in every comparison of the sort.
      const names = new Map(found.map(item => [item.id, word(context, item.name)]));
      const nameOf = (item: Item) => names.get(item.id) ?? '';
      return found.sort((a, b) => direction * compare(nameOf(a), nameOf(b)));
    }
    // Numbers are given in the order of creation.
    return found.sort((a, b) => direction * (a.id - b.id));
  }

  // Rows are built after the cut, since a row can be costly: the one of a unit looks up its people
  // and photos. Sorting and filtering must therefore happen before this call.
  const page = <Item, Row>(context: Context, items: Item[], row: (context: Context, item: Item) => Row) => {
    const { rows, paging } = pageOf(context, items);
    return ok(context, { list: rows.map(item => row(context, item)), paginator: paging });
  };

  /** Adds and changes what is sent of one kind. */
  function takeIn<Item extends { id: number }>(
    kind: 'communities' | 'buildings',
    items: Item[],
    sentIn: (context: Context) => Promise<Omit<Item, 'id'>>,
  ) {
    routes.post(`/rf/${kind}`, async context => {
      allowed(context, 'CREATE', kind);
      // One above the highest id. Math.max of nothing is -Infinity, so this counts on the seeded
      // items being there; nothing here removes any.
      const id = Math.max(...items.map(item => item.id)) + 1;
      // The id is spread last, so nothing in the body can replace it.
      items.push({ ...(await sentIn(context)), id } as Item);
      return ok(context, null);
    });
    routes.put(`/rf/${kind}/:id`, async context => {
      allowed(context, 'UPDATE', kind);
      // The item is looked up before the body is read, so an unknown id gives 404 whatever was
      // sent. It is changed in place, which keeps its id and its position in the array.
      Object.assign(find(context, items, context.req.param('id')), await sentIn(context));
      return ok(context, null);
    });
  }

  // Hono tells a path from the same path with a slash at the end, so lists are registered under
  // both.
  const both = (path: string) => [path, `${path}/`];
  // A missing parameter, 0 and text that isn't a number all become undefined, which most filters
  // below read as no filter.
  const numberIn = (context: Context, parameter: string) => Number(context.req.query(parameter)) || undefined;

  routes.on('GET', both('/rf/communities'), context => {
    current(context);
    return page(context, wanted(context, communities), communityRow);
  });

  // Must stay before /rf/communities/:id, which would take create for an id and answer 404.
  routes.get('/rf/communities/create', context => {
    current(context);
    const lookups: CommunityFormLookups = {
      currencies: [{ id: 1, name: say(context, 'ريال سعودي', 'Saudi Riyal') }],
      countries: [{ id: 1, name: say(context, 'المملكة العربية السعودية', 'Saudi Arabia') }],
      amenities: amenities.community.map(amenity => withIcon(context, amenity)),
    };
    return ok(context, lookups);
  });

  routes.get('/rf/cities', context =>
    ok(context, cities.map(city => named(context, city)) satisfies Named[]),
  );

  routes.get('/rf/districts', context => {
    // Here a missing city_id matches no district, so the list is empty rather than complete.
    const inCity = districts.filter(({ city }) => city === numberIn(context, 'city_id'));
    return ok(context, inCity.map(district => named(context, district)) satisfies Named[]);
  });

  routes.get('/rf/communities/:id', context => {
    current(context);
    const community = find(context, communities, context.req.param('id'));
    // The row comes first and map after it, so the single record has the map as an object even
    // where the list gives text.
    const record: CommunityOrBuildingRecord = {
      ...communityRow(context, community),
      map: community.map,
      description: word(context, community.description),
      documents: recordsOf(context, community.documents),
      amenities: amenities.community
        .filter(amenity => community.amenities.includes(amenity.id))
        .map(amenity => withIcon(context, amenity)),
      currency: { id: 1, name: say(context, 'ريال سعودي', 'Saudi Riyal') },
      country: { id: 1, name: say(context, 'المملكة العربية السعودية', 'Saudi Arabia') },
    };
    return ok(context, record);
  });

  async function communityIn(context: Context): Promise<Omit<Community, 'id'>> {
    const { city_id, district_id, country_id, currency_id, ...sent } = await bodyOf(context, communityBody);
    // An unknown district has no city and so fails the same comparison with the city that was
    // sent.
    if (districtOf(district_id)?.city !== city_id)
      refuseField('district_id', 'The district is not in the city.');
    checkFiles(context, 'images', sent.images);
    checkFiles(context, 'documents', sent.documents);
    // The country and the currency are taken off and not stored, as the answers give the same ones
    // for each community.
    return { ...sent, city: city_id, district: district_id };
  }

  takeIn('communities', communities, communityIn);

  routes.on('GET', both('/rf/buildings'), context => {
    current(context);
    const community = numberIn(context, 'rf_community_id');
    const inCommunity = buildings.filter(building => !community || building.community === community);
    // Any text in is_paginate asks for pages, even 0, because a non-empty string is truthy.
    // Without it come all buildings of the community in short form, unsorted.
    if (context.req.query('is_paginate')) return page(context, wanted(context, inCommunity), buildingRow);
    const whole: CommunityBuilding[] = inCommunity.map(building => ({
      ...named(context, building),
      map: building.map,
      year_build: building.year_build,
    }));
    return ok(context, whole);
  });

  routes.get('/rf/buildings/:id', context => {
    current(context);
    const building = find(context, buildings, context.req.param('id'));
    // The count is taken out of the row because the single record calls it units.
    const { units_count, ...row } = buildingRow(context, building);
    const record: CommunityOrBuildingRecord = {
      ...row,
      map: building.map,
      units: units_count,
      no_floors: building.no_floors,
      documents: recordsOf(context, building.documents),
      amenities: [],
    };
    return ok(context, record);
  });

  async function buildingIn(context: Context): Promise<Omit<Building, 'id'>> {
    const { rf_community_id, ...sent } = await bodyOf(context, buildingBody);
    if (!communityOf(rf_community_id)) refuseField('rf_community_id', 'No such community.');
    checkFiles(context, 'images', sent.images);
    checkFiles(context, 'documents', sent.documents);
    // The defaults apply to changes too: an update that leaves out no_floors sets it to 0 and
    // doesn't keep the old number.
    const { no_floors = 0, year_build = null } = sent;
    return { ...sent, no_floors, year_build, community: rf_community_id };
  }

  takeIn('buildings', buildings, buildingIn);

  // Units

  let known: UnitOutline[] | undefined;

  /** All units, as far as lists look at them. They are counted through when the first list is asked for. */
  const outlines = () => {
    // Numbers start at 1 and the index at 0, hence the + 1. A stored unit wins over its seeded
    // outline, so lists show its changes.
    known ??= Array.from(
      { length: lastUnit },
      (_, index) => changedUnits.get(index + 1) ?? seededOutline(index + 1),
    );
    return known;
  };

  // The one place where units are stored. It takes a whole unit, not a patch, and drops the cached
  // outlines; without that, lists and counts would go on showing the old state.
  function keep(unit: Unit) {
    changedUnits.set(unit.id, unit);
    known = undefined;
  }

  const statusOf = (context: Context, status: UnitStatusNames) => {
    // Of the statuses, LEASED has the value 6, SOLD_LEASED 3 and the others 1.
    const { id, name_ar, name_en, priority } = UnitStatus[status];
    // Leased units carry the value that opens their rental contract to administrators.
    const value = status === LEASED ? 6 : status === SOLD_LEASED ? 3 : 1;
    return {
      id,
      name: say(context, name_ar.trim(), name_en),
      value,
      priority,
      created_at: '2025-01-01 00:00:00',
    };
  };

  // The outline is enough for the list's filters, but photos are on the whole unit, so it is
  // fetched here for the rows that are shown.
  function unitRow(context: Context, outline: UnitOutline): UnitListItem {
    const community = communityOf(outline.community);
    const building = buildings.find(one => one.id === outline.building);
    const category = categoryOf(outline.category);
    // Searched among the options of the unit's own category. A type from another category finds
    // nothing and is left out.
    const type = category.options.find(option => option.id === outline.type);
    return {
      ...named(context, outline),
      category: named(context, category),
      type: type && named(context, type),
      rf_community: community && named(context, community),
      rf_building: building && named(context, building),
      owner: personOf(context, outline.owner),
      tenant: personOf(context, outline.tenant),
      status: statusOf(context, outline.status),
      photos: recordsOf(context, unitOf(outline.id).photos),
    };
  }

  // Doesn't check the number. Callers have to make sure that it lies between 1 and lastUnit.
  const unitOf = (number: number) => changedUnits.get(number) ?? seededUnit(number, buildings, communities);

  const isResident = ({ role }: Person) => role === 'Owners' || role === 'Tenants';
  const lives = (person: Person, unit: UnitOutline) => unit.owner === person.id || unit.tenant === person.id;

  /** The unit of the path. Residents know only their own. */
  function unitIn(context: Context, parameter = 'id'): Unit {
    const number = Number(context.req.param(parameter));
    const person = current(context);
    // Inputs such as abc, 1.5, 0 or a number above lastUnit end as undefined, before the seed is
    // asked for a unit that doesn't exist.
    const unit = Number.isInteger(number) && number > 0 && number <= lastUnit ? unitOf(number) : undefined;
    // A resident who asks for someone else's unit falls through to the same 404 as for a missing
    // one and so can't tell that it exists.
    if (unit && (!isResident(person) || lives(person, unit))) return unit;
    return refuse(404, say(context, 'هذه الوحدة لم تعد موجودة', 'This unit no longer exists'));
  }

  routes.on('GET', both('/rf/units'), context => {
    const person = current(context);
    const community = numberIn(context, 'rf_community_id');
    const building = numberIn(context, 'rf_building_id');
    // Without the parameter this is undefined and doesn't filter. Several values widen the choice,
    // while the different filters narrow it together.
    const status = context.req.queries('status[]')?.map(Number);
    const kinds = context.req.queries('categories[]')?.map(Number);
    // Residents are held to their own units here, before paging, so the totals don't count the
    // others either.
    const units = outlines().filter(
      unit =>
        (!community || unit.community === community) &&
        (!building || unit.building === building) &&
        (!status || status.includes(unit.status)) &&
        (!kinds || kinds.includes(unit.category)) &&
        (!isResident(person) || lives(person, unit)),
    );
    return page(context, wanted(context, units), unitRow);
  });

  // Has to come before /rf/units/:id, where create would be read as the number of a unit.
  routes.on('GET', both('/rf/units/create'), context => {
    current(context);
    // Specifications are grouped by the type of their category. Their icon is left out, and the
    // name in two languages is replaced by the worded one.
    const metadata: UnitFormMetadata = {
      categories: categories.map(category => ({
        ...named(context, category),
        type: category.type,
        options: category.options.map(option => named(context, option)),
      })),
      communities: communities.map(community => ({ ...named(context, community), map: community.map })),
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
      amenities_residential: amenities.residential.map(amenity => withIcon(context, amenity)),
      amenities_commercial: amenities.commercial.map(amenity => withIcon(context, amenity)),
    };
    return ok(context, metadata);
  });

  routes.get('/rf/units/:id', context => {
    const unit = unitIn(context);
    const row = unitRow(context, unit);
    // The fields after the row replace its own: a missing owner or tenant is null here and absent
    // in lists. The map kept in maps wins over the one of the unit, and a value that isn't a valid
    // position gives null. Specification 4 is the net area.
    const record: UnitDetailsRecord = {
      ...row,
      owner: personOf(context, unit.owner) ?? null,
      tenant: personOf(context, unit.tenant) ?? null,
      rf_community: row.rf_community && {
        ...row.rf_community,
        ...placeOf(context, communityOf(unit.community)),
      },
      year_build: unit.year_build,
      map: maps.get(unit.id) ?? (position.safeParse(unit.map).data || null),
      net_area: unit.specifications[4],
      photos: recordsOf(context, unit.photos),
      floor_plans: recordsOf(context, unit.plans),
      documents: recordsOf(context, unit.documents),
      features: unitAmenities
        .filter(amenity => unit.amenities.includes(amenity.id))
        .map(amenity => withIcon(context, amenity)),
      specifications: Object.entries(unit.specifications).flatMap(([key, value]) => {
        const field = specifications.get(Number(key));
        // The value may be the id of an option or a plain amount. If option 2 exists, a value of 2
        // shows its name; a field without options shows 180 as 180. Number makes text and numbers
        // comparable.
        const option = field?.options?.find(one => one.id === Number(value));
        const disaplay_value = option ? word(context, option.name) : String(value);
        // A key that the catalogue doesn't know disappears from the answer, as flatMap drops the
        // empty array.
        return field ? { ...withIcon(context, field), value, disaplay_value } : [];
      }),
      areas: unit.areas,
      rooms: unit.rooms,
      lease: seededLease(unit, isArabic(context) ? 0 : 1, addressOf(context, '/pages/papers/lease.pdf')),
      is_market_place: unit.isListed ? '1' : '0',
      marketplace: { rent: unit.rent, sale: unit.sale },
    };
    return ok(context, record);
  });

  // Checks the body and renames its fields to those of a unit, for new and changed units alike.
  // The id, status, owner, tenant and listing aren't in the result, so callers have to supply them
  // or keep the old ones.
  async function sentUnit(context: Context) {
    const { specifications: values, marketplace, ...sent } = await bodyOf(context, unitBody);
    const building = buildings.find(one => one.id === sent.rf_building_id);
    if (!communityOf(sent.rf_community_id)) refuseField('rf_community_id', 'No such community.');
    // The building is optional. If one is sent it must be in the same community, and an unknown
    // building fails here too.
    if (sent.rf_building_id && building?.community !== sent.rf_community_id) {
      refuseField('rf_building_id', 'The building is not in the community.');
    }
    if (!categoryOf(sent.category_id).options.some(type => type.id === sent.type_id)) {
      refuseField('type_id', 'The type is not of the category.');
    }
    checkFiles(context, 'photos_ids', sent.photos_ids);
    checkFiles(context, 'documents_ids', sent.documents_ids);
    checkFiles(context, 'floor_plan_ids', sent.floor_plan_ids);

    // The body sends specifications and amenities in one list, with the key as the thing that
    // tells them apart. This known is local and hides the cached outlines of the same name.
    const known = values.map(({ rf_specification_id, value }) => ({
      key: Number(rf_specification_id),
      value,
    }));
    // Each key has to be in one of the two catalogues, or the split below would file it as an
    // amenity.
    const unknown = known.find(
      ({ key }) => !specifications.has(key) && !unitAmenities.some(one => one.id === key),
    );
    if (unknown) refuseField('specifications', `There is no specification ${unknown.key}.`);

    // An entry that the platform numbers is one that it has stored.
    const priced = (entry?: z.infer<typeof price>) => entry && { ...entry, id: entry.id ?? Date.now() };
    // The mixed list is split: key 4 with value 120 becomes specifications[4] = 120, while a key
    // outside the specifications is kept as an amenity by its number alone and its value is
    // dropped.
    return {
      name: sent.name,
      category: sent.category_id,
      type: sent.type_id,
      community: sent.rf_community_id,
      building: sent.rf_building_id,
      photos: sent.photos_ids,
      year_build: sent.year_build,
      map: 'latitude' in sent.map ? sent.map : null,
      specifications: Object.fromEntries(
        known.filter(({ key }) => specifications.has(key)).map(({ key, value }) => [key, value]),
      ),
      amenities: known.map(({ key }) => key).filter(key => !specifications.has(key)),
      areas: sent.areas,
      rooms: sent.rooms,
      rent: priced(marketplace.rent),
      sale: priced(marketplace.sale),
      plans: sent.floor_plan_ids,
      documents: sent.documents_ids,
    } satisfies Partial<Unit>;
  }

  routes.post('/rf/units', async context => {
    allowed(context, 'CREATE', 'properties');
    const sent = await sentUnit(context);
    // Raised after the body has passed, so a refused unit uses up no number, and before keep, so
    // the next outlines reach as far as the new unit.
    lastUnit += 1;
    keep({ ...sent, id: lastUnit, status: VACANT, isListed: false });
    return ok(context, null);
  });

  routes.put('/rf/units/:id', async context => {
    allowed(context, 'UPDATE', 'properties');
    const unit = unitIn(context);
    // A listed unit must be taken off the marketplace before it can be changed.
    if (unit.isListed) {
      refuse(409, say(context, 'الوحدة معروضة في السوق', 'The unit is listed on the marketplace'));
    }
    // Status, owner and tenant come from the old unit. A rent or sale that isn't sent is present
    // as undefined in the result and so clears the old price.
    keep({ ...unit, ...(await sentUnit(context)) });
    return ok(context, null);
  });

  // The marketplace

  routes.post('/rf/units/market-place', async context => {
    allowed(context, 'ADD_TO_MARKET_PLACE', 'properties');
    const sent = await bodyOf(context, listingBody);
    // Needed because unitOf would compute a unit for a number that was never given out.
    if (sent.rf_unit_id > lastUnit) refuseField('rf_unit_id', 'No such unit.');
    const unit = unitOf(sent.rf_unit_id);
    checkFiles(context, 'floor_plan_ids', sent.floor_plan_ids);
    // A price by sqm is multiplied by the net area, any other by 1. With 500 by sqm, an area of
    // 120 and a tax rate of 15, the total is 500 * 120 * 1.15 = 69000.
    const area = sent.amount_type === 'sqm' ? Number(unit.specifications[4]) : 1;
    const entry = {
      id: unit.id,
      price: sent.price,
      tax_rate: sent.tax_rate,
      deposit: sent.deposit,
      amount_type: sent.amount_type,
      total_amount: Math.round(sent.price * area * (1 + sent.tax_rate / 100)),
    };
    // An empty list means no new plans and leaves those of the unit in place.
    const plans = sent.floor_plan_ids.length > 0 ? sent.floor_plan_ids : unit.plans;
    // The type sent is the name of the field to fill, so listing a unit for rent leaves its sale
    // entry as it was.
    keep({ ...unit, [sent.type]: entry, plans, isListed: true });
    return ok(context, null);
  });

  routes.post('/rf/units/market-place/:id', context => {
    allowed(context, 'ADD_TO_MARKET_PLACE', 'properties');
    // Prices and plans stay on the unit; just the mark is taken away.
    keep({ ...unitIn(context), isListed: false });
    return ok(context, null);
  });

  // Owners

  routes.get('/rf/owners', context => {
    current(context);
    // Empty text is part of any name, so without a query all owners who have a name are listed.
    const text = (context.req.query('query') ?? '').toLowerCase();
    const owners = [
      ...newOwners,
      ...people.filter(person => person.role === 'Owners').map(asContact),
      ...ownerIds.flatMap(number => personOf(context, number) ?? []),
    ];
    return list(
      context,
      owners.filter(owner => owner.name?.toLowerCase().includes(text)),
    );
  });

  routes.post('/properties/:id/assign-owner', async context => {
    allowed(context, 'UPDATE', 'properties');
    const unit = unitIn(context);
    const sent = await bodyOf(context, ownerBody);
    // An owner has to be unassigned first and is never replaced silently.
    if (unit.owner) refuse(409, say(context, 'للوحدة مالك بالفعل', 'The unit has an owner already'));
    if (!('owner_id' in sent)) {
      const { nationality, ...person } = sent;
      // Ids count up from 900: the first new owner gets 900, the next 901. They stay unique
      // because the list only grows.
      newOwners.unshift({
        ...person,
        id: 900 + newOwners.length,
        name: `${sent.first_name} ${sent.last_name}`,
        nationality: nationality ? nationality.Name : undefined,
      });
    }
    // Entry 0 is the owner just added. Nothing is awaited in between, so no other request can put
    // its own owner in front.
    const owner = 'owner_id' in sent ? sent.owner_id : newOwners[0]?.id;
    // The lease outlives the change of owner: LEASED becomes SOLD_LEASED, and any other status
    // becomes SOLD. Unassigning turns this round.
    keep({ ...unit, owner, status: unit.status === LEASED ? SOLD_LEASED : SOLD });
    return ok(context, null);
  });

  routes.post('/properties/:id/unassign-owner', context => {
    allowed(context, 'UPDATE', 'properties');
    const unit = unitIn(context);
    // The owner is set to undefined explicitly, since leaving it out would keep the one spread
    // from the unit.
    keep({ ...unit, owner: undefined, status: unit.status === SOLD_LEASED ? LEASED : VACANT });
    return ok(context, null);
  });

  routes.post('/files/destroy', async context => {
    allowed(context, 'UPDATE', 'properties');
    const sent = (await files.formOf(context)).getAll('ids[]').map(Number);
    if (sent.length === 0) refuseField('ids', 'At least one file is required.');
    // The whole list is checked before any file is removed.
    checkFiles(context, 'ids', sent);
    remove(sent);
    return ok(context, null);
  });

  // Besides the routes, shown is passed on from the property files for the caller to use.
  return { routes, shown };
}
