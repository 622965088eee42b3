import type { AvailableForScope } from '@/contacts/data/assignment';
import type { AbilitySubject } from '@/core/permissions';
import { type Role, staffRoles } from '../accounts/records';
import { recordSent, refuseField } from '../common/answers';
import type { Moment } from '../common/days';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';
import type { Scope } from '../properties/records';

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

export type Kind = 'admins' | 'owners' | 'tenants' | 'professionals';

/** The kinds of contact by the word in their paths. */
export const kinds: Record<Kind, { subject: AbilitySubject; roles: readonly Role[] }> = {
  admins: { subject: 'managers', roles: staffRoles },
  owners: { subject: 'owners', roles: ['Owners'] },
  tenants: { subject: 'tenants', roles: ['Tenants'] },
  professionals: { subject: 'serviceProfessionals', roles: ['serviceProfessionals'] },
};

/** The roles that staff can give each other. */
export const managerRoles = {
  Admins: ['مسؤول النظام', 'Admin'],
  Managers: ['مدير عام', 'General Manager'],
  serviceManagers: ['مدير الخدمات', 'Service Manager'],
  accountingManagers: ['المدير المالي', 'Accounting Manager'],
  salesAndLeasingManagers: ['مدير المبيعات والتأجير', 'Sales And Leasing Manager'],
  marketingManagers: ['مدير التسويق', 'Marketing Manager'],
} satisfies { [Name in Role]?: Text };

/** The properties that a sent `available_for` names. It must name some. */
export function scopeOf({ communities, buildings }: Company, sent: AvailableForScope): Scope {
  if (sent.length === 0) refuseField('available_for', ['العقارات مطلوبة', 'The properties are required']);
  const idsOf = (type: 'community' | 'building', table: Table<{ id: number }>) =>
    sent.includes('all') || sent.includes(`all_${type}`)
      ? 'all'
      : sent.flatMap(entry =>
          typeof entry === 'object' && entry.type === type
            ? recordSent('available_for', table, entry.id).id
            : [],
        );
  return { communities: idsOf('community', communities), buildings: idsOf('building', buildings) };
}
