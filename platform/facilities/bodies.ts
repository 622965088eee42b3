/*
 * Describes the request bodies and queries for facilities and bookings as zod schemas, which check
 * the form of the input and turn some texts into numbers or dates. Whether a slot is free or a
 * person may book is not decided here.
 */
import { z } from 'zod';
import { id } from '../common/answers';
import { week } from '../common/days';
import { step } from './records';

// What the application sends, field by field. Nothing else is taken.

const time = z.string().regex(/^([01]\d|2[0-3]):[0-5]\d:00$/);
/**
 * In minutes and in steps of 30: 30, 60 and so on up to 1440, a whole day. 45 is refused.
 */
const duration = z.int().positive().max(1440).multipleOf(step);

const facility = {
  complex_id: id.optional(),
  name_en: z.string().min(1),
  name_ar: z.string().min(1),
  description: z.string(),
  days: z.array(z.enum(week)).min(1),
  start_time: time.nullable(),
  end_time: time.nullable(),
  approved: z.literal([0, 1]),
  age: z.union([z.int().nonnegative(), z.string().regex(/^\d+$/).transform(Number)]).nullable(),
  gender: z.enum(['both', 'male', 'female']),
};

/**
 * booking_type picks the variant. As the objects are strict, a shared facility sent with a
 * capacity or a duration is refused, not trimmed.
 */
export const facilityBody = z.discriminatedUnion('booking_type', [
  z.strictObject({ ...facility, booking_type: z.literal('shared') }),
  z.strictObject({
    ...facility,
    booking_type: z.literal('private'),
    capacity: id.nullable(),
    reservation_duration: duration,
  }),
]);

export const slotsQuery = z.strictObject({
  facility_Id: z.coerce.number().pipe(id),
  booking_date: z.iso.date(),
  duration: z.coerce.number().pipe(duration),
});

export const bookingBody = z.strictObject({
  facility_id: id,
  start_time: time,
  end_time: time,
  booking_date: z.iso.date(),
  property_id: id,
});

export const approvalBody = z.strictObject({ booking_id: id });
export const reasonBody = z.strictObject({ booking_id: id, reason: z.string().min(1) });

/**
 * The date comes with an hour behind it: "2030-01-05 14:00:00" is cut to its first ten characters,
 * then checked as a date. An end of 24:00:00 is allowed here because `time` stops at 23:59:00.
 */
export const legacyBookingBody = z.strictObject({
  facility_id: id,
  user_id: id,
  day: z.string().regex(/^[A-Z][a-z]+day$/),
  booking_date: z
    .string()
    .regex(/^\S+ \d\d:00:00$/)
    .transform(text => text.slice(0, 10))
    .pipe(z.iso.date()),
  start_time: time,
  end_time: z.union([time, z.literal('24:00:00')]),
});
