/*
 * Lists, counts and marks as read the notifications of whoever asks: the marketplace member if
 * there is one, or else the signed-in person.
 */
import { type Context, Hono } from 'hono';
import type { NotificationItem } from '@/core/notifications';
import { management, ok, recordIn } from '../common/answers';
import { written } from '../common/days';
import { flagAsked, list } from '../common/lists';
import { signedIn } from '../common/rights';
import { say } from '../common/words';
import { memberOf } from '../marketplace/accounts/records';
import { type Notification, notificationsOf } from './records';

export const notificationRoutes = new Hono();
const routes = notificationRoutes.basePath(management);

/**
 * `data.id` is the id of the record to open, not of the message. `notification.data` is spread
 * last, so a key in it replaces one set here.
 */
const notificationView = (context: Context, notification: Notification): NotificationItem => ({
  id: notification.id,
  read: notification.read,
  text: say(context, notification.text),
  type: notification.type ?? 'Notification',
  created_at: written(notification.created_at),
  data: {
    notify_type: notification.notify_type,
    title: say(context, notification.title),
    id: notification.about[1],
    ...notification.data,
  },
});

const readerOf = (context: Context) => memberOf(context) ?? signedIn(context);

const inbox = (context: Context) => notificationsOf(context.var.company, readerOf(context).id);

routes.get('/notifications', context => {
  // Members have the marketplace's list, and staff find its visits among all that concerns them.
  const isMarket = flagAsked(context, 'is_market_place') ?? false;
  const own = inbox(context);
  // Members get their messages only with the flag, and others only without it; a mismatch gives an
  // empty list, not an error. The count has no such test.
  return list(context, isMarket === Boolean(memberOf(context)) ? own : [], notificationView);
});

routes.get('/notifications/unread-count', context =>
  ok(context, { count: inbox(context).filter(({ read }) => !read).length }),
);

routes.put('/notifications/mark-all-as-read', context => {
  for (const notification of inbox(context)) notification.read = true;
  return ok(context);
});

routes.put('/notifications/:id/mark-as-read', context => {
  const { id } = readerOf(context);
  // The condition looks only at the person and, unlike `inbox`, doesn't ask whether the record
  // that the message is about still exists.
  recordIn(context, context.var.company.notifications, ({ person }) => person === id).read = true;
  return ok(context);
});
