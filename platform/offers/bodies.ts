/*
 * Checks and converts what is sent for offer categories, offers and redemptions, so that the
 * routes get trimmed texts, numeric ids and times in milliseconds.
 */
import { z } from 'zod';
import { audiences } from './records';

const text = z.string().trim().min(1);
const id = z.string().transform(Number);
/**
 * The pattern admits only whole minutes, read as local time. It lets month 13 through, but that
 * parses to NaN, which `z.number()` refuses.
 */
const moment = z
  .string()
  .regex(/^\d{4}-\d\d-\d\d \d\d:\d\d:00$/)
  .transform(written => Date.parse(written.replace(' ', 'T')))
  .pipe(z.number());

export const categoryNames = z
  .strictObject({ name_en: text, name_ar: text, type: z.literal('2') })
  .transform(({ name_ar, name_en }) => [name_ar, name_en] as const);

export const offerChange = z.object({ title: text, description: text, provider_name: text, category_id: id });

export const newOffer = offerChange.extend({
  date_from: moment,
  date_to: moment,
  role: z.enum(audiences).optional(),
  model_type: z.enum(['community', 'building']).optional(),
  model_ids: z.array(id),
});

export const redemption = z.strictObject({
  offer_id: z.coerce.number().int(),
  user_id: z.number().int(),
  service_provider_status: z.string().optional(),
});
