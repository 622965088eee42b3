/*
 * Checks where freeSlots lets a booking start, on one company that both tests share. The terrace
 * serves as the example: it is open from 19:00 to 02:00, for 180 minutes at most.
 */
import { fromToday } from '../common/days';
import { createCompany } from '../company';
import { known } from '../known';
import { type Booking, freeSlots, spanOf, timeAt } from './records';

/**
 * Seeded bookings end 14 days ahead, so this day starts out empty.
 */
const day = fromToday(40);
const company = createCompany();
const terrace = company.facilities.require(known.facilities.terrace);

const starts = (duration: number, on = day, facility = terrace) =>
  freeSlots(company, facility, on, duration)
    .map(({ from }) => timeAt(from).slice(0, 5))
    .join(' ');

/**
 * Borrows the terrace, person and unit of a seeded booking. Passing the opening time places 00:30
 * after midnight of the same night.
 */
const book = (start: string, end: string, status: Booking['status']) =>
  company.bookings.add({
    ...company.bookings.require(known.bookings.waiting),
    id: undefined,
    day,
    ...spanOf(start, end, terrace.hours?.from),
    status,
  });

// The canceled hour blocks nothing; after 23:30 the next free hour starts at 01:00.
test('slots run past midnight, and make way for the bookings that still hold', () => {
  expect(starts(120)).toBe('19:00 21:00 23:00');
  book('19:00', '19:30', 'waiting');
  book('21:00', '22:00', 'canceled');
  book('00:30', '01:00', 'booked');
  expect(starts(60)).toBe('19:30 20:30 21:30 22:30 23:30 01:00');
  // With other hours, the night's booking lies in the next day's way.
  expect(starts(30, fromToday(41), { ...terrace, hours: spanOf('00:00', '01:30') })).toBe('00:00 01:00');
});

test('there is none on a closed day, in the past, or longer than the longest booking', () => {
  expect([starts(60, day, { ...terrace, days: [] }), starts(60, fromToday(-2)), starts(210)]).toEqual([
    '',
    '',
    '',
  ]);
});
