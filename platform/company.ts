import { Hono } from 'hono';
import type { CountryRecord } from '@/core/store/userState';
import type { Accounts } from './account';
import { ok, refuse } from './answers';

export const countries: CountryRecord[] = [
  { Iso2: 'SA', Dial: '966', Name: 'Saudi Arabia' },
  { Iso2: 'AE', Dial: '971', Name: 'United Arab Emirates' },
  { Iso2: 'BH', Dial: '973', Name: 'Bahrain' },
  { Iso2: 'KW', Dial: '965', Name: 'Kuwait' },
  { Iso2: 'OM', Dial: '968', Name: 'Oman' },
  { Iso2: 'QA', Dial: '974', Name: 'Qatar' },
  { Iso2: 'EG', Dial: '20', Name: 'Egypt' },
  { Iso2: 'JO', Dial: '962', Name: 'Jordan' },
  { Iso2: 'YE', Dial: '967', Name: 'Yemen' },
  { Iso2: 'SD', Dial: '249', Name: 'Sudan' },
  { Iso2: 'SY', Dial: '963', Name: 'Syria' },
  { Iso2: 'LB', Dial: '961', Name: 'Lebanon' },
  { Iso2: 'PK', Dial: '92', Name: 'Pakistan' },
  { Iso2: 'IN', Dial: '91', Name: 'India' },
  { Iso2: 'BD', Dial: '880', Name: 'Bangladesh' },
  { Iso2: 'PH', Dial: '63', Name: 'Philippines' },
  { Iso2: 'TR', Dial: '90', Name: 'Turkey' },
  { Iso2: 'GB', Dial: '44', Name: 'United Kingdom' },
  { Iso2: 'US', Dial: '1', Name: 'United States' },
];

export function companyRoutes({ current }: Accounts) {
  const modules = [1, 2, 3, 4].map(id => ({ id, is_active: '1' }));
  const routes = new Hono();

  // The list stands in the message, as the platform has always sent it.
  routes.get('/countries', context => context.json({ code: 200, message: countries }));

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
