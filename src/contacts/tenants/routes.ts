import { defineRoutes } from '@/core/navigation';
import type { FromServer } from '@/core/records';
import type { RelatedCompanyEntry } from './data/relatedCompanies';
import type { TenantEditData, TenantForm } from './data/tenantForm';
import type { TenantUserType } from './data/tenantTypes';

export type ContactLeaseItem = FromServer<{
  id: number;
  leaseNumber: string;
  status: { id: number; name: string };
  leaseData: {
    communityName: string;
    unitName: string | string[];
    tenantName: string;
    remainingDays: number;
  };
}>;

/** The id of a person, or with the type "company" that of a company. */
type Tenant = { id: number; type?: TenantUserType };

type TenantsStackRoutes = { ContactsTenantsList: undefined; ViewTenent: Tenant };

type TenantRoutes = TenantsStackRoutes & {
  ViewTenant: Tenant;
  /** Edits the one in `editData`, or adds one. With `leaseID` that is a subtenant of this lease. */
  ContactsAddTenant: { type: TenantUserType; editData?: TenantEditData; leaseID?: number };
  FamilyMembers: { parentId: number };
  ContactLeasesList: { data?: { items?: ContactLeaseItem[]; totalItems?: number } } | undefined;
  // These two edit a part of the tenant's form, which is handed over as it is.
  RelatedCompanies: { parentForm: TenantForm } | { companyId: number; fromDetails: true };
  ContactsAddRelatedCompany: { parentForm: TenantForm; prevData?: RelatedCompanyEntry & { index: number } };
};

const ViewTenant = () => import('./screens/ViewTenant');

const inBothStacks = {
  ContactsTenantsList: () => import('./screens/ContactsTenantsList'),
  ViewTenent: ViewTenant,
};

/** Inside the tab "contactsTab". */
export const tenantsStackRoutes = defineRoutes<TenantsStackRoutes>(inBothStacks);

export const tenantRoutes = defineRoutes<TenantRoutes>({
  ...inBothStacks,
  ViewTenant,
  ContactsAddTenant: () => import('./screens/ContactsAddTenant'),
  FamilyMembers: () => import('./screens/FamilyMembers'),
  ContactLeasesList: () => import('./screens/ContactLeasesList'),
  RelatedCompanies: () => import('./screens/RelatedCompanies'),
  ContactsAddRelatedCompany: () => import('./screens/ContactsAddRelatedCompany'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends TenantRoutes {}
  }
}
