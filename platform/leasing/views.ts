/*
 * Turns stored leases and subleases into the records that the application's screens read.
 * `leaseView` holds the common part, and `leaseDetailsView` spreads it and adds tenant, units,
 * money and subleases; the list and the contracts have shorter forms of their own. The context
 * brings both the company, where linked people and units are looked up, and the reader's language.
 * Amounts pass through `riyals` on their way out. Linked records may be missing, so many fields
 * fall back to null or are left out.
 */
import type { Context } from 'hono';
import type { ContractFile } from '@/leasing/data/contractFiles';
import type { ContractRecord } from '@/leasing/data/contracts';
import type { LeaseRecord, LeaseUnit } from '@/leasing/data/leaseDetails';
import type { LeaseListRecord } from '@/leasing/data/leasesList';
import type { SubleaseRecord } from '@/leasing/data/subleases';
import type { UnitLease } from '@/properties/data/unitDetails';
import { directionOf, duesOfLease, leftOf, sumOf } from '../accounting/records';
import { transactionView } from '../accounting/views';
import { nameOf } from '../accounts/records';
import { fullNumberOf, personView } from '../accounts/views';
import { addDays, addMonths, inUtc, today, written } from '../common/days';
import { riyals } from '../common/money';
import { bothNames, languageOf, named, say, type Text } from '../common/words';
import { tenantCompanyOf } from '../contacts/records';
import { attachedTo, type StoredFile } from '../files/records';
import { addressOf, filesView, fileView } from '../files/views';
import { categoryOf } from '../properties/catalogue';
import type { Unit } from '../properties/records';
import {
  awaitsMoveOut,
  daysLeftOf,
  isOld,
  isRunning,
  type Lease,
  leaseStatusOf,
  rentsOf,
  type Sublease,
  schedules,
  tenantNameOf,
  unitsOfLease,
} from './records';

/**
 * One entry for each rise in rent. A lease without an increase gets an empty list, and so does one
 * with a single rent, since the first has nothing before it.
 */
function escalationsView(context: Context, lease: Lease) {
  const rents = lease.increase > 0 ? rentsOf(lease) : [];
  // Cutting off the first rent shifts the index by one: index 0 is the second year, and
  // `rents[index]` is the rent before it. For a start on 2025-01-01 the first entry runs from
  // 2026-01-01 to 2026-12-31, and rents of 100,000 and 105,000 give an increase of 5,000.
  return rents.slice(1).map((rent, index) => {
    // The fallback is there for the type; an earlier rent exists for every index here.
    const before = rents[index] ?? rent;
    return {
      type: say(context, ['نسبة مئوية', 'Percentage']),
      start_date: addMonths(lease.start_date, 12 * (index + 1)),
      end_date: addDays(addMonths(lease.start_date, 12 * (index + 2)), -1),
      amount_before_increase: riyals(before),
      increase_amount: riyals(rent - before),
      amount_after_increase: riyals(rent),
    };
  });
}

/**
 * Given only when the tenant stands for a tenant company; a private tenant has no representative.
 * The authorization number belongs to the lease, the other fields to the person.
 */
function representativeView(context: Context, { tenant, authorization_number }: Lease) {
  const { company } = context.var;
  const person = tenantCompanyOf(company, tenant) && company.people.get(tenant);
  if (!person) return undefined;
  return {
    ...personView(context, person),
    authorization_number,
    date_of_birth: person.georgian_birthdate,
    documents: filesView(context, person.documents ?? []),
  };
}

