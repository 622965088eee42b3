/*
 * Defines what a suggestion holds, the table that keeps them, and the notification about a new
 * one, which carries the suggestion's own title and refers back to it by table and id.
 */
import type { Moment } from '../common/days';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';
import type { Message } from '../notifications/records';

export type Suggestion = {
  id: number;
  title: Text;
  description: Text;
  /** A person, who may have deleted his account since. */
  initiator: number;
  /** A file's id. */
  image?: number;
  created_at: Moment;
};

export const suggestionRecords = () => ({ suggestions: new Table<Suggestion>() });

export const suggestionMessage = ({ suggestions }: Company, { id, title }: Suggestion): Message => ({
  notify_type: 'SUGGESTION',
  title: ['اقتراح جديد', 'New suggestion'],
  text: title,
  about: [suggestions, id],
});
