/*
 * Takes uploads into the company's file table, removes them again, and answers with stored files
 * and drawn icons. Handlers on `routes` get the management prefix and check the user first; those
 * on `fileRoutes` keep their bare paths. Uploads go through addUpload, whose record is either
 * shown or tied to another record, and served contents go through send.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { checked, formOf, management, ok, recordIn, refuse, refuseField } from '../common/answers';
import { allowed, signedIn } from '../common/rights';
import { addUpload, checkFiles } from './records';
import { icon } from './samples';
import { fileView, send } from './views';

export const fileRoutes = new Hono();
const routes = fileRoutes.basePath(management);

routes.post('/rf/files', async context => {
  signedIn(context);
  const form = await formOf(context);
  const file = addUpload(context.var.company, 'image', form.get('image'), form.get('name')?.toString());
  return ok(context, fileView(context, file.id));
});

routes.on('DELETE', ['/rf/files/:id', '/images/:id'], context => {
  signedIn(context);
  const { files } = context.var.company;
  files.remove(recordIn(context, files));
  return ok(context);
});

routes.post('/files/destroy', async context => {
  allowed(context, 'UPDATE', 'properties');
  const { company } = context.var;
  // A missing field gives an empty list, which the next line refuses before anything is looked up.
  const ids = (await formOf(context)).getAll('ids[]').map(Number);
  if (ids.length === 0) refuseField('ids', ['الملف مطلوب', 'A file is required']);
  checkFiles(company, { ids });
  // The whole list is looked up before remove runs, so a lookup that throws leaves the table as it
  // was.
  company.files.remove(...ids.map(id => company.files.require(id)));
  return ok(context);
});

/**
 * Form values arrive as text: "42" becomes 42, while "-1" and "4.2" fail the pattern.
 */
const savedRecord = z.object({
  model_type: z.string().min(1),
  model_id: z.string().regex(/^\d+$/, 'The model id must be a whole number.').transform(Number),
});

/** Files for a record that is saved already. */
const attach = (fields: string[]) => async (context: Context) => {
  signedIn(context);
  const form = await formOf(context);
  const record = checked(savedRecord, Object.fromEntries(form));
  const sent = fields.flatMap(field => form.getAll(field));
  // With nothing sent, addUpload still runs once, with the null that form.get gives for a missing
  // field.
  for (const part of sent.length > 0 ? sent : [null]) {
    addUpload(context.var.company, 'image', part).attachedTo = record;
  }
  return ok(context);
};

routes.post('/images', attach(['image', 'images[]']));
routes.post('/images/multiple', attach(['image[]']));

fileRoutes.on('GET', ['/stored/:name', '/stored/:name{[0-9]+}/:title'], context => {
  // parseInt stops at the dot, so "12.pdf" finds file 12; a title after the number is ignored.
  const file = context.var.company.files.get(Number.parseInt(context.req.param('name') ?? '', 10));
  return send(file?.content ?? refuse(404, 'No such file.'));
});

fileRoutes.get('/pages/icons/:name', context =>
  send(icon(context.req.param('name').replace('.svg', '')) ?? refuse(404, 'No such icon.')),
);
