import { defineRoutes } from '@/core/navigation';
import type { ContactKind } from './data/kinds';
import type { ContactRow } from './data/lists';
import type { ManagerRecord, OwnerRecord, ProfessionalRecord } from './data/people';

/** `item` is the person's row of the list. */
type Profile = { item: ContactRow; type?: ContactKind };

/** Edits the `user`, or adds one. */
type Form<Person> = { user?: Person; type?: ContactKind } | undefined;

type ContactRoutes = {
  /** A pressed invitation comes as `item`. */
  ContactTypes: { item?: object } | undefined;
  ContactsList: { type: ContactKind };
  CreateProfessional: Form<ProfessionalRecord>;
  ViewProfessional: Profile;
  CreateOwner: Form<OwnerRecord>;
  ViewOwner: Profile;
  ViewManager: Profile;
};

type SignedInContactRoutes = {
  CreateManager: Form<ManagerRecord>;
  /** Of a professional or a manager. */
  AssignedProperties: { id: number; type?: ContactKind };
  OwnerFamilyMembers: { id: number };
  /** Of a professional. */
  RatingAndReviews: { id: number };
  /** Of a person or of a lease; it never asks for one unit. */
  ContactActiveRequestsList: {
    id?: number;
    leaseID?: number;
    unitID?: number;
    showOnlyActiveStatusInFilter?: boolean;
  };
};

/** In the tab "contactsTab", and above any screen. */
export const contactRoutes = defineRoutes<ContactRoutes>({
  ContactTypes: () => import('./screens/ContactTypes'),
  ContactsList: () => import('./screens/ContactsListByType'),
  CreateProfessional: () => import('./screens/CreateProfessional'),
  ViewProfessional: () => import('./screens/ViewProfessional'),
  CreateOwner: () => import('./screens/CreateOwner'),
  ViewOwner: () => import('./screens/ViewOwner'),
  ViewManager: () => import('./screens/ViewManager'),
});

/** Above the tabs only. */
export const signedInContactRoutes = defineRoutes<SignedInContactRoutes>({
  CreateManager: () => import('./screens/CreateManager'),
  AssignedProperties: () => import('./screens/AssignedProperties'),
  OwnerFamilyMembers: () => import('./screens/OwnerFamilyMembers'),
  RatingAndReviews: () => import('./screens/RatingAndReviews'),
  ContactActiveRequestsList: () => import('./screens/ContactActiveRequestsList'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ContactRoutes, SignedInContactRoutes {}
  }
}
