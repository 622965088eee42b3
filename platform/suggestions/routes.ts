/*
 * Lets people send suggestions and read them. Reading goes through isSeen, which limits both the
 * list and the single record to what the reader may see. Sending checks the form, stores the
 * suggestion with its photo, and then notifies those who can read all suggestions.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { isResident, type Person } from '../accounts/records';
import { checked, formOf, management, ok, recordIn } from '../common/answers';
import { list, searched, sorted } from '../common/lists';
import { may, signedIn } from '../common/rights';
import { addUpload } from '../files/records';
import { notify } from '../notifications/records';
import { type Suggestion, suggestionMessage } from './records';
import { suggestionRow, suggestionView } from './views';

export const suggestionRoutes = new Hono();
const routes = suggestionRoutes.basePath(management);

/**
 * A resident is turned down before his rights are looked at, so he sees no more than his own
 * suggestions.
 */
const readsAll = (person: Person) => !isResident(person) && may(person, 'VIEW', 'suggestions');

/** Everybody may send a suggestion, and sees their own. */
function isSeen(context: Context) {
  // The reader and his right are settled once, outside the returned test, which then runs for each
  // suggestion.
  const reader = signedIn(context);
  const seesAll = readsAll(reader);
  return ({ initiator }: Suggestion) => seesAll || initiator === reader.id;
}

routes.get('/suggestions', context => {
  const seen = context.var.company.suggestions.filter(isSeen(context));
  // Both texts are searched, and only among what the reader may see, so a search cannot reveal
  // other people's suggestions.
  const found = searched(context, seen, ({ title, description }) => [title, description]);
  return list(context, sorted(context, found, { created_at: ({ created_at }) => created_at }), suggestionRow);
});

routes.get('/suggestions/:id', context =>
  ok(context, suggestionView(context, recordIn(context, context.var.company.suggestions, isSeen(context)))),
);

const newSuggestion = z.object({
  title: z.string().trim().min(1),
  description: z.string().trim().min(1),
  type: z.literal('suggestion'),
  category_id: z.literal('1'),
});

const photoParts = z.object({ model_id: z.literal('1'), model_type: z.literal('property') });

routes.post('/suggestions', async context => {
  const sender = signedIn(context);
  const { company } = context.var;
  const form = await formOf(context);
  const { title, description } = checked(newSuggestion, Object.fromEntries(form));
  // The photo's companion fields are demanded only when there is a photo. Both checks stand before
  // addUpload, which adds the file to the company.
  if (form.has('image')) checked(photoParts, Object.fromEntries(form));

  const suggestion = company.suggestions.add({
    title,
    description,
    initiator: sender.id,
    image: form.has('image') ? addUpload(company, 'image', form.get('image')).id : undefined,
    created_at: Date.now(),
  });
  // The sender is left out, so staff who may read all suggestions are not told of their own.
  const readers = company.people.filter(person => person !== sender && readsAll(person));
  notify(company, readers, suggestionMessage(company, suggestion));
  return ok(context, suggestionView(context, suggestion));
});
