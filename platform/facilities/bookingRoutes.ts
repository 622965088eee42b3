/*
 * Lets residents and staff see, make, move and decide on bookings, over newer paths and older ones
 * that work on the same table. New and moved bookings alike pass through book, which runs every
 * check before it stores anything. Approving, rejecting and canceling share one handler,
 * registered once for each status. Whatever changes a booking then calls tellOf, which reads the
 * stored status and changedBy to choose whom to notify, so both must be set before.
 */
import { type Context, Hono } from 'hono';
import { isResident, nameOf, type Person } from '../accounts/records';
import {
  bodyOf,
  checked,
  management,
  ok,
  recordIn,
  recordSent,
  refuse,
  refuseField,
} from '../common/answers';
import { addMonths, type Day, today, weekDayOf } from '../common/days';
import { flagAsked, list, numbersAsked, searched, sorted } from '../common/lists';
import { allowed } from '../common/rights';
import type { Text } from '../common/words';
import { unitsSeenBy } from '../properties/records';
import { approvalBody, bookingBody, legacyBookingBody, reasonBody, slotsQuery } from './bodies';
import {
  type Booking,
  BookingStatus,
  bookingsDuring,
  type Facility,
  freeSlots,
  holdsSlot,
  hoursOf,
  isHistory,
  isOffered,
  spanOf,
  tellOf,
} from './records';
import { bookingView, legacyBookingView, spanView } from './views';

export const bookingRoutes = new Hono();
const routes = bookingRoutes.basePath(management);

/**
 * Staff see every booking, a resident only those in his own name. It returns a predicate, which
 * serves as a filter, as a condition for recordIn and as a direct check.
 */
const isSeenBy = (person: Person) => (booking: Booking) =>
  !isResident(person) || booking.person === person.id;

/**
 * The argument allowed(...) is evaluated before recordIn runs, so the right is checked before the
 * booking is looked up.
 */
const bookingIn = (context: Context) =>
  recordIn(context, context.var.company.bookings, isSeenBy(allowed(context, 'VIEW', 'bookings')));

routes.get('/rf/bookings', context => {
  const { bookings, facilities, people } = context.var.company;
  const history = flagAsked(context, 'history');
  const statuses = numbersAsked(context, 'status');
  // A filter that was not asked for lets everything through. history has three cases: true, false
  // and undefined for both kinds. Statuses are asked by number, so the stored word is translated
  // first: "waiting" counts as 19.
  const asked = bookings
    .filter(isSeenBy(allowed(context, 'VIEW', 'bookings')))
    .filter(booking => history === undefined || history === isHistory(booking))
    .filter(({ status }) => !statuses || statuses.includes(BookingStatus[status]));
  const found = searched(context, asked, ({ id, facility, person }) => {
    const resident = people.get(person);
    return [String(id), facilities.require(facility).name, resident && nameOf(resident)];
  });
  return list(context, sorted(context, found), bookingView);
});

routes.get('/rf/bookings/avliable/slot', context => {
  allowed(context, 'VIEW', 'bookings');
  const { company } = context.var;
  const { facility_Id, booking_date, duration } = checked(slotsQuery, context.req.query());
  const facility = recordSent('facility_Id', company.facilities, facility_Id);
  return context.json(freeSlots(company, facility, booking_date, duration).map(spanView));
});

routes.get('/rf/bookings/:id', context => ok(context, bookingView(context, bookingIn(context))));

function checkAdmission({ age, gender }: Facility, person: Person) {
  if (gender !== 'both' && gender !== person.gender) {
    refuse(
      422,
      gender === 'male'
        ? ['هذا المرفق للرجال فقط', 'This facility is for men only']
        : ['هذا المرفق للسيدات فقط', 'This facility is for women only'],
    );
  }
  // For an age of 18 the limit lies 216 months back: who turns 18 today is admitted, who does so
  // tomorrow is not. A missing birth date counts as today and so fails any limit above 0. An age
  // of null or 0 sets no limit.
  if (age && (person.georgian_birthdate || today()) > addMonths(today(), -12 * age)) {
    refuse(422, ['عمرك أقل من الحد العمري لهذا المرفق', 'You are under the age limit of this facility']);
  }
}

type Wish = {
  facility_id: number;
  booking_date: Day;
  start_time: string;
  end_time: string;
  property_id?: number;
};

