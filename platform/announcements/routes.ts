/*
 * Serves the reading, publishing, changing and deleting of announcements under the management
 * path. Each handler first asks allowed for the right it needs, then works on the announcements of
 * the company that the context carries. Bodies for creating and changing go through
 * announcementSent, which refuses or returns fields ready to store. Records leave through
 * announcementView, which puts their texts into the language of the request.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { AnnouncementRecord } from '@/engagement/announcements/data/announcements';
import type { Person } from '../accounts/records';
import { bodyOf, management, ok, recordIn, recordSent, refuseField } from '../common/answers';
import { written } from '../common/days';
import { positionView } from '../common/positions';
import { allowed, may } from '../common/rights';
import { say } from '../common/words';
import { attachedTo } from '../files/records';
import { filesView } from '../files/views';
import { position } from '../properties/bodies';
import { type Announcement, isOfAudience, isSentTo, publish } from './records';

export const announcementRoutes = new Hono();
/**
 * Handlers added to this prefixed instance are registered on announcementRoutes too, which is the
 * one the app mounts.
 */
const routes = announcementRoutes.basePath(`${management}/rf/announcements`);

const time = z.iso.time({ precision: -1 });

const announcementBody = z.object({
  title: z.string(),
  description: z.string(),
  location: z.string(),
  start_date: z.iso.date(),
  end_date: z.iso.date(),
  start_time: time,
  end_time: time,
  maps: position.optional(),
  is_visible: z.literal('1'),
  notify_users: z.array(z.coerce.number().int()).nullable(),
  notify_user_type: z.enum(['1', '2', '3', '4', '5']),
  notify_type: z.enum(['0', '1']),
});

const startOf = ({ start_date, start_time }: Announcement) => `${start_date} ${start_time}`;
/**
 * The end has no seconds but the clock text does, and a text sorts before a longer one that begins
 * with it. An event until 10:00 is therefore still on at 09:59:59 and over at 10:00:00.
 */
const isOver = ({ end_date, end_time }: Announcement) => `${end_date} ${end_time}` < written(Date.now());

const announcementView = (
  context: Context,
  { recipients, ...announcement }: Announcement,
): AnnouncementRecord => ({
  ...announcement,
  title: say(context, announcement.title),
  description: say(context, announcement.description),
  location: say(context, announcement.location),
  maps: positionView(context, announcement.maps),
  start_time: `${announcement.start_time}:00`,
  end_time: `${announcement.end_time}:00`,
  images: filesView(context, attachedTo(context.var.company, 'announcement', announcement.id)),
  is_visible: '1',
  notified_users: recipients === 'all' ? ['all'] : [...recipients],
});

/** Those who publish see everything, all others what was sent to them. */
function isSeenBy(person: Person) {
  // The right is looked up once, so the returned test can run over a whole table without searching
  // the rules for each row.
  const seesAll = may(person, 'CREATE', 'announcements');
  return (announcement: Announcement) => seesAll || isSentTo(person, announcement);
}

/**
 * Turns the body into record fields or ends the request at the first check that fails. The fields
 * that exist only in the body are taken out here, because the callers store the whole result.
 */
async function announcementSent(context: Context) {
  const { is_visible, notify_users, notify_user_type, notify_type, ...fields } = await bodyOf(
    context,
    announcementBody,
  );
  if (!fields.title.trim()) refuseField('title', ['العنوان مطلوب', 'The title is required']);
  if (!fields.description.trim()) refuseField('description', ['التفاصيل مطلوبة', 'The details are required']);
  if (fields.end_date + fields.end_time < fields.start_date + fields.start_time) {
    refuseField('end_date', ['يجب أن تنتهي الفعالية بعد بدايتها', 'The event ends before it starts']);
  }
  // With '0' any ids sent along are ignored. With '1' a null becomes an empty list, which is
  // refused below, so a stored list names at least one person, each with a role in the audience.
  const recipients = notify_type === '0' ? ('all' as const) : (notify_users ?? []);
  if (recipients !== 'all') {
    const picked = recipients.map(id => recordSent('notify_users', context.var.company.people, id));
    if (picked.length === 0 || !picked.every(person => isOfAudience(person, notify_user_type))) {
      refuseField('notify_users', ['اختر مستلمين من الفئة المحددة', 'Choose recipients of the chosen role']);
    }
  }
  return { ...fields, notify: notify_user_type, recipients };
}

routes.get('/', context => {
  const seen = context.var.company.announcements.filter(isSeenBy(allowed(context, 'VIEW', 'announcements')));
  // Sorts a copy, since the default listing below needs the table's own order.
  const inTime = [...seen].sort((a, b) => startOf(a).localeCompare(startOf(b)));
  const { type } = context.req.query();
  const listed =
    type === 'upcoming'
      ? inTime.filter(announcement => !isOver(announcement))
      : type === 'completed'
        ? inTime.filter(isOver).reverse()
        : // The homes take eight, and begin with the last of them.
          seen.slice(-8);
  return ok(
    context,
    listed.map(announcement => announcementView(context, announcement)),
  );
});

routes.get('/:id', context => {
  const isSeen = isSeenBy(allowed(context, 'VIEW', 'announcements'));
  return ok(context, announcementView(context, recordIn(context, context.var.company.announcements, isSeen)));
});

routes.post('/', async context => {
  const author = allowed(context, 'CREATE', 'announcements');
  const { company } = context.var;
  // The null comes first so that a position in the body replaces it; a body without one leaves it
  // standing.
  const announcement = company.announcements.add({ maps: null, ...(await announcementSent(context)) });
  publish(
    company,
    announcement,
    company.people.filter(person => person.isActive && person !== author),
  );
  return ok(context, { id: announcement.id });
});

routes.put('/:id', async context => {
  allowed(context, 'UPDATE', 'announcements');
  // The record is looked up before the body is read, so an unknown id answers 404 whatever was
  // sent. Nothing is assigned until the body has passed, and a body without maps keeps the stored
  // position.
  Object.assign(recordIn(context, context.var.company.announcements), await announcementSent(context));
  return ok(context);
});

routes.delete('/:id', context => {
  allowed(context, 'DELETE', 'announcements');
  const { announcements } = context.var.company;
  announcements.remove(recordIn(context, announcements));
  return ok(context);
});
