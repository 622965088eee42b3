/*
 * Lists, adds, renames and removes the fee categories of a company. Each route reaches the table
 * through categoriesOf, which asks for the right to update leases, even for reading. Adding and
 * renaming share nameSent, which refuses a name that is taken in either language.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { FeeBody, FeeCategoryRecord } from '@/settings/fees/data/fees';
import { bodyOf, management, ok, recordIn, refuseField } from '../common/answers';
import { byName, list } from '../common/lists';
import { allowed } from '../common/rights';
import { bothNames, inArabic, inEnglish, type Text } from '../common/words';
import type { FeeCategory } from './records';

export const feeRoutes = new Hono();
const routes = feeRoutes.basePath(`${management}/rf/additional-fees`);

const name = z.string().min(1).max(20);
/**
 * Both names are required, and a field beyond these two is refused.
 */
const feeBody = z.strictObject({ name_en: name, name_ar: name }) satisfies z.ZodType<FeeBody>;

const feeView = (_context: Context, { id, name }: FeeCategory): FeeCategoryRecord => ({
  id,
  ...bothNames(name),
});

function categoriesOf(context: Context) {
  allowed(context, 'UPDATE', 'leases');
  return context.var.company.feeCategories;
}

/** A category that is renamed may keep one of its names. */
async function nameSent(context: Context, renamed?: FeeCategory): Promise<Text> {
  const { name_ar, name_en } = await bodyOf(context, feeBody);
  const taken: Text = ['توجد فئة رسوم بهذا الاسم', 'There is a fee category of this name already'];
  // The renamed category is left out by identity, so it must be the table's own object. Names are
  // compared exactly and per language: a second 'Water' is refused even with a new Arabic name.
  for (const { name } of context.var.company.feeCategories.filter(other => other !== renamed)) {
    if (inArabic(name) === name_ar) refuseField('name_ar', taken);
    if (inEnglish(name) === name_en) refuseField('name_en', taken);
  }
  return [name_ar, name_en];
}

routes.get('/', context => list(context, byName(context, categoriesOf(context).all()), feeView));

routes.post('/', async context =>
  ok(context, feeView(context, categoriesOf(context).add({ name: await nameSent(context) }))),
);

routes.put('/:id', async context => {
  const category = recordIn(context, categoriesOf(context));
  // Assigned after the checks, so a refused name leaves the old one in place.
  category.name = await nameSent(context, category);
  return ok(context, feeView(context, category));
});

routes.delete('/:id', context => {
  const categories = categoriesOf(context);
  categories.remove(recordIn(context, categories));
  return ok(context);
});
