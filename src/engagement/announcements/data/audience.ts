/*
 * Ties the codes of an audience to role names and to the paths from which their users are read.
 * `audiences` is the one table behind this: `audienceOf` looks a code up in it, `sentToText`
 * builds a translation key from the name it finds, and `RoleUrl` limits which lists can be asked
 * for.
 */
import { pathTo } from '@/core/client';
import { usePagedList, useRefetchOnFocus } from '@/core/lists';
import type { ContactSummary } from '@/data/contacts';
import { i18n } from '@/localization/i18n';
import type { AnnouncementRecord } from './announcements';

/** The roles that an announcement can go to, in the order in which the form offers them. */
export const audiences = [
  { code: '2', name: 'manager', url: 'admins' },
  { code: '5', name: 'owner', url: 'owners' },
  { code: '3', name: 'tenant', url: 'tenants' },
  { code: '4', name: 'professional', url: 'professionals' },
] as const;

export type RoleUrl = (typeof audiences)[number]['url'];

/** Nothing for an announcement to everybody. */
export const audienceOf = (code: unknown) => audiences.find(audience => audience.code === String(code));

export type Recipient = { id: number | string };

/**
 * The order of the checks matters: a single numeric id comes before the role, and "all" doesn't
 * pass as one because `Number('all')` is NaN. With notify "5" and ids 17 and 18 the key becomes
 * "announcements.sentTo.specific.owner".
 */
export function sentToText({ notify, notified_users }: AnnouncementRecord) {
  const users = notified_users ?? [];
  if (users.length === 1 && Number(users[0])) return i18n.t('announcements.sentTo.you');
  const audience = audienceOf(notify);
  if (!audience) return i18n.t('announcements.sentTo.everyone');
  return i18n.t(`announcements.sentTo.${users[0] === 'all' ? 'all' : 'specific'}.${audience.name}`);
}

export function useRecipientsData(url: RoleUrl, search: string) {
  // Url and search text are both part of the key, so each search in each role has a cached list of
  // its own.
  const list = usePagedList<ContactSummary>({
    queryKey: [`NewAnnouncement-Contact-${url}`, search],
    path: pathTo('/rf', url),
    params: { search },
  });
  useRefetchOnFocus(list.refetch);
  return list;
}
