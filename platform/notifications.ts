/*
 * Serves notification requests from lists kept in memory. A list belongs to one person and one
 * side, marketplace or not, and is made when first asked for. Every route gets it through
 * `listOf`, so a message marked as read stays so in later lists and counts. The count and both
 * marking routes work on the list outside the marketplace.
 */
import { Hono } from 'hono';
import type { Accounts } from './account';
import { ok, pageOf, refuse, say } from './answers';

type Notification = {
  id: number;
  read: boolean;
  text: [arabic: string, english: string];
  type: string;
  created_at: string;
  data: { notify_type: string; title: [arabic: string, english: string]; id: number; [key: string]: unknown };
};

type Kind = Pick<Notification['data'], 'notify_type' | 'title'> & {
  text: Notification['text'];
  more?: object;
};

const kinds: Kind[] = [
  {
    notify_type: 'REQUEST',
    title: ['طلب صيانة جديد', 'New maintenance request'],
    text: [
      'أرسل محمد الحربي طلب صيانة تكييف للوحدة A-1204',
      'Mohammed Al Harbi asked for air conditioning work in unit A-1204',
    ],
    more: { category_id: 1 },
  },
  {
    notify_type: 'PAYMENT',
    title: ['دفعة جديدة', 'New payment'],
    text: ['استلمنا دفعة إيجار بقيمة 12,500 ر.س', 'A rent payment of SAR 12,500 has arrived'],
    more: { transaction_id: 41 },
  },
  {
    notify_type: 'VISITOR_ACCESS_REQUEST',
    title: ['طلب دخول زائر', 'Visitor access request'],
    text: [
      'زائر بانتظار الموافقة عند البوابة الشمالية',
      'A visitor is waiting for approval at the north gate',
    ],
  },
  {
    notify_type: 'lease',
    title: ['عقد ينتهي قريباً', 'A lease ends soon'],
    text: ['ينتهي عقد الوحدة B-310 خلال 30 يوماً', 'The lease of unit B-310 ends in 30 days'],
  },
  {
    notify_type: 'ANNOUNCEMENT',
    title: ['إعلان جديد', 'New announcement'],
    text: ['إغلاق المسبح للصيانة يوم الجمعة', 'The pool is closed for maintenance on Friday'],
  },
  {
    notify_type: 'FACILITY_BOOKING',
    title: ['حجز مرفق', 'Facility booking'],
    text: ['طلب حجز لقاعة المناسبات مساء السبت', 'A booking of the event hall for Saturday evening'],
  },
  {
    notify_type: 'SUGGESTION',
    title: ['اقتراح من ساكن', 'A suggestion from a resident'],
    text: ['إضافة مواقف للدراجات قرب المدخل', 'Bicycle stands near the entrance'],
  },
];

const day = 86_400_000;

/**
 * `toISOString` writes UTC, so the time is first shifted by the local offset. At UTC+3 that offset
 * is -180 minutes, and 09:00 UTC becomes 12:00 before it is written. The cut at 19 characters
 * drops the milliseconds and the `Z`.
 */
const writtenAs = (time: number) => {
  const local = new Date(time - new Date(time).getTimezoneOffset() * 60_000);
  return local.toISOString().slice(0, 19).replace('T', ' ');
};

function seed(): Notification[] {
  return Array.from({ length: 34 }, (_, index) => {
    const { text, more, ...data } = kinds[index % kinds.length] as Kind;
    // Ages never fall as the index grows, which keeps the list newest first: 0 to 3 minutes for
    // the first four, one day up to index 8, then `ceil(9 / 4)` = 3 days, rising to 9 days at
    // index 33.
    const age = index < 4 ? index * 60_000 : index < 9 ? day : Math.ceil(index / 4) * day;
    // The outer id runs down from 1000 to 967, while `data.id` is a separate number from 1 to 34.
    // Indexes 0 to 5 start unread.
    return {
      id: 1000 - index,
      read: index > 5,
      text,
      type: 'Notification',
      created_at: writtenAs(Date.now() - age),
      data: { ...data, ...more, id: index + 1 },
    };
  });
}

export function notificationRoutes({ current }: Accounts) {
  const lists = new Map<string, Notification[]>();
  const routes = new Hono();

  const listOf = (person: number, isMarket: boolean) => {
    const key = `${person}-${isMarket}`;
    const found = lists.get(key) ?? (isMarket ? [] : seed());
    // Storing the array matters even when it was just made: the marking routes change its items in
    // place.
    lists.set(key, found);
    return found;
  };

  routes.get('/notifications', context => {
    const all = listOf(current(context).id, context.req.query('is_market_place') === '1');
    const { rows, paging } = pageOf(context, all, 15);
    const data = rows.map(({ text, data, ...row }) => ({
      ...row,
      text: say(context, ...text),
      data: { ...data, title: say(context, ...data.title) },
    }));
    return context.json({ code: 200, data, meta: paging });
  });

  routes.get('/notifications/unread-count', context => {
    const unread = listOf(current(context).id, false).filter(({ read }) => !read);
    return ok(context, { count: unread.length });
  });

  routes.put('/notifications/mark-all-as-read', context => {
    for (const notification of listOf(current(context).id, false)) notification.read = true;
    return ok(context, null);
  });

  routes.put('/notifications/:id/mark-as-read', context => {
    // The id in the path is text, so ids are compared as text; one that isn't a number matches
    // nothing and gets 404.
    const found = listOf(current(context).id, false).find(({ id }) => String(id) === context.req.param('id'));
    if (!found) return refuse(404, 'No such notification.');
    found.read = true;
    return ok(context, null);
  });

  return routes;
}
