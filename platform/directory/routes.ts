/*
 * Lists, shows, adds, changes and deletes the entries of the company's directory. A handler first
 * checks the right for its action, and only then touches the table or the form. Adding and
 * changing share entrySent, which checks the form and turns its field names into those of the
 * record; entryView makes the way back, in the reader's language.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { DirectoryEntryRecord } from '@/contacts/directory/data/directory';
import { checked, formOf, management, ok, recordIn, refuse, refuseField } from '../common/answers';
import { searched, sorted } from '../common/lists';
import { allowed } from '../common/rights';
import { say } from '../common/words';
import { addUpload } from '../files/records';
import { fileView } from '../files/views';
import type { DirectoryEntry } from './records';

export const directoryRoutes = new Hono();
const routes = directoryRoutes.basePath(management);

const entryView = (context: Context, entry: DirectoryEntry): DirectoryEntryRecord => ({
  id: entry.id,
  logo: fileView(context, entry.logo)?.url,
  entity_name: say(context, entry.name),
  representative_name: entry.representative && say(context, entry.representative),
  phone_number: entry.phone_number,
  email: entry.email,
});

/**
 * The parts arrive as form text. A phone number is 3 to 14 digits without a plus sign or spaces,
 * which admits short emergency numbers such as 998. The status has to be sent as "1" but is not
 * kept.
 */
const entryParts = z.object({
  entity_name: z.string().trim().min(1),
  representative_name: z.string().trim(),
  phone_number: z.string().regex(/^\d{3,14}$/),
  email: z.string().trim().optional(),
  status: z.literal('1'),
});

/** The logo is named only when one was sent. */
async function entrySent(context: Context) {
  const form = await formOf(context);
  const { entity_name, representative_name, phone_number, email } = checked(
    entryParts,
    Object.fromEntries(form),
  );
  // Checked apart from the other parts, so that the refusal can name the field and speak both
  // languages.
  if (email !== undefined && !z.email().safeParse(email).success) {
    refuseField('email', ['البريد الإلكتروني غير صحيح', 'The email address is not valid']);
  }
  // Runs after the checks, so a refused form stores no file. Without a logo this is false, and
  // spreading false adds no key: on a change, Object.assign then leaves the old logo in place.
  const logo = form.has('logo') && { logo: addUpload(context.var.company, 'logo', form.get('logo')).id };
  return { name: entity_name, representative: representative_name, phone_number, email, ...logo };
}

routes.get('/directories', context => {
  allowed(context, 'VIEW', 'directories');
  const found = searched(context, context.var.company.directory.all(), entry => [
    entry.name,
    entry.representative,
    entry.phone_number,
  ]);
  return ok(
    context,
    sorted(context, found).map(entry => entryView(context, entry)),
  );
});

routes.get('/directories/:id', context => {
  allowed(context, 'VIEW', 'directories');
  return ok(context, entryView(context, recordIn(context, context.var.company.directory)));
});

routes.post('/directories', async context => {
  allowed(context, 'CREATE', 'directories');
  return ok(context, entryView(context, context.var.company.directory.add(await entrySent(context))));
});

routes.post('/directories/:id', async context => {
  allowed(context, 'UPDATE', 'directories');
  // A change arrives as a POST with _method=PUT in the query; without it nothing is read or
  // written.
  if (context.req.query('_method') !== 'PUT') refuse(405, 'An entry is changed by PUT.');
  // The entry is looked up before the form is read. Unlike the logo, the email key is there even
  // when undefined, so a form without an email clears the stored one.
  Object.assign(recordIn(context, context.var.company.directory), await entrySent(context));
  return context.json({
    success: true,
    message: say(context, ['تم حفظ التعديلات', 'The changes are saved']),
  });
});

routes.delete('/directories/:id', context => {
  allowed(context, 'DELETE', 'directories');
  const { directory } = context.var.company;
  directory.remove(recordIn(context, directory));
  return ok(context);
});
