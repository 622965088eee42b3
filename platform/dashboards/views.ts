/*
 * Turns stored leases, units and buyers into the shapes that the dashboard and the handover pages
 * read. partsOf resolves the ids of a lease for both the list's search and its view, so the two
 * look at the same unit and tenant. The agreement exists twice, as a view in the reader's language
 * before the signature and as a bilingual document after it, and both take their wording from the
 * same two messages.
 */
import type { Context } from 'hono';
import type { ExpiringLeaseRecord } from '@/dashboards/data/attention';
import type { HandoverAgreementRecord } from '@/dashboards/data/handover';
import { nameOf, type Person } from '../accounts/records';
import { personView } from '../accounts/views';
import { today } from '../common/days';
import { named, say } from '../common/words';
import type { Company } from '../company';
import type { Document } from '../files/documents';
import { daysLeftOf, type Lease, leaseStatuses, leaseStatusOf } from '../leasing/records';
import type { Unit } from '../properties/records';

/** Who rents, and where the first of the lease's units lies. */
export function partsOf({ people, units, buildings, communities }: Company, lease: Lease) {
  // A lease may hold several units, but only the first decides the building and the community.
  const unit = units.get(lease.units[0]);
  return {
    unit,
    building: buildings.get(unit?.building),
    community: communities.get(unit?.community),
    tenant: people.get(lease.tenant),
  };
}

/**
 * Parts that are not found become null, so a lease whose unit or tenant is gone still appears in
 * the list. renewal_status is a flag made from a comparison: 1 for an active lease, 0 for one in
 * another state.
 */
export function expiringLeaseView(context: Context, lease: Lease): ExpiringLeaseRecord {
  const { unit, building, community, tenant } = partsOf(context.var.company, lease);
  return {
    id: lease.id,
    unit: unit ? { id: unit.id } : null,
    renewal_status: Number(leaseStatusOf(lease) === leaseStatuses.active),
    building: building ? named(context, building) : null,
    community: community ? named(context, community) : null,
    start_date: lease.start_date,
    end_date: lease.end_date,
    remain_days: daysLeftOf(lease),
    tenant: tenant ? { full_phone_number: personView(context, tenant).full_phone_number } : null,
  };
}

/**
 * Arabic stands first and English second. signedAgreementOf picks the texts by these positions, so
 * the order must stay.
 */
const messageTop = [
  'أقرّ أنا المشتري بأنني عاينت الوحدة الموضحة أدناه وتسلّمتها مع مفاتيحها بحالة سليمة ومطابقة لعقد البيع.',
  'I, the buyer, have inspected the unit below and received it with its keys, in good order and as the sales contract describes it.',
] as const;

const messageBottom = [
  'تنتقل إليّ من تاريخ التسليم مسؤولية الوحدة ورسوم خدماتها، وتسري ضمانات البناء من التاريخ نفسه.',
  'From the day of the handover I answer for the unit and its service charges, and the building warranties begin to run.',
] as const;

/**
 * What the buyer reads before he signs. His national_id is undefined here as long as none is on
 * record.
 */
export function agreementView(context: Context, buyer: Person, unit: Unit): HandoverAgreementRecord {
  const community = context.var.company.communities.get(unit.community);
  return {
    property_details: { ...named(context, unit), community_name: community && say(context, community.name) },
    buyer_details: { name: say(context, nameOf(buyer)), national_id: buyer.national_id },
    message_top: say(context, messageTop),
    message_bottom: say(context, messageBottom),
  };
}

/**
 * Keeps names and texts in both languages and leaves the choice to whoever renders the document.
 * The ID number comes as a parameter of its own, so the paper shows the number given with the
 * signature. The note joins the messages by language: both Arabic halves first, then both English
 * ones, with a line break between the halves.
 */
export const signedAgreementOf = (company: Company, buyer: Person, unit: Unit, id: string): Document => ({
  title: ['اتفاقية التسليم', 'Handover Agreement'],
  subtitle: today(),
  facts: [
    [['الوحدة', 'Unit'], unit.name],
    [['المجمع', 'Community'], company.communities.get(unit.community)?.name],
    [['المشتري', 'Buyer'], nameOf(buyer)],
    [['رقم الهوية', 'ID number'], id],
  ],
  note: [`${messageTop[0]}\n${messageBottom[0]}`, `${messageTop[1]}\n${messageBottom[1]}`],
});
