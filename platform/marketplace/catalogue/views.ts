/*
 * Turns communities and offers into what the marketplace's screens receive, in the language of the
 * request. Communities and units each have a shared head, to which the row adds what a list shows
 * and the full view adds the details. The callers pass the offers in, already worked out and, for
 * a community, already narrowed to it. Marks and interests are looked up for the member who asks,
 * so the same unit can look different to two people.
 */
import type { Context } from 'hono';
import type { MarketCommunityDetails, MarketCommunityListRecord } from '@/marketplace/data/communities';
import type { MarketUnitDetails, MarketUnitSummary } from '@/marketplace/data/units';
import { positionView } from '../../common/positions';
import { named, say } from '../../common/words';
import { filesView } from '../../files/views';
import { amenities, bedrooms, meters, unitAmenities } from '../../properties/catalogue';
import { areaOf, type Community } from '../../properties/records';
import { amenitiesView, placeView, specificationsView } from '../../properties/views';
import { memberOf } from '../accounts/records';
import { isForSale, isMostlyForSale, isTaken, type Offer, offerStatuses, saleStatusOf } from './records';

/**
 * Needs no offers, which lets a plain list of communities use it without working out any.
 */
export const communityHead = (context: Context, community: Community) => ({
  ...named(context, community),
  ...placeView(context, community),
  images: filesView(context, community.images),
});

/**
 * The number of units is that of the offers, or of all the community's units when none is on
 * offer. The percentage is the share that is sold or rented, reserved ones not included: 3 of 8
 * gives 37.5. Dividing by 1 when there are no offers gives 0 instead of NaN.
 */
export const communityRow = (
  context: Context,
  community: Community,
  offers: Offer[],
): MarketCommunityListRecord => ({
  ...communityHead(context, community),
  no_unit: offers.length || context.var.company.units.filter(unit => unit.community === community.id).length,
  status: named(context, saleStatusOf(offers)),
  listed_percentage: (100 * offers.filter(isTaken).length) / (offers.length || 1),
  is_buy: Number(isMostlyForSale(offers)),
});

/**
 * A visitor who isn't a member has no id here. Undefined equals no stored member, so nothing is
 * found and no refusal is needed.
 */
export function interestIn(context: Context, id: number) {
  const own = memberOf(context)?.id;
  return context.var.company.interests.find(({ member, community }) => member === own && community === id);
}

export const communityView = (
  context: Context,
  community: Community,
  offers: Offer[],
): MarketCommunityDetails => ({
  ...communityHead(context, community),
  no_listed_unit: offers.length,
  map: positionView(context, community.map),
  is_fav: interestIn(context, community.id) ? 1 : 0,
  description: say(context, community.description),
  amenities: amenitiesView(context, amenities.community, community.amenities),
});

/**
 * Returns the record and not just a yes or no, because removing a mark needs the record itself.
 */
export function favouriteOf(context: Context, id: number) {
  const own = memberOf(context)?.id;
  return context.var.company.favourites.find(({ member, unit }) => member === own && unit === id);
}

function unitHead(context: Context, offer: Offer) {
  const { communities, buildings } = context.var.company;
  const { unit, status, price } = offer;
  // A unit without a building gives undefined, and the building is then left undefined in the
  // answer too.
  const building = buildings.get(unit.building);
  return {
    ...named(context, unit),
    ...placeView(context, communities.get(unit.community)),
    status: { value: offerStatuses[status].value, description: say(context, offerStatuses[status].name) },
    building: building && named(context, building),
    images: filesView(context, unit.photos),
    market: { is_buy: Number(isForSale(offer)), amount_before_tax: price },
  };
}

export function unitRow(context: Context, offer: Offer): MarketUnitSummary {
  const { unit, price } = offer;
  const head = unitHead(context, offer);
  // `market` is built again from the head's, since a plain `market` after the spread would replace
  // it and lose is_buy. The price appears twice: as the amount before tax and under a key that
  // depends on the kind, selling_price or rental_price.
  return {
    ...head,
    type: { id: unit.type },
    unit_size: areaOf(unit),
    noOfBedrooms: Number(unit.specifications[bedrooms.id] ?? 0),
    is_fav: favouriteOf(context, unit.id) ? 1 : 0,
    market: { ...head.market, [isForSale(offer) ? 'selling_price' : 'rental_price']: price },
  };
}

export function unitView(context: Context, offer: Offer): MarketUnitDetails {
  const { unit, listing, deposit } = offer;
  const head = unitHead(context, offer);
  // The amenities of the community are shown after those of the unit. An unknown community adds
  // none.
  const shared = context.var.company.communities.get(unit.community)?.amenities ?? [];
  // Amenities named by the listing stand in for the unit's own, even when that list is empty, as
  // only null or undefined falls back. Areas and rooms are copied, so the answer doesn't hold the
  // record's own arrays. Floor plans are null rather than an empty list when there are none.
  return {
    ...head,
    description: listing.description && say(context, listing.description),
    year_built: unit.year_build,
    // The numbers of its meters are nothing for strangers.
    specifications: specificationsView(context, unit).filter(
      ({ id }) => !meters.some(meter => meter.id === id),
    ),
    areas: [...unit.areas],
    rooms: [...unit.rooms],
    amenitiesFeatures: [
      ...amenitiesView(context, unitAmenities, listing.amenities ?? unit.amenities),
      ...amenitiesView(context, amenities.community, shared),
    ],
    map: positionView(context, unit.map),
    market: {
      ...head.market,
      deposit,
      is_fav: favouriteOf(context, unit.id) ? 1 : 0,
      floor_plans: unit.plans.length > 0 ? filesView(context, unit.plans) : null,
    },
  };
}
