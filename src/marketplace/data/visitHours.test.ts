import { hoursOf } from './bookings';
import { generateTimeSlots, getDisabledDays } from './visitSettings';

const all = [0, 1, 2, 3, 4, 5, 6];

test.each([
  [
    ['Sunday', 'Tuesday'],
    [1, 3, 4, 5, 6],
  ],
  [
    ['sunday', 'SUNDAY'],
    [1, 2, 3, 4, 5, 6],
  ],
  [['Someday'], all],
  [[], all],
  [undefined, all],
])('the open days %j leave %j closed', (days, closed) => expect(getDisabledDays(days)).toEqual(closed));

test.each([
  ['09:00:00', '11:00:00', ['09:00', '10:00', '11:00'], ['09', '10', '11']],
  ['09:30:00', '11:00:00', ['09:30', '10:30'], ['09', '10', '11']],
  ['08:00:00', '08:59:59', ['08:00'], ['08']],
  ['09:30', '09:00', [], ['09']],
  ['22:00:00', '02:00:00', [], []],
  ['soon', '02:00:00', [], []],
  [null, '17:00:00', null, []],
])('from %s to %s visits start at %j, and older bookings at %j', (start_time, end_time, slots, hours) => {
  expect(generateTimeSlots({ is_all_day: 0, start_time, end_time })).toEqual(slots);
  expect(hoursOf({ start_time, end_time })).toEqual(hours);
});

test('a whole day has no slots, and slots can be written by the clock of twelve hours', () => {
  const hours = { start_time: '13:00:00', end_time: '14:00:00' };
  expect(generateTimeSlots({ ...hours, is_all_day: 1 })).toBeNull();
  expect(generateTimeSlots(hours, '12h')).toEqual(['01:00 PM', '02:00 PM']);
});
