/*
 * Turns the company's service records into the shapes the client's record types ask for:
 * categories, sub-categories, service types, providers and their offers. The exported functions
 * take the request's context, which carries the company's tables and is handed on to the helpers
 * that pick words and build file addresses. Views build on each other by spreading:
 * subCategoryView starts from subCategoryRow, and placesServed from a view that its caller passes
 * in. Counts and sums are worked out from the company's requests at each call, and nothing is
 * stored.
 */
import type { Context } from 'hono';
import type {
  ServiceCategoryRecord,
  ServiceSubcategoryRecord,
  ServiceTypeRecord,
} from '@/requests/data/categories';
import type { ServiceProviderCompanyRecord } from '@/settings/providers/data/companies';
import type { ServiceProviderOfferRecord } from '@/settings/providers/data/offers';
import { flag } from '../common/answers';
import { list, numberAsked } from '../common/lists';
import { riyals } from '../common/money';
import { bothNames, named, say } from '../common/words';
import { fileView, iconOf } from '../files/views';
import { isInScope } from '../properties/records';
import { statusOf } from '../requests/records';
import {
  type Category,
  offerStatusOf,
  type Provider,
  type ProviderOffer,
  type ServiceType,
  type SubCategory,
} from './records';

/** Every switch is there, also before the company has saved any. */
const flowView = ({ flow }: Category) => ({
  ...flow,
  permissions: {
    manager_close_Request: false,
    not_require_professional_enter_request_code: false,
    not_require_professional_upload_request_photo: false,
    ...flow.permissions,
  },
  visibilities: {
    hide_resident_number: false,
    hide_resident_name: false,
    hide_professional_number_and_name: false,
    show_unified_number_only: false,
    ...flow.visibilities,
  },
});

/**
 * Inactive sub-categories are left out of the nested list, while the category itself is shown
 * whatever its state, with the state in status. The one icon fills both icon.url and image.
 */
export const categoryView = (context: Context, category: Category): ServiceCategoryRecord => ({
  ...named(context, category),
  description: say(context, category.description),
  icon: { url: iconOf(context, category.icon) },
  image: iconOf(context, category.icon),
  status: flag(category.isActive),
  serviceSettings: flowView(category),
  sub_categories: context.var.company.subCategories
    .filter(sub => sub.category === category.id && sub.isActive)
    .map(sub => named(context, sub)),
});

/**
 * A sub-category without hours counts as open all day: is_all_day is 1 when hours is missing and 0
 * when it is set.
 */
export const subCategoryRow = (context: Context, sub: SubCategory): ServiceSubcategoryRecord => ({
  ...named(context, sub),
  description: sub.description && say(context, sub.description),
  code: sub.code,
  icon: sub.icon ? { url: iconOf(context, sub.icon) } : null,
  is_all_day: sub.hours ? 0 : 1,
  status: flag(sub.isActive),
});

/**
 * Adds to the row what a single sub-category's page needs. Spreading hours adds no fields when
 * there are none, which agrees with the is_all_day of 1 from the row.
 */
export function subCategoryView(context: Context, sub: SubCategory): ServiceSubcategoryRecord {
  // The kind is at once the name of the company's table and the key within the scope, so both must
  // keep the same spelling. Type keeps the literal 'community' or 'building' in the result's type.
  const chosen = <Type>(kind: 'communities' | 'buildings', type: Type) => ({
    data: context.var.company[kind]
      .filter(({ id }: { id: number }) => isInScope(sub.scope, kind, id))
      .map(({ id }) => ({ id, type })),
  });
  // Later spreads win over earlier ones, so the order matters: a field that bothNames or hours
  // shares with the row replaces the row's.
  return {
    ...subCategoryRow(context, sub),
    ...bothNames(sub.name),
    ...sub.hours,
    working_days: [...sub.working_days],
    requests_count: context.var.company.requests.filter(({ subCategory }) => subCategory === sub.id).length,
    selects: {
      hasAllcommunity: sub.scope.communities === 'all',
      hasAllbuildings: sub.scope.buildings === 'all',
      communities: chosen('communities', 'community' as const),
      buildings: chosen('buildings', 'building' as const),
    },
  };
}

