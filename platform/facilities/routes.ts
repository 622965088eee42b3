/*
 * Serves the management side's reads and writes of facilities, with the booking routes mounted on
 * the same app. Reads narrow the company's table to what the caller may view. Writes ask for the
 * right first and then turn the body into a whole facility through facilitySent, so creating and
 * updating take the same fields and the same checks.
 */
import { type Context, Hono } from 'hono';
import { bodyOf, management, ok, recordIn, recordSent, refuseField } from '../common/answers';
import { byName, list, numberAsked } from '../common/lists';
import { allowed } from '../common/rights';
import { isPlaceSeenBy } from '../properties/records';
import { facilityBody } from './bodies';
import { bookingRoutes } from './bookingRoutes';
import { type Facility, spanOf } from './records';
import { facilityView } from './views';

export const facilityRoutes = new Hono().route('/', bookingRoutes);
const routes = facilityRoutes.basePath(management);

/** Residents know the facilities of the communities where they have a unit. */
function isSeen(context: Context) {
  // The rights are worked out once per request; the returned test then runs for each facility.
  const { company } = context.var;
  const isKnown = isPlaceSeenBy(company, allowed(context, 'VIEW', 'facilities'), 'community');
  return ({ community }: Facility) => isKnown(company.communities.require(community));
}

routes.get('/rf/facilities', context => {
  const community = numberAsked(context, 'community_id');
  const facilities = context.var.company.facilities
    .filter(isSeen(context))
    .filter(facility => !community || facility.community === community);
  return list(context, byName(context, facilities), facilityView);
});

routes.get('/rf/facilities/:id', context =>
  ok(context, facilityView(context, recordIn(context, context.var.company.facilities, isSeen(context)))),
);

async function facilitySent(context: Context): Promise<Omit<Facility, 'id'>> {
  const { complex_id, name_ar, name_en, start_time, end_time, approved, ...sent } = await bodyOf(
    context,
    facilityBody,
  );
  if (!complex_id) refuseField('complex_id', ['المجمع مطلوب', 'The community is required']);
  // Times come as a pair or not at all. 19:00 to 02:00 passes, since an end before the start lies
  // past midnight, but 10:00 to 10:00 doesn't.
  if (Boolean(start_time) !== Boolean(end_time) || (start_time && start_time === end_time)) {
    refuseField('end_time', ['ساعات العمل غير صحيحة', 'The working hours are not valid']);
  }
  // The nulls stand before the sent fields, so that a sent value wins and an omitted one is reset
  // on update.
  return {
    capacity: null,
    reservation_duration: null,
    ...sent,
    community: recordSent('complex_id', context.var.company.communities, complex_id).id,
    name: [name_ar, name_en],
    hours: start_time && end_time ? spanOf(start_time, end_time) : undefined,
    needsApproval: approved === 1,
  };
}

routes.post('/rf/facilities', async context => {
  allowed(context, 'CREATE', 'facilities');
  const { id } = context.var.company.facilities.add(await facilitySent(context));
  return ok(context, { id });
});

routes.put('/rf/facilities/:id', async context => {
  allowed(context, 'UPDATE', 'facilities');
  // Changes the record in place. Hours left out arrive as undefined, which Object.assign copies
  // too, so they are cleared.
  const { id } = Object.assign(
    recordIn(context, context.var.company.facilities),
    await facilitySent(context),
  );
  return ok(context, { id });
});

routes.delete('/rf/facilities/:id', context => {
  allowed(context, 'DELETE', 'facilities');
  const { facilities, bookings } = context.var.company;
  const facility = recordIn(context, facilities);
  // The views require a booking's facility, so no booking may outlive it.
  bookings.remove(...bookings.filter(booking => booking.facility === facility.id));
  facilities.remove(facility);
  return ok(context);
});
