import { defineRoutes } from '@/core/navigation';
import type { DirectoryEntryRecord } from './data/directory';

type DirectoryRoutes = {
  DirectoryList: undefined;
  ViewDirectory: { item: DirectoryEntryRecord };
  AddNewContact: undefined;
};

/** Above any screen. The list is in "dashboardTab" too; an entry and the form cover the tab bar. */
export const directoryRoutes = defineRoutes<DirectoryRoutes>({
  DirectoryList: () => import('./screens/DirectoryList'),
  ViewDirectory: () => import('./screens/ViewDirectory'),
  AddNewContact: () => import('./screens/AddNewContact'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DirectoryRoutes {}
  }
}
