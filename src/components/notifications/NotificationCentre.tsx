import { type ComponentProps, lazy, Suspense } from 'react';
import { useHasBeen } from '@/components/useHasBeen';
import { useRefetchOnFocus } from '@/core/lists';
import { useNotificationsListData } from '@/core/notifications';

const Notifications = lazy(() => import('./Notifications'));

/** The list of notifications beside a bell. It is read beforehand; its code loads when it is first opened. */
export function NotificationCentre(props: Omit<ComponentProps<typeof Notifications>, 'list'>) {
  const list = useNotificationsListData(props.isMarketNotifications ?? false);
  useRefetchOnFocus(list.refetch);
  return <Suspense>{useHasBeen(props.isVisible) && <Notifications {...props} list={list} />}</Suspense>;
}
