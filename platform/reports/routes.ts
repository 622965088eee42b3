/*
 * Answers the HTTP requests for reports and performance figures. Each handler checks the caller's
 * rights first, then the query, then passes the company from the context to a function that
 * computes the result. Statements go through reportView before they are sent; performance figures
 * are sent as they are.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { staffRoles } from '../accounts/records';
import { checked, management, ok } from '../common/answers';
import { fromToday } from '../common/days';
import { numbersAsked } from '../common/lists';
import { allowed, signedIn } from '../common/rights';
import { languageOf, named } from '../common/words';
import { requestStatuses } from '../requests/records';
import { financialPerformance, leasePerformance, requestPerformance } from './performance';
import { leaseStatement, maintenanceReport, ownerStatement } from './statements';
import { reportView } from './views';

export const reportRoutes = new Hono();
/**
 * Shares its routes with reportRoutes and adds the prefix, so what is registered here is reached
 * through the exported app.
 */
const routes = reportRoutes.basePath(management);

/**
 * Any other value is refused, and so is a missing one unless the field is made optional.
 */
const isOn = z.enum(['0', '1']).transform(flag => flag === '1');
/**
 * Checks the calendar as well as the form, so 2025-02-30 fails.
 */
const period = { date_from: z.iso.date(), date_to: z.iso.date() };

const queryOf = <Shape extends z.ZodRawShape>(context: Context, shape: Shape) =>
  checked(z.object(shape), context.req.query());

routes.get('/reports/tenant-statement', async context => {
  // Comes before the query is read, so a caller without the right learns nothing about its
  // mistakes.
  allowed(context, 'VIEW', 'tenantStatementReports');
  const { is_active, ...days } = queryOf(context, { ...period, is_active: isOn });
  // The parameter is called tenant_ids, but the ids in it are matched against owners.
  const asked = { ...days, onlyActive: is_active, owners: numbersAsked(context, 'tenant_ids') };
  return ok(context, await reportView(context, ownerStatement(context.var.company, asked)));
});

routes.get('/reports/lease-statement', async context => {
  allowed(context, 'VIEW', 'leaseStatementReports');
  const { is_active } = queryOf(context, { is_active: isOn });
  const asked = { onlyActive: is_active, tenants: numbersAsked(context, 'user_ids') };
  return ok(context, await reportView(context, leaseStatement(context.var.company, asked)));
});

routes.get('/reports/maintenance-request', async context => {
  allowed(context, 'VIEW', 'maintenanceRequestReports');
  // Without a priority this is undefined, which the report takes as both urgent and not urgent,
  // while 0 asks for the non-urgent ones.
  const { priority, ...days } = queryOf(context, { ...period, priority: isOn.optional() });
  const report = maintenanceReport(context.var.company, {
    ...days,
    isUrgent: priority,
    units: numbersAsked(context, 'property_ids'),
    assignees: numbersAsked(context, 'assignee_ids'),
    tenants: numbersAsked(context, 'tenant_ids'),
    statuses: numbersAsked(context, 'statuses'),
    categories: numbersAsked(context, 'category_ids'),
  });
  return ok(context, await reportView(context, report));
});

routes.get('/rf/requests/statuses', context => {
  // Names no roles, unlike the performance routes, which pass the staff roles.
  signedIn(context);
  return ok(
    context,
    Object.values(requestStatuses).map(status => named(context, status)),
  );
});

routes.get('/reports/performance/financial', context => {
  signedIn(context, ...staffRoles);
  allowed(context, 'VIEW', 'transactions');
  return ok(context, financialPerformance(context.var.company, languageOf(context)));
});

/**
 * The count includes today, because the start day itself is excluded later: 1 goes back to
 * yesterday and keeps only today's requests, 2 keeps seven days.
 */
const daysOfPeriod = { '1': 1, '2': 7, '3': 30, '4': 365 };

routes.get('/reports/performance/requests', context => {
  signedIn(context, ...staffRoles);
  const { date_type } = queryOf(context, { date_type: z.enum(['1', '2', '3', '4']) });
  return ok(context, requestPerformance(context.var.company, fromToday(-daysOfPeriod[date_type])));
});

routes.get('/reports/performance/leases', context => {
  signedIn(context, ...staffRoles);
  return ok(context, leasePerformance(context.var.company));
});
