import type { UseFormReturn } from 'react-hook-form';
import { ApiLinks } from '@/core/apiLinks';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { dayOfPicked } from '@/core/dates';
import { asText } from '@/core/format';
import { type ApiEnvelope, mngmtHttp } from '@/core/http';
import { putInCache } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { countryOf, formatted } from '@/data/countries';
import type { FileRecord } from '@/data/fileRequests';
import { idsOf } from '@/data/heldFiles';
import { i18n } from '@/localization/i18n';
import { LeasesQueryKeys } from '@/properties/data/leaseKeys';
import { ContactsQueryKeys } from './keys';
import { relatedCompanyBody } from './relatedCompanies';
import { type TenantCompanyDomain, type TenantDomain, tenantsPath } from './tenants';
import { type TenantUserType, TenantUserTypes } from './tenantTypes';

/** What the wizard edits: a tenant as the profile has read it, or as much as a sublease knows of its own. */
export type TenantEditData = Partial<TenantDomain & Omit<TenantCompanyDomain, 'companyPrimaryUser'>> & {
  id: number;
  note?: string | null;
  companyPrimaryUser?: Partial<TenantCompanyDomain['companyPrimaryUser']>;
};

type Edited = { editData?: Partial<TenantEditData> };

export const IndividualTenantDefaultValues = ({ editData: tenant }: Edited) => ({
  first_name: tenant?.first_name ?? '',
  last_name: tenant?.last_name ?? '',
  gender: tenant?.gender ?? '',
  /** As "DD/MM/YYYY". */
  georgian_birthdate: tenant?.birthDate ?? '',
  national_id: asText(tenant?.nationalId),
  nationality: tenant?.nationality ?? null,
  phone_number: tenant?.phone_number ?? '',
  phone_country_code: tenant?.phone_country_code || 'SA',
  email: tenant?.email ?? '',
  source: tenant?.contactSource ?? '',
  documents_preview: tenant?.documents ?? [],
  invited: false,
  note: tenant?.note ?? '',
});

/** The company and its primary user, side by side. */
export const CompanyTenantDefaultValues = ({ editData: company }: Edited) => ({
  ...IndividualTenantDefaultValues({
    editData: {
      ...company?.companyPrimaryUser,
      phone_country_code: company?.companyPrimaryUser?.phoneCountryCode,
      contactSource: company?.contactSource,
      note: company?.note,
    },
  }),
  company_logo_preview: (company?.companyLogo ? [company.companyLogo] : null) as FileRecord[] | null,
  name_en: company?.nameEn ?? '',
  name_ar: company?.nameAr ?? '',
  commercial_registration_no: asText(company?.commercialRegistrationNo),
  tax_identifier_no: asText(company?.taxIdentifierNo),
  address: company?.address ?? '',
  website: company?.website ?? '',
  related_companies: company?.relatedCompanies ?? [],
});

export type TenantFormValues = ReturnType<typeof IndividualTenantDefaultValues> &
  Partial<ReturnType<typeof CompanyTenantDefaultValues>>;

export type TenantForm = UseFormReturn<TenantFormValues>;

type Filled = { source: TenantFormValues; type: TenantUserType; leaseID?: number };

export function transformTenantDomainToDto({ source, type, leaseID }: Filled) {
  const { company_logo_preview, related_companies, ...values } = source;
  const [company_logo] = idsOf(company_logo_preview ?? []);
  return {
    ...values,
    georgian_birthdate: dayOfPicked(values.georgian_birthdate),
    nationality: values.nationality?.Iso2 ?? undefined,
    documents: idsOf(values.documents_preview),
    ...(type === TenantUserTypes.COMPANY && {
      ...(company_logo ? { company_logo } : { company_logo_preview }),
      related_companies: related_companies?.map(relatedCompanyBody),
    }),
    ...(leaseID !== undefined && {
      tenant_type: type,
      lease_id: leaseID,
      registration_no: values.commercial_registration_no,
    }),
  };
}

type TenantRequestBody = ReturnType<typeof transformTenantDomainToDto>;

/** Changes the record with this id; without one it adds a record. */
const storeIn =
  (path: string, id?: number) =>
  async ({ body }: { body: TenantRequestBody }) => {
    type Answer = ApiEnvelope<unknown> | null;
    const sent = id ? mngmtHttp.put<Answer>(pathTo(path, id), body) : mngmtHttp.post<Answer>(path, body);
    return (await sent).data;
  };

export const useContactCreateTenant = (type: TenantUserType, id?: number) =>
  useChange({
    send: storeIn(tenantsPath(type), id),
    refreshes: Object.values(ContactsQueryKeys).map(key => [key]),
  });

/** A stored sublease as its list has it. */
const subleaseOf = ({ note, documents_preview, ...party }: TenantRequestBody) => ({
  note,
  documents: documents_preview,
  tenant: { ...party, phone_number: formatted(countryOf(party.phone_country_code), party.phone_number) },
  company: party,
});

export const useStoreUpdateSubLease = (id?: number) =>
  useChange({
    send: storeIn(ApiLinks.leases.sublease, id),
    refreshes: [[LeasesQueryKeys.LEASE_DETAILS], [LeasesQueryKeys.SUB_LEASES_LIST]],
    onSuccess: (_answer, { body }) =>
      putInCache([[LeasesQueryKeys.SUB_LEASES_LIST]], { id, ...subleaseOf(body) }),
    success: i18n.t(id ? 'leasing.sublease.updateSuccess' : 'leasing.sublease.createSuccess'),
    tell: id ? undefined : orMaybeSaved(),
  });
