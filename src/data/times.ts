import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { formatDate, readTime } from '@/core/dates';

dayjs.extend(customParseFormat);

export const twoDigits = (number: number) => String(number).padStart(2, '0');

export const hours = Array.from({ length: 12 }, (_, index) => twoDigits(index || 12));
export const minutesBy = (step: number) =>
  Array.from({ length: 60 / step }, (_, index) => twoDigits(index * step));
export const halves = ['PM', 'AM'];

/** The clock time of a moment as the wheels write it. */
export const timeText = (moment: Date) => formatDate(moment, 'hh:mm A', 'en');

/** The moment of a day and a time text on the phone's own clock. */
export function momentOf(day: string, time: string) {
  const { hour, minute } = readTime(time) ?? { hour: 0, minute: 0 };
  return dayjs(day).hour(hour).minute(minute);
}

export const DAY_FORMAT = 'YYYY-MM-DD';

/** The days of a month in rows from Monday to Sunday, with nothing where other months have their days. */
export function weeksOf(month: Dayjs) {
  const before = (month.date(1).day() + 6) % 7;
  const days = Array.from({ length: month.daysInMonth() }, (_, index) =>
    month.date(index + 1).format(DAY_FORMAT),
  );
  return Array.from({ length: Math.ceil((before + days.length) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, column) => days[week * 7 + column - before]),
  );
}

type Limits = {
  earliest?: string;
  latest?: string;
  /** 0 and 7 are Sunday. */
  closedWeekdays?: readonly number[];
  marks?: Record<string, { disabled?: boolean; disableTouchEvent?: boolean } | undefined>;
};

/** Whether a day can't be chosen. All limits hold at once. */
export const isDayBlocked = (day: string, { earliest = '', latest, closedWeekdays = [], marks }: Limits) =>
  day < earliest ||
  (!!latest && day > latest) ||
  closedWeekdays.some(weekday => weekday % 7 === dayjs(day).day()) ||
  !!(marks?.[day]?.disabled || marks?.[day]?.disableTouchEvent);

// The date library's long form in either language.
const longForms = { en: 'MMMM D, YYYY h:mm A', ar: 'D MMMM YYYY HH:mm' };

/** The moment of a shown text; now, where it can't be read. */
export function momentFrom(shown?: string | null) {
  const read = Object.entries(longForms).map(([language, form]) => dayjs(shown, form, language));
  return (read.find(moment => moment.isValid()) ?? dayjs()).toDate();
}
