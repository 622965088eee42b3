import { AxiosError, type AxiosResponse } from 'axios';
import { i18n } from '@/localization/i18n';
import { FacilitySchema, facilityBody, facilityDefaultValues } from './facilityForm';
import { hoursOffered, legacyBookingBody } from './legacyBookings';
import { isBookingLimit } from './newBooking';
import { calculateSolidHoursBetween, formatMinutesToReadableTime, parseTimeToHoursAndFormat } from './times';

test.each([
  ['9:30 AM', 9, '09:30:00'],
  ['09:00 PM', 21, '21:00:00'],
  ['12:00 AM', 0, '00:00:00'],
  ['12:00 PM', 12, '12:00:00'],
  ['14:00', 14, '14:00:00'],
])('%s is read as a time of day', (text, hours, formattedTime) => {
  expect(parseTimeToHoursAndFormat(text)).toEqual({ hours, formattedTime });
});

test.each([
  ['9:30 AM', '5:00 PM', 8],
  ['10:00 PM', '2:00 AM', 4],
  ['9:00 AM', '9:30 AM', 0],
  ['', '3:00 AM', 3],
])('from "%s" to %s are %i whole hours', (start, end, hours) => {
  expect(calculateSolidHoursBetween(start, end)).toBe(hours);
});

test('a duration is told in minutes below an hour, and in hours from there on', () => {
  const [minutes, hour, ...more] = [30, 60, 90, 1440].map(formatMinutesToReadableTime);
  expect(minutes).toMatch(/^30 (Mins|دقيقة)$/);
  expect(hour).toMatch(/^1 (Hour|ساعة)$/);
  expect(more.join()).toMatch(/^1\.5 (Hours|ساعات),24 (Hours|ساعات)$/);
  expect(() => formatMinutesToReadableTime(-30)).toThrow('Minutes cannot be negative');
});

describe('the form of a facility', () => {
  const stored = facilityDefaultValues({
    id: 1,
    name_en: 'Court',
    name_ar: 'ملعب',
    days: ['monday', 'sunday'],
    start_time: '09:30:00',
    end_time: '17:00:00',
    reservation_duration: '90',
    capacity: 0,
    approved: '0',
    gender: 'Female',
    images: [],
  });

  test('sends back what was stored, however the platform has written it', () => {
    expect(stored).toMatchObject({
      photo: null,
      hours: 'CUSTOM',
      start_time: '9:30 AM',
      limit: 'NO_CAPACITY',
    });
    expect(facilityBody(stored, 4)).toEqual({
      booking_type: 'private',
      complex_id: 4,
      name_en: 'Court',
      name_ar: 'ملعب',
      description: '',
      days: ['sunday', 'monday'],
      start_time: '09:30:00',
      end_time: '17:00:00',
      reservation_duration: 90,
      capacity: null,
      approved: 0,
      age: null,
      gender: 'female',
    });
  });

  test('takes blanks for no name', () => {
    const { error } = FacilitySchema(i18n.t).safeParse({ ...stored, name_en: ' ', name_ar: '  ' });
    expect(error?.issues.map(({ path }) => path[0])).toEqual(['name_en', 'name_ar']);
  });

  test('neither checks nor sends what is hidden', () => {
    const hidden = { end_time: '9:00 AM', reservation_duration: 0 };
    const values = FacilitySchema(i18n.t).parse({
      ...stored,
      ...hidden,
      booking_type: 'shared',
      hours: 'ALL_DAY',
    });
    const body = facilityBody(values, 4);
    expect(body).toMatchObject({ start_time: null, end_time: null });
    expect(body).not.toHaveProperty('capacity');
    expect(body).not.toHaveProperty('reservation_duration');
  });
});

test.each([
  [417, 'You have reached the booking limit', true],
  [417, 'وصلت إلى حد الحجز', true],
  [417, 'Booking Limit', false],
  [422, 'booking limit', false],
])('an answer %i that says "%s" is the monthly limit: %s', (status, message, isLimit) => {
  const response = { status, data: { message } } as AxiosResponse;
  expect(isBookingLimit(new AxiosError('', '', undefined, undefined, response))).toBe(isLimit);
});

test.each([
  ['08:00:00', '11:00:00', '08 09 10 11'],
  ['08:30:00', '11:00:00', '08 09 10'],
  ['22:00:00', '01:00:00', '22 23 00 01'],
  ['08:00:00', null, ''],
])('a facility open from %s to %s offers the hours "%s"', (start_time, end_time, hours) => {
  expect(hoursOffered({ start_time, end_time }).join(' ')).toBe(hours);
});

test('the last hour of a day ends at 24', () => {
  expect(legacyBookingBody({ hour: '23', day: 'Sunday', date: '2030-01-06' }).end_time).toBe('24:00:00');
});
