import { useInfiniteQuery } from '@tanstack/react-query';
import { recordError } from '@/device/crashReports';
import { useChange } from './change';
import { pathTo } from './client';
import { type ApiEnvelope, getData, mngmtHttp } from './http';
import { logFailure } from './log';
import { setNotificationCount } from './session';
import { store } from './store/store';
import type { PushPayload } from './store/userState';

export type NotificationItem = {
  id: string | number;
  read?: boolean;
  text?: string | null;
  type?: string;
  /** YYYY-MM-DD HH:mm:ss */
  created_at?: string | null;
  data?: (PushPayload & { date?: string | null }) | null;
};

type NotificationsPage = ApiEnvelope<NotificationItem[]> & { meta: { last_page: number } };

const queryKey = (isMarket: boolean) => ['NOTIFICATIONS', isMarket ? 'market' : 'management'];

/** The server's word; a failure leaves the count as it is, and so does an answer to an earlier sign-in. */
export async function refreshUnreadCount() {
  const { access_token } = store.getState().user;
  const answer = await getData<{ count?: number | null }>(mngmtHttp, '/notifications/unread-count').catch(
    logFailure,
  );
  if (answer && access_token === store.getState().user.access_token) {
    store.dispatch(setNotificationCount(Number(answer.count) || 0));
  }
}

async function getPage(page: number, isMarket: boolean) {
  // The client knows these requests by the page number in their path.
  const market = isMarket ? '&is_market_place=1' : '';
  const { data } = await mngmtHttp.get<NotificationsPage>(`/notifications?page=${page}${market}`);
  void refreshUnreadCount();
  return data;
}

/** The user's notifications, newest first, page by page. */
export const useNotificationsListData = (isMarket: boolean) =>
  useInfiniteQuery({
    queryKey: queryKey(isMarket),
    queryFn: ({ pageParam }) => getPage(pageParam, isMarket),
    initialPageParam: 1,
    getNextPageParam: ({ meta }, _pages, page) => (page < meta.last_page ? page + 1 : undefined),
    select: ({ pages }) => uniqueItems(pages.flatMap(({ data }) => data ?? [])),
    retry: false,
  });

/** Between two pages a new notification may push an item from one to the other. */
const uniqueItems = (items: NotificationItem[]) => [...new Map(items.map(item => [item.id, item])).values()];

/** Quietly, while the user is already on the way to the item. */
export const useMarkAsRead = (isMarket: boolean) =>
  useChange({
    send: ({ id }: NotificationItem) => mngmtHttp.put(pathTo('notifications', id, 'mark-as-read')),
    rowOf: ({ id }) => id,
    refreshes: [queryKey(isMarket)],
    onSuccess: (_answer, { read }) => {
      const { notificationCount } = store.getState().user;
      if (!read) store.dispatch(setNotificationCount(Math.max(notificationCount - 1, 0)));
    },
    tell: recordError,
  });

export const useMarkAllAsRead = (isMarket: boolean) =>
  useChange({
    send: () => mngmtHttp.put('/notifications/mark-all-as-read'),
    refreshes: [queryKey(isMarket)],
    onSuccess: () => store.dispatch(setNotificationCount(0)),
  });
