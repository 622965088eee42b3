import type { TFunction } from 'i18next';
import { type Amount, rounded } from '@/core/format';

export const AmountType = {
  /** For the whole unit. */
  TOTAL: 'total',
  /** For a square metre of its net area. */
  SQM: 'sqm',
} as const;

type Price = { amountType?: string | null; priceAmount: Amount; taxRate: Amount; netArea?: Amount };

/** The price with its tax, rounded to the nearest whole number. */
export function calculateTotalAmount({ amountType, priceAmount, taxRate, netArea }: Price) {
  const area = amountType === AmountType.TOTAL ? 1 : Number(netArea);
  return rounded(Number(priceAmount) * area * (1 + Number(taxRate) / 100));
}

/** A price for a square metre needs the square metres. */
export const amountTypeOptions = (t: TFunction, hasArea: boolean) => [
  { value: AmountType.TOTAL, title: t('unitForm.total') },
  { value: AmountType.SQM, title: t('unitForm.sqm'), disabled: !hasArea },
];
