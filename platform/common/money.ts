import { formatNumbers, rounded } from '@/core/format';
import type { Text } from './words';

/** Hundredths of a riyal. Records keep whole numbers of them, so that sums are exact. */
export type Halalas = number;

export const halalas = (riyals: number | string): Halalas => rounded(Number(riyals) * 100);

export const riyals = (amount: Halalas) => amount / 100;

export const percentOf = (amount: Halalas, percent: number): Halalas =>
  Math.round((amount * halalas(percent)) / 10_000);

/** As documents and messages write it. */
export function moneyText(amount: Halalas): Text {
  const number = formatNumbers(riyals(amount));
  return [`${number} ر.س`, `SAR ${number}`];
}
