/*
 * Checks the bodies of requests that end a lease; strict objects refuse unknown keys.
 */
import { z } from 'zod';
import { halalas, riyals } from '../common/money';

/**
 * 1.234 fails, since converting it to halalas and back changes it.
 */
const deduction = z.strictObject({
  deduction_amount: z
    .number()
    .positive()
    .refine(amount => riyals(halalas(amount)) === amount, 'An amount has two decimals at most.'),
  deduction_description: z.string().min(1).max(1000),
});

export const leaseEnd = z.strictObject({
  rf_lease_id: z.int(),
  end_at: z.iso.date(),
  deductions: z.array(deduction).max(5).optional(),
});

export const unitRelease = z.strictObject({ moved_out_at: z.iso.date() });
