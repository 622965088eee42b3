import type { WeekDay } from '@/core/days';
import type { BookingType } from '@/facilities/data/facilities';
import { nameOf, type Person } from '../accounts/records';
import { type Day, daysBetween, type Moment, today, weekDayOf, written } from '../common/days';
import { may } from '../common/rights';
import { Table } from '../common/table';
import { inArabic, inEnglish, type Text } from '../common/words';
import type { Company } from '../company';
import { notify } from '../notifications/records';

/** Since midnight. Those of the night after count on, beyond a whole day. */
type Minutes = number;

export type Span = { from: Minutes; to: Minutes };

export type Facility = {
  id: number;
  community: number;
  name: Text;
  description: Text;
  booking_type: BookingType;
  days: readonly WeekDay[];
  /** Without them it is open all day. */
  hours?: Span;
  reservation_duration: Minutes | null;
  /** Bookings a unit and month. */
  capacity: number | null;
  needsApproval: boolean;
  age: number | null;
  gender: 'both' | 'male' | 'female';
  /** A seeded file's id. An uploaded photo takes its place. */
  image?: number;
};

export const BookingStatus = { waiting: 19, booked: 20, rejected: 21, canceled: 22 } as const;
export type BookingState = keyof typeof BookingStatus;

export type Booking = Span & {
  id: number;
  facility: number;
  unit: number;
  person: number;
  day: Day;
  status: BookingState;
  reason?: Text;
  /** Who has made the last change. */
  changedBy: number;
};

export const facilityRecords = () => ({
  facilities: new Table<Facility>(),
  bookings: new Table<Booking>(),
});

export const step: Minutes = 30;
const wholeDay: Minutes = 24 * 60;

const minutesIn = (time: string): Minutes => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5));

/** "HH:mm:ss" */
export const timeAt = (minutes: Minutes) => new Date(minutes * 60_000).toISOString().slice(11, 19);

/** An end that isn't later than its start, and a start before `opening`, lie after midnight. */
export function spanOf(start: string, end: string, opening: Minutes = 0): Span {
  const from = minutesIn(start) + (minutesIn(start) < opening ? wholeDay : 0);
  return { from, to: from + ((minutesIn(end) - minutesIn(start) + wholeDay) % wholeDay || wholeDay) };
}

export const hoursOf = ({ hours }: Facility): Span => hours ?? { from: 0, to: wholeDay };

export const holdsSlot = ({ status }: Booking) => status === 'waiting' || status === 'booked';

export const isHistory = (booking: Booking) => !holdsSlot(booking) || booking.day < today();

/** The facility is open then, and the time has not begun yet. */
export function isOffered(facility: Facility, day: Day, { from, to }: Span) {
  const hours = hoursOf(facility);
  const now = daysBetween(day, today()) * wholeDay + minutesIn(written(Date.now()).slice(11));
  return (
    facility.booking_type === 'private' &&
    facility.days.includes(weekDayOf(day)) &&
    from >= hours.from &&
    to <= hours.to &&
    to - from <= Number(facility.reservation_duration) &&
    from > now
  );
}

/** The bookings that lie in the way, those of the night before included. */
export const bookingsDuring = ({ bookings }: Company, facility: Facility, day: Day, { from, to }: Span) =>
  bookings.filter(other => {
    const shift = daysBetween(day, other.day) * wholeDay;
    const overlaps = other.from + shift < to && from < other.to + shift;
    return other.facility === facility.id && holdsSlot(other) && overlaps;
  });

/** One after the other from the opening on, each as early as it can be. */
export function freeSlots(company: Company, facility: Facility, day: Day, duration: Minutes) {
  const hours = hoursOf(facility);
  const slots: Span[] = [];
  for (let from = hours.from; from + duration <= hours.to; ) {
    const slot = { from, to: from + duration };
    const isFree =
      isOffered(facility, day, slot) && bookingsDuring(company, facility, day, slot).length === 0;
    if (isFree) slots.push(slot);
    from += isFree ? duration : step;
  }
  return slots;
}

const news: Record<BookingState, Text> = {
  waiting: ['طلب حجز جديد', 'New booking request'],
  booked: ['تم تأكيد الحجز', 'Booking confirmed'],
  rejected: ['تم رفض الحجز', 'Booking rejected'],
  canceled: ['تم إلغاء الحجز', 'Booking canceled'],
};

/** What a resident does is told to those who decide on bookings, and what they decide to the resident. */
export function tellOf(company: Company, booking: Booking, moment?: Moment) {
  const { people, facilities, bookings } = company;
  const resident = people.get(booking.person);
  if (!resident) return;
  const decides = (person: Person) =>
    ['Admins', 'accountAdmins', 'serviceManagers'].includes(person.role) &&
    may(person, 'APPROVED', 'bookings');
  const isOwn = booking.changedBy === resident.id && booking.status !== 'booked';
  const parts = [facilities.require(booking.facility).name, nameOf(resident)];
  notify(
    company,
    isOwn ? people.filter(decides) : [resident],
    {
      notify_type: 'FACILITY_BOOKING',
      title: news[booking.status],
      text: [parts.map(inArabic).join('، باسم '), parts.map(inEnglish).join(', for ')],
      about: [bookings, booking.id],
    },
    moment,
  );
}
