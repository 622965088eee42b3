/*
 * Takes uploads, keeps them in memory and serves them again. Both ways of uploading end in store,
 * which checks a file, numbers it and returns its record; pictures for a saved record are then
 * listed under that record's key. Looking up goes through recordsOf, so a deleted file drops out
 * of the pictures too. The state belongs to one call of createFiles and is gone when the process
 * ends.
 */
import { type Context, Hono } from 'hono';
import type { FileRecord } from '@/components/media/fileRequests';
import type { Accounts } from './account';
import { ok, refuse, refuseField } from './answers';

/**
 * In bytes, 26,214,400; a file of exactly this size still passes.
 */
const largest = 25 * 1024 * 1024;
const accepted = /^(image\/.+|text\/(plain|csv)|application\/(pdf|msword|vnd\.(ms-|openxmlformats-).+))$/;

/** The company's files: those of forms that are still being filled in, and pictures of saved records. */
export function createFiles({ current }: Accounts) {
  const files = new Map<number, { record: FileRecord; content: File }>();
  const pictures = new Map<string, number[]>();
  // Only goes up, so a deleted file's id, which may still stand in a list of pictures, can't come
  // to mean another file.
  let lastId = 0;

  function store(context: Context, content: File, name: string): FileRecord {
    if (content.size > largest) refuse(413, 'The file is too large.');
    if (content.size === 0) refuseField('image', 'The file is empty.');
    if (!accepted.test(content.type)) refuseField('image', 'The type of the file is not accepted.');
    lastId += 1;
    // 'Plan.PDF' gives '.pdf', and a name without an ending gives '.jpg'.
    const extension = /\.\w+$/.exec(content.name)?.[0].toLowerCase() ?? '.jpg';
    const url = new URL(`/stored/${lastId}${extension}`, context.req.url).href;
    const record = { id: lastId, url, name, mime: content.type };
    files.set(lastId, { record, content });
    return record;
  }

  const formOf = (context: Context) =>
    context.req.formData().catch(() => refuse(400, 'The upload is not a whole form.'));

  // An id without a file adds nothing, and a record without pictures gives an empty list.
  const recordsOf = (ids: readonly number[] = []) => ids.flatMap(id => files.get(id)?.record ?? []);

  const routes = new Hono();

  routes.post('/rf/files', async context => {
    current(context);
    const form = await formOf(context);
    const file = form.get('image');
    if (!(file instanceof File)) return refuseField('image', 'The image field is required.');
    // An empty name falls back to the file's own, as a missing one does.
    return ok(context, store(context, file, String(form.get('name') || file.name)));
  });

  routes.delete('/rf/files/:id', context => {
    current(context);
    // Map.delete returns false for an unknown id, and for NaN when the id is no number.
    if (!files.delete(Number(context.req.param('id')))) return refuse(404, 'No such file.');
    return ok(context, null);
  });

  /** Pictures for a record that is saved already. */
  const attach = (field: string) => async (context: Context) => {
    current(context);
    const form = await formOf(context);
    const sent = form.getAll(field).filter(part => part instanceof File);
    const modelId = String(form.get('model_id'));
    if (sent.length === 0) refuseField(field, 'At least one picture is required.');
    if (!form.get('model_type')) refuseField('model_type', 'The model type is required.');
    // A missing model_id has become the text 'null' by now and is refused here as well.
    if (!/^\d+$/.test(modelId)) refuseField('model_id', 'The model id must be a whole number.');
    const key = `${form.get('model_type')}/${modelId}`;
    const ids = sent.map(file => store(context, file, file.name).id);
    // New pictures go after the earlier ones. picturesOf must build its key in the same way.
    pictures.set(key, [...(pictures.get(key) ?? []), ...ids]);
    return ok(context, null);
  };
  routes.post('/images', attach('image'));
  routes.post('/images/multiple', attach('image[]'));

  /** The files themselves, to be served from the root. */
  const stored = new Hono();
  stored.get('/stored/:name', async context => {
    // parseInt stops at the dot, so '3.pdf' finds file 3. A name without a leading number gives
    // NaN, which finds nothing.
    const file = files.get(Number.parseInt(context.req.param('name'), 10));
    if (!file) return refuse(404, 'No such file.');
    return context.body(await file.content.arrayBuffer(), 200, { 'Content-Type': file.content.type });
  });

  return {
    routes,
    stored,
    formOf,
    store,
    /** The records of the ids that a form has sent; deleted files are left out. */
    recordsOf,
    /** The pictures that were attached to a saved record. */
    picturesOf: (modelType: string, modelId: number) => recordsOf(pictures.get(`${modelType}/${modelId}`)),
  };
}

export type Files = ReturnType<typeof createFiles>;
