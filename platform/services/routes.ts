/*
 * Serves the catalogue to those who raise requests, and joins the catalogue and provider routes
 * into one app. Handlers require a signed-in person rather than the right to arrange, then filter
 * by what is active and pass the rows to views. The paths under rf/users leave out what is
 * switched off in the lists of categories, sub-categories, types and outside companies, while the
 * others can show it.
 */
import { type Context, Hono } from 'hono';
import type { ProviderRecord, ProviderServiceRecord } from '@/requests/data/providers';
import { management, ok, recordIn } from '../common/answers';
import { byName, flagAsked, list, numberAsked, searched } from '../common/lists';
import { riyals } from '../common/money';
import { signedIn } from '../common/rights';
import { named, say } from '../common/words';
import { fileView } from '../files/views';
import { unitsSeenBy } from '../properties/records';
import { unitRow } from '../properties/views';
import { catalogueRoutes } from './catalogueRoutes';
import { providerRoutes } from './providerRoutes';
import { covers, type Provider, typesOf } from './records';
import { categoryView, subCategoryRow, subCategoryView, typeView } from './views';

/**
 * Hono copies the routes of a mounted app at this moment, so both modules must have registered
 * theirs by now; they do so on import.
 */
export const serviceRoutes = new Hono().route('/', catalogueRoutes).route('/', providerRoutes);
const routes = serviceRoutes.basePath(management);

// Those who raise requests see what is switched on; the settings see everything.

function categories(context: Context, isActive?: boolean) {
  // Must precede the reading of the company's rows, since nothing else here checks who asks.
  signedIn(context);
  // Without isActive each row is compared with its own state, so active and inactive ones both
  // pass.
  const asked = context.var.company.categories.filter(row => row.isActive === (isActive ?? row.isActive));
  return ok(
    context,
    asked.map(category => categoryView(context, category)),
  );
}

// The state is fixed here, so a status in the query can't reveal categories that are switched off.
routes.get('/rf/users/requests/categories', context => categories(context, true));
routes.get('/rf/requests/categories', context => categories(context, flagAsked(context, 'status')));

routes.get('/rf/users/requests/sub-categories', context => {
  signedIn(context);
  const { company } = context.var;
  // With has_types, a sub-category whose types are all switched off, or that has none, is left
  // out, as nothing could be picked in it.
  const offered = company.subCategories.filter(
    ({ id, category, isActive }) =>
      isActive &&
      category === numberAsked(context, 'category_id') &&
      (!flagAsked(context, 'has_types') || typesOf(company, id).some(type => type.isActive)),
  );
  return ok(
    context,
    offered.map(sub => subCategoryRow(context, sub)),
  );
});

// Finds a switched-off sub-category as well, unlike the list above.
routes.get('/rf/requests/sub-categories/:id', context => {
  signedIn(context);
  return ok(context, subCategoryView(context, recordIn(context, context.var.company.subCategories)));
});

/**
 * Builds a handler for each audience. The id in the path is that of the sub-category, not of a
 * type.
 */
const types = (showsAll: boolean) => (context: Context) => {
  signedIn(context);
  const { company } = context.var;
  const all = typesOf(company, recordIn(context, company.subCategories).id);
  const found = searched(context, all, ({ name }) => [name]).filter(({ isActive }) => isActive || showsAll);
  return ok(context, { list: found.map(type => typeView(context, type)) });
};

routes.get('/rf/users/requests/types/:id', types(false));
routes.get('/rf/requests/types/list/:id', types(true));

routes.get('/rf/users/units', context => {
  const { company } = context.var;
  // When no sub-category is found, the units aren't narrowed and the person gets each one they may
  // see.
  const sub = company.subCategories.get(numberAsked(context, 'rf_subcategory_id'));
  const served = unitsSeenBy(company, signedIn(context)).filter(unit => !sub || covers(sub.scope, unit));
  return list(context, byName(context, served), unitRow);
});

// Outside companies

const servicesOf = ({ isActive, services }: Provider, type?: number) =>
  services.filter(service => isActive && service.isActive && service.type === type);

routes.get('/rf/users/requests/companies', context => {
  signedIn(context);
  // Prices and availability below are judged for this one type, not for the provider as a whole.
  const type = numberAsked(context, 'type_id');
  // servicesOf is empty for an inactive provider. Keeping only those with a match also matters for
  // the price below: Math.min of nothing is Infinity. With services at 100 and 200 riyals, the
  // company is listed at 100, before any discount.
  const offering = context.var.company.providers.filter(provider => servicesOf(provider, type).length > 0);
  return ok(
    context,
    offering.map(
      (provider): ProviderRecord => ({
        ...named(context, provider),
        image: fileView(context, provider.logo)?.url,
        price: riyals(Math.min(...servicesOf(provider, type).map(({ price }) => price))),
      }),
    ),
  );
});

// An inactive provider is still found but yields an empty list. A type that isn't a number gives
// NaN, which equals no service's type, so the list is empty then too.
routes.get('/rf/users/requests/companies/:id/service/:type', context => {
  signedIn(context);
  const provider = recordIn(context, context.var.company.providers);
  return ok(
    context,
    servicesOf(provider, Number(context.req.param('type'))).map(
      (service): ProviderServiceRecord => ({
        ...named(context, service),
        description: say(context, service.description),
        price: riyals(service.price),
        discount: service.discount ? { percentage: service.discount } : null,
      }),
    ),
  );
});
