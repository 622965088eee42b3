import type { TFunction } from 'i18next';
import type { RowDataItem } from '@/components/text/RowDataCard';
import { formatDate } from '@/core/dates';
import { renderNameRTL } from '@/core/named';
import { genderName } from '@/data/contacts';
import { LeaseStatusNames } from './statuses';
import type { UnitDetailsModel, UnitLease, UnitPerson, UnitTenant } from './unitDetails';

const { NEW, ACTIVE, EXPIRED } = LeaseStatusNames;

const isLease = (lease: UnitDetailsModel['lease']): lease is UnitLease =>
  !!lease && !Array.isArray(lease) && Boolean(lease.id);

/** Who lives in the unit, and by which lease. A lease that has run out counts until the tenant has left. */
export function occupancyOf({ tenant, lease }: UnitDetailsModel) {
  const held = isLease(lease) ? lease : undefined;
  const status = Number(held?.status?.id);
  const isActive = status === NEW || status === ACTIVE || (status === EXPIRED && !held?.actual_end_at);
  return {
    hasLease: held !== undefined || (Array.isArray(lease) && lease.length > 0),
    activeLease: isActive ? held : undefined,
    occupant: isActive ? tenant : undefined,
  };
}

/** The tenant of the unit has an Arabic name of its own. */
export const isCompany = ({ name_ar }: UnitTenant) => Boolean(name_ar);

const given = (rows: RowDataItem[]) => rows.filter(({ subtitle }) => subtitle != null && subtitle !== '');

const nationalityName = (nationality: UnitPerson['nationality']) =>
  typeof nationality === 'string' ? nationality : nationality?.Name;

export const individualTenantData = (person: UnitPerson, t: TFunction): RowDataItem[] =>
  given([
    { title: t('contacts.tenant.nationalId'), subtitle: person.national_id ?? t('na') },
    {
      title: t('contacts.tenant.dateOfBirth'),
      subtitle: formatDate(person.birthdate) || t('na'),
    },
    { title: t('contacts.tenant.nationality'), subtitle: nationalityName(person.nationality) ?? t('na') },
    {
      title: t('contacts.tenant.gender'),
      subtitle: genderName(person.gender) || t('na'),
    },
    { title: t('UserDetailsForm.email'), subtitle: person.email ?? t('na') },
  ]);

export const companyTenantData = (company: UnitTenant, t: TFunction): RowDataItem[] => [
  {
    title: t('contacts.tenant.registrationNo'),
    subtitle: company.commercial_registration_no || t('na'),
  },
  { title: t('contacts.tenant.taxIdentifierNo'), subtitle: company.tax_identifier_no || t('na') },
  { title: t('contacts.tenant.nationalAddress'), subtitle: company.address || t('na') },
  { title: t('contacts.tenant.contactSource'), subtitle: company.contact_source || t('na') },
  { title: t('contacts.tenant.website'), subtitle: company.website || t('na') },
];

export const leaseDetailsData = (lease: UnitLease, t: TFunction): RowDataItem[] =>
  given([
    { title: t('leasing.leaseType'), subtitle: lease.lease_unit_type?.name ?? t('na') },
    { title: t('leasing.leaseNumber'), subtitle: lease.contract_number ?? t('na') },
    { title: t('leasing.dealOwner'), subtitle: lease.deal_owner?.name },
    { title: t('leasing.leaseCreationDate'), subtitle: lease.created_at?.split(' ')[0] ?? t('na') },
    { title: t('leasing.propertyHandoverDate'), subtitle: lease.handover_date ?? t('na') },
    { title: t('leasing.leaseStartDate'), subtitle: lease.start_date ?? t('na') },
    { title: t('leasing.leaseEndDate'), subtitle: lease.end_date ?? t('na') },
    { title: t('leasing.rentFreePeriod'), subtitle: String(lease.free_period ?? t('na')) },
    { title: t('leasing.rentalTransactionSchedule'), subtitle: lease.payment_schedule?.name ?? t('na') },
    { title: t('leasing.annualRentIncrease'), subtitle: t(lease.lease_escalations?.length ? 'yes' : 'no') },
    {
      title: t('leasing.fitOutStatus'),
      subtitle: renderNameRTL(lease.fit_out_status),
    },
  ]);
