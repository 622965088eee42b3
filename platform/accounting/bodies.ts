import { z } from 'zod';
import { halalas } from '../common/money';

const id = z.number().int();
const sum = z
  .string()
  .regex(/^(\d{1,9}(\.\d{0,2})?|\.\d\d?)$/, 'The amount must be a number with two decimals at most.');
const amount = sum.transform(halalas).pipe(z.number().positive('The amount must be above zero.'));

const either = {
  amount,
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
    vat_amount: sum.or(z.literal(0)),
  }),
  z.strictObject({
    ...either,
    type: z.literal(1),
    details: z.string().optional(),
    property: z.strictObject({ id: z.literal('') }),
    paid: z.literal([0, 1]),
    vat_amount: sum,
    total_amount: sum.or(z.literal('')),
    percentage: z.number().optional(),
  }),
]);

export const newPayment = z.strictObject({
  method: z.strictObject({ id: z.literal([1, 2, 3, 4, 5]) }),
  amount,
  paid_at: z.iso.date(),
  details: z.string(),
});

export const reminder = z.strictObject({ transaction_id: id, method_type: z.literal('notification') });

export const period = z.object({ from: z.iso.date(), to: z.iso.date() });
