/*
 * Checks which start and end the calendar library receives on each system for an event of three
 * days.
 */
import { createEventInCalendarAsync } from 'expo-calendar/legacy';
import { Platform } from 'react-native';
import { addToCalendar } from './calendar';

jest.mock('expo-calendar/legacy', () => ({
  createEventInCalendarAsync: jest.fn(),
  requestCalendarPermissionsAsync() {},
}));

/**
 * A time written without a zone is read as local, so the iPhone's row holds in whatever zone the
 * tests run.
 */
const local = (text: string) => new Date(text).toISOString();

test.each([
  ['ios', local('2027-05-01T00:00:00'), local('2027-05-03T23:59:59.999')],
  ['android', '2027-05-01T00:00:00.000Z', '2027-05-04T00:00:00.000Z'],
] as const)('an event of 1 to 3 May stands on these days in the calendars of %s', async (system, ...span) => {
  jest.replaceProperty(Platform, 'OS', system);
  await addToCalendar({ title: 'Fair', location: 'Garden', firstDay: '2027-05-01', lastDay: '2027-05-03' });
  const [event] = jest.mocked(createEventInCalendarAsync).mock.lastCall ?? [];
  expect([event?.startDate, event?.endDate].map(date => new Date(date ?? 0).toISOString())).toEqual(span);
});
