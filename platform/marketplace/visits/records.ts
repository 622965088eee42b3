import { capitalizeFirstLetter } from '@/core/format';
import { isResident, type Person } from '../../accounts/records';
import type { Day } from '../../common/days';
import { week } from '../../common/days';
import { may } from '../../common/rights';
import { Table } from '../../common/table';
import { inArabic, inEnglish, type Text } from '../../common/words';
import type { Company } from '../../company';
import { notify } from '../../notifications/records';

export const visitStatuses = {
  scheduled: {
    id: 35,
    name: ['مجدولة', 'Scheduled'],
    news: ['تمت جدولة زيارتك', 'Your visit has been scheduled'],
  },
  completed: {
    id: 36,
    name: ['مكتملة', 'Completed'],
    news: ['اكتملت زيارتك', 'Your visit has been completed'],
  },
  canceled: {
    id: 37,
    name: ['ملغاة', 'Canceled'],
    news: ['تم إلغاء زيارتك', 'Your visit has been canceled'],
  },
  rejected: { id: 38, name: ['مرفوضة', 'Rejected'], news: ['تم رفض زيارتك', 'Your visit has been rejected'] },
} as const;

export type Visit = {
  id: number;
  member: number;
  unit: number;
  day: Day;
  /** "HH:mm:ss", on the wall. */
  time: string;
  status: keyof typeof visitStatuses;
  /** Why it was cancelled or rejected. */
  reason?: Text;
};

/** The marketplace writes them with a capital. */
export const weekDays = week.map(capitalizeFirstLetter);

type VisitingHours = {
  days: string[];
  is_all_day: 0 | 1;
  start_time: string | null;
  end_time: string | null;
};

export const marketVisitRecords = () => ({
  marketVisits: new Table<Visit>(4101),
  /** None until the company saves them. */
  visitingHours: null as VisitingHours | null,
});

/** What the staff of the marketplace hear of as well. */
const staffNews: { [Status in Visit['status']]?: Text } = {
  scheduled: ['زيارة جديدة', 'A new visit'],
  canceled: ['تم إلغاء زيارة', 'A visit has been canceled'],
};

/** Tells the member what has become of the visit, and the staff but for the one who has done it. */
export function announce(company: Company, visit: Visit, at?: number, by?: Person) {
  const { id, member, unit, status } = visit;
  const name = company.units.get(unit)?.name ?? '';
  const tell = (to: { id: number }[], title: Text) =>
    notify(
      company,
      to,
      {
        notify_type: `${status}_marketplace_visit`,
        title,
        text: [`الزيارة ${id}: ${inArabic(name)}`, `Visit ${id}: ${inEnglish(name)}`],
        about: [company.marketVisits, id],
        data: { is_market_place: true },
      },
      at,
    );
  const hears = (person: Person) =>
    person !== by && person.isActive && !isResident(person) && may(person, 'UPDATE', 'marketPlaces');

  tell([{ id: member }], visitStatuses[status].news);
  const title = staffNews[status];
  if (title) tell(company.people.filter(hears), title);
}
