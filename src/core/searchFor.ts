import { asText, parseArabic } from './format';

const comparable = (text: unknown) => parseArabic(asText(text)).trim().toLowerCase();

/** Whether a row is found by one of its texts. Neither case nor digits matter, nor the blank after a completed word. */
export function searchFor(typed: string) {
  const wanted = comparable(typed);
  return (...texts: (string | number | null | undefined)[]) =>
    texts.some(text => comparable(text).includes(wanted));
}
