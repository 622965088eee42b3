import { type Context, Hono } from 'hono';
import callingCodes from '@/components/inputs/callingCodes.json';
import type { CountryRecord } from '@/core/store/userState';
import type { Accounts } from './account';
import { ok, refuse, say } from './answers';

/** Every country, as the request's language calls it. */
const countriesIn = (context: Context): CountryRecord[] =>
  callingCodes
    .map(([Iso2 = '', Dial = '', english = '', arabic = '']) => ({
      Iso2,
      Dial,
      Name: say(context, arabic, english),
    }))
    .sort((a, b) => a.Name.localeCompare(b.Name, say(context, 'ar', 'en')));

/** The country of a two-letter code, or of a name in either language. */
export function countryIn(context: Context, codeOrName?: string | null) {
  const code = callingCodes.find(([code, , ...names]) => [code, ...names].includes(codeOrName ?? ''))?.[0];
  return countriesIn(context).find(({ Iso2 }) => Iso2 === code);
}

export function companyRoutes({ current }: Accounts) {
  const modules = [1, 2, 3, 4].map(id => ({ id, is_active: '1' }));
  const routes = new Hono();

  // The list stands in the message, as the platform has always sent it.
  routes.get('/countries', context => context.json({ code: 200, message: countriesIn(context) }));

  routes.get('/settings', context => ok(context, { whatsapp: '920001234' }));

  routes.get('/rf/company_profile', context => {
    current(context);
    return ok(context, {
      unified_number: '920001234',
      whatsapp_business_number: '551234567',
      whatsapp_country_code: 'SA',
      enable: '1',
    });
  });

  routes.get('/rf/modules', context => {
    current(context);
    return ok(context, modules);
  });

  routes.post('/rf/modules/change-status/:id', context => {
    current(context);
    const found = modules.find(({ id }) => String(id) === context.req.param('id'));
    if (!found) return refuse(404, 'No such module.');
    found.is_active = found.is_active === '1' ? '0' : '1';
    return ok(context, null);
  });

  return routes;
}
