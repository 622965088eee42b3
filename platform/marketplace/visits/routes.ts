/*
 * Lets members book, move, list and cancel visits to units, and lets the staff set the visiting
 * hours. The older paths call the same visits bookings and differ in the shapes they take and
 * give. Whether new or moved, a visit has to pass freeSlot before anything is written, and only a
 * visit that is still scheduled can be moved or canceled. Days and times are kept as text of fixed
 * width, so they can be compared as strings.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { capitalizeFirstLetter } from '@/core/format';
import type { MarketVisitRecord } from '@/marketplace/data/visits';
import { api, bodyOf, management, ok, recordIn, refuse, refuseField } from '../../common/answers';
import { weekDayOf, written } from '../../common/days';
import { list, numberAsked, pageOf, searched } from '../../common/lists';
import { positionView } from '../../common/positions';
import { allowed, signedIn, userOf } from '../../common/rights';
import { languageOf, named, say } from '../../common/words';
import type { Company } from '../../company';
import { filesView } from '../../files/views';
import { memberOf, signedInMember } from '../accounts/records';
import { announce, type Visit, visitStatuses, weekDays } from './records';

export const marketVisitRoutes = new Hono();
const routes = marketVisitRoutes.basePath(`${management}/marketplace`);
const older = marketVisitRoutes.basePath(`${api}/bookings`);

/**
 * Hours, minutes and seconds with no fractions. The comparisons in freeSlot rely on this:
 * "09:30:00" sorts before "10:00:00" only because each part has two digits.
 */
const time = z.iso.time({ precision: 0 });

const visitBody = z.object({ rf_unit_id: z.int(), day: z.iso.date(), time, user_id: z.int() });

/**
 * The older paths send the day first. Reversing the parts turns DD-MM-YYYY into YYYY-MM-DD, and
 * only then is it checked as a date.
 */
const bookingBody = z.object({
  day: z
    .string()
    .transform(day => day.split('-').reverse().join('-'))
    .pipe(z.iso.date()),
  time,
  message: z.string(),
  property_id: z.int(),
});

/**
 * The days have to be spelled as in weekDays, with a capital, because freeSlot looks them up by
 * that spelling. Either time may be null.
 */
const hoursBody = z.object({
  is_all_day: z.literal([0, 1]),
  days: z.array(z.enum(weekDays)),
  start_time: time.nullable(),
  end_time: time.nullable(),
});

function placeOf({ units, communities, buildings }: Company, visit: Visit) {
  // The unit may be gone while the visit remains. The community and the building are then looked
  // up with undefined.
  const unit = units.get(visit.unit);
  return { unit, community: communities.get(unit?.community), building: buildings.get(unit?.building) };
}

/**
 * The text has no time zone, so it is read and written in the same one and the hour on the wall
 * stays as booked. The Arabic locale is told to use Latin digits.
 */
const inWords = (context: Context, { day, time }: Visit) =>
  new Date(`${day}T${time}`).toLocaleString(languageOf(context) === 'ar' ? 'ar-u-nu-latn' : 'en-GB', {
    day: 'numeric',
    month: 'long',
    year: 'numeric',
    hour: 'numeric',
    minute: '2-digit',
    hourCycle: 'h12',
  });

function visitView(context: Context, visit: Visit): MarketVisitRecord {
  const { unit, community, building } = placeOf(context.var.company, visit);
  // One stored reason serves both endings. The status decides which of the two fields carries it,
  // and the other is null.
  const reason = visit.reason && say(context, visit.reason);
  return {
    id: visit.id,
    status: named(context, visitStatuses[visit.status]),
    community: community && named(context, community),
    building: building && named(context, building),
    unit: unit && {
      ...named(context, unit),
      photos: filesView(context, unit.photos),
      map: positionView(context, unit.map),
    },
    date_time: inWords(context, visit),
    canceled_reason: visit.status === 'canceled' ? reason : null,
    rejected_reason: visit.status === 'rejected' ? reason : null,
  };
}

