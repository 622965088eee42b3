import { defineRoutes } from '@/core/navigation';

type MarketSettingsRoutes = {
  MarketPlaceSettings: undefined;
  MarketPlaceBankDetails: undefined;
  MarketPlaceVisitsSettings: undefined;
};

export const marketSettingsRoutes = defineRoutes<MarketSettingsRoutes>({
  MarketPlaceSettings: () => import('./screens/MarketPlaceSettings'),
  MarketPlaceBankDetails: () => import('./screens/MarketPlaceBankDetails'),
  MarketPlaceVisitsSettings: () => import('./screens/MarketPlaceVisitsSettings'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MarketSettingsRoutes {}
  }
}
