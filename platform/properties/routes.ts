/*
 * Serves cities, districts, communities and buildings, and mounts the unit routes beside them.
 * Reads pass the records through isSeen, so residents get only the places of their own units, and
 * then through a view that shapes the answer. Writes check the right first, then turn the body
 * into a record with communitySent or buildingSent, and touch the tables last, so a refused
 * request leaves them as they were.
 */
import { type Context, Hono } from 'hono';
import { bodyOf, management, ok, recordIn, recordSent, refuseField } from '../common/answers';
import { byName, flagAsked, numberAsked } from '../common/lists';
import { allowed, signedIn } from '../common/rights';
import { named } from '../common/words';
import { checkFiles } from '../files/records';
import { placesServed } from '../services/views';
import { buildingBody, communityBody } from './bodies';
import { cities, districtOf, districts } from './cities';
import { type Building, type Community, isPlaceSeenBy } from './records';
import { unitRoutes } from './unitRoutes';
import { buildingRow, buildingView, communityLookups, communityRow, communityView } from './views';

export const propertyRoutes = new Hono().route('/', unitRoutes);
/**
 * The app that basePath returns shares its router with propertyRoutes, so the handlers registered
 * on it below are served by the exported app, under the management prefix.
 */
const routes = propertyRoutes.basePath(management);

/**
 * Works out the person's own places once and returns a test for single records, so a list does not
 * search the leases again for each row.
 */
const isSeen = (context: Context, kind: 'community' | 'building') =>
  isPlaceSeenBy(context.var.company, signedIn(context), kind);

// Communities

routes.get('/rf/cities', context =>
  ok(
    context,
    cities.map(city => named(context, city)),
  ),
);

routes.get('/rf/districts', context => {
  const inCity = districts.filter(({ city }) => city === numberAsked(context, 'city_id'));
  return ok(
    context,
    inCity.map(district => named(context, district)),
  );
});

routes.get('/rf/communities', context => {
  const { company } = context.var;
  const hasFacility = ({ id }: Community) => company.facilities.find(({ community }) => community === id);
  const communities = company.communities
    .filter(isSeen(context, 'community'))
    .filter(community => !flagAsked(context, 'has_facility') || hasFacility(community));
  return placesServed(context, 'community', byName(context, communities), communityRow);
});

// Must stay above the route with :id, which would otherwise match first and take "create" for an
// id.
routes.get('/rf/communities/create', context => {
  signedIn(context);
  return ok(context, communityLookups(context));
});

routes.get('/rf/communities/:id', context => {
  const community = recordIn(context, context.var.company.communities, isSeen(context, 'community'));
  return ok(context, communityView(context, community));
});

async function communitySent(context: Context): Promise<Omit<Community, 'id'>> {
  // The country and currency are taken out only to keep them from the record, as the rest is
  // spread into it unchanged.
  const { city_id, district_id, country_id, currency_id, ...sent } = await bodyOf(context, communityBody);
  // District 8 is in city 2, so sending it with city 1 is refused. An unknown district gives
  // undefined here, which equals no city id, and is refused the same way.
  if (districtOf(district_id)?.city !== city_id) {
    refuseField('district_id', ['الحي ليس في هذه المدينة', 'The district is not in the city']);
  }
  checkFiles(context.var.company, { images: sent.images, documents: sent.documents });
  return { ...sent, city: city_id, district: district_id };
}

routes.post('/rf/communities', async context => {
  allowed(context, 'CREATE', 'communities');
  context.var.company.communities.add(await communitySent(context));
  return ok(context);
});

routes.put('/rf/communities/:id', async context => {
  allowed(context, 'UPDATE', 'communities');
  // The record is looked up before the body is read, and changed in place only once the body has
  // passed. The body carries no id, so the record keeps its own.
  Object.assign(recordIn(context, context.var.company.communities), await communitySent(context));
  return ok(context);
});

// Buildings

routes.get('/rf/buildings', context => {
  const community = numberAsked(context, 'rf_community_id');
  // A missing community or 0 means no filter, and the buildings of all visible communities remain.
  const buildings = context.var.company.buildings
    .filter(isSeen(context, 'building'))
    .filter(building => !community || building.community === community);
  return placesServed(context, 'building', byName(context, buildings), buildingRow);
});

routes.get('/rf/buildings/:id', context => {
  const building = recordIn(context, context.var.company.buildings, isSeen(context, 'building'));
  return ok(context, buildingView(context, building));
});

async function buildingSent(context: Context): Promise<Omit<Building, 'id'>> {
  const { company } = context.var;
  // The defaults replace undefined only: a building sent without floors is stored with 0, and one
  // without a year with null, the same as when null is sent.
  const { rf_community_id, no_floors = 0, year_build = null, ...sent } = await bodyOf(context, buildingBody);
  const community = recordSent('rf_community_id', company.communities, rf_community_id).id;
  checkFiles(company, { images: sent.images, documents: sent.documents });
  return { ...sent, no_floors, year_build, community };
}

routes.post('/rf/buildings', async context => {
  allowed(context, 'CREATE', 'buildings');
  context.var.company.buildings.add(await buildingSent(context));
  return ok(context);
});

routes.put('/rf/buildings/:id', async context => {
  allowed(context, 'UPDATE', 'buildings');
  const { buildings, units } = context.var.company;
  // Both values are read after the assignment, so community is the new one, ready to be copied to
  // the units below.
  const { id, community } = Object.assign(recordIn(context, buildings), await buildingSent(context));
  // Its units go where it goes.
  for (const unit of units.filter(({ building }) => building === id)) unit.community = community;
  return ok(context);
});
