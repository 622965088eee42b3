import { z } from 'zod';
import { halalas } from '../common/money';

// What the application sends, field by field. Nothing else is taken.

const id = z.int().positive();
const photos = z.array(id).max(10);

const sum = z.number().min(-1e9).max(1e9).transform(halalas);
const amount = z
  .union([z.number(), z.string().regex(/^-?(\d+\.?\d*|\.\d+)$/)])
  .transform(Number)
  .pipe(sum);

const lines = z.array(z.strictObject({ description: z.string(), amount }));

export const stepBody = z.strictObject({ rf_request_id: id });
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
