import dayjs from 'dayjs';
import { createEventInCalendarAsync, requestCalendarPermissionsAsync } from 'expo-calendar/legacy';
import { Platform } from 'react-native';
import { inSystemWindow } from './windows';

/** Lasts whole days, written "YYYY-MM-DD". */
export type CalendarEvent = { title: string; location: string; firstDay: string; lastDay: string };

/** Android's calendars read whole days in universal time, and take the end for the first day that is free again. */
function spanOf(firstDay: string, lastDay: string) {
  const [first, last] = [dayjs(firstDay), dayjs(lastDay)];
  if (Platform.OS === 'ios') return { startDate: first.toDate(), endDate: last.endOf('day').toDate() };
  const universal = (day: dayjs.Dayjs) => new Date(day.format('YYYY-MM-DD'));
  return { startDate: universal(first), endDate: universal(last.add(1, 'day')) };
}

/** Opens the phone's own dialog for a new event, filled in. The user saves it there. */
export async function addToCalendar({ title, location, firstDay, lastDay }: CalendarEvent) {
  // Only older iPhones want a permission for the dialog.
  if (Platform.OS === 'ios' && Number.parseInt(Platform.Version, 10) < 17)
    await requestCalendarPermissionsAsync();
  await inSystemWindow(() =>
    createEventInCalendarAsync({
      title,
      location,
      allDay: true,
      ...spanOf(firstDay, lastDay),
    }),
  );
}