/** What both a unit's details and the lease's own say of it. */
export function leaseView(context: Context, lease: Lease) {
  const { people, units } = context.var.company;
  const dealOwner = people.get(lease.dealOwner);
  // With several units the first one gives the type for the whole lease.
  const unit = units.get(lease.units[0]);
  // Null and undefined differ for the reader: a null `actual_end_at` is sent as null, while an
  // undefined `legal_representative` vanishes from the JSON. `satisfies` checks the shape but
  // keeps the exact type for `leaseDetailsView`, which spreads it.
  return {
    id: lease.id,
    contract_number: lease.contract_number,
    status: named(context, leaseStatusOf(lease)),
    lease_unit_type: unit && named(context, categoryOf(unit.category)),
    deal_owner: dealOwner && { name: say(context, nameOf(dealOwner)) },
    created_at: written(lease.created_at),
    handover_date: lease.handover_date,
    start_date: lease.start_date,
    end_date: lease.end_date,
    actual_end_at: lease.actual_end_at ?? null,
    free_period: lease.free_period,
    payment_schedule: { name: say(context, schedules[lease.paymentsAYear]) },
    lease_escalations: escalationsView(context, lease),
    fit_out_status: lease.fitOut ? bothNames(lease.fitOut) : null,
    legal_representative: representativeView(context, lease),
    pdf_url: addressOf(
      context,
      `/stored/leases/${lease.id}/${languageOf(context)}/${lease.contract_number}.pdf`,
    ),
  } satisfies UnitLease;
}

const nameView = (context: Context, record?: { name: Text }) =>
  record ? { name: say(context, record.name) } : null;

/**
 * Takes a missing unit too, as a lease may have none that is found; both places are then looked up
 * without an id.
 */
function placesView(context: Context, unit?: Unit) {
  const { communities, buildings } = context.var.company;
  return {
    community: nameView(context, communities.get(unit?.community)),
    building: nameView(context, buildings.get(unit?.building)),
  };
}

export function leaseRow(context: Context, lease: Lease): LeaseListRecord {
  const { company } = context.var;
  const units = unitsOfLease(company, lease);
  const name = tenantNameOf(company, lease);
  // The community is the first unit's, even when the lease has several. Without a name the whole
  // tenant is null, not an object with an empty name.
  return {
    id: lease.id,
    contract_number: lease.contract_number,
    status: named(context, leaseStatusOf(lease)),
    community: placesView(context, units[0]).community,
    units: units.map(unit => named(context, unit)),
    tenant: name ? nameView(context, { name }) : null,
    days_remaining: daysLeftOf(lease),
    updated_at: inUtc(lease.updated_at),
  };
}

function leasedUnitView(context: Context, unit: Unit): LeaseUnit {
  const category = categoryOf(unit.category);
  const { community, building } = placesView(context, unit);
  // Searched among the options of the unit's own category. An id that isn't there gives a null
  // type, so a unit's category and type have to be changed together.
  const type = category.options.find(({ id }) => id === unit.type);
  return {
    ...named(context, unit),
    image: fileView(context, unit.photos[0])?.url,
    type: nameView(context, type),
    category: { ...named(context, category), ...bothNames(category.name) },
    rf_community: community,
    rf_building: building,
  };
}

/**
 * Null when the person isn't found. Some values are sent twice under different names, such as
 * `phone` beside `phone_number` and `national_address` beside `address`, so a change to one has to
 * keep both in step.
 */
function tenantView(context: Context, lease: Lease): LeaseRecord['tenant'] {
  const { company } = context.var;
  const person = company.people.get(lease.tenant);
  if (!person) return null;
  const view = personView(context, person);
  // Undefined for a private tenant, which leaves out `company` and skips the address.
  const firm = tenantCompanyOf(company, person.id);
  const address = firm?.address && say(context, firm.address);
  return {
    ...view,
    phone: view.phone_number,
    birthdate: view.georgian_birthdate,
    nationality: view.nationality?.Name,
    company: firm && {
      ...bothNames(firm.name),
      company_logo: fileView(context, firm.logo),
      commercial_registration_no: firm.commercial_registration_no,
      tax_identifier_no: firm.tax_identifier_no,
      address,
      national_address: address,
      website: firm.website,
      contact_source: person.source && say(context, person.source),
    },
  };
}

