/*
 * Serves the account's settings: its contact number, company profile, modules and the reset of its
 * data. Handlers check the person's rights through signedIn or allowed, then read or change
 * context.var.company directly. The contact number alone is given without such a check.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import { api, bodyOf, flag, management, ok, recordIn, refuseField } from '../common/answers';
import { allowed, signedIn } from '../common/rights';
import { resetCompany } from '../company';

export const settingRoutes = new Hono();
const routes = settingRoutes.basePath(management);

routes.get('/settings', context => ok(context, { whatsapp: '920001234' }));

routes.get('/rf/company_profile', context => {
  signedIn(context);
  return ok(context, context.var.company.profile);
});

const profileBody = z.strictObject({
  unified_number: z.string().nullish(),
  whatsapp_number: z.string().nullish(),
  whatsapp_country_code: z.string().length(2).nullish(),
  enable: z.enum(['1', '0']),
});

routes.post('/rf/company_profile/updateOrCreate', async context => {
  allowed(context, 'UPDATE', 'accountSettings');
  const sent = await bodyOf(context, profileBody);
  for (const field of ['unified_number', 'whatsapp_number'] as const) {
    // A missing or null number is tested as empty text and passes; '+966' is refused for its plus
    // sign.
    if (/\D/.test(sent[field] ?? '')) {
      refuseField(field, ['يجب أن يتكون الرقم من أرقام فقط', 'The number may hold digits only']);
    }
  }
  const { whatsapp_number, ...rest } = sent;
  // The profile is replaced as a whole, so a field that was not sent is lost. The number comes in
  // as whatsapp_number but is kept as whatsapp_business_number.
  context.var.company.profile = { ...rest, whatsapp_business_number: whatsapp_number };
  return ok(context, context.var.company.profile);
});

settingRoutes.post(`${api}/tenancy/api/reset-tenant`, context => {
  // The argument signedIn runs before resetCompany, so the right is checked before anything is
  // deleted.
  resetCompany(context.var.company, signedIn(context, 'accountAdmins'));
  return ok(context, null, ['تم حذف جميع بيانات الحساب', "All of the account's data has been deleted"]);
});

routes.get('/rf/modules', context => {
  signedIn(context);
  const modules = context.var.company.modules.all();
  return ok(
    context,
    modules.map(({ id, isActive }) => ({ id, is_active: flag(isActive) })),
  );
});

routes.post('/rf/modules/change-status/:id', context => {
  // The module has to be found first, because its subject decides which right is needed.
  const found = recordIn(context, context.var.company.modules);
  allowed(context, 'UPDATE', found.subject);
  found.isActive = !found.isActive;
  return ok(context);
});
