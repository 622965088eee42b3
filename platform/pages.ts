/*
 * Serves a fixed store version as JSON, and the terms or the privacy policy as a small HTML page
 * built from hostedTexts.
 */
import { Hono } from 'hono';

const hostedTexts = [
  {
    language: 'ar',
    dir: 'rtl',
    terms: 'الشروط والأحكام',
    privacy: 'سياسة الخصوصية',
    text: 'تنظّم هذه الصفحة استخدام التطبيق والخدمات المقدّمة من خلاله.',
  },
  {
    language: 'en',
    dir: 'ltr',
    terms: 'Terms and Conditions',
    privacy: 'Privacy Policy',
    text: 'This page governs the use of the application and of the services that are offered in it.',
  },
];

/** Stands in for the brand's web pages and for the application stores. */
export const pageRoutes = new Hono();

// Stands before the page route, whose pattern matches this path too and would take store-version
// for a document.
pageRoutes.get('/pages/store-version/:system', context =>
  context.json({ version: '1.0.0', storeUrl: 'https://store.kivo.example' }),
);

pageRoutes.get('/pages/:document/:brand/:language?', context => {
  const { document, language } = context.req.param();
  // Without a language both texts are shown, Arabic first; one that isn't listed, such as fr,
  // leaves the body empty. Any document but privacy gets the title of the terms.
  const shown = hostedTexts.filter(text => !language || text.language === language);
  const sections = shown.map(({ dir, privacy, terms, text }) => {
    const title = document === 'privacy' ? privacy : terms;
    return `<section dir="${dir}"><h1 style="font-size:20px">${title}</h1>${`<p>${text}</p>`.repeat(8)}</section>`;
  });
  return context.html(
    `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
      <body style="font:16px/1.7 sans-serif;margin:0 16px 16px;color:#232425">${sections.join('')}</body>`,
  );
});
