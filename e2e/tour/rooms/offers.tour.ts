/*
 * Takes the offer screens through redeeming, deleting, creating and editing, with one row for each
 * visit. `walk` makes two tests of a row, one with whole records and one with nulls. The ids from
 * `known.offers` decide which kind of offer a visit meets.
 */
import { known } from '../../../platform/known';
import { press, read, see } from '../hands';
import { walk } from '../walk';

const { withCode, withQrCode, redeemed } = known.offers;

walk([
  { route: 'OffersTab', who: 'owner' },
  { route: 'Offers', in: 'dashboardTab', who: 'admin' },
  {
    route: 'OfferDetails',
    who: 'tenant',
    title: 'a code',
    params: { id: withCode },
    press: ['redeemOffer'],
    // Looked for after `redeemOffer` has been pressed, and with whole records only.
    steps: () => see('CLEAN20'),
  },
  {
    route: 'OfferDetails',
    who: 'owner',
    title: 'a QR code',
    params: { id: withQrCode },
    press: ['redeemOffer'],
    steps: () => press('done'),
  },
  {
    route: 'OfferDetails',
    who: 'admin',
    title: 'its deletion',
    params: { id: redeemed },
    press: ['offers.deleteOffer', 'common.yes'],
  },
  {
    route: 'ViewRedeemers',
    who: 'admin',
    // A function, because the offer can be read only once the visit has signed the admin in.
    params: async () => ({ offer: await read(`/offers/${redeemed}`) }),
  },
  {
    route: 'CreateOffer',
    who: 'marketingManager',
    press: ['newAnnouncement.owner', 'common.uploadPhoto', 'attachImage.takePhoto', 'createOffer.publish'],
  },
  { route: 'EditOffer', who: 'marketingManager', params: { id: withCode }, press: ['common.save'] },
  { route: 'SelectProperty', who: 'marketingManager', params: { name: 'BUILDING', onSelect() {} } },
]);
