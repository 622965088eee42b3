import marketAr from './texts/market.ar.json';
import marketEn from './texts/market.en.json';
import translationAr from './texts/translation.ar.json';
import translationEn from './texts/translation.en.json';

type Texts = { [name: string]: string | Texts };

/** The key path and the text of every entry. */
function entries(texts: Texts, group = ''): [key: string, text: string][] {
  return Object.entries(texts).flatMap(([name, text]): [string, string][] =>
    typeof text === 'string' ? [[group + name, text]] : entries(text, `${group}${name}.`),
  );
}

const keys = (texts: Texts) => entries(texts).map(([key]) => key);

const blanks = (texts: Texts) => entries(texts).flatMap(([key, text]) => (text.trim() ? [] : key));

const placeholders = (texts: Texts) =>
  entries(texts).flatMap(([key, text]) => (text.match(/{{.*?}}/g) ?? []).map(name => `${key} ${name}`));

describe.each([
  // In English nothing follows the links that end the sign-up consent.
  { namespace: 'market', ar: marketAr, en: marketEn, blankInEnglish: ['signUpText4'] },
  { namespace: 'translation', ar: translationAr, en: translationEn, blankInEnglish: [] },
])('The texts of "$namespace"', ({ ar, en, blankInEnglish }) => {
  test('have the same keys in both languages', () => {
    expect(keys(ar).sort()).toEqual(keys(en).sort());
  });

  test('are not blank', () => {
    expect(blanks(ar)).toEqual([]);
    expect(blanks(en)).toEqual(blankInEnglish);
  });

  test('take the same values in both languages', () => {
    expect(placeholders(ar).sort()).toEqual(placeholders(en).sort());
  });
});
