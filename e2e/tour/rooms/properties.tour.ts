/*
 * Walks the property lists, the details of communities, buildings and units, and the forms that
 * add or edit them. Screens that expect a record as a parameter get one read from the platform and
 * passed through the application's own transforms. Those reads stand in `params` functions, which
 * a visit calls after signing in, just before it opens the route. Rows that differ by a kind or a
 * tab are made with `map` and `flatMap`, and the kind becomes their title.
 */
import type {
  CommunityOrBuildingKind,
  CommunityOrBuildingRecord,
} from '@/properties/data/communityOrBuilding';
import { type Named, type PropertyListItem, TransformPropertyList } from '@/properties/data/propertiesList';
import { TransformUnitDetailsResponse, type UnitDetailsRecord } from '@/properties/data/unitDetails';
import type { UnitForm } from '@/properties/data/unitForm';
import { known } from '../../../platform/known';
import { first, open, press, propOf, read, routesInFront } from '../hands';
import { platform } from '../platform';
import { type Row, walk } from '../walk';

const ids = { communities: known.community, buildings: known.building };
const unitID = known.units.home;

/**
 * The kind serves as both the path segment and the key of `ids`, so `record('buildings')` reads
 * `/rf/buildings/` followed by the known building's id.
 */
const record = (type: CommunityOrBuildingKind) => read<CommunityOrBuildingRecord>(`/rf/${type}/${ids[type]}`);
/**
 * The transform takes a whole list, so the one record is wrapped in an array and taken out again;
 * if the transform gives nothing, the result is undefined.
 */
const listed = async (type: CommunityOrBuildingKind) =>
  TransformPropertyList([await first<PropertyListItem>(`/rf/${type}`)])?.[0];
const unit = async () => TransformUnitDetailsResponse(await read<UnitDetailsRecord>(`/rf/units/${unitID}`));

/**
 * Borrows a live form: it opens the unit form with an existing unit and takes the `form` prop from
 * what is drawn. The application must be running by then, so call it from `params`, not while the
 * table is being built.
 */
async function unitForm() {
  await open(['PropertiesAddUnit'], { editData: await unit() });
  return propOf<UnitForm>('form');
}

walk([
  ...(['communities', 'buildings', 'units'] as const).map(
    (activeTab): Row => ({
      route: 'PropertiesList',
      in: 'propertiesTab',
      who: 'admin',
      title: activeTab,
      params: { activeTab },
    }),
  ),
  { route: 'PropertiesList', in: 'propertiesTab', who: 'owner' },

  ...(['communities', 'buildings'] as const).flatMap((type): Row[] => [
    {
      route: 'PropertiesCommunityOrBuildingDetails',
      who: 'admin',
      title: type,
      params: { type, ID: ids[type] },
    },
    {
      route: 'PropertiesBuildingsUnitsList',
      who: 'admin',
      title: type,
      // The key depends on the kind: 'buildings' gives `{ type, building }` and 'communities'
      // gives `{ type, community }`.
      params: async () => ({ type, [type === 'buildings' ? 'building' : 'community']: await listed(type) }),
    },
  ]),
  { route: 'PropertiesAddCommunity', who: 'admin' },
  {
    route: 'PropertiesAddCommunity',
    who: 'admin',
    title: 'editing',
    params: async () => ({ prevData: await record('communities') }),
    press: ['common.save'],
  },
  { route: 'PropertiesAddBuilding', who: 'admin' },
  {
    route: 'PropertiesAddBuilding',
    who: 'admin',
    title: 'editing',
    params: async () => ({ prevData: await record('buildings') }),
    press: ['common.save'],
  },

  { route: 'PropertiesUnitDetails', who: 'admin', params: { unitID } },
  {
    route: 'PropertiesUnitDetails',
    who: 'admin',
    title: 'off the marketplace',
    params: { unitID: known.listings.villa },
    press: ['removeFromMarketplace', 'yes'],
  },
  { route: 'PropertiesUnitDetails', who: 'owner', params: { unitID: known.units.ownersVilla } },
  {
    route: 'PropertiesUnitDetails',
    who: 'admin',
    title: 'gone',
    params: { unitID: 999_999 },
    isRefused: true,
  },
  {
    route: 'PropertiesListOnMarketplace',
    who: 'admin',
    params: async () => ({ unitID, unitData: await unit() }),
  },
  { route: 'PropertiesAddUnit', who: 'admin' },
  {
    route: 'PropertiesAddUnit',
    who: 'admin',
    title: 'editing',
    // With `editData` the form starts filled in, so the presses can go through both steps to the
    // save without typing.
    params: async () => ({ editData: await unit() }),
    press: ['common.next', 'common.next', 'common.save'],
  },
  {
    route: 'PropertiesUnitFeaturesAndAmenities',
    who: 'admin',
    params: async () => ({ form: await unitForm() }),
  },
  ...(['rooms', 'rental'] as const).flatMap(type =>
    (['PropertiesAddUnitAddAdditional', 'PropertiesAddUnitAddAdditionalDetails'] as const).map(
      (route): Row => ({
        route,
        who: 'admin',
        title: type,
        // Two kinds times two routes make four rows; the title keeps apart the tests that share a
        // route.
        params: async () => ({ type, form: await unitForm() }),
      }),
    ),
  ),

  {
    route: 'DocumentsList',
    who: 'admin',
    title: 'deleting one',
    params: async () => ({ documents: (await record('communities')).documents }),
    async steps() {
      // Steps are not handed the row's params, so the record is read again to learn the first
      // document's name, which is the label to press.
      const [document] = (await record('communities')).documents ?? [];
      await press('common.edit', String(document?.name), 'deleteDocument', 'yes');
      // Confirming must send exactly one deletion; a second one would fail here too.
      expect(platform.requests('POST /files/destroy')).toHaveLength(1);
    },
  },
  {
    route: 'OwnerOnboarding',
    who: 'admin',
    title: 'picking an owner',
    params: { unitId: known.units.vacant },
    press: ['selectOwner'],
    async steps() {
      // The name comes from the same platform that fills the screen, so the row does not depend on
      // a fixed owner. The list was opened by the press on `selectOwner`.
      await press(String((await first<Named>('/rf/owners?active=1&not_has_family_member=1')).name));
      // Picking an owner must also leave the screen.
      expect(routesInFront()).not.toContain('OwnerOnboarding');
    },
  },
]);
