/*
 * Sets a company's visiting hours and adds the regular member's past and coming visits, dated from
 * today. Stories less than 15 days old or still ahead are also announced.
 */
import { fromToday, momentOn, weekDayOf } from '../../common/days';
import { inTurn } from '../../common/dice';
import type { Company } from '../../company';
import { known } from '../../known';
import { announce, type Visit, weekDays } from './records';

type Story = [daysFromToday: number, hour: number, status: Visit['status'], reason?: Visit['reason']];

const stories: Story[] = [
  [-75, 10, 'completed'],
  [-66, 16, 'completed'],
  [-58, 11, 'canceled', ['اخترت وحدة أقرب إلى مقر عملي', 'I have chosen a unit nearer to my work']],
  [-47, 13, 'completed'],
  [-39, 17, 'rejected', ['حُجزت الوحدة لعميل آخر', 'The unit has been reserved for another client']],
  [-31, 10, 'completed'],
  [-22, 15, 'completed'],
  [-13, 12, 'rejected', ['الوحدة تحت الصيانة في هذا الموعد', 'The unit is being serviced at that time']],
  [-8, 16, 'canceled', ['ظرف سفر طارئ', 'I had to travel at short notice']],
  [-5, 11, 'completed'],
  [5, 16, 'scheduled'],
  [2, 10, 'scheduled'],
];

export function seedMarketVisits(company: Company) {
  const days = weekDays.filter(day => day !== 'Friday');
  company.visitingHours = { days, is_all_day: 0, start_time: '09:00:00', end_time: '17:00:00' };

  const listed = company.units.filter(({ listing }) => listing);
  for (const [index, [offset, hour, status, reason]] of stories.entries()) {
    // Friday has no visiting hours, so a story that falls on one moves to the next day.
    const visit = company.marketVisits.add({
      member: known.members.regular,
      unit: inTurn(listed, stories.length - 1 - index).id,
      day: fromToday(weekDayOf(fromToday(offset)) === 'friday' ? offset + 1 : offset),
      time: `${hour}:00:00`,
      status,
      reason,
    });
    // The message is dated the day after the offset, but yesterday at the latest: -8 gives -7, and
    // 5 gives -1. `index / 12` stays below 1 and keeps the two coming visits, both announced
    // yesterday, apart.
    if (offset > -15) announce(company, visit, momentOn(fromToday(Math.min(offset + 1, -1)), index / 12));
  }
}
