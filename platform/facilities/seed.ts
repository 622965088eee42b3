/*
 * Fills a company with facilities and their bookings. The known community gets one facility of
 * each kind under its fixed id, and further communities get two each. Then come 35 days of
 * neighbours' bookings and the tenant's own five, which have fixed ids. The order counts: a
 * booking looks up its facility for the opening hours, and the neighbours are found through leases
 * and units, which must be in the company beforehand.
 */
import { type Day, fromToday, momentOn, today, week } from '../common/days';
import { createDice, inTurn } from '../common/dice';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { addFile } from '../files/records';
import { photos } from '../files/samples';
import { known } from '../known';
import { holdsUnits } from '../leasing/records';
import { type Booking, type BookingState, type Facility, hoursOf, spanOf, tellOf } from './records';

/**
 * Whatever a kind leaves out is filled in by addFacility. The photo is a key of the samples and is
 * taken out before the record is kept.
 */
type Kind = Pick<Facility, 'name' | 'description'> & Partial<Facility> & { photo?: keyof typeof photos };

/**
 * The duration is the longest booking in minutes. Without the const assertion 'private' would
 * widen to string and no longer fit the facility's type.
 */
const bookable = (reservation_duration: number) =>
  ({ booking_type: 'private', reservation_duration }) as const;

/**
 * Keyed by the known facilities, so that a new one there doesn't compile until it has a kind here.
 * The order matters too, as other communities pick from these by turn.
 */
const kinds: Record<keyof typeof known.facilities, Kind> = {
  court: {
    name: ['ملعب البادل', 'Padel Court'],
    description: [
      'ملعب مضاء بأرضية من العشب الصناعي، وتتوفر المضارب والكرات لدى الاستقبال.',
      'A floodlit court with artificial turf. Rackets and balls are at the reception.',
    ],
    ...bookable(120),
    hours: spanOf('15:00', '23:00'),
    age: 12,
  },
  hall: {
    name: ['قاعة المناسبات', 'Events Hall'],
    description: [
      'قاعة تتسع لثمانين ضيفًا، مع مطبخ تحضيري ونظام صوتي.',
      'A hall for eighty guests, with a pantry and a sound system.',
    ],
    ...bookable(240),
    hours: spanOf('10:00', '22:00'),
    capacity: 2,
    needsApproval: true,
    age: 18,
    photo: 'living',
  },
  garden: {
    name: ['حديقة المجمع', 'Community Garden'],
    description: ['مسطحات خضراء وممشى وألعاب للأطفال.', "Lawns, a walking path and a children's playground."],
    photo: 'court',
  },
  pool: {
    name: ['المسبح', 'Swimming Pool'],
    description: ['مسبح مغطى، بإشراف منقذ طوال ساعات العمل.', 'An indoor pool with a lifeguard on duty.'],
    days: week.filter(day => day !== 'sunday'),
    hours: spanOf('06:00', '21:00'),
  },
  ladiesGym: {
    name: ['النادي الرياضي للسيدات', "Ladies' Gym"],
    description: '',
    ...bookable(90),
    hours: spanOf('07:00', '21:00'),
    age: 16,
    gender: 'female',
  },
  meetingRoom: {
    name: ['غرفة الاجتماعات', 'Meeting Room'],
    description: ['تتسع لعشرة أشخاص، وفيها شاشة عرض.', 'Seats ten, and has a screen.'],
    ...bookable(180),
    days: week.slice(0, 5),
    hours: spanOf('08:00', '17:00'),
  },
  terrace: {
    name: ['جلسة السطح', 'Roof Terrace'],
    description: ['جلسة خارجية مع ركن للشواء.', 'Open-air seating with a barbecue corner.'],
    ...bookable(180),
    hours: spanOf('19:00', '02:00'),
    needsApproval: true,
    photo: 'evening',
  },
};

/**
 * The other two states have no entry, which leaves a booking's reason undefined.
 */
const reasons: Partial<Record<BookingState, Text>> = {
  rejected: ['المرفق مغلق للصيانة في هذا الموعد', 'The facility is closed for maintenance at that time'],
  canceled: ['الموعد لا يناسبني', 'I am not available'],
};

