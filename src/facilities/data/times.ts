import { formatWallClock, readTime } from '@/core/dates';
import { IS_RTL } from '@/core/theme/scale';
import { twoDigits } from '@/data/times';

/** Bookings last whole steps of so many minutes. */
export const DURATION_STEP = 30;

/** Reads "9:30 PM" or "21:30". An empty text is midnight. */
export function parseTimeToHoursAndFormat(text: string) {
  const { hour = 0, minute = 0 } = readTime(text) ?? {};
  return { hours: hour, formattedTime: `${twoDigits(hour)}:${twoDigits(minute)}:00` };
}

/** Minutes don't count. An end before the start lies after midnight. */
export const calculateSolidHoursBetween = (start: string, end: string) =>
  (parseTimeToHoursAndFormat(end).hours - parseTimeToHoursAndFormat(start).hours + 24) % 24;

const words = IS_RTL
  ? { minutes: 'دقيقة', hour: 'ساعة', hours: 'ساعات' }
  : { minutes: 'Mins', hour: 'Hour', hours: 'Hours' };

export function formatMinutesToReadableTime(minutes: number) {
  if (minutes < 0) throw new Error('Minutes cannot be negative');
  if (minutes < 60) return `${minutes} ${words.minutes}`;
  return `${Number((minutes / 60).toFixed(2))} ${minutes === 60 ? words.hour : words.hours}`;
}

export type TimeSpan = { start_time?: string | null; end_time?: string | null };

export const clockTime = (time?: string | null) => formatWallClock(time, 'hh:mm A') || '--';

export const timeSpanText = ({ start_time, end_time }: TimeSpan) =>
  `${clockTime(start_time)} - ${clockTime(end_time)}`;
