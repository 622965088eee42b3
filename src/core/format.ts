const arabicDigitsAndSigns = /[\u0660-\u0669\u06F0-\u06F9\u066B\u066C]/g;

// An Arabic keypad has signs of its own for the fraction and the thousands.
const signs: Record<string, string | undefined> = { '\u066B': '.', '\u066C': '' };

const toAscii = (character: string) => signs[character] ?? String(character.charCodeAt(0) & 0xf);

/** Numbers that the user typed in Arabic-Indic or Persian digits, in ASCII digits that can be read as numbers. */
export const parseArabic = (text: string) => text.replace(arabicDigitsAndSigns, toAscii);

/** The same for any value; what is empty comes back as it is. */
export const convertArabicNumbersToEnglish = <Value>(value: Value) =>
  value ? parseArabic(String(value)) : value;

/** As the platform sends it, or fails to. */
export type Amount = number | string | null | undefined;

export function addCommasToPrice(value: Amount, currency?: string) {
  if (value === null || value === undefined) return '--';
  const [whole = '', ...fraction] = String(value).split('.');
  const number = [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.');
  return currency ? `${currency} ${number}` : number;
}

/** To the nearest, a half up. In binary a product lies just beside its half: 1750 * 1.15 is less than 2012.5. */
export const rounded = (amount: number, decimals = 0) =>
  Math.round(Number((amount * 10 ** decimals).toPrecision(15))) / 10 ** decimals;

/** An amount with two decimals and without its sign: callers put a negative one between parentheses. */
export function formatNumbers(value: Amount) {
  const amount = Math.abs(Number(value ?? Number.NaN));
  return addCommasToPrice(Number.isFinite(amount) ? rounded(amount, 2).toFixed(2) : null);
}

export const capitalizeFirstLetter = (text?: string | null) =>
  text ? text.charAt(0).toUpperCase() + text.slice(1) : '';

const weekDays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
export const dayNumToDayString = (day: number) => weekDays[day];

export const sizeInMB = (bytes: number) => bytes / 1024 / 1024;

/** Moments as the date picker writes them: the clock time as picked, with a Z that means nothing. */
export const ISO_FORMAT = 'YYYY-MM-DDTHH:mm:ss.SSS[Z]';

/** A list as the report addresses want it: name[0]=4&name[1]=9. */
export const addParams = (name: string, values?: (string | number)[]) =>
  values?.map((value, index) => `${name}[${index}]=${encodeURIComponent(value)}`).join('&');

/** The route that a link names: what follows its first "//". */
export function extractRequestType(link: unknown) {
  if (typeof link !== 'string' || !link) throw new Error('Input must be a string');
  return link.split('//')[1] ?? null;
}

/** A time, or a number with a plus sign, reads from left to right within an Arabic line too. */
export const leftToRight = (text: string) => `\u200E${text}`;

/** What a form holds as the text of a field: numbers of stored records included. */
export const asText = (value: unknown) => (value === null || value === undefined ? '' : String(value));
