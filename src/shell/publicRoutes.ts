import { defineRoutes } from '@/core/navigation';

/** What is open to anyone, signed in or not. */
export const publicRoutes = defineRoutes({
  Maintenance: () => import('./screens/Maintenance'),
  MarketStack: () => import('./MarketStack'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Maintenance: undefined;
    }
  }
}
