/*
 * Looks up countries by their two letters and gives them to the client with dial code and name,
 * the name in the language of the request.
 */
import type { Context } from 'hono';
import type { CountryRecord } from '@/core/store/userState';
import callingCodes from '../../src/data/callingCodes.json';
import { languageOf, say } from '../common/words';

const countries = new Map(
  callingCodes.map(([Iso2 = '', Dial = '', english = '', arabic = '']) => [
    Iso2,
    { Iso2, Dial, name: [arabic, english] as const },
  ]),
);

/** The two letters of a country that is sent by them, or by its name in either language. */
export const countryCodeOf = (sent?: string | null) =>
  [...countries.values()].find(({ Iso2, name }) => [Iso2, ...name].includes(sent ?? ''))?.Iso2;

/**
 * Without a code, or with an unknown one, the result is undefined rather than a refusal.
 */
export function countryView(context: Context, code = '') {
  const country = countries.get(code);
  if (!country) return undefined;
  return { Iso2: country.Iso2, Dial: country.Dial, Name: say(context, country.name) } satisfies CountryRecord;
}

export function countriesView(context: Context) {
  // Names are sorted by the rules of the request's language, so the order differs between Arabic
  // and English. `compare` is bound to its collator and may be taken off it.
  const { compare } = new Intl.Collator(languageOf(context));
  return [...countries.keys()]
    .flatMap(code => countryView(context, code) ?? [])
    .sort((a, b) => compare(a.Name, b.Name));
}
