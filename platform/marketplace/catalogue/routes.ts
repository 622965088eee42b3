/*
 * Answers the marketplace's requests about communities, units, favourites and deposits, under the
 * management path and, in other shapes, under an older one. Both sets of paths read and write the
 * same company records. A search starts from offersOf, narrows the offers by the query and hands
 * them to the views. A change first checks the member or the staff right, then what was sent, and
 * refuses before it writes anything.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { MarketFavouriteRow } from '@/marketplace/data/favourites';
import type { CommunityFiltersRecord, MarketUnitFilters } from '@/marketplace/data/filters';
import {
  api,
  bodyOf,
  formOf,
  management,
  ok,
  recordIn,
  recordSent,
  refuse,
  refuseField,
} from '../../common/answers';
import { flagAsked, list, numberAsked, numbersAsked, pageOf, searched } from '../../common/lists';
import { allowed } from '../../common/rights';
import { bothNames, named, say, type Text } from '../../common/words';
import { addUpload } from '../../files/records';
import { bathrooms, bedrooms, categories, furnishing, unitAmenities } from '../../properties/catalogue';
import { cities, districts } from '../../properties/cities';
import { areaOf, type Community } from '../../properties/records';
import { signedInMember } from '../accounts/records';
import { isAvailable, isForSale, type Offer, offersOf, saleStatuses, saleStatusOf } from './records';
import {
  communityHead,
  communityRow,
  communityView,
  favouriteOf,
  interestIn,
  unitRow,
  unitView,
} from './views';

/**
 * One app carries both base paths, so a route added to `routes` or `older` is served wherever this
 * app is mounted.
 */
export const marketCatalogueRoutes = new Hono();
const routes = marketCatalogueRoutes.basePath(`${management}/marketplace`);
const older = marketCatalogueRoutes.basePath(api);

const takenOff: Text = ['هذه الوحدة لم تعد معروضة', 'This unit is no longer on offer'];

/**
 * Each call goes through all units again. Handlers that need the offers more than once keep the
 * result in a variable.
 */
const offers = (context: Context) => offersOf(context.var.company);
/**
 * Finds a unit only while it is listed. The id may be text from the path or a form, hence the
 * Number.
 */
const offerOf = (context: Context, id: unknown) => offers(context).find(offer => offer.id === Number(id));
const inCommunity = (all: Offer[], { id }: Community) => all.filter(({ unit }) => unit.community === id);

/** A parameter that isn't sent asks for nothing. */
const isAsked = (context: Context, name: string, value: number) =>
  numbersAsked(context, name)?.includes(value) ?? true;

/**
 * Both ends are included. A minimum that is missing or 0 becomes 0, and such a maximum becomes the
 * value itself, which then passes: with only a minimum of 500, a price of 700 is tested as 700 >=
 * 500 and 700 <= 700.
 */
const isBetween = (context: Context, [min, max]: [string, string], value: number) =>
  value >= (numberAsked(context, min) || 0) && value <= (numberAsked(context, max) || value);

// Communities

routes.get('/community', context => {
  // Worked out once for all communities, as the offers are needed both for the status filter and
  // for the rows.
  const all = offers(context);
  const communities = context.var.company.communities.filter(
    community =>
      isAsked(context, 'city_id', community.city) &&
      isAsked(context, 'district_id', community.district) &&
      isAsked(context, 'status_id', saleStatusOf(inCommunity(all, community)).id),
  );
  return list(
    context,
    searched(context, communities, ({ name }) => [name]),
    (_, community) => communityRow(context, community, inCommunity(all, community)),
  );
});

// Has to be registered before /community/:id. Hono tries routes in the order they were added, and
// the other would take "get-filter" for an id.
routes.get('/community/get-filter', context =>
  ok(context, {
    marketplace_status: Object.values(saleStatuses).map(status => ({
      ...named(context, status),
      ...bothNames(status.name),
    })),
    cities: cities.map(city => named(context, city)),
  } satisfies CommunityFiltersRecord),
);

routes.get('/community/:id', context => {
  const community = recordIn(context, context.var.company.communities);
  return ok(context, communityView(context, community, inCommunity(offers(context), community)));
});

// Without a city_id the districts of all cities are sent.
routes.get('/districts', context =>
  ok(
    context,
    districts
      .filter(({ city }) => isAsked(context, 'city_id', city))
      .map(district => named(context, district)),
  ),
);

routes.post('/favorites/communities', async context => {
  const { communities, interests } = context.var.company;
  const member = signedInMember(context).id;
  const sent = await bodyOf(context, z.strictObject({ rf_community_id: z.int() }));
  const community = recordSent('rf_community_id', communities, sent.rf_community_id).id;
  // Keeps the table to one interest for a member and community. A second request is refused,
  // unlike a second favourite, which is accepted and changes nothing.
  if (interestIn(context, community)) {
    refuseField('rf_community_id', [
      'سبق أن سجّلت اهتمامك بهذا المجتمع',
      'You have registered your interest already',
    ]);
  }
  interests.add({ member, community });
  return ok(context);
});

