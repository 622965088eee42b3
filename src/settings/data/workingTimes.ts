import { z } from 'zod';
import { readTime } from '@/core/dates';
import type { WeekDay } from '@/core/days';

/** The days and hours of a service, or of visits, as a form holds them. */
export const workingTimes = z.object({
  working_days: z.custom<WeekDay[]>(),
  hours: z.enum(['ALL_DAY', 'CUSTOM']),
  times: z.object({ start: z.string(), end: z.string() }),
});

export type WorkingTimes = z.infer<typeof workingTimes>;

function minutesOf(time: string) {
  const read = readTime(time);
  return read ? read.hour * 60 + read.minute : Number.NaN;
}

/** Despite its name, true marks the wrong order. Equal times pass, and so do missing ones. */
export const isEndTimeAfterStartTime = ({ start, end }: WorkingTimes['times']) =>
  minutesOf(start) > minutesOf(end);
