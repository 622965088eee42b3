/*
 * Describes an announcement as the server sends it, and reads, deletes and formats such records.
 * The homes get theirs through the store, while the list of events and the details are taken from
 * the query cache. The query keys hold this together: saving and deleting address whole groups of
 * lists by the first part of their key, so a new list must begin its key with one of the shared
 * names to be refreshed too.
 */
import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { formatWallClock } from '@/core/dates';
import { tellAsError } from '@/core/errors';
import { getData, mngmtHttp } from '@/core/http';
import { dropFromCache, useRefetchOnFocus } from '@/core/lists';
import type { FromServer } from '@/core/records';
import { type AppThunk, useAppDispatch, useAppSelector, useRole } from '@/core/store/store';
import { type Flag, isSet } from '@/data/contacts';
import type { MapPosition } from '@/data/position';
import { i18n } from '@/localization/i18n';

/** Everybody, managers, tenants, professionals, owners. */
export type NotifyUserType = '1' | '2' | '3' | '4' | '5';

/**
 * Fields other than `id` may be absent or null, so a reader needs a fallback for them.
 */
export type AnnouncementRecord = FromServer<{
  id: number;
  title: string;
  description: string;
  location: string;
  maps: MapPosition;
  /** "YYYY-MM-DD" */
  start_date: string;
  end_date: string;
  /** "HH:mm:ss" */
  start_time: string;
  end_time: string;
  /** In the order of their upload. */
  images: { id: number; url: string }[];
  /**
   * Comes in several spellings, such as true, 1 or "1", so read it through `isSet` and not by
   * comparing.
   */
  is_visible: Flag;
  notify: NotifyUserType;
  /** Ids, or "all" alone for every user of the role. */
  notified_users: (number | string)[];
}>;

export const announcementsPath = '/rf/announcements';

/**
 * First parts of the query keys. One of them alone matches all keys that begin with it: `CALENDAR`
 * reaches both tabs for every role.
 */
export const AnnouncementQueryKeys = {
  DETAILS: 'EventDetails',
  CALENDAR: 'ANNOUNCEMENT',
  /** The lists on the homes. */
  HOME: 'Announcements',
} as const;

/**
 * Puts the list into the store and also returns it, because a query function has to resolve to a
 * value.
 */
const getAnnouncementsAction = (): AppThunk<Promise<AnnouncementRecord[]>> => async dispatch => {
  const data = await getData<AnnouncementRecord[]>(mngmtHttp, announcementsPath);
  dispatch({ type: 'GET_ANNOUNCEMENTS', payload: { data } });
  return data;
};

/** The announcements as the store holds them, which a failed reading leaves as they are. */
export function useStoredAnnouncements() {
  const dispatch = useAppDispatch();
  const data = useAppSelector(state => state.announcementsReducers.announcementArr);
  // Only the state of the request comes from the query; the data shown is the store's. As the key
  // begins with `HOME`, a save or a deletion reaches this reading too.
  const { isLoading, isLoadingError, refetch } = useQuery({
    queryKey: [AnnouncementQueryKeys.HOME, 'stored'],
    queryFn: () => dispatch(getAnnouncementsAction()),
  });
  return { data: data as AnnouncementRecord[] | undefined, isLoading, isLoadingError, refetch };
}

/** Of the first eight, those that are visible, from the last to the first. */
export const carouselOf = (announcements?: AnnouncementRecord[] | null) =>
  (announcements ?? [])
    .slice(0, 8)
    .filter(({ is_visible }) => isSet(is_visible))
    .reverse();

/** The upcoming announcements for tab 0, the completed ones for tab 1. */
export function useAnnouncementsListData(tab: number) {
  const role = useRole();
  // Tab and role are both in the key, so neither a change of tab nor one of role shows the list
  // that was cached for the other.
  const list = useQuery({
    queryKey: [AnnouncementQueryKeys.CALENDAR, tab, role],
    queryFn: () =>
      getData<AnnouncementRecord[]>(mngmtHttp, announcementsPath, { type: tab ? 'completed' : 'upcoming' }),
  });
  useRefetchOnFocus(list.refetch);
  return list;
}

export const useEventDetailsData = (id: number | string) =>
  useQuery({
    queryKey: [AnnouncementQueryKeys.DETAILS, id],
    queryFn: () => getData<AnnouncementRecord>(mngmtHttp, pathTo(announcementsPath, id)),
  });

export const useDeleteAnnouncement = (id: number) =>
  useChange({
    send: () => mngmtHttp.delete(pathTo(announcementsPath, id)),
    refreshes: [[AnnouncementQueryKeys.HOME], [AnnouncementQueryKeys.CALENDAR]],
    contested: [[AnnouncementQueryKeys.DETAILS, id]],
    // The prefix covers the lists of both tabs. The homes' copy lies in the store and changes with
    // the next reading.
    onSuccess: () => dropFromCache([[AnnouncementQueryKeys.CALENDAR]], id),
    success: i18n.t('alerts.success'),
    tell: tellAsError,
    coversScreen: true,
  });

/**
 * Formats both ends and joins them with a dash. An end that formats to nothing is left out, so one
 * end stands alone without a dash, and none at all gives the "na" text. Equal ends are not merged:
 * an event of one day shows that day twice.
 */
const span = (from: string | null | undefined, to: string | null | undefined, pattern: string) =>
  [from, to]
    .map(text => formatWallClock(text, pattern))
    .filter(Boolean)
    .join(' - ') || i18n.t('na');

export const datesOf = ({ start_date, end_date }: AnnouncementRecord, pattern: string) =>
  span(start_date, end_date, pattern);

export const timesOf = ({ start_time, end_time }: AnnouncementRecord) =>
  span(start_time, end_time, 'hh:mm A');
