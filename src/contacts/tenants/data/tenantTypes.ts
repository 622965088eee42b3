export const TenantUserTypes = { INDIVIDUAL: 'individual', COMPANY: 'company' } as const;

export type TenantUserType = (typeof TenantUserTypes)[keyof typeof TenantUserTypes];

export const tenantTypes = Object.values(TenantUserTypes);
