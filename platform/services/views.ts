import type { Context } from 'hono';
import type {
  ServiceCategoryRecord,
  ServiceSubcategoryRecord,
  ServiceTypeRecord,
} from '@/requests/data/categories';
import { flag } from '../common/answers';
import { riyals } from '../common/money';
import { bothNames, named, say } from '../common/words';
import { iconOf } from '../files/views';
import { isInScope } from '../properties/records';
import type { Category, ServiceType, SubCategory } from './records';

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

export const subCategoryRow = (context: Context, sub: SubCategory): ServiceSubcategoryRecord => ({
  ...named(context, sub),
  description: sub.description && say(context, sub.description),
  code: sub.code,
  icon: sub.icon ? { url: iconOf(context, sub.icon) } : null,
  is_all_day: sub.hours ? 0 : 1,
  status: flag(sub.isActive),
});

export function subCategoryView(context: Context, sub: SubCategory): ServiceSubcategoryRecord {
  const chosen = <Type>(kind: 'communities' | 'buildings', type: Type) => ({
    data: context.var.company[kind]
      .filter(({ id }: { id: number }) => isInScope(sub.scope, kind, id))
      .map(({ id }) => ({ id, type })),
  });
  return {
    ...subCategoryRow(context, sub),
    ...bothNames(sub.name),
    ...sub.hours,
    working_days: [...sub.working_days],
    selects: {
      communities: chosen('communities', 'community' as const),
      buildings: chosen('buildings', 'building' as const),
    },
  };
}

export const typeView = (context: Context, type: ServiceType): ServiceTypeRecord => ({
  ...named(context, type),
  ...bothNames(type.name),
  rf_sub_category_id: type.subCategory,
  status: flag(type.isActive),
  fee_type: type.fee_type,
  price: riyals(type.price),
  fee_from: riyals(type.fee_from),
  fee_to: riyals(type.fee_to),
});