/** Makes a booking, or moves an old one, if the slot is free and the unit has bookings left that month. */
function book(context: Context, wish: Wish, old?: Booking) {
  // There is no await in this function, so no other request can take the slot between the checks
  // and the add.
  const person = allowed(context, 'CREATE', 'bookings');
  const { company } = context.var;
  const { booking_date: day, property_id = old?.unit } = wish;
  const facility = recordSent('facility_id', company.facilities, wish.facility_id);
  // The unit must be one the person sees and lie in the facility's community. Without a
  // property_id the id is compared with itself, so the first such unit is taken; a booking being
  // moved brings its old unit instead.
  const unit =
    unitsSeenBy(company, person).find(
      ({ id, community }) => community === facility.community && id === (property_id ?? id),
    ) ??
    refuseField('property_id', ['ليست لك وحدة في هذا المجمع', 'You have no such unit in this community']);
  checkAdmission(facility, person);

  // The opening decides to which night an early hour belongs. For a facility open from 18:00
  // (1080), 01:00 to 02:00 lies after midnight and becomes 1500 to 1560, still counted on the day
  // of the opening.
  const span = spanOf(wish.start_time, wish.end_time, hoursOf(facility).from);
  if (!isOffered(facility, day, span)) {
    refuse(422, ['المرفق غير متاح في هذا الوقت', 'The facility is not available at this time']);
  }
  // The booking being moved doesn't stand in its own way, so it may shift to a time that overlaps
  // its old one.
  if (bookingsDuring(company, facility, day, span).some(other => other !== old)) {
    refuse(409, ['هذا الموعد محجوز، يرجى اختيار موعد آخر', 'This time is taken, please choose another']);
  }
  // Counts the unit's waiting and booked entries for this facility in the month of the booked day,
  // matched by the "yyyy-mm" start of the date. Rejected and canceled ones free their place. With
  // a capacity of 4, the fifth booking is refused; null means no limit.
  const ofMonth = company.bookings
    .filter(other => other !== old && other.facility === facility.id && other.unit === unit.id)
    .filter(other => holdsSlot(other) && other.day.startsWith(day.slice(0, 7)));
  if (facility.capacity && ofMonth.length >= facility.capacity) {
    refuse(417, ['لقد وصلت إلى حد الحجز الشهري', 'You have reached the monthly booking limit']);
  }

  // A move passes the old id and keeps the old person, while changedBy names whoever asks now. The
  // status starts afresh, so a moved booking needs approval again where the facility asks for it.
  const booking = company.bookings.add({
    id: old?.id,
    facility: facility.id,
    unit: unit.id,
    person: old?.person ?? person.id,
    day,
    ...span,
    status: facility.needsApproval ? 'waiting' : 'booked',
    changedBy: person.id,
  });
  tellOf(company, booking);
  return ok(context, { id: booking.id }, ['تم إرسال الحجز', 'The booking has been sent']);
}

routes.post('/rf/bookings', async context => book(context, await bodyOf(context, bookingBody)));

/**
 * The first word is both the end of the path and the status that is stored, so it has to be a
 * BookingState.
 */
const changes = [
  ['booked', 'APPROVED', ['تم قبول الحجز', 'The booking has been approved']],
  ['rejected', 'REJECT', ['تم رفض الحجز', 'The booking has been rejected']],
  ['canceled', 'CANCEL', ['تم إلغاء الحجز', 'The booking has been canceled']],
] as const;

const decided: Text = ['تغيّرت حالة هذا الحجز', 'The status of this booking has changed'];

for (const [status, right, done] of changes) {
  routes.post(`/rf/bookings/change-status/${status}`, async context => {
    const person = allowed(context, right, 'bookings');
    const { company } = context.var;
    // `why` holds the reason, or nothing for an approval, and is merged into the booking below.
    const { booking_id, ...why } = await bodyOf(context, status === 'booked' ? approvalBody : reasonBody);
    const booking = recordSent('booking_id', company.bookings, booking_id);
    if (!isSeenBy(person)(booking)) refuse(403, ['هذا الحجز ليس لك', 'This booking is not yours']);
    // A cancellation is possible while the booking is waiting or booked; an approval or rejection
    // only while it waits. A second decision therefore gets a 409 and doesn't overwrite the first.
    if (status === 'canceled' ? !holdsSlot(booking) : booking.status !== 'waiting') refuse(409, decided);
    // Object.assign changes the stored booking and returns it, so tellOf already sees the new
    // status and who set it.
    tellOf(company, Object.assign(booking, { ...why, status, changedBy: person.id }));
    return ok(context, null, done);
  });
}

// The older paths, to the same bookings

routes.get('/bookings/action/get-user-booking', context => {
  // Narrower than isSeenBy: staff, too, get only the bookings in their own name here.
  const { id } = allowed(context, 'VIEW', 'bookings');
  const own = context.var.company.bookings.filter(({ person }) => person === id);
  return list(context, sorted(context, own), legacyBookingView);
});

routes.get('/bookings/:id', context => ok(context, legacyBookingView(context, bookingIn(context))));

/**
 * Reads the older body and returns what book needs. user_id and day repeat what the session and
 * the date already say, so they are compared and then dropped. No property_id is among the fields,
 * which leaves the choice of the unit to book.
 */
async function hourSent(context: Context) {
  const { id } = allowed(context, 'CREATE', 'bookings');
  const { user_id, day, ...wish } = await bodyOf(context, legacyBookingBody);
  if (user_id !== id) refuseField('user_id', 'The user is not the one who asks.');
  if (day.toLowerCase() !== weekDayOf(wish.booking_date))
    refuseField('day', 'The day is not that of the date.');
  return wish;
}

routes.post('/bookings', async context => book(context, await hourSent(context)));

routes.patch('/bookings/:id', async context => {
  const booking = bookingIn(context);
  // Only a booking that still holds its slot can be moved; a rejected or canceled one is not
  // revived this way.
  if (!holdsSlot(booking)) refuse(409, decided);
  return book(context, await hourSent(context), booking);
});
