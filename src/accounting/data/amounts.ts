import { z } from 'zod';
import { type Amount, addCommasToPrice, formatNumbers } from '@/core/format';
import { IS_RTL } from '@/core/theme/scale';
import { i18n } from '@/localization/i18n';

/** A minus stays before its number, and the line that it begins stays an Arabic one. */
const signed = (text: string) => (IS_RTL ? text.replace('-', '\u200F\u200E-') : text);

/** As it was received, with the currency where the language has it. */
export function withCurrency(amount: Amount) {
  if (amount == null) return i18n.t('na');
  return IS_RTL ? `${signed(`${amount}`)} ${i18n.t('sar')}` : `${i18n.t('sar')} ${amount}`;
}

/** With its thousands set off, and the currency first. */
export const priceOf = (amount: Amount) =>
  amount == null ? i18n.t('na') : signed(addCommasToPrice(amount, i18n.t('sar')));

/** As books have it: two decimals, and a negative one between parentheses. */
export const balanceOf = (amount: Amount) =>
  `${i18n.t('sar')} ${Number(amount) < 0 ? `(${formatNumbers(amount)})` : formatNumbers(amount)}`;

/** The digits of an amount as people type it, with or without commas between the thousands. */
export function readAmount(typed: string) {
  const text = typed.trim();
  const isAmount = /^(\d+|\d{1,3}([,،]\d{3})+)?(\.\d{0,2})?$/.test(text) && /\d/.test(text);
  return isAmount ? text.replace(/[,،]/g, '') : undefined;
}

/** Gives the digits alone. What can't be read as an amount counts as missing. */
export const typedAmount = (missing: string) =>
  z.string().transform((typed, context) => {
    const amount = readAmount(typed);
    if (amount !== undefined) return amount;
    const isTooFine = /^[\d,،]*\.\d{3,}$/.test(typed.trim());
    context.addIssue({
      code: 'custom',
      message: isTooFine ? i18n.t('onlyTwoDecimalPlacesAreAllowed') : missing,
    });
    return z.NEVER;
  });