type Slot = Pick<Visit, 'unit' | 'day' | 'time'>;

/** The slot, if the unit can be visited then. A visit that is moved doesn't stand in its own way. */
function freeSlot({ units, marketVisits, visitingHours: hours }: Company, slot: Slot, moved?: Visit) {
  // Each check ends the request when it fails, so the later ones can count on the earlier. Nothing
  // is changed here, which lets callers run it before they write.
  const { unit, day, time } = slot;
  if (!units.get(unit)?.listing) {
    refuseField('rf_unit_id', ['هذه الوحدة لم تعد معروضة', 'This unit is no longer on offer']);
  }
  // Compared as text, with day before time. A slot equal to the present moment counts as passed.
  if (`${day} ${time}` <= written(Date.now()))
    refuseField('time', ['هذا الموعد قد مضى', 'This time has passed']);
  // Without saved hours no day is open, so every visit is refused. Past this line `hours` is known
  // to exist.
  if (!hours?.days.includes(capitalizeFirstLetter(weekDayOf(day)))) {
    refuseField('day', ['لا نستقبل الزيارات في هذا اليوم', 'There are no visits on this day']);
  }
  // Both ends are open to visits: with hours from 09:00:00 to 17:00:00, a visit at 17:00:00 is
  // accepted. A null end sets no limit, because the time is then compared with itself.
  if (!hours.is_all_day && (time < (hours.start_time ?? time) || time > (hours.end_time ?? time))) {
    refuseField('time', ['هذا الوقت خارج ساعات الزيارة', 'This time is outside the visiting hours']);
  }
  // Only scheduled visits hold a slot, so canceling one frees it. The clash is on the exact time:
  // visits at 10:00:00 and 10:15:00 to the same unit can both stand.
  const others = marketVisits.filter(visit => visit !== moved && visit.status === 'scheduled');
  if (others.some(visit => visit.unit === unit && visit.day === day && visit.time === time)) {
    refuseField('time', ['هذا الموعد محجوز، اختر موعدًا آخر', 'This time is taken, please choose another']);
  }
  return slot;
}

function schedule(context: Context, member: number, slot: Slot) {
  const { company } = context.var;
  // freeSlot runs before the visit is added, so a refused slot leaves no record and no message.
  const visit = company.marketVisits.add({ ...freeSlot(company, slot), member, status: 'scheduled' });
  // No person is passed as the doer, so no one among the staff is left out of the message.
  announce(company, visit);
  return ok(context, visitView(context, visit));
}

/** The newest first. */
function ownVisits(context: Context) {
  const { id } = signedInMember(context);
  return context.var.company.marketVisits.filter(({ member }) => member === id).reverse();
}

function ownVisit(context: Context) {
  const { id } = signedInMember(context);
  // The condition limits the search to the member's own visits, so an id of somebody else's visit
  // isn't found.
  return recordIn(context, context.var.company.marketVisits, ({ member }) => member === id);
}

/** The staff of the marketplace are led to any visit by their messages, and have the member's screen there. */
function visitInReach(context: Context) {
  // Without a staff user this falls back to the member's own visits. A staff user needs the right
  // to view the marketplace and can then reach any visit.
  if (!userOf(context)) return ownVisit(context);
  allowed(context, 'VIEW', 'marketPlaces');
  return recordIn(context, context.var.company.marketVisits);
}

/**
 * Hands the visit back so that it can wrap a lookup. Canceled, completed and rejected visits are
 * final for the routes that use it.
 */
const stillScheduled = (visit: Visit) =>
  visit.status === 'scheduled'
    ? visit
    : refuse(422, ['هذه الزيارة لم تعد مجدولة', 'This visit is no longer scheduled']);

