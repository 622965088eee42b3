import { nameOf, type Person } from '../accounts/records';
import { type Day, dayOf, daysBetween, type Moment, today } from '../common/days';
import { type Halalas, percentOf } from '../common/money';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { tenantCompanyOf } from '../contacts/records';
import type { FileIds } from '../files/records';

export type Lease = {
  id: number;
  contract_number: string;
  /** A person, who may speak for a company (`tenantCompanyOf`) or have deleted his account. */
  tenant: number;
  units: readonly number[];
  handover_date: Day;
  start_date: Day;
  /** Its last day, so many `years` on. */
  end_date: Day;
  years: number;
  /** In days. */
  free_period: number;
  /** Of the first year, without tax. */
  rent: Halalas;
  /** Per cent more in each further year. */
  increase: number;
  /** Per cent. */
  vat: number;
  paymentsAYear: 1 | 2 | 4 | 12;
  /** Due at the handover. */
  deposit: Halalas;
  dealOwner?: number;
  fitOut?: Text;
  terms?: Text;
  /** Of a company's representative. */
  authorization_number?: string;
  /** The day on which the tenant has left. Until then the lease holds its units, even when it has run out. */
  actual_end_at?: Day;
  isTerminated: boolean;
  created_at: Moment;
  updated_at: Moment;
};

/** Subtenants are no contacts of the company: only what the contract says of them is kept. */
export type Sublease = { id: number; lease: number; note?: Text; documents: FileIds } & (
  | {
      tenant_type: 'individual';
      tenant: Pick<
        Person,
        'first_name' | 'last_name' | 'national_id' | 'phone_country_code' | 'phone_number'
      >;
    }
  | { tenant_type: 'company'; company: { name: Text; registration_no?: string; tax_identifier_no?: string } }
);

export const leasingRecords = () => ({ leases: new Table<Lease>(), subleases: new Table<Sublease>() });

export const leaseStatuses = {
  new: { id: 30, name: ['جديد', 'New'] },
  active: { id: 31, name: ['نشط', 'Active'] },
  expired: { id: 32, name: ['منتهي الصلاحية', 'Expired'] },
  terminated: { id: 33, name: ['مُنهى', 'Terminated'] },
} as const;

export const schedules: Record<Lease['paymentsAYear'], Text> = {
  1: ['سنوي', 'Yearly'],
  2: ['كل 6 أشهر', 'Every 6 months'],
  4: ['كل 3 أشهر', 'Every 3 months'],
  12: ['شهري', 'Monthly'],
};

export function leaseStatusOf({ isTerminated, start_date, end_date }: Lease, day = today()) {
  if (isTerminated) return leaseStatuses.terminated;
  if (day > end_date) return leaseStatuses.expired;
  return day < start_date ? leaseStatuses.new : leaseStatuses.active;
}

export const holdsUnits = (lease: Lease) => !lease.actual_end_at;

export const awaitsMoveOut = (lease: Lease) =>
  holdsUnits(lease) && leaseStatusOf(lease) === leaseStatuses.expired;

/** New or active. */
export const isRunning = (lease: Lease) => holdsUnits(lease) && today() <= lease.end_date;

export const daysLeftOf = (lease: Lease) => (isRunning(lease) ? daysBetween(today(), lease.end_date) : 0);

export const unitsOfLease = ({ units }: Company, lease: Lease) =>
  lease.units.flatMap(id => units.get(id) ?? []);

/** A company's name stands for its representative. */
export function tenantNameOf(company: Company, { tenant }: Lease) {
  const person = company.people.get(tenant);
  return tenantCompanyOf(company, tenant)?.name ?? (person && nameOf(person));
}

/** What was raised for the lease's units since it was signed, and until its tenant has left. */
export function isUnderLease(
  lease: Lease | undefined,
  { unit, created_at }: { unit: number; created_at: Moment },
) {
  if (!lease?.units.includes(unit) || created_at < lease.created_at) return false;
  return !lease.actual_end_at || dayOf(created_at) <= lease.actual_end_at;
}

/** Leases and transactions from before this day were taken over from the former system. */
export const isOld = ({ created_at }: { created_at: Moment }) => created_at < Date.parse('2024-11-20');

/** The rent of each of its years. */
export function rentsOf({ rent, increase, years }: Lease): Halalas[] {
  const rents = [rent];
  for (let last = rent; rents.length < years; rents.push(last)) last += percentOf(last, increase);
  return rents;
}

/** The lease that holds the unit, if it is let. */
export const leaseOn = ({ leases }: Company, unit: number) =>
  leases.find(lease => holdsUnits(lease) && lease.units.includes(unit));

/** The same for all units at once. */
export function leasesByUnit({ leases }: Company) {
  const held = new Map<number, Lease>();
  for (const lease of leases.filter(holdsUnits)) for (const unit of lease.units) held.set(unit, lease);
  return held;
}
