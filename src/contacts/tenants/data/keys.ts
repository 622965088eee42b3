/** The first elements of the cache keys of tenants. */
export const ContactsQueryKeys = {
  TENANTS_LIST: 'tenants_list',
  TENANT_DETAILS: 'tenant_details',
  TENANT_COMPANY_DETAILS: 'tenant_company_details',
  TENANT_RELATED_COMPANIES: 'tenant_related_companies',
  STATISTICS: 'contacts_statistics',
} as const;
