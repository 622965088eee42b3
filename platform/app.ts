/*
 * Joins the route modules into one Hono app around a single company held in memory. A request
 * under /api/ meets intercept first, then gets the company put into its context, then reaches the
 * handler that matches its path. Handlers end a request early by throwing a Refusal, which the
 * error handler at the end turns into an answer. The caller gets the fetch function together with
 * the company and the controls, so it can look at and steer the same state that the routes use.
 */
import { Hono } from 'hono';
import { accountingRoutes } from './accounting/routes';
import { accountRoutes } from './accounts/routes';
import { announcementRoutes } from './announcements/routes';
import { Refusal } from './common/answers';
import { createCompany } from './company';
import { contactRoutes } from './contacts/routes';
import { tenantRoutes } from './contacts/tenantRoutes';
import { createControls } from './controls';
import { dashboardRoutes } from './dashboards/routes';
import { directoryRoutes } from './directory/routes';
import { facilityRoutes } from './facilities/routes';
import { feeRoutes } from './fees/routes';
import { fileRoutes } from './files/routes';
import { leasingRoutes } from './leasing/routes';
import { subleaseRoutes } from './leasing/subleaseRoutes';
import { marketAccountRoutes } from './marketplace/accounts/routes';
import { marketCatalogueRoutes } from './marketplace/catalogue/routes';
import { marketVisitRoutes } from './marketplace/visits/routes';
import { notificationRoutes } from './notifications/routes';
import { offerRoutes } from './offers/routes';
import { pageRoutes } from './pages';
import { placeRoutes } from './places';
import { propertyRoutes } from './properties/routes';
import { reportRoutes } from './reports/routes';
import { requestRoutes } from './requests/routes';
import { serviceRoutes } from './services/routes';
import { settingRoutes } from './settings/routes';
import { suggestionRoutes } from './suggestions/routes';
import { surveyRoutes } from './surveys/routes';
import { visitorRoutes } from './visitors/routes';

/** The local stand-in of the back end, whole and from memory. Every call makes a new company. */
export function createPlatform() {
  const company = createCompany();
  const { intercept, controls } = createControls();
  // A path means the same with and without a last slash.
  const app = new Hono({ strict: false });

  // Hono runs what matches in the order of registration, so intercept comes before the company is
  // set and before the routes.
  app.use('/api/*', intercept);
  // Every request gets the same company object, so a change made by one is seen by the next.
  // Routes and rights read it from context.var and can't work without it, so this must stay above
  // the routes.
  app.use((context, next) => {
    context.set('company', company);
    return next();
  });

  // The marketplace takes its own sign-ins from the paths that it shares with the management.
  app.route('/', marketAccountRoutes);
  // Mounted at the root because route modules such as the announcements carry their full path
  // themselves.
  app.route('/', accountingRoutes);
  app.route('/', accountRoutes);
  app.route('/', announcementRoutes);
  app.route('/', contactRoutes);
  app.route('/', dashboardRoutes);
  app.route('/', directoryRoutes);
  app.route('/', facilityRoutes);
  app.route('/', feeRoutes);
  app.route('/', fileRoutes);
  app.route('/', leasingRoutes);
  app.route('/', marketCatalogueRoutes);
  app.route('/', marketVisitRoutes);
  app.route('/', notificationRoutes);
  app.route('/', offerRoutes);
  app.route('/', propertyRoutes);
  app.route('/', reportRoutes);
  app.route('/', requestRoutes);
  app.route('/', serviceRoutes);
  app.route('/', settingRoutes);
  app.route('/', surveyRoutes);
  app.route('/', suggestionRoutes);
  app.route('/', subleaseRoutes);
  app.route('/', tenantRoutes);
  app.route('/', visitorRoutes);
  app.route('/', pageRoutes);
  // Here the prefix is given at mounting instead.
  app.route('/api/maps', placeRoutes);

  app.notFound(context => context.json({ code: 404, message: 'The platform has no such path.' }, 404));
  // A Refusal is an expected answer and needs the context to choose its language. Anything else is
  // logged, and the client gets only a general message.
  app.onError((error, context) => {
    if (error instanceof Refusal) return error.answer(context);
    console.error(error);
    return context.json({ code: 500, message: 'Something went wrong.' }, 500);
  });

  return { fetch: app.fetch, company, ...controls };
}

export type Platform = ReturnType<typeof createPlatform>;
