import { Hono } from 'hono';
import { flag, management, ok, recordIn } from '../common/answers';
import { allowed, signedIn } from '../common/rights';

export const settingRoutes = new Hono();
const routes = settingRoutes.basePath(management);

routes.get('/settings', context => ok(context, { whatsapp: '920001234' }));

routes.get('/rf/company_profile', context => {
  signedIn(context);
  return ok(context, context.var.company.profile);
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
  const found = recordIn(context, context.var.company.modules);
  allowed(context, 'UPDATE', found.subject);
  found.isActive = !found.isActive;
  return ok(context);
});
