import { Hono } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { createAccounts } from './account';
import { companyRoutes } from './company';
import { createControls } from './controls';
import { createFiles } from './files';
import { notificationRoutes } from './notifications';
import { createUnitMaps, placeRoutes } from './places';
import { profileRoutes } from './profile';
import { createProperties } from './properties';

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

/** The local stand-in of the back end, whole and from memory. Every call makes a new company. */
export function createPlatform() {
  const accounts = createAccounts();
  const files = createFiles(accounts);
  const unitMaps = createUnitMaps(accounts);
  const properties = createProperties(accounts, files, unitMaps);
  const { intercept, controls } = createControls();
  const app = new Hono();

  app.use('/api/*', intercept);
  app.route('/api', accounts.routes);
  app.route('/api', profileRoutes(accounts, files));
  app.route('/api/api-management', companyRoutes(accounts));
  app.route('/api/api-management', notificationRoutes(accounts));
  app.route('/api/api-management', properties.routes);
  app.route('/api/api-management', files.routes);
  app.route('/api/api-management', unitMaps.routes);
  app.route('/api/maps', placeRoutes);
  app.route('/', files.stored);
  app.route('/', properties.shown);

  app.get('/pages/store-version/:system', context =>
    context.json({ version: '1.0.0', storeUrl: 'https://store.kivo.example' }),
  );

  app.get('/pages/:document/:brand/:language?', context => {
    const { document, language } = context.req.param();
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

  app.notFound(context => context.json({ code: 404, message: 'Not found.' }, 404));
  app.onError((error, context) => {
    if (error instanceof HTTPException) return error.getResponse();
    console.error(error);
    return context.json({ code: 500, message: 'Something went wrong.' }, 500);
  });

  return { fetch: app.fetch, people: accounts.people, ...controls };
}

export type Platform = ReturnType<typeof createPlatform>;
