/*
 * Checks what arrives in the bodies of request calls and converts it, so that handlers get amounts
 * in halalas. The bodies of status changes extend stepBody and so carry the request's id. Rules
 * that depend on a stored record, such as whether a photo is needed, are left to the handlers.
 */
import { z } from 'zod';
import { id } from '../common/answers';
import { halalas } from '../common/money';
import { position } from '../properties/bodies';
import { HOME, NEIGHBOURHOOD } from './records';

// What the application sends, field by field. Nothing else is taken.

const photos = z.array(id).max(10);

/**
 * The limits hold for riyals, since the conversion comes after them.
 */
const sum = z.number().min(-1e9).max(1e9).transform(halalas);
/**
 * Text such as "12.5" or ".5" is taken too. The pattern comes before Number, which would turn
 * empty text into 0.
 */
const amount = z
  .union([z.number(), z.string().regex(/^-?(\d+\.?\d*|\.\d+)$/)])
  .transform(Number)
  .pipe(sum);

const lines = z.array(z.strictObject({ description: z.string(), amount }));

export const stepBody = z.strictObject({ rf_request_id: id });
export const assignedBody = stepBody.extend({ assignee_id: id });
export const startBody = stepBody.extend({ before_starting: photos.optional() });
export const resolvedBody = stepBody.extend({
  after_completing: photos,
  confirmation_code: z.int().optional(),
});
export const canceledBody = stepBody.extend({ reason: z.string().min(1) });
export const completeBody = stepBody.extend({ reason: z.string() });

export const quotationBody = stepBody.extend({
  service_fees: amount,
  total_fees: sum,
  spare_parts: lines,
  additional_fees: lines,
});

export const rateBody = stepBody.extend({
  rate: z.int().min(1).max(5),
  user_id: id,
  tags: z.array(z.int().min(0).max(4)),
  comment: z.string().optional(),
});

/**
 * The pattern holds the time between 00:00 and 23:59, and refine holds the first ten characters to
 * a real date, so 30 February fails.
 */
const appointment = z
  .string()
  .regex(/^\S{10} ([01]\d|2[0-3]):[0-5]\d$/)
  .refine(text => z.iso.date().safeParse(text.slice(0, 10)).success);

/**
 * Zero for both company_id and service_id means no outside company, and an empty rf_type_id means
 * no type.
 */
export const requestBody = z.strictObject({
  rf_category_id: z.literal([HOME, NEIGHBOURHOOD]),
  rf_sub_category_id: id,
  rf_type_id: z.union([id, z.literal('')]),
  rf_unit_id: id,
  user_id: id,
  company_id: z.int().nonnegative(),
  service_id: z.int().nonnegative(),
  description: z.string().min(1),
  attachments: photos,
  maps: position.optional(),
  data: z.strictObject({ car_model: z.string(), car_color: z.string(), car_plate: z.string() }),
  date_time: appointment.optional(),
});

export const rescheduleBody = z.strictObject({ date_time: appointment });

/** The older interface takes whatever else its forms have collected. */
export const olderBody = z.looseObject({
  type: id,
  subtype: id.optional(),
  date: appointment,
  model_id: z.coerce.number().pipe(id),
  model_type: z.enum(['property', 'community']).optional(),
  description: z.string().default(''),
  maps: position.optional(),
  attachments: photos.default([]),
  visitors: z.array(z.record(z.string(), z.string())).optional(),
});

export const complaintBody = z.strictObject({
  unit_id: z.coerce.number().pipe(id),
  category_id: id,
  subcategory_id: id,
  description: z.string().default(''),
  maps: position.optional(),
});
