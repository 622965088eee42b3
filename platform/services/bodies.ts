/*
 * Declares the Zod schemas that the catalogue and provider routes pass to bodyOf before they
 * change a record. Strict objects refuse unknown keys, and the shapes shared between bodies are
 * spread or extended. Amounts pass loosely as numbers or text here; the routes judge them later,
 * once the fee type or the flow shows which ones matter.
 */
import { z } from 'zod';
import { id } from '../common/answers';
import { week } from '../common/days';
import { halalas } from '../common/money';
import { propertiesBody } from '../contacts/bodies';

// What the application sends, field by field. Nothing else is taken.

const names = { name_ar: z.string().min(1).max(100), name_en: z.string().min(1).max(100) };
/**
 * Whole hours on a twelve-hour clock, with a leading zero: "09:00 AM" passes, while "9:00 AM",
 * "09:30 AM" and "13:00 PM" don't.
 */
const hour = z.string().regex(/^(0[1-9]|1[0-2]):00 [AP]M$/);

const subCategory = {
  ...names,
  working_days: z.array(z.enum(week)).min(1),
  rf_category_id: z.literal([1, 2]),
  available_for: propertiesBody.shape.available_for.min(1),
  allselected: z.literal(true),
};

/**
 * is_all_day picks the shape: with 1, a start or end is refused as an unknown key; with 0, both
 * are required.
 */
export const subCategoryBody = z.discriminatedUnion('is_all_day', [
  z.strictObject({ ...subCategory, is_all_day: z.literal(1) }),
  z.strictObject({ ...subCategory, is_all_day: z.literal(0), start: hour, end: hour }),
]);

/** As it was typed, or as it was read. */
const numeric = z.union([z.number(), z.string()]);

/** What was typed for another kind of fee comes along, whatever it is. */
export const typeBody = z.strictObject({
  ...names,
  fee_type: z.enum(['free', 'fixed', 'range']),
  price: numeric,
  fee_from: numeric,
  fee_to: numeric,
  rf_sub_category_id: id.optional(),
});

/**
 * The limit holds for the number as sent, before halalas converts it.
 */
export const amount = z.coerce.number().nonnegative().max(1_000_000).transform(halalas);

/**
 * Keys may be left out, but one outside the given names is refused.
 */
const flags = <const Name extends string>(...keys: Name[]) => z.partialRecord(z.enum(keys), z.boolean());

export const flowBody = z.strictObject({
  permissions: flags(
    'manager_close_Request',
    'not_require_professional_enter_request_code',
    'not_require_professional_upload_request_photo',
  ),
  visibilities: flags(
    'hide_resident_number',
    'hide_resident_name',
    'hide_professional_number_and_name',
    'show_unified_number_only',
  ),
  submit_request_before_type: z.enum(['hour', 'day', '']),
  submit_request_before_value: numeric,
  capacity_type: z.enum(['day', 'hour', 'week', '']),
  capacity_value: numeric,
  rf_category_id: z.literal([1, 2]),
});

export const providerBody = z.strictObject({ company_id: id });
export const providerServiceBody = providerBody.extend({ service_id: id });
export const providerOfferBody = providerBody.extend({ offer_id: id });

export const invitationBody = z.strictObject({
  name: z.string().min(1),
  phone_number: z.string(),
  dial_code: z.union([z.literal(966), z.string().regex(/^\d+$/)]),
  phone_country_code: z.string().length(2),
  email: z.string().includes('@'),
});