// Units

function searchedOffers(context: Context, isWanted: (offer: Offer) => boolean) {
  const { buildings, communities } = context.var.company;
  // is_buy is compared as a number: 1 for sale, 0 for rent, and both kinds pass when it isn't
  // sent. The caller's own conditions are tested only on offers of the right kind.
  const wanted = offers(context).filter(
    offer => isAsked(context, 'is_buy', Number(isForSale(offer))) && isWanted(offer),
  );
  // The text search looks at the names of the unit, its building and its community. A villa may
  // have no building, so that name can be undefined.
  return searched(context, wanted, ({ unit }) => [
    unit.name,
    buildings.get(unit.building)?.name,
    communities.get(unit.community)?.name,
  ]);
}

/**
 * A unit without this specification gives NaN. That matches no real number asked for, so the unit
 * drops out once the filter is used, but stays while the parameter isn't sent.
 */
const countOf = ({ unit }: Offer, { id }: { id: number }) => Number(unit.specifications[id]);

routes.get('/units', context => {
  // Sold, rented and reserved units are found too, unless `active` is set. The price tested is the
  // offer's whole price, even where the unit is priced by the square metre.
  const found = searchedOffers(
    context,
    offer =>
      isAsked(context, 'community_id', offer.unit.community) &&
      (!flagAsked(context, 'active') || isAvailable(offer)) &&
      isBetween(context, ['min_price', 'max_price'], offer.price) &&
      isBetween(context, ['min_area', 'max_area'], areaOf(offer.unit)) &&
      isAsked(context, 'no_bedrooms', countOf(offer, bedrooms)),
  );
  return list(context, found, unitRow);
});

/**
 * The types of all categories in one flat list, used for the filters of both the newer and the
 * older paths.
 */
const unitTypes = categories.flatMap(({ options }) => options);

/**
 * The bounds span every offer, whatever its status or kind, so sale prices and rents share one
 * budget range.
 */
function boundsOf(context: Context) {
  const all = offers(context);
  const span = (values: number[]) => ({ min: Math.min(...values), max: Math.max(0, ...values) });
  return { budget: span(all.map(({ price }) => price)), area: span(all.map(({ unit }) => areaOf(unit))) };
}

// Registered before /units/:id for the same reason as the filters of the communities.
routes.get('/units/get-filters', context => {
  const { budget, area } = boundsOf(context);
  return ok(context, {
    unit_types: unitTypes.map(type => named(context, type)),
    price_range: { min_price: budget.min, max_price: budget.max },
    area_range: { min_area: area.min, max_area: area.max },
    number_of_bedrooms: true,
  } satisfies MarketUnitFilters);
});

// A unit that exists but isn't listed gets the same 404 as an id that is unknown.
routes.get('/units/:id', context =>
  ok(context, unitView(context, offerOf(context, context.req.param('id')) ?? refuse(404, takenOff))),
);

// Favourites

/** The newest first. A unit that is taken off comes back when it is listed again. */
routes.get('/favorites', context => {
  const own = signedInMember(context).id;
  const all = offers(context);
  // Joins each mark to its offer. A mark whose unit isn't listed finds none, so flatMap leaves it
  // out of the answer while it stays in the table. The id kept here is that of the mark, not of
  // the unit.
  const marked = context.var.company.favourites
    .filter(({ member }) => member === own)
    .flatMap(({ id, unit }) => all.filter(offer => offer.id === unit).map(offer => ({ id, offer })))
    .reverse();
  return list(
    context,
    marked,
    (_, { id, offer }): MarketFavouriteRow => ({
      id,
      property_id: offer.id,
      fav: '1',
      property: unitRow(context, offer),
    }),
  );
});

routes.post('/favorites', async context => {
  const { favourites } = context.var.company;
  const member = signedInMember(context).id;
  const sent = await bodyOf(context, z.strictObject({ rf_unit_id: z.int(), currentState: z.boolean() }));
  // The request states the wanted outcome rather than a switch, so sending it twice does no harm:
  // a unit already marked isn't added again, and one that isn't marked needs no removal.
  const marked = favouriteOf(context, sent.rf_unit_id);
  // Only marking needs a unit on offer. A mark can still be removed after its unit has been taken
  // off.
  if (sent.currentState && !offerOf(context, sent.rf_unit_id)) refuseField('rf_unit_id', takenOff);
  if (sent.currentState && !marked) favourites.add({ member, unit: sent.rf_unit_id });
  if (!sent.currentState && marked) favourites.remove(marked);
  return ok(context);
});

// The deposit

const bankAccountBody = z.strictObject({
  beneficiary_name: z.string().min(1),
  bank_name: z.string().min(1),
  account_number: z.string().regex(/^\d{14,20}$/),
  iban: z.string().regex(/^SA\d{22,28}$/),
});

