import type { Context } from 'hono';

/** Arabic and English, or the one wording that somebody has typed. */
export type Text = string | readonly [arabic: string, english: string];

export const inArabic = (text: Text) => (typeof text === 'string' ? text : text[0]);
export const inEnglish = (text: Text) => (typeof text === 'string' ? text : text[1]);

export const languageOf = (context: Context) => (context.req.header('X-App-Locale') === 'en' ? 'en' : 'ar');

/** A text in the language that the request asks for. */
export const say = (context: Context, text: Text) =>
  languageOf(context) === 'ar' ? inArabic(text) : inEnglish(text);

export const named = (context: Context, { id, name }: { id: number; name: Text }) => ({
  id,
  name: say(context, name),
});

export const bothNames = (name: Text) => ({ name_ar: inArabic(name), name_en: inEnglish(name) });
