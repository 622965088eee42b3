import { leftToRight } from '@/core/format';
import type { FromServer } from '@/core/records';
import { IS_RTL } from '@/core/theme/scale';
import callingCodes from './callingCodes.json';

/** `cca2` is the two-letter code, `callingCode` a list without "+". */
export type ListedCountry = { cca2: string; callingCode: string[]; name: string };

export const countries = callingCodes.map(([cca2 = '', code = '', english = '', arabic = '']) => ({
  cca2,
  callingCode: [code],
  name: IS_RTL ? arabic : english,
  searched: `${english} ${arabic} +${code} 00${code}`,
}));
// The table stands in the order of the Arabic alphabet.
if (!IS_RTL) countries.sort((a, b) => (a.name < b.name ? -1 : 1));

const saudiArabia: ListedCountry = { cca2: 'SA', callingCode: ['966'], name: '' };

export const countryOf = (code?: string | null) =>
  countries.find(({ cca2 }) => cca2 === (code || 'SA').toUpperCase()) ?? saudiArabia;

export const formatted = ({ callingCode: [code] }: ListedCountry, number: string) => `+${code}${number}`;

export const codeOf = (country: ListedCountry) => leftToRight(formatted(country, ''));

/**
 * The part of a whole number that follows the code of its country. Numbers within a country may begin with the same digits:
 * without "+" or zeros before it, a code is known by how many others follow.
 */
export function withoutCode({ cca2, callingCode: [code = ''] }: ListedCountry, number: string) {
  const fewest = cca2 === 'SA' ? 9 : code.length === 3 ? 8 : 10;
  return number.replace(new RegExp(`^((\\+|00)${code}\\s*|${code}(?=\\d{${fewest}}))`), '');
}

type Numbers = FromServer<{
  national_phone_number: string;
  phone_number: string;
  phone_country_code: string;
}>;

/** A stored number as a phone field edits it: the code of its country stands beside the field. */
export function nationalPhoneOf(person?: Numbers | null) {
  const whole = String(person?.phone_number ?? '');
  return String(person?.national_phone_number || withoutCode(countryOf(person?.phone_country_code), whole));
}