export function subleaseView(context: Context, sublease: Sublease): SubleaseRecord {
  const { id, lease, tenant_type, note, documents } = sublease;
  const terms = {
    id,
    lease_id: lease,
    tenant_type,
    note: note ? say(context, note) : null,
    documents: filesView(context, documents),
  };
  // The type decides which part exists: `company` inside this branch, `tenant` after it.
  if (sublease.tenant_type === 'company') {
    const { name, ...numbers } = sublease.company;
    return { ...terms, company: { ...bothNames(name), ...numbers } };
  }
  const { first_name, last_name, ...numbers } = sublease.tenant;
  // The full phone number stands after the spread so that it replaces the stored one, which
  // `numbers` still carries together with its country code.
  return {
    ...terms,
    tenant: {
      ...numbers,
      first_name: say(context, first_name),
      last_name: say(context, last_name),
      phone_number: fullNumberOf(context, numbers),
    },
  };
}

export function leaseDetailsView(context: Context, lease: Lease): LeaseRecord {
  const { company } = context.var;
  const dues = duesOfLease(company, lease.id);
  // Overdue money: dues coming in, with something left to pay, that fall today or earlier. A due
  // of tomorrow doesn't count yet. Days are written year first, so comparing them as text follows
  // the calendar.
  const unpaid = dues.filter(due => directionOf(due) === 'in' && leftOf(due) > 0 && due.due_on <= today());
  // The transactions list every due of the lease, while the count and total cover the unpaid ones
  // alone. A deposit of 0 makes both its amount and its due date null; one of 4,500 riyals is sent
  // as the text "4500.00". The flags `is_move_out` and `is_old` go out as 0 or 1.
  return {
    ...leaseView(context, lease),
    tenant_type: tenantCompanyOf(company, lease.tenant) ? 'company' : 'individual',
    tenant: tenantView(context, lease),
    units: unitsOfLease(company, lease).map(unit => ({ unit: leasedUnitView(context, unit) })),
    security_deposit_amount: lease.deposit ? riyals(lease.deposit).toFixed(2) : null,
    security_deposit_due_date: lease.deposit ? lease.handover_date : null,
    terms_conditions: lease.terms ? say(context, lease.terms) : null,
    transactions: dues.map(due => transactionView(context, due)),
    subleases: company.subleases.filter(row => row.lease === lease.id).map(row => subleaseView(context, row)),
    is_move_out: Number(awaitsMoveOut(lease)),
    is_old: Number(isOld(lease)),
    unpaid_transactions_count: unpaid.length,
    total_unpaid_amount: riyals(sumOf(unpaid, leftOf)),
  };
}

export function contractView(context: Context, lease: Lease): ContractRecord {
  const { company } = context.var;
  // A contract shows a single unit, the lease's first, and that may be undefined.
  const [unit] = unitsOfLease(company, lease);
  const person = company.people.get(lease.tenant);
  const name = tenantNameOf(company, lease);
  // The tenant's `name` comes after `personView` so that the lease's tenant name takes the place
  // of any name given there.
  return {
    id: lease.id,
    renewal_status: isRunning(lease),
    unit: unit && named(context, unit),
    ...placesView(context, unit),
    start_date: lease.start_date,
    end_date: lease.end_date,
    remain_days: daysLeftOf(lease),
    lease: { id: lease.id, documents: filesView(context, attachedTo(company, 'lease', lease.id)) },
    tenant: person && { ...personView(context, person), name: name && say(context, name) },
  };
}

/** The application takes a contract file's name from the end of its address. */
export function contractFileView(context: Context, { id, content }: StoredFile): ContractFile {
  // The name is encoded because it is one segment of the path: "lease 1/2.pdf" becomes
  // "lease%201%2F2.pdf", where a bare slash would cut it in two.
  return { id, url: addressOf(context, `/stored/${id}/${encodeURIComponent(say(context, content.name))}`) };
}
