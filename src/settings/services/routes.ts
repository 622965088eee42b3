import { defineRoutes } from '@/core/navigation';
import type { ServiceCategoryRecord } from '@/requests/data/categories';

type Title = string | null;

type ServiceSettingsRoutes = {
  ServiceSettingsList: undefined;
  ServiceCategoriesList: undefined;
  ServiceSubcategoriesList: { mainCategory: ServiceCategoryRecord };
  ServiceAddNewSubcategory: { mainCategoryID: number } & (
    | { type?: undefined }
    | { type: 'EDIT'; subcategoryID: number }
  );
  ServiceAddNewType: { subcategoryID?: number } & ({ type?: undefined } | { type: 'EDIT'; typeID: number });
  ServiceSubcategoryDetails: { subcategoryID: number; mainCategoryTitle?: Title; mainCategoryID: number };
  ServiceSubcategoryTypeDetails: { typeID: number; subcategoryTitle?: Title; subcategoryID: number };
  ServiceSubcategoryTypesList: { subcategoryID: number; subcategoryTitle?: Title };
  ServiceSubcategoryAvailableFor: { subcategoryID: number };
  ServiceFlowList: undefined;
  ServiceFlowDetails: { categoryID: number; flow: 'HOME' | 'NEIBOURHOOD' };
};

export const serviceSettingsRoutes = defineRoutes<ServiceSettingsRoutes>({
  ServiceSettingsList: () => import('./screens/ServiceSettingsList'),
  ServiceCategoriesList: () => import('./screens/ServiceCategoriesList'),
  ServiceSubcategoriesList: () => import('./screens/ServiceSubcategoriesList'),
  ServiceAddNewSubcategory: () => import('./screens/ServiceAddNewSubcategory'),
  ServiceAddNewType: () => import('./screens/ServiceAddNewType'),
  ServiceSubcategoryDetails: () => import('./screens/ServiceSubcategoryDetails'),
  ServiceSubcategoryTypeDetails: () => import('./screens/ServiceSubcategoryTypeDetails'),
  ServiceSubcategoryTypesList: () => import('./screens/ServiceSubcategoryTypesList'),
  ServiceSubcategoryAvailableFor: () => import('./screens/ServiceSubcategoryAvailableFor'),
  ServiceFlowList: () => import('./screens/ServiceFlowList'),
  ServiceFlowDetails: () => import('./screens/ServiceFlowDetails'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ServiceSettingsRoutes {}
  }
}
