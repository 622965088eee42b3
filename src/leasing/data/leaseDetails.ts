import { useQuery } from '@tanstack/react-query';
import type { TFunction } from 'i18next';
import { AccountingQueryKeys, graphKeys } from '@/accounting/data/keys';
import type { TransactionRecord } from '@/accounting/data/transactions';
import { TenantUserTypes } from '@/contacts/tenants/data/tenantTypes';
import { ApiLinks } from '@/core/apiLinks';
import { type Decided, useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import { dropFromCache } from '@/core/lists';
import { type BothNames, renderNameRTL } from '@/core/named';
import type { FromServer } from '@/core/records';
import { birthDay, type Flag, genderName, isSet } from '@/data/contacts';
import { LeasesQueryKeys } from '@/properties/data/leaseKeys';
import { type Named, PropertiesQueryKeys } from '@/properties/data/propertiesList';
import { LeaseStatusNames } from '@/properties/data/statuses';
import type { UnitLease } from '@/properties/data/unitDetails';
import { RequestsQueryKeys } from '@/requests/data/requests';
import { filled } from './rows';
import type { SubleaseRecord } from './subleases';

const { LEASES_LIST, LEASE_DETAILS, SUB_LEASES_LIST, TRANSACTION_BY_LEASE_LIST } = LeasesQueryKeys;
const { NEW, ACTIVE, EXPIRED, TERMINATED } = LeaseStatusNames;

export type LegalRepresentative = NonNullable<UnitLease['legal_representative']>;

export type LeaseEscalation = FromServer<{
  type: string;
  start_date: string;
  end_date: string;
  amount_before_increase: number | string;
  increase_amount: number | string;
  amount_after_increase: number | string;
}>;

export type LeaseUnit = FromServer<{
  id: number;
  name: string;
  /** An address. */
  image: string;
  type: { name: string };
  category: BothNames & { name: string };
  rf_community: { name: string };
  rf_building: { name: string };
}>;

export type LeaseRecord = FromServer<{
  id: number;
  contract_number: string;
  status: Named;
  tenant_type: string;
  tenant: {
    /** Of the user. */
    id: number;
    name: string;
    first_name: string;
    last_name: string;
    image: string;
    phone: string;
    phone_number: string;
    national_id: string;
    birthdate: string;
    nationality: string;
    email: string;
    gender: string;
    company: BothNames & {
      company_logo: { url: string };
      commercial_registration_no: string;
      tax_identifier_no: string;
      address: string;
      national_address: string;
      website: string;
      contact_source: string;
    };
  };
  legal_representative: LegalRepresentative;
  units: { unit: LeaseUnit }[];
  /** A day, a blank and a time. */
  created_at: string;
  handover_date: string;
  start_date: string;
  end_date: string;
  free_period: number | string;
  /** The day on which it was terminated, or its tenant moved out. */
  actual_end_at: string;
  payment_schedule: { name: string };
  lease_escalations: LeaseEscalation[];
  fit_out_status: BothNames;
  deal_owner: { name: string };
  security_deposit_amount: number | string;
  security_deposit_due_date: string;
  terms_conditions: string;
  transactions: TransactionRecord[];
  subleases: SubleaseRecord[];
  pdf_url: string;
  is_move_out: Flag;
  is_old: Flag;
  unpaid_transactions_count: number;
  total_unpaid_amount: number;
}> &
  Decided;

const statusOf = (lease: LeaseRecord) => Number(lease.status?.id);

export const isOfCompany = (lease?: Pick<LeaseRecord, 'tenant_type'>) =>
  lease?.tenant_type === TenantUserTypes.COMPANY;

export const canBeTerminated = (lease: LeaseRecord) => [NEW, ACTIVE].includes(statusOf(lease));

export const isMoveOut = (lease: LeaseRecord) => isSet(lease.is_move_out) && statusOf(lease) === EXPIRED;

const pathOf = (id: number | string) => pathTo(ApiLinks.leases.leases_list, id);

const getLeaseDetails = ({ id }: { id: number | string }) =>
  getData<LeaseRecord>(mngmtHttp, pathOf(id), { is_paginate: 0 });

export const useLeaseDetails = ({ id }: { id: number | string }) =>
  useQuery({ queryKey: [LEASE_DETAILS, Number(id)], queryFn: () => getLeaseDetails({ id }) });

/** What the other tabs show of a tenancy. A lease takes transactions with it, so only their list is read again. */
export const tenancyKeys = [
  [PropertiesQueryKeys.UNIT_DETAILS],
  [PropertiesQueryKeys.PROPERTIES_LIST],
  [AccountingQueryKeys.TRANSACTIONS, ''],
  ...graphKeys.map(name => [name]),
];

export const useDeleteLease = () =>
  useChange({
    send: ({ id }: { id: number | string }) => mngmtHttp.delete(pathOf(id)),
    refreshes: [
      [SUB_LEASES_LIST],
      [LEASES_LIST],
      [TRANSACTION_BY_LEASE_LIST],
      [RequestsQueryKeys.LIST],
      ...tenancyKeys,
    ],
    contested: [[LEASE_DETAILS]],
    onSuccess: (_answer, { id }) => dropFromCache([[LEASES_LIST]], id),
  });

export function TenantDetailsData(lease: LeaseRecord, t: TFunction) {
  const { tenant } = lease;
  const company = tenant?.company;
  if (isOfCompany(lease)) {
    return filled([
      { title: t('leasing.companyRegistrationNo'), subtitle: company?.commercial_registration_no ?? t('na') },
      { title: t('leasing.taxIdentifierNo'), subtitle: company?.tax_identifier_no ?? t('na') },
      { title: t('leasing.nationalAddress'), subtitle: company?.address },
      { title: t('leasing.website'), subtitle: company?.website ?? t('na'), link: !!company?.website },
    ]);
  }
  if (!lease.tenant_type) return [];
  return filled([
    { title: t('leasing.nationalIdResidenceNo'), subtitle: tenant?.national_id },
    { title: t('leasing.dateOfBirth'), subtitle: birthDay(tenant?.birthdate) ?? t('na') },
    { title: t('leasing.nationality'), subtitle: tenant?.nationality ?? t('na') },
    { title: t('leasing.gender'), subtitle: genderName(tenant?.gender) || t('na') },
    { title: t('leasing.email'), subtitle: tenant?.email ?? t('na') },
  ]);
}

export function LeaseDetailsData(lease: LeaseRecord, t: TFunction) {
  const endedOn = lease.actual_end_at ?? t('na');
  return filled([
    { title: t('leasing.leaseType'), subtitle: renderNameRTL(lease.units?.[0]?.unit?.category) ?? t('na') },
    { title: t('leasing.leaseNumber'), subtitle: lease.contract_number ?? t('na') },
    { title: t('leasing.dealOwner'), subtitle: lease.deal_owner?.name },
    { title: t('leasing.leaseCreationDate'), subtitle: lease.created_at?.split(' ')[0] ?? t('na') },
    { title: t('leasing.propertyHandoverDate'), subtitle: lease.handover_date ?? t('na') },
    { title: t('leasing.leaseStartDate'), subtitle: lease.start_date ?? t('na') },
    { title: t('leasing.leaseEndDate'), subtitle: lease.end_date ?? t('na') },
    { title: t('leasing.rentFreePeriod'), subtitle: lease.free_period ?? t('na') },
    { title: t('leasing.terminatedDate'), subtitle: statusOf(lease) === TERMINATED ? endedOn : null },
    { title: t('leasing.moveOutDate'), subtitle: isMoveOut(lease) ? endedOn : null },
    { title: t('leasing.rentalTransactionSchedule'), subtitle: lease.payment_schedule?.name ?? t('na') },
    { title: t('leasing.annualRentIncrease'), subtitle: t(lease.lease_escalations?.length ? 'yes' : 'no') },
    { title: t('leasing.fitOutStatus'), subtitle: renderNameRTL(lease.fit_out_status) },
  ]);
}