routes.get('/admin/settings/banks', context => {
  allowed(context, 'VIEW', 'marketPlaces');
  return ok(context, context.var.company.bankAccount);
});

routes.post('/admin/settings/banks/store', async context => {
  allowed(context, 'UPDATE', 'marketPlaces');
  // The account is replaced as a whole. The strict body asks for all four fields and refuses
  // others, so a partial save can't leave old and new details mixed.
  context.var.company.bankAccount = await bodyOf(context, bankAccountBody);
  return ok(context, null, ['تم حفظ بيانات الحساب البنكي', 'The bank details have been saved']);
});

older.get('/api/marketplace/settings', context => ok(context, context.var.company.bankAccount));

older.post('/bookings/properties', async context => {
  const { company } = context.var;
  const member = signedInMember(context).id;
  const form = await formOf(context);
  // From here to the new reservation nothing is awaited, so two bookings of one unit can't both
  // find it available. An await added in between would let that happen.
  const offer = offerOf(context, form.get('property_id')) ?? refuseField('property_id', takenOff);
  if (!isAvailable(offer))
    refuseField('property_id', ['هذه الوحدة لم تعد متاحة', 'This unit is no longer available']);
  const parts = form.getAll('images[]');
  // The limit is on the sum, not on each file: 5 * 1024 * 1024 is 5,242,880 bytes, so two receipts
  // of 3 MB are refused together though either would pass alone.
  const size = parts.reduce((sum, part) => sum + (part instanceof File ? part.size : 0), 0);
  if (parts.length < 1 || parts.length > 3 || size > 5 * 1024 * 1024) {
    refuseField('images', 'A booking needs one to three receipts, of 5 MB together.');
  }
  // Uploads are stored only after the checks above, so a booking refused by them leaves no files
  // behind.
  const receipts = parts.map(part => addUpload(company, 'images', part).id);
  // This record is what reserves the unit: the next call of offersOf finds it and no longer gives
  // the unit as available.
  company.reservations.add({ member, unit: offer.id, receipts, created_at: Date.now() });
  return ok(context);
});

// The older search, to which the communities are neighbourhoods

function pageView(context: Context, found: Offer[]) {
  // Ten offers to a page. Only the rows of that page are turned into views.
  const { rows, paging } = pageOf(context, found, 10);
  return { list: rows.map(offer => unitRow(context, offer)), paginator: paging };
}

older.get('/properties', context => {
  const { communities } = context.var.company;
  // The same search as /units under other parameter names. Furnishing is sent as one less than the
  // option's id, so option 1 is asked for as 0. Amenities narrow rather than widen: a unit must
  // have every one that is asked for, and an absent parameter asks for none.
  const found = searchedOffers(
    context,
    offer =>
      isAsked(context, 'location', offer.unit.community) &&
      isAsked(context, 'cities', communities.get(offer.unit.community)?.city ?? 0) &&
      isAsked(context, 'propertyType', offer.unit.type) &&
      isAsked(context, 'availability', Number(isAvailable(offer))) &&
      isAsked(context, 'furnishingStatus', countOf(offer, furnishing) - 1) &&
      isAsked(context, 'noOfBedrooms', countOf(offer, bedrooms)) &&
      isAsked(context, 'noOfBathrooms', countOf(offer, bathrooms)) &&
      isBetween(context, ['budgeRange[0]', 'budgeRange[1]'], offer.price) &&
      isBetween(context, ['areaRange[0]', 'areaRange[1]'], areaOf(offer.unit)) &&
      (numbersAsked(context, 'amenities') ?? []).every(id => offer.unit.amenities.includes(id)),
  );
  return ok(context, pageView(context, found));
});

// Gives the available offers in the order offersOf has them. No count of views takes part.
older.get('/properties/most-view', context =>
  ok(context, pageView(context, offers(context).filter(isAvailable))),
);

older.get('/get-filters', context => {
  // Turns choices into an object from label to number, in the language of the request. With the
  // offset of -1 a furnishing option with id 2 is sent as 1, which is the number /properties
  // expects back. Two choices with the same label would leave only the last.
  const byLabel = (choices: { id: number; name: Text }[] = [], offset = 0) =>
    Object.fromEntries(choices.map(({ id, name }) => [say(context, name), id + offset]));
  return ok(context, {
    ...boundsOf(context),
    amenities: byLabel(unitAmenities),
    property_type: byLabel(unitTypes),
    furnishingStatus: byLabel(furnishing.options, -1),
    availability: byLabel([{ id: 1, name: saleStatuses.available.name }]),
  });
});

// Sends all communities at once, including those without offers.
older.get('/complexes', context =>
  ok(context, {
    list: context.var.company.communities.all().map(community => communityHead(context, community)),
  }),
);

older.get('/advertisements', context => ok(context, []));
