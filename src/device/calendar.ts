import dayjs from 'dayjs';
import { createEventInCalendarAsync, requestCalendarPermissionsAsync } from 'expo-calendar/legacy';
import { Platform } from 'react-native';
import { inSystemWindow } from './windows';

/** Lasts whole days, written "YYYY-MM-DD". */
export type CalendarEvent = { title: string; location: string; firstDay: string; lastDay: string };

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
      startDate: dayjs(firstDay).toDate(),
      endDate: dayjs(lastDay).endOf('day').toDate(),
    }),
  );
}