routes.post('/visits', async context => {
  const { id } = signedInMember(context);
  const { rf_unit_id, user_id, ...when } = await bodyOf(context, visitBody);
  // The sender's id comes from the sign-in. The one in the body only has to agree with it and is
  // never used to choose the member.
  if (user_id !== id) refuseField('user_id', 'The user id is not that of the token.');
  return schedule(context, id, { unit: rf_unit_id, ...when });
});

routes.get('/visits', context => {
  const status = numberAsked(context, 'status_id');
  // A status that is missing or 0 lets all visits through.
  const visits = ownVisits(context).filter(visit => !status || visitStatuses[visit.status].id === status);
  // The search covers the visit's number and the names of its unit, community and building, those
  // that can't be found being undefined.
  const textsOf = (visit: Visit) => [
    String(visit.id),
    ...Object.values(placeOf(context.var.company, visit)).map(place => place?.name),
  ];
  return list(context, searched(context, visits, textsOf), visitView);
});

routes.get('/visits/:id', context => ok(context, visitView(context, visitInReach(context))));

routes.post('/visits/canceled/:id', async context => {
  const visit = stillScheduled(visitInReach(context));
  // The reason must hold at least one character that isn't white space, so blanks alone are
  // refused.
  const { reason } = await bodyOf(context, z.object({ reason: z.string().regex(/\S/) }));
  // Object.assign changes the stored visit itself, so there is nothing to save afterwards, and the
  // slot is free again at once.
  const canceled = Object.assign(visit, { status: 'canceled', reason } as const);
  // A staff user who cancels is passed along and gets no message about it. When the member
  // cancels, this is undefined and all the staff concerned hear of it.
  announce(context.var.company, canceled, Date.now(), userOf(context));
  return ok(context);
});

routes.get('/admin/settings/visits', context => {
  // Members may read the hours as they are. Anyone else has to be signed in.
  if (!memberOf(context)) signedIn(context);
  return ok(context, context.var.company.visitingHours);
});

routes.post('/admin/settings/visits/store', async context => {
  allowed(context, 'UPDATE', 'marketPlaces');
  // Replaces the hours as a whole. Visits booked under the former hours aren't checked again.
  context.var.company.visitingHours = await bodyOf(context, hoursBody);
  return ok(context);
});

// The older paths know the same visits as bookings.

const bookingView = ({ id, unit, day, time }: Visit) => ({
  id,
  property_id: unit,
  booking_date: `${day} ${time}`,
});

async function slotSent(context: Context) {
  const { property_id, day, time } = await bodyOf(context, bookingBody);
  return { unit: property_id, day, time };
}

older.get('/settings/show', context => {
  const hours = context.var.company.visitingHours;
  // Days open all day are sent with fixed times in a copy, so the stored hours keep their own.
  // Before any hours are saved the answer is null.
  return ok(context, hours?.is_all_day ? { ...hours, start_time: '00:00', end_time: '23:00' } : hours);
});

older.get('/', context => {
  // Only "history" asks for visits that are over in some way. Any other type, or none, gives those
  // still scheduled.
  const isHistory = context.req.query('type') === 'history';
  const { rows, paging } = pageOf(
    context,
    ownVisits(context).filter(({ status }) => (status !== 'scheduled') === isHistory),
  );
  return ok(context, { list: rows.map(bookingView), paginator: paging });
});

// The pattern takes digits only, so other words after /bookings, such as "properties", don't reach
// this route.
older.get('/:id{[0-9]+}', context => ok(context, bookingView(ownVisit(context))));

older.post('/', async context => schedule(context, signedInMember(context).id, await slotSent(context)));

older.put('/:id{[0-9]+}', async context => {
  const visit = stillScheduled(ownVisit(context));
  // The visit is passed as the one being moved, so keeping its present time isn't a clash.
  // freeSlot finishes before the assignment starts, so a refused move leaves the visit as it was.
  // The id, member and status stay, and no message is sent.
  Object.assign(visit, freeSlot(context.var.company, await slotSent(context), visit));
  return ok(context);
});
