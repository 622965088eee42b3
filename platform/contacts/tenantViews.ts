/*
 * Turns stored tenants and tenant companies into the records that the client gets.
 * `tenantCompanyView` brings the others together: the company's own fields, its related companies
 * and its primary user as a full tenant.
 */
import type { Context } from 'hono';
import type { RelatedCompanyRecord } from '@/contacts/tenants/data/relatedCompanies';
import type { TenantCompanyRecord, TenantRecord } from '@/contacts/tenants/data/tenants';
import type { Person } from '../accounts/records';
import { personView } from '../accounts/views';
import { flag } from '../common/answers';
import { inUtc } from '../common/days';
import { bothNames, say } from '../common/words';
import { filesView, fileView } from '../files/views';
import type { RelatedCompany, TenantCompany } from './records';

/**
 * Documents that were never filed count as an empty list.
 */
export const tenantView = (context: Context, tenant: Person): TenantRecord => ({
  ...personView(context, tenant),
  source: tenant.source && say(context, tenant.source),
  documents: filesView(context, tenant.documents ?? []),
});

/**
 * Holds what companies and related companies have in common, so both show name, website and logo
 * alike.
 */
const firmView = (context: Context, { id, name, website, logo }: RelatedCompany | TenantCompany) => ({
  id,
  ...bothNames(name),
  website,
  company_logo: fileView(context, logo),
});

export const relatedCompanyView = (context: Context, related: RelatedCompany): RelatedCompanyRecord => ({
  ...firmView(context, related),
  relation_type: related.relation_type,
});

export function tenantCompanyView(context: Context, firm: TenantCompany): TenantCompanyRecord {
  // The primary user may have been deleted. The company is then shown as inactive, with neither a
  // contact source nor a user.
  const person = context.var.company.people.get(firm.primaryUser);
  const user = person && tenantView(context, person);
  return {
    ...firmView(context, firm),
    commercial_registration_no: firm.commercial_registration_no,
    tax_identifier_no: firm.tax_identifier_no,
    address: firm.address && say(context, firm.address),
    is_active: flag(person?.isActive ?? false),
    contact_source: user?.source,
    created_at: inUtc(firm.created_at),
    updated_at: inUtc(firm.updated_at),
    related_companies: firm.related.map(related => relatedCompanyView(context, related)),
    company_primary_user: user,
  };
}
