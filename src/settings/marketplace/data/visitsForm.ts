import { formatWallClock } from '@/core/dates';
import { Days } from '@/core/days';
import { capitalizeFirstLetter } from '@/core/format';
import type { VisitAvailabilitySettings } from '@/marketplace/data/visitSettings';
import type { WorkingTimes } from '../../data/workingTimes';

/**
 * A company that has saved nothing begins with the whole of every day. Such days show no hours but those that the screen
 * has `kept`.
 */
export function visitsValues(
  stored?: VisitAvailabilitySettings | null,
  kept?: VisitAvailabilitySettings,
): WorkingTimes {
  const isAllDay = !stored || Number(stored.is_all_day) === 1;
  const times = isAllDay ? kept : stored;
  const picked = (time?: string | null) => formatWallClock(time, 'hh:mm A', 'en');
  return {
    hours: isAllDay ? 'ALL_DAY' : 'CUSTOM',
    times: { start: picked(times?.start_time), end: picked(times?.end_time) },
    working_days: Days.map(({ day }) => day).filter(
      day => !stored || stored.days?.some(name => name?.toLowerCase() === day),
    ),
  };
}

const sent = (time: string) => formatWallClock(time, 'HH:mm:00', 'en') || null;

export const visitsBody = ({ hours, working_days, times }: WorkingTimes): VisitAvailabilitySettings => ({
  is_all_day: hours === 'ALL_DAY' ? 1 : 0,
  days: working_days.map(capitalizeFirstLetter),
  start_time: sent(times.start),
  end_time: sent(times.end),
});