/**
 * The request count covers requests in any status, and is found by going through all of the
 * company's requests for each type shown.
 */
export const typeView = (context: Context, type: ServiceType): ServiceTypeRecord => ({
  ...named(context, type),
  ...bothNames(type.name),
  rf_sub_category_id: type.subCategory,
  status: flag(type.isActive),
  fee_type: type.fee_type,
  price: riyals(type.price),
  fee_from: riyals(type.fee_from),
  fee_to: riyals(type.fee_to),
  request_count: context.var.company.requests.filter(request => request.type === type.id).length,
});

/** A list of places. Where a sub-category is named: those that it serves, with what it has done there. */
export function placesServed<Place extends { id: number }>(
  context: Context,
  kind: 'community' | 'building',
  places: Place[],
  view: (context: Context, place: Place) => object,
) {
  const { subCategories, requests, units } = context.var.company;
  const asked = numberAsked(context, 'subcategory_id');
  // Without a sub-category the caller's view is used as it is, so requests_count and total_income
  // are absent rather than 0.
  if (asked === undefined) return list(context, places, view);

  const scope = subCategories.get(asked)?.scope;
  // Gathered once, before the places are gone through, so that each place searches this
  // sub-category's requests and not all of them.
  const raised = requests.filter(({ subCategory }) => subCategory === asked);
  const served = places.filter(({ id }) =>
    isInScope(scope, kind === 'community' ? 'communities' : 'buildings', id),
  );
  return list(context, served, (context, place) => {
    // A request knows its unit, and the unit knows its community and building. A request whose
    // unit is not in the table yields undefined here and counts for no place.
    const there = raised.filter(({ unit }) => units.get(unit)?.[kind] === place.id);
    // Income comes from resolved requests alone, and a missing quotation adds 0. With three
    // requests, two of them resolved, one with a total of 500 and one without a quotation,
    // requests_count is 3 and the sum is 500.
    const done = there.filter(request => statusOf(request) === 'resolved');
    return {
      ...view(context, place),
      requests_count: there.length,
      total_income: riyals(done.reduce((sum, { quotation }) => sum + (quotation?.total ?? 0), 0)),
    };
  });
}

/**
 * A provider is available when it is active itself and at least one of its services is too; with
 * no services, some gives false and is_available is 0. A service whose price is 0 or missing is
 * shown as 'free'. The trim drops the leading space that is left when the service type's name
 * comes out empty.
 */
export function providerView(context: Context, provider: Provider): ServiceProviderCompanyRecord {
  const { admin, isActive, services } = provider;
  const typeNamed = (id: number) => say(context, context.var.company.serviceTypes.get(id)?.name ?? '');
  return {
    ...named(context, provider),
    is_active: isActive,
    is_available: Number(isActive && services.some(service => service.isActive)),
    is_offer_status: flag(provider.publishesOffers),
    logo: fileView(context, provider.logo)?.url,
    website: provider.website,
    registration_date: provider.registration_date,
    super_admin: {
      ...admin,
      first_name: say(context, admin.first_name),
      last_name: say(context, admin.last_name),
    },
    services: services.map(service => ({
      id: service.id,
      name: `${typeNamed(service.type)} (${say(context, service.name)})`.trim(),
      description: say(context, service.description),
      fee: service.price ? 'fixed_price' : 'free',
      price: riyals(service.price),
      is_active: service.isActive,
    })),
  };
}

export function providerOfferView(context: Context, offer: ProviderOffer): ServiceProviderOfferRecord {
  // The provider is read below without a check for its absence, so an offer has to name one that
  // is in the table.
  const provider = context.var.company.providers.require(offer.provider);
  return {
    id: offer.id,
    title: say(context, offer.title),
    description: say(context, offer.description),
    image: fileView(context, offer.image)?.url,
    end_at: offer.end_at,
    status: offerStatusOf(offer),
    company: { ...named(context, provider), image_path: fileView(context, provider.logo)?.url },
  };
}
