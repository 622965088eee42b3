import { useQuery } from '@tanstack/react-query';
import type { TenantEditData } from '@/contacts/tenants/data/tenantForm';
import { ApiLinks } from '@/core/apiLinks';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import { dropFromCache } from '@/core/lists';
import type { BothNames } from '@/core/named';
import type { FromServer } from '@/core/records';
import { nationalPhoneOf } from '@/data/countries';
import type { FileRecord } from '@/data/fileRequests';
import { i18n } from '@/localization/i18n';
import { LeasesQueryKeys } from '@/properties/data/leaseKeys';

const { SUB_LEASES_LIST, LEASE_DETAILS } = LeasesQueryKeys;

export const MOST_SUBLEASES = 10;

export type SubleaseRecord = FromServer<{
  id: number;
  lease_id: number;
  tenant_type: string;
  tenant: {
    first_name: string;
    last_name: string;
    national_id: string;
    phone_country_code: string;
    phone_number: string;
  };
  company: BothNames & { registration_no: string; tax_identifier_no: string };
  note: string;
  documents: FileRecord[];
}>;

const getSubleasesList = ({ lease_id }: { lease_id: number }) =>
  getData<SubleaseRecord[]>(mngmtHttp, ApiLinks.leases.sublease, { is_paginate: 0, lease_id });

export const useSubleasesList = ({ lease_id }: { lease_id: number }) =>
  useQuery({ queryKey: [SUB_LEASES_LIST, lease_id], queryFn: () => getSubleasesList({ lease_id }) });

const deleteSublease = ({ id }: { id: number }) => mngmtHttp.delete(pathTo(ApiLinks.leases.sublease, id));

export const useDeleteSublease = () =>
  useChange({
    send: deleteSublease,
    rowOf: ({ id }) => id,
    refreshes: [[LEASE_DETAILS], [SUB_LEASES_LIST]],
    onSuccess: (_answer, { id }) => dropFromCache([[SUB_LEASES_LIST]], id),
    success: i18n.t('leasing.sublease.deleteSuccess'),
  });

export const transformSubleaseItemToEdit = ({
  id,
  note,
  company,
  documents,
}: SubleaseRecord): TenantEditData => ({
  id,
  note,
  nameAr: company?.name_ar,
  nameEn: company?.name_en,
  commercialRegistrationNo: company?.registration_no,
  taxIdentifierNo: company?.tax_identifier_no,
  companyPrimaryUser: { documents: documents ?? [] },
});

export const transformSubleaseItemToEditIndividual = ({
  id,
  note,
  tenant,
  documents,
}: SubleaseRecord): TenantEditData => ({
  id,
  note,
  first_name: tenant?.first_name,
  last_name: tenant?.last_name,
  nationalId: tenant?.national_id,
  phone_country_code: tenant?.phone_country_code,
  phone_number: nationalPhoneOf(tenant),
  documents: documents ?? [],
});
