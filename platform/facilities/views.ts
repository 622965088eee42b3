/*
 * Turns stored facilities and bookings into the records that the client reads, with texts put
 * through the request's context. Minutes become clock times in spanView, for opening hours and
 * bookings alike. A booking's view holds the whole view of its facility, while the legacy one
 * builds a smaller record of its own. People, units and communities may be missing, but a
 * booking's facility must exist.
 */
import type { Context } from 'hono';
import { capitalizeFirstLetter } from '@/core/format';
import type { FacilityBookingRecord } from '@/facilities/data/bookings';
import type { FacilityRecord } from '@/facilities/data/facilities';
import type { LegacyBookingRecord } from '@/facilities/data/legacyBookings';
import { nameOf } from '../accounts/records';
import { weekDayOf } from '../common/days';
import { bothNames, named, say, type Text } from '../common/words';
import { attachedTo } from '../files/records';
import { fileView } from '../files/views';
import {
  type Booking,
  type BookingState,
  BookingStatus,
  type Facility,
  hoursOf,
  type Span,
  timeAt,
} from './records';

/**
 * Takes anything with a from and a to, so a whole booking can be passed and just its times come
 * out.
 */
export const spanView = ({ from, to }: Span) => ({ start_time: timeAt(from), end_time: timeAt(to) });

/**
 * The picture attached last wins over the image that the facility was created with.
 */
const photoView = (context: Context, { id, image }: Facility) =>
  fileView(context, attachedTo(context.var.company, 'facilities', id).at(-1) ?? image);

export function facilityView(context: Context, facility: Facility): FacilityRecord {
  // Hours may be undefined and then show as two nulls. Approval goes out as 0 or 1, the form in
  // which facilitySent takes it back. The days are copied, since seeded facilities share one week
  // array.
  const { booking_type, reservation_duration, capacity, age, gender, hours } = facility;
  const community = context.var.company.communities.get(facility.community);
  return {
    ...named(context, facility),
    ...bothNames(facility.name),
    description: say(context, facility.description) || null,
    booking_type,
    days: [...facility.days],
    ...(hours ? spanView(hours) : { start_time: null, end_time: null }),
    reservation_duration,
    capacity,
    approved: Number(facility.needsApproval),
    age,
    gender,
    images: photoView(context, facility) ?? [],
    community: community && named(context, community),
  };
}

/**
 * A new booking state doesn't compile until it is named here.
 */
const statusNames: Record<BookingState, Text> = {
  waiting: ['قيد المراجعة', 'Waiting'],
  booked: ['محجوز', 'Booked'],
  rejected: ['مرفوض', 'Rejected'],
  canceled: ['ملغي', 'Canceled'],
};

function userView(context: Context, id: number) {
  const person = context.var.company.people.get(id);
  // Numbers are stored without their leading zero: 50 at the start becomes 050.
  return person && { name: say(context, nameOf(person)), phone_number: `0${person.phone_number}` };
}

export function bookingView(context: Context, booking: Booking): FacilityBookingRecord {
  const { facilities, units, buildings, communities } = context.var.company;
  const unit = units.get(booking.unit);
  // A missing building or community gives null instead of failing the whole booking.
  const nameIn = (record?: { name: Text }) => (record ? say(context, record.name) : null);
  return {
    id: booking.id,
    booking_date: `${booking.day}T00:00:00.000000Z`,
    ...spanView(booking),
    facility: facilityView(context, facilities.require(booking.facility)),
    unit: unit && {
      name: nameIn(unit),
      building_name: nameIn(buildings.get(unit.building)),
      community_name: nameIn(communities.get(unit.community)),
    },
    user: userView(context, booking.person),
    status: {
      status: named(context, { id: BookingStatus[booking.status], name: statusNames[booking.status] }),
      reason: say(context, booking.reason ?? ''),
      user: userView(context, booking.changedBy),
    },
  };
}

/**
 * Opening times go through hoursOf, which returns a span for a facility without hours too, so they
 * need no null case as in facilityView. Weekdays are capitalized here, unlike there.
 */
export function legacyBookingView(context: Context, booking: Booking): LegacyBookingRecord {
  const facility = context.var.company.facilities.require(booking.facility);
  return {
    id: booking.id,
    facility_id: {
      ...named(context, facility),
      ...spanView(hoursOf(facility)),
      days: facility.days.map(day => capitalizeFirstLetter(day)),
      category: { name: say(context, ['مرافق المجمع', 'Community facilities']) },
    },
    image: photoView(context, facility),
    start_time: timeAt(booking.from),
    booking_date: `${booking.day} ${timeAt(booking.from)}`,
    day: capitalizeFirstLetter(weekDayOf(booking.day)),
  };
}
