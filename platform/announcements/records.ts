/*
 * Holds a company's announcements and settles who each one reaches. A person must have a role in
 * the audience and, when recipients are picked, be among them; publish puts that test to the
 * people it is given and hands those who pass to notify.
 */
import type { NotifyUserType } from '@/engagement/announcements/data/announcements';
import { type Person, type Role, staffRoles } from '../accounts/records';
import type { Day } from '../common/days';
import type { Position } from '../common/positions';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { notify } from '../notifications/records';

/** Its banners are the files that are attached to it. */
export type Announcement = {
  id: number;
  title: Text;
  description: Text;
  location: Text;
  maps: Position | null;
  /**
   * Days and times are zero-padded texts, so a day joined with its time compares in order of time.
   */
  start_date: Day;
  end_date: Day;
  /** "HH:mm", on the wall. */
  start_time: string;
  end_time: string;
  notify: NotifyUserType;
  /** Of the audience's role. */
  recipients: 'all' | readonly number[];
};

export const announcementRecords = () => ({ announcements: new Table<Announcement>() });

const rolesOf: Record<NotifyUserType, readonly Role[] | undefined> = {
  1: undefined,
  2: staffRoles,
  3: ['Tenants'],
  4: ['serviceProfessionals'],
  5: ['Owners'],
};

/**
 * No list of roles means no limit: for '1' the lookup gives undefined, which ?? turns into true,
 * while for '3' an owner gets false, which ?? leaves alone.
 */
export const isOfAudience = ({ role }: Person, audience: NotifyUserType) =>
  rolesOf[audience]?.includes(role) ?? true;

export const isSentTo = (person: Person, { notify, recipients }: Announcement) =>
  isOfAudience(person, notify) && (recipients === 'all' || recipients.includes(person.id));

/** Tells those of the people that it is meant for. */
export function publish(company: Company, announcement: Announcement, people: Person[], at?: number) {
  notify(
    company,
    people.filter(person => isSentTo(person, announcement)),
    {
      notify_type: 'ANNOUNCEMENT',
      title: ['إعلان جديد', 'New announcement'],
      text: announcement.title,
      about: [company.announcements, announcement.id],
    },
    at,
  );
}
