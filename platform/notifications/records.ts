import type { NotifyType } from '@/core/pushRouting';
import type { Moment } from '../common/days';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';

export type Message = {
  notify_type: NotifyType;
  title: Text;
  text: Text;
  /** The record that it opens. When that is deleted, the message is no longer listed. */
  about: [table: { get: (id: number) => unknown }, id: number];
  /** What else the application needs to open it, such as `category_id` or `is_market_place`. */
  data?: Record<string, unknown>;
  type?: string;
};

export type Notification = Message & { id: number; person: number; created_at: Moment; read: boolean };

export const notificationRecords = () => ({ notifications: new Table<Notification>() });

const unreadFor = 2 * 86_400_000;

/** Sends a message now. A seed says when it was sent; people have read what is older than two days. */
export function notify(
  { notifications }: Company,
  to: { id: number }[],
  message: Message,
  created_at = Date.now(),
) {
  const read = created_at < Date.now() - unreadFor;
  for (const { id } of to) notifications.add({ ...message, person: id, created_at, read });
}

/** The newest first. */
export const notificationsOf = ({ notifications }: Company, id: number) =>
  notifications
    .filter(({ person, about: [table, record] }) => person === id && table.get(record))
    .sort((a, b) => b.created_at - a.created_at || b.id - a.id);
