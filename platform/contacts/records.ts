import type { Moment } from '../common/days';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';

export type RelatedCompany = {
  id: number;
  name: Text;
  relation_type: 'parent' | 'child' | 'sister';
  website?: string;
  /** A file's id. */
  logo?: number;
};

/** A company among the tenants. */
export type TenantCompany = {
  id: number;
  name: Text;
  /** The tenant who speaks for it. Its leases, dues, requests, documents, source and activity are his. */
  primaryUser: number;
  commercial_registration_no?: string;
  tax_identifier_no?: string;
  address?: Text;
  website?: string;
  logo?: number;
  related: RelatedCompany[];
  created_at: Moment;
  updated_at: Moment;
};

export const contactRecords = () => ({ tenantCompanies: new Table<TenantCompany>() });

/** The company that a tenant speaks for, unless he rents for himself. */
export const tenantCompanyOf = ({ tenantCompanies }: Company, person?: number) =>
  tenantCompanies.find(({ primaryUser }) => primaryUser === person);
