import { recordError } from '@/device/crashReports';
import { useChange } from './change';
import { pathTo } from './client';
import { getData, mngmtHttp } from './http';
import { usePagedList } from './lists';
import { logFailure } from './log';
import { queryClient } from './query';
import type { FromServer } from './records';
import { setNotificationCount } from './session';
import { store } from './store/store';
import type { PushPayload } from './store/userState';

export type NotificationItem = FromServer<{
  id: string | number;
  read: boolean;
  text: string;
  type: string;
  /** YYYY-MM-DD HH:mm:ss */
  created_at: string;
  data: PushPayload & { date: string };
}>;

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

/** Reads the lists behind the bells again; the count comes with them. */
export const refreshNotifications = () => queryClient.invalidateQueries({ queryKey: ['NOTIFICATIONS'] });

/** The user's notifications, newest first, page by page. */
export const useNotificationsListData = (isMarket: boolean) =>
  usePagedList<NotificationItem>({
    queryKey: queryKey(isMarket),
    getPage: async page => {
      // The client knows these requests by the page number in their path.
      const answer = await mngmtHttp.get(
        `/notifications?page=${page}${isMarket ? '&is_market_place=1' : ''}`,
      );
      void refreshUnreadCount();
      return answer;
    },
    retry: false,
  });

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
