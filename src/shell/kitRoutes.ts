/*
 * Defines two routes whose code is imported on demand, and declares PageNotFoundScreen as a route
 * without parameters.
 */
import { defineRoutes } from '@/core/navigation';

export const kitRoutes = defineRoutes({
  GoogleMap: () => import('@/components/map/GoogleMap'),
  PageNotFoundScreen: () => import('@/components/frame/PageNotFoundScreen'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      PageNotFoundScreen: undefined;
    }
  }
}
