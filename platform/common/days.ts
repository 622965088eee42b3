import { inTurn } from './dice';
import { remembered } from './remembered';

/** "YYYY-MM-DD", by the calendar of the machine. Days compare as texts. */
export type Day = string;

/** Milliseconds since 1970. */
export type Moment = number;

const hour = 3_600_000;
const wholeDay = 24 * hour;

// Days are counted in UTC, where all are of one length.
const numberOf = remembered((day: Day) => Date.parse(day) / wholeDay);
const dayNumbered = remembered((number: number) => new Date(number * wholeDay).toISOString().slice(0, 10));
const midnightOf = remembered((day: Day) => Date.parse(`${day}T00:00:00`));

const onTheWall = (moment: Moment) => moment - new Date(moment).getTimezoneOffset() * 60_000;

export const dayOf = (moment: Moment): Day => dayNumbered(Math.floor(onTheWall(moment) / wholeDay));
export const today = () => dayOf(Date.now());

export const addDays = (day: Day, days: number): Day => dayNumbered(numberOf(day) + days);
export const fromToday = (days: number) => addDays(today(), days);
export const daysBetween = (from: Day, to: Day) => numberOf(to) - numberOf(from);

export const week = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'] as const;
export const weekDayOf = (day: Day) => inTurn(week, new Date(day).getUTCDay());

const monthsOn = remembered((months: number) =>
  remembered((day: Day) => {
    const date = new Date(numberOf(day) * wholeDay);
    const [year, month] = [date.getUTCFullYear(), date.getUTCMonth() + months];
    const [same, last] = [Date.UTC(year, month, date.getUTCDate()), Date.UTC(year, month + 1, 0)];
    return dayNumbered(Math.min(same, last) / wholeDay);
  }),
);

/** The 31st becomes the last day of a shorter month. */
export const addMonths = (day: Day, months: number): Day => monthsOn(months)(day);

/**
 * When something has happened on that day: `share`, from 0 to 1, of the way through its office hours.
 * Today's are over by now, however early it is, so the moment lies on its day and never ahead.
 */
export function momentOn(day: Day, share: number): Moment {
  const midnight = midnightOf(day);
  const until = Math.min(midnight + 17 * hour, Date.now());
  const from = Math.max(midnight, until - 9 * hour);
  return Math.floor(from + share * (until - from));
}

/** "YYYY-MM-DD HH:mm:ss", as a clock on the wall shows it. */
export const written = (moment: Moment) => inUtc(onTheWall(moment)).slice(0, 19).replace('T', ' ');

/** "YYYY-MM-DDTHH:mm:ss.SSSZ" */
export const inUtc = (moment: Moment) => new Date(moment).toISOString();
