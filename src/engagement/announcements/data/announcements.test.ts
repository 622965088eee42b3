/*
 * Checks the parts of the announcement data that need no server: what the carousel shows, how an
 * audience is put into words, which audience is sent and which periods are refused. The shared
 * `event` starts and ends at the same minute and goes to two picked tenants, and the cases spread
 * their changes over it.
 */
import { languageReady } from '@/localization/i18n';
import {
  type AnnouncementValues,
  announcementBody,
  announcementDefaultValues,
  objectionToAnnouncement,
} from './announcementForm';
import { type AnnouncementRecord, carouselOf } from './announcements';
import { sentToText } from './audience';

// The expected words are real translations, so the language must be loaded before the first case.
beforeAll(() => languageReady);

const event: AnnouncementRecord = {
  id: 1,
  start_date: '2025-05-01',
  start_time: '18:30:00',
  end_date: '2025-05-01',
  end_time: '18:30:00',
  notify: '3',
  notified_users: [12, 15],
};

test('the carousel turns the first eight around, and no later one takes the place of a hidden one', () => {
  // Ids are the indexes here. The cut at eight keeps 0 to 7, then 1 and 4 drop out as hidden, and
  // 8 and 9 do not move up.
  const flags = [true, '0', 1, '1', null, 1, 1, 1, 1, 1];
  const cards = carouselOf(flags.map((is_visible, id) => ({ id, is_visible })));
  expect(cards.map(({ id }) => id)).toEqual([7, 6, 5, 3, 2, 0]);
});

// A single id reads as "you" whatever the role, even when it comes as a text. Without an audience
// the ids don't count.
test.each<[AnnouncementRecord['notify'], AnnouncementRecord['notified_users'], string]>([
  ['1', ['17'], 'أُرسلت إليك'],
  ['3', ['all'], 'ارسلت لجميع المستأجرين'],
  ['5', [17, 18], 'تم إرساله إلى المالكين المحددين'],
  ['2', null, 'تم إرساله إلى المديرين المحددين'],
  [null, [17, 18], 'ارسلت للجميع'],
])('audience %s with %j reads "%s"', (notify, notified_users, words) => {
  expect(sentToText({ id: 1, notify, notified_users })).toBe(words);
});

test.each<[string, Partial<AnnouncementRecord>, Partial<AnnouncementValues>, unknown[]]>([
  ['picked users, untouched', {}, {}, ['3', '1', null, [12, 15]]],
  ['all tenants, untouched', { notified_users: ['all'] }, {}, ['3', '0', 'all', null]],
  ['picked users, then their whole role', {}, { isForWholeRole: true }, ['3', '0', 'all', [12, 15]]],
  ['picked users, then everybody', {}, { isForEveryone: true }, ['1', '0', null, null]],
])('the audience that is sent: %s', (_, stored, changes, expected) => {
  // The record passes through the form's default values first, so an untouched form has to give
  // back the audience that was stored.
  const body = announcementBody({ ...announcementDefaultValues({ ...event, ...stored }), ...changes });
  expect([body.notify_user_type, body.notify_type, body.notifed_users, body.notify_users]).toEqual(expected);
});

test('an event may end when it starts, but not a minute before', () => {
  expect(objectionToAnnouncement(announcementDefaultValues(event))).toBeUndefined();
  expect(objectionToAnnouncement(announcementDefaultValues({ ...event, start_time: '18:31:00' }))).toBe(
    'tenant.errorStarEndCompare',
  );
});
