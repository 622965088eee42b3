import { useQuery } from '@tanstack/react-query';
import { pathTo } from '@/core/client';
import type { WeekDay } from '@/core/days';
import { getData, mngmtHttp } from '@/core/http';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';

export const SERVICE_CATEGORIES = {
  HOME_SERVICE: { id: 1, name: 'Home Services' },
  NEIGHBOURHOOD: { id: 2, name: 'Neighbourhood Services' },
  VISITOR: { id: 3, name: 'Visitor Access' },
  MANAGER_REQUEST: { id: 4, name: 'Manager Request' },
} as const;

/** Both the id and the code of its sub-category. */
export const CAR_CLEANING = 3;

export const isCarCleaning = (categoryID: number, subCategoryID?: number) =>
  categoryID === SERVICE_CATEGORIES.HOME_SERVICE.id && Number(subCategoryID) === CAR_CLEANING;

/** The platform writes these as numbers or as texts. */
type Numeric = number | string;

/** How the company handles the requests of one category. A switch is on only when it is true. */
export type ServiceFlowSettingsRecord = FromServer<{
  permissions: {
    manager_close_Request: boolean;
    not_require_professional_enter_request_code: boolean;
    not_require_professional_upload_request_photo: boolean;
  };
  visibilities: {
    hide_resident_number: boolean;
    hide_resident_name: boolean;
    hide_professional_number_and_name: boolean;
    show_unified_number_only: boolean;
  };
  /** How long before its appointment a request must be raised. */
  submit_request_before_type: 'hour' | 'day' | '';
  submit_request_before_value: Numeric;
  /** How many requests a period takes. */
  capacity_type: 'day' | 'hour' | 'week' | '';
  capacity_value: Numeric;
}>;

export const MAIN_CATEGORIES = 'RequestsMainCategoriesSettings';

export type ServiceCategoryRecord = FromServer<{
  id: number;
  name: string;
  description: string;
  icon: { url: string };
  image: string;
  status: Numeric;
  serviceSettings: ServiceFlowSettingsRecord;
  sub_categories: { id: number; name: string }[];
}>;

export type ServiceSubcategoryRecord = FromServer<{
  id: number;
  name: string;
  name_en: string;
  name_ar: string;
  description: string;
  /** Its kind, which decides the form. */
  code: string;
  icon: { url: string };
  status: Numeric;
  working_days: WeekDay[];
  is_all_day: Numeric;
  start: string;
  end: string;
  /** Where it is offered. */
  selects: {
    hasAllcommunity: boolean;
    hasAllbuildings: boolean;
    communities: { data: { id: number; type: 'community' }[] };
    buildings: { data: { id: number; type: 'building' }[] };
  };
  requests_count: number;
}>;

export type ServiceTypeRecord = FromServer<{
  id: number;
  name: string;
  name_en: string;
  name_ar: string;
  category_id: number;
  rf_sub_category_id: number;
  status: Numeric;
  fee_type: 'free' | 'fixed' | 'range';
  price: Numeric;
  fee_from: Numeric;
  fee_to: Numeric;
  request_count: number;
}>;

type CategoriesOptions = { isSettings?: boolean; is_active?: number };

export const useRequestsMainCategoriesData = ({ isSettings = false, is_active }: CategoriesOptions = {}) =>
  useQuery({
    queryKey: [MAIN_CATEGORIES, isSettings, is_active],
    queryFn: () =>
      isSettings
        ? getData<ServiceCategoryRecord[]>(mngmtHttp, 'rf/requests/categories/', { status: is_active })
        : getData<ServiceCategoryRecord[]>(mngmtHttp, 'rf/users/requests/categories'),
    gcTime: GC_TIME_30_SECONDS,
  });

/** Those of a category for which a request can be raised. */
export const useRequestsSubcategoriesData = (category_id: number) =>
  useQuery({
    queryKey: ['RequestsSubtypes', category_id],
    queryFn: () =>
      getData<ServiceSubcategoryRecord[]>(mngmtHttp, '/rf/users/requests/sub-categories', {
        category_id,
        has_types: true,
      }),
    gcTime: 0,
  });

/** Without an id, as for a sub-category that is being added, nothing is asked. */
export const useServiceSubcategoryDetailsData = (id?: number) =>
  useQuery({
    queryKey: ['ServiceSubcategoryDetails', id],
    queryFn: () =>
      getData<ServiceSubcategoryRecord>(mngmtHttp, pathTo('rf/requests/sub-categories', id ?? '')),
    enabled: Boolean(id),
  });

export const TYPES_LIST = 'fetchSubcategoryTypesList';

/** The settings see the types that are switched off as well. */
export const useServiceSubcategoryTypesData = (subcategoryID: number, query?: string, isSettings = true) =>
  useQuery({
    queryKey: [TYPES_LIST, subcategoryID, query, isSettings],
    queryFn: async () => {
      const path = pathTo(isSettings ? '/rf/requests/types/list' : '/rf/users/requests/types', subcategoryID);
      return (
        (await getData<FromServer<{ list: ServiceTypeRecord[] }>>(mngmtHttp, path, { query })).list ?? []
      );
    },
    gcTime: GC_TIME_30_SECONDS,
  });
