import { defineRoutes } from '@/core/navigation';

type ModuleSettingsRoutes = {
  VisitorAccessSettings: undefined;
  DirectorySettings: undefined;
};

export const moduleSettingsRoutes = defineRoutes<ModuleSettingsRoutes>({
  VisitorAccessSettings: () => import('./screens/VisitorAccessSettings'),
  DirectorySettings: () => import('./screens/DirectorySettings'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ModuleSettingsRoutes {}
  }
}
