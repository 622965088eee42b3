import { defineRoutes } from '@/core/navigation';

type FeeRoutes = {
  LasingSettingsList: undefined;
};

export const feeRoutes = defineRoutes<FeeRoutes>({
  LasingSettingsList: () => import('./screens/LasingSettingsList'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends FeeRoutes {}
  }
}
