/*
 * Walks through the market's catalogue: filtering, communities, properties, favourites, search and
 * paying a deposit. Strangers browse, members also register interest or book, and an admin opens a
 * listing without pictures. The ids come from the known data, and one of them belongs to a unit
 * that is not on offer, to reach the refusal.
 */
import { store } from '@/core/store/store';
import { fetchListComplexesAction } from '@/marketplace/data/catalogue';
import { known } from '../../../platform/known';
import { fill, press, routesInFront, see } from '../hands';
import { asMember } from '../member';
import { platform } from '../platform';
import { walk } from '../walk';

const tabs = ['MarketStack', 'STACK_BOTTOM_TAB_NAVIGATION'] as const;
const explore = [...tabs, 'Explore' as const];

const stranger = { who: 'signedOut' } as const;
const member = { ...stranger, before: asMember };

/**
 * The screen calls its parameter propertyID, though here it carries a community's id.
 */
const community = { propertyID: known.community };

walk([
  {
    route: 'DashboardScreen',
    in: explore,
    ...stranger,
    press: ['common.filter', 'selectAllCities', 'جدة', 'apply'],
  },
  {
    route: 'CommunityDetailsScreen',
    in: explore,
    ...member,
    params: community,
    press: ['share', 'viewOnMap', 'registerYourInterest', 'yes', 'close', 'filter', 'unitType', 'priceRange'],
    // The zero is the Arabic-Indic ٠, so the error appears only if the field understands that
    // digit as 0.
    async steps() {
      await fill('minpriceRange', '٠');
      see('priceZeroError');
    },
  },
  {
    route: 'PropertyDetailsScreen',
    in: explore,
    ...member,
    params: { id: known.listings.villa },
    press: ['share', 'viewOnMap', 'dashboard.ownerFlow.showMore', 'scheduleAVisit'],
  },
  {
    route: 'PropertyDetailsScreen',
    who: 'admin',
    params: { id: known.listings.withoutPictures, from: 'PMS' },
  },
  {
    route: 'PropertyDetailsScreen',
    in: 'MarketStack',
    ...stranger,
    title: 'taken off',
    params: { id: known.units.vacant },
    isRefused: true,
    // The platform is expected to turn this request down, which isRefused declares. The stranger
    // must be told that the unit is gone.
    steps: () => see('unitTakenOff'),
  },
  { route: 'FavouriteScreen', in: [...tabs, 'Favourite'], ...member, press: [/^المفضلة, /] },
  {
    route: 'NeighbourhoodsScreen',
    in: explore,
    ...stranger,
    // Loads the communities that the screen lists. The void drops the promise, so before returns
    // nothing to wait for.
    before: () => void store.dispatch(fetchListComplexesAction({})),
    // Pressing a neighbourhood must open the search already narrowed to it: one request for the
    // first page, with 2 as its only location.
    async steps() {
      await press('حدائق الملقا');
      expect(routesInFront()).toContain('SearchPropertyScreen');
      expect(platform.requests('GET /properties?location[0]=2&page=1')).toHaveLength(1);
    },
  },
  { route: 'SearchPropertyScreen', in: explore, ...stranger },
  {
    route: 'PayScreen',
    in: explore,
    ...member,
    params: { unitID: known.units.forSale, deposit: 2000 },
    press: ['uploadTransferReceipt', 'attachImage.takePhoto', 'confirmBooking'],
  },
]);
