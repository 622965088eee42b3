import type { TFunction } from 'i18next';
import { z } from 'zod';
import { refusalsIn } from '@/core/rules';
import type { ServiceTypeRecord } from '@/requests/data/categories';

/** A text once it has been typed; the number 0 until then. */
const amount = z.union([z.number(), z.string()]);

const fields = z.object({
  name_en: z.string(),
  name_ar: z.string(),
  fee_type: z.enum(['free', 'fixed', 'range']),
  price: amount,
  fee_from: amount,
  fee_to: amount,
});

export type TypeValues = z.infer<typeof fields>;
export type TypeBody = TypeValues & { rf_sub_category_id?: number };

const isAmount = (value: number | string) => /^\s*(\d+\.?\d*|\.\d+)?\s*$/.test(String(value));

function feeFault({ fee_type, price, fee_from, fee_to }: TypeValues) {
  if (fee_type === 'fixed') {
    if (price === 0 || String(price).trim() === '') return 'priceRequired';
    if (!isAmount(price)) return 'priceNotANumber';
  }
  if (fee_type === 'range') {
    if (!isAmount(fee_from) || !isAmount(fee_to)) return 'priceNotANumber';
    if (Number(fee_from) >= Number(fee_to)) return 'rangeRequired';
  }
  return undefined;
}

/** Whatever is wrong with the fee is told once, as an error of its kind. */
export const typeSchema = (t: TFunction) =>
  fields.superRefine((values, context) => {
    const refuse = refusalsIn(context);
    if (!values.name_en.trim()) refuse('name_en', t('serviceCatalogue.typeNameRequired'));
    if (!values.name_ar.trim()) refuse('name_ar', t('serviceCatalogue.typeArabicNameRequired'));
    const fault = feeFault(values);
    if (fault) refuse('fee_type', t(`serviceCatalogue.${fault}`));
  });

export function typeValues(record?: ServiceTypeRecord): TypeValues {
  const fee_type = record?.fee_type ?? 'free';
  // A stored 0 is an amount, and must not pass for a field that is still empty.
  const stored = (kind: typeof fee_type, value?: number | string | null) =>
    fee_type === kind && value != null ? value || '0' : 0;
  return {
    name_en: record?.name_en ?? '',
    name_ar: record?.name_ar ?? '',
    fee_type,
    price: stored('fixed', record?.price),
    fee_from: stored('range', record?.fee_from),
    fee_to: stored('range', record?.fee_to),
  };
}
