import { languageReady } from '@/localization/i18n';
import { formatDate, formatWallClock } from './dates';

beforeAll(() => languageReady);

test.each([
  [0, '12:30 ص'],
  [11, '11:30 ص'],
  [12, '12:30 م'],
  [13, '01:30 م'],
])('half past %i is %s in Arabic', (hour, text) =>
  expect(formatDate(new Date(2026, 2, 5, hour, 30), 'hh:mm A')).toBe(text),
);

test('a date is written in the interface language unless another is named', () => {
  expect(formatDate('2026-03-05')).toBe('05/03/2026');
  expect(formatDate('2026-03-05', 'LL')).toBe('5 مارس 2026');
  expect(formatDate('2026-03-05', 'D MMM, YYYY')).toBe('5 مارس، 2026');
  expect(formatDate('2026-03-05', 'LL', 'en')).toBe('March 5, 2026');
});

test.each([undefined, null, '', 'soon'])('the date %p is no text at all', value => {
  expect(formatDate(value)).toBe('');
  expect(formatWallClock(value, 'HH:mm')).toBe('');
});

test.each([
  '2026-03-05T23:30:00.000000Z',
  '2026-03-05T23:30:00-08:00',
  '2026-03-05T23:30:00+03:00',
  '2026-03-05 23:30',
  '2026-03-05, 23:30',
])('the appointment %s keeps its day and hour', text =>
  expect(formatWallClock(text, 'DD/MM/YYYY hh:mm a', 'en')).toBe('05/03/2026 11:30 pm'),
);

test.each([
  ['9:05', '9:05 ص'],
  ['12:00:00', '12:00 م'],
  ['02:30 PM', '2:30 م'],
  ['2026-03-05 12:15 am', '12:15 ص'],
])('the time of day %s reads %s', (time, text) => expect(formatWallClock(time, 'h:mm A')).toBe(text));
