import type { Context } from 'hono';
import type { UnitLease } from '@/properties/data/unitDetails';
import { nameOf } from '../accounts/records';
import { personView } from '../accounts/views';
import { addDays, addMonths, written } from '../common/days';
import { riyals } from '../common/money';
import { bothNames, named, say, type Text } from '../common/words';
import { tenantCompanyOf } from '../contacts/records';
import { addressOf, filesView } from '../files/views';
import { categoryOf } from '../properties/catalogue';
import { type Lease, leaseStatusOf, rentsOf } from './records';

const schedules: Record<Lease['paymentsAYear'], Text> = {
  1: ['سنوي', 'Yearly'],
  2: ['كل 6 أشهر', 'Every 6 months'],
  4: ['كل 3 أشهر', 'Every 3 months'],
  12: ['شهري', 'Monthly'],
};

function escalationsView(context: Context, lease: Lease) {
  const rents = lease.increase > 0 ? rentsOf(lease) : [];
  return rents.slice(1).map((rent, index) => {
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
  const unit = units.get(lease.units[0]);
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
    pdf_url: addressOf(context, `/stored/leases/${lease.id}/${lease.contract_number}.pdf`),
  } satisfies UnitLease;
}