/**
 * Counts the table's first community, which the slice below skips, so at most eleven others get
 * facilities.
 */
const communitiesWithFacilities = 12;

export function seedFacilities(company: Company) {
  const dice = createDice('facilities');
  const { facilities, bookings, units } = company;

  // The kind is spread last and so overrides the defaults: the hall's capacity of 2 replaces null,
  // and the garden stays shared and open all week.
  const addFacility = ({ photo, ...kind }: Kind, community: number, id?: number) =>
    facilities.add({
      id,
      community,
      booking_type: 'shared',
      days: week,
      reservation_duration: null,
      capacity: null,
      needsApproval: false,
      age: null,
      gender: 'both',
      image: photo && addFile(company, photos[photo]).id,
      ...kind,
    });

  for (const [key, id] of Object.entries(known.facilities)) {
    addFacility(kinds[key as keyof typeof kinds], known.community, id);
  }
  for (const { id } of company.communities.all().slice(1, communitiesWithFacilities)) {
    // Turns two apart in a list of seven kinds give a community two different facilities.
    for (const turn of [id, id + 2]) addFacility(inTurn(Object.values(kinds), turn), id);
  }

  type Resident = Pick<Booking, 'person' | 'unit'>;

  /** An hour, so many hours after the opening. */
  function bookingOf(resident: Resident, id: number, day: Day, hour: number, status: BookingState) {
    const facility = facilities.require(id);
    // Counted in minutes from midnight: the court opens at 15:00, or 900, so hour 4 starts at 1140
    // and ends at 1200, which is 19:00 to 20:00.
    const from = hoursOf(facility).from + hour * 60;
    // Only staff can have booked or rejected where approval is needed; waiting and canceled are
    // the resident's own doing.
    const isDecided = facility.needsApproval && (status === 'booked' || status === 'rejected');
    return {
      ...resident,
      facility: id,
      day,
      from,
      to: from + 60,
      status,
      reason: reasons[status],
      changedBy: isDecided ? known.people.serviceManager : resident.person,
    };
  }

  const { court, hall, terrace } = known.facilities;
  const tenant = { person: known.people.tenant, unit: known.units.home };
  // The key of the fixed id, the facility, the days from today and the state.
  const story = [
    ['past', court, -9, 'booked'],
    ['canceled', court, -4, 'canceled'],
    ['rejected', hall, -2, 'rejected'],
    ['booked', court, 2, 'booked'],
    ['waiting', terrace, 5, 'waiting'],
  ] as const;

  // The neighbours have the first hours of each day, and the tenant a later one.
  const neighbours = company.leases
    .filter(lease => holdsUnits(lease) && lease.tenant > known.people.formerTenant)
    .flatMap(({ tenant, units: [unit] }) =>
      unit && units.get(unit)?.community === known.community ? { person: tenant, unit } : [],
    );
  // One booking a day, from twenty days ago to two weeks ahead. Adding 20 makes the turns start at
  // 0.
  for (let days = -20; days <= 14; days += 1) {
    const day = fromToday(days);
    const facility = inTurn([court, hall, terrace], days + 20);
    const { needsApproval } = facilities.require(facility);
    // Later bookings that need approval wait, save on days divisible by four: five days ahead
    // waits, eight days ahead is booked. The court needs none, so it is booked at once.
    const usual = needsApproval && day > today() && days % 4 !== 0 ? 'waiting' : 'booked';
    const ended = needsApproval ? 'rejected' : 'canceled';
    const status = days < 0 && dice.chance(25) ? ended : usual;
    // Starting two hours after opening at the latest, these are over before the tenant's, which
    // start after four.
    bookings.add(bookingOf(inTurn(neighbours, days + 20), facility, day, dice.between(0, 2), status));
  }

  for (const [key, facility, days, status] of story) {
    const booking = bookingOf(tenant, facility, fromToday(days), 4, status);
    // The day before the booking, or yesterday for one still to come: -9 gives -10, and 5 gives
    // -1. No message is dated ahead.
    const moment = momentOn(fromToday(Math.min(days, 0) - 1), dice.share());
    tellOf(company, bookings.add({ ...booking, id: known.bookings[key] }), moment);
  }
}
