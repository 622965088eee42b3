/*
 * Opens a professional's reviews and a tenant's active requests by contact id, and turns to the
 * visitors in the latter.
 */
import { known } from '../../../platform/known';
import { walk } from '../walk';

const { professional, tenant } = known.people;

walk([
  { route: 'RatingAndReviews', who: 'serviceManager', params: { id: professional } },
  { route: 'ContactActiveRequestsList', who: 'admin', params: { id: tenant }, press: ['visitors'] },
]);
