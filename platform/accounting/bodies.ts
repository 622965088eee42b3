/*
 * Checks the shape of what clients send to the accounting routes; whether a record exists, a unit
 * is the payer's or enough is left to pay is for the routes to find out. An `amount` passes the
 * schemas as a plain string, and `amountIn` then turns it into halalas, so a new transaction or
 * payment needs both steps. The strict objects refuse fields that they don't list.
 */
import { z } from 'zod';
import { refuseField } from '../common/answers';
import { halalas } from '../common/money';

const id = z.number().int();

/** The forms send what was typed, so a user will read this refusal. */
export function amountIn(typed: string) {
  // The pattern lets an empty string and a lone point through; `Number` makes them 0 and NaN, and
  // neither is above zero. "1e2" would do for `Number` but fails the pattern.
  if (/^\d{0,9}(\.\d{0,2})?$/.test(typed) && Number(typed) > 0) return halalas(typed);
  return refuseField('amount', [
    'يجب أن يكون المبلغ أكبر من صفر، وبخانتين عشريتين على الأكثر',
    'The amount must be above zero, with two decimals at most',
  ]);
}

const either = {
  amount: z.string(),
  assignee: z.strictObject({ id }),
  due_on: z.iso.date(),
  unit: z.strictObject({ id }),
  category: id,
  subcategory: z.strictObject({ id: id.nullable() }),
  vat_status: z.literal([0, 1, 2]),
  vat: z.number().min(0).max(100),
};

export const newTransaction = z.discriminatedUnion('type', [
  z.strictObject({
    ...either,
    type: z.literal(0),
    details: z.string().trim().min(1),
    paid: z.boolean(),
    vat_amount: z.string().or(z.literal(0)),
  }),
  z.strictObject({
    ...either,
    type: z.literal(1),
    details: z.string().optional(),
    property: z.strictObject({ id: z.literal('') }),
    paid: z.literal([0, 1]),
    vat_amount: z.string(),
    total_amount: z.string(),
    percentage: z.number().optional(),
  }),
]);

export const newPayment = z.strictObject({
  method: z.strictObject({ id: z.literal([1, 2, 3, 4, 5]) }),
  amount: z.string(),
  paid_at: z.iso.date(),
  details: z.string(),
});

export const reminder = z.strictObject({ transaction_id: id, method_type: z.literal('notification') });

/**
 * Not strict, since it is checked against the whole query, where other parameters may stand.
 */
export const period = z.object({ from: z.iso.date(), to: z.iso.date() });

export const invoiceSettings = z.strictObject({
  company_name: z.string().trim().min(1),
  cr_number: z.string().regex(/^\d{10}$/),
  instructions: z.string().optional(),
  address: z.string().trim().min(1),
  notes: z.string().optional(),
  vat: z.number().int().nullable(),
  vat_number: z.string().regex(/^\d{15}$/),
});
