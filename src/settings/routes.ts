import { defineRoutes } from '@/core/navigation';

type SettingsRoutes = {
  ListSettings: undefined;
  InvoiceSettings: undefined;
  OfferSettings: undefined;
  CompanyProfile: undefined;
  ResetAccount: undefined;
  SetUpFaceID: undefined;
};

/** The menu comes first: the stack starts there. */
export const settingsRoutes = defineRoutes<SettingsRoutes>({
  ListSettings: () => import('./screens/ListSettings'),
  InvoiceSettings: () => import('./screens/InvoiceSettings'),
  OfferSettings: () => import('./screens/OfferSettings'),
  CompanyProfile: () => import('./screens/CompanyProfile'),
  ResetAccount: () => import('./screens/ResetAccount'),
  SetUpFaceID: () => import('./screens/SetUpFaceID'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends SettingsRoutes {}
  }
}
