import { useQuery } from '@tanstack/react-query';
import { ApiLinks } from '@/core/apiLinks';
import { pathTo } from '@/core/client';
import { formatWallClock } from '@/core/dates';
import { useFlip } from '@/core/flip';
import { getData, mngmtHttp } from '@/core/http';
import { putInCache, usePagedList } from '@/core/lists';
import { STALE_TIME_1_MINUTE } from '@/core/query';
import type { FromServer } from '@/core/records';
import type { CountryRecord } from '@/core/store/userState';
import { type ContactSummary, type Flag, isSet } from '@/data/contacts';
import { nationalPhoneOf } from '@/data/countries';
import type { FileRecord } from '@/data/fileRequests';
import { ContactsQueryKeys } from './keys';
import { prepareRelatedCompanies, type RelatedCompanyRecord } from './relatedCompanies';
import { type TenantUserType, TenantUserTypes } from './tenantTypes';

const { TENANTS_LIST, TENANT_DETAILS, TENANT_COMPANY_DETAILS, STATISTICS } = ContactsQueryKeys;

export const tenantsPath = (type?: TenantUserType) =>
  ApiLinks.contacts[type === TenantUserTypes.COMPANY ? 'tenants_companies_list' : 'tenants_list'];

export type TenantRecord = FromServer<{
  id: number;
  first_name: string;
  last_name: string;
  georgian_birthdate: string;
  source: string;
  documents: FileRecord[];
  email: string;
  image: string;
  gender: string;
  national_id: string;
  nationality: CountryRecord;
  /** With the calling code. */
  phone_number: string;
  national_phone_number: string;
  phone_country_code: string;
  active: Flag;
}>;

export type TenantCompanySummary = FromServer<{
  id: number;
  name_en: string;
  name_ar: string;
  commercial_registration_no: string;
  tax_identifier_no: string;
  company_logo: FileRecord;
}>;

export type TenantCompanyRecord = TenantCompanySummary &
  FromServer<{
    address: string;
    website: string;
    is_active: Flag;
    contact_source: string;
    created_at: string;
    updated_at: string;
    related_companies: RelatedCompanyRecord[];
    company_primary_user: Omit<TenantRecord, 'source' | 'active'>;
  }>;

const personOf = (person?: Partial<TenantRecord> | null) => ({
  first_name: person?.first_name,
  last_name: person?.last_name,
  birthDate: formatWallClock(person?.georgian_birthdate, 'DD/MM/YYYY') || undefined,
  documents: person?.documents ?? [],
  email: person?.email,
  image: person?.image,
  gender: person?.gender,
  nationalId: person?.national_id,
  nationality: person?.nationality,
  full_phone_number: person?.phone_number,
  phone_number: nationalPhoneOf(person),
});

/** What an individual tenant and the primary user of a company have in common. */
export type TenantPerson = ReturnType<typeof personOf>;

const transformTenantResponsetoDomain = (record: TenantRecord) => ({
  ...personOf(record),
  id: record.id,
  contactSource: record.source,
  phone_country_code: record.phone_country_code,
  active: record.active,
});

export const transformTenantCompanyResponseToDomain = ({
  company_primary_user: user,
  ...record
}: TenantCompanyRecord) => ({
  id: record.id,
  nameAr: record.name_ar,
  nameEn: record.name_en,
  commercialRegistrationNo: record.commercial_registration_no,
  taxIdentifierNo: record.tax_identifier_no,
  address: record.address,
  website: record.website,
  companyLogo: record.company_logo,
  active: record.is_active,
  contactSource: record.contact_source,
  createdAt: record.created_at,
  updatedAt: record.updated_at,
  relatedCompanies: prepareRelatedCompanies(record.related_companies),
  companyPrimaryUser: { ...personOf(user), id: user?.id, phoneCountryCode: user?.phone_country_code },
});

export type TenantDomain = ReturnType<typeof transformTenantResponsetoDomain>;
export type TenantCompanyDomain = ReturnType<typeof transformTenantCompanyResponseToDomain>;

const getTenant = (id: number) =>
  getData<TenantRecord>(mngmtHttp, pathTo(`/${tenantsPath('individual')}`, id), { is_paginate: 0 });

const getCompany = (id: number) =>
  getData<TenantCompanyRecord>(mngmtHttp, pathTo(tenantsPath('company'), id));

export const useTenantDetails = ({ id }: { id: number }) =>
  useQuery({
    queryKey: [TENANT_DETAILS, id],
    queryFn: () => getTenant(id),
    select: transformTenantResponsetoDomain,
  });

export const useTenantCompanyDetails = ({ id }: { id: number }) =>
  useQuery({
    queryKey: [TENANT_COMPANY_DETAILS, id],
    queryFn: () => getCompany(id),
    select: transformTenantCompanyResponseToDomain,
  });

const accounts = (active: number) => ({ not_has_family_member: true, is_active: active, active });

type TenantsQuestion = { type: TenantUserType; active: boolean; search?: string };

/** Its rows are persons or companies, as `type` says. */
export const useTenantsList = ({ type, active, search }: TenantsQuestion) =>
  usePagedList<ContactSummary & TenantCompanySummary>({
    queryKey: [TENANTS_LIST, type, search, Number(active)],
    path: tenantsPath(type),
    params: { ...accounts(Number(active)), is_paginate: 1, query: search, search },
    staleTime: STALE_TIME_1_MINUTE,
  });

type ContactsStatistics = FromServer<{ user_count: number }>;

export const useContactsStatistics = () =>
  useQuery({
    queryKey: [STATISTICS],
    queryFn: () => getData<ContactsStatistics>(mngmtHttp, ApiLinks.contacts.statistics, accounts(1)),
  });

export function useToggleUserActiveStatus({ userID, type }: { userID: number; type?: TenantUserType }) {
  const isCompany = type === TenantUserTypes.COMPANY;
  const details = [isCompany ? TENANT_COMPANY_DETAILS : TENANT_DETAILS];
  return useFlip({
    scope: { id: `${tenantsPath(type)} ${userID}` },
    isOn: async () =>
      isSet(isCompany ? (await getCompany(userID)).is_active : (await getTenant(userID)).active),
    send: () => mngmtHttp.post(pathTo(tenantsPath(type), 'change-status', userID)),
    refreshes: [details, [TENANTS_LIST], [STATISTICS]],
    onSuccess: (_answer, { to }) =>
      putInCache([details], { id: userID, [isCompany ? 'is_active' : 'active']: Number(to) }),
  });
}
