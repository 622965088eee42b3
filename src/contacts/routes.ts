import { defineRoutes } from '@/core/navigation';
import type { ContactKind } from './data/kinds';

export type ContactRoutes = {
  /** A pressed invitation comes as `item`. */
  ContactTypes: { item?: object } | undefined;
  ContactsList: { type: ContactKind };
};

/** In the tab "contactsTab", and above any screen. */
export const contactRoutes = defineRoutes<ContactRoutes>({
  ContactTypes: () => import('./screens/ContactTypes'),
  ContactsList: () => import('./screens/ContactsListByType'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ContactRoutes {}
  }
}
