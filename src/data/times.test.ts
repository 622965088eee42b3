import dayjs from 'dayjs';
import '@/localization/i18n';
import { DAY_FORMAT, isDayBlocked, momentFrom, momentOf, weeksOf } from './times';

test.each([
  ['02:30 PM', '2026-03-05 14:30'],
  ['12:00 PM', '2026-03-05 12:00'],
  ['12:15 AM', '2026-03-05 00:15'],
  ['14:00', '2026-03-05 14:00'],
  ['09:00', '2026-03-05 09:00'],
])('%s on a day is %s', (time, moment) =>
  expect(momentOf('2026-03-05', time).format('YYYY-MM-DD HH:mm')).toBe(moment),
);

test.each([
  ['2025-02', 5, 5, 28],
  ['2027-02', 4, 0, 28],
  ['2026-03', 6, 6, 31],
])('%s has %i weeks, begins in column %i and shows all %i days', (month, weeks, column, days) => {
  const shown = weeksOf(dayjs(`${month}-15`));
  expect(shown).toHaveLength(weeks);
  expect(shown[0]?.indexOf(`${month}-01`)).toBe(column);
  expect(shown.flat().filter(Boolean)).toHaveLength(days);
});

const marks = { '2025-02-12': { disabled: true, disableTouchEvent: true } };

test.each([
  ['2025-02-28', { closedWeekdays: [5, 6] }, true],
  ['2025-02-27', { closedWeekdays: [5, 6] }, false],
  ['2025-03-02', { closedWeekdays: [7] }, true],
  ['2025-02-12', { closedWeekdays: [5], marks }, true],
  ['2025-02-14', { closedWeekdays: [5], marks }, true],
  ['2025-02-13', { closedWeekdays: [5], marks }, false],
  ['2025-02-09', { earliest: '2025-02-10' }, true],
  ['2025-02-10', { earliest: '2025-02-10', latest: '2025-02-10' }, false],
  ['2025-02-11', { latest: '2025-02-10' }, true],
  ['1900-01-01', {}, false],
])('%s within %j is blocked: %p', (day, limits, blocked) => expect(isDayBlocked(day, limits)).toBe(blocked));

test.each([
  ['May 12, 2025 2:30 PM', '2025-05-12 14:30'],
  ['12 مايو 2025 14:30', '2025-05-12 14:30'],
  ['', dayjs().format(DAY_FORMAT)],
])('the picker for %p starts at %s', (shown, start) =>
  expect(dayjs(momentFrom(shown)).format('YYYY-MM-DD HH:mm')).toContain(start),
);
