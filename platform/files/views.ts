import type { Context } from 'hono';
import type { FileRecord } from '../../src/data/fileRequests';
import { dayOf } from '../common/days';
import { say } from '../common/words';
import type { Content, FileIds } from './records';

/** A path of the platform as an address that opens without a sign-in. */
export const addressOf = (context: Context, path: string) => new URL(path, context.req.url).href;

/** One of the application's own outlines, as a drawing's address. */
export const iconOf = (context: Context, name: string) => addressOf(context, `/pages/icons/${name}.svg`);

export function fileView(context: Context, id?: number) {
  const file = context.var.company.files.get(id);
  if (!file) return undefined;
  const { name, mime, extension } = file.content;
  const record: FileRecord = {
    id: file.id,
    url: addressOf(context, `/stored/${file.id}.${extension}`),
    name: say(context, name),
    mime,
  };
  return { ...record, date: dayOf(file.created_at), notes: file.notes };
}

/** Deleted files are left out. */
export const filesView = (context: Context, ids: FileIds) => ids.flatMap(id => fileView(context, id) ?? []);

export const send = async (content: Content) =>
  new Response(await content.read(), { headers: { 'Content-Type': content.mime } });
