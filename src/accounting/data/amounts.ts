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
