/*
 * Builds the answers about people: list rows, family members, owners, managers and professionals.
 * The view of a person starts from `personView` and adds what that kind needs, looked up in the
 * company of the request context. Units, dues and requests are gathered anew for each answer and
 * not kept on the person.
 */
import type { Context } from 'hono';
import type { FamilyMemberRecord } from '@/contacts/data/family';
import type { ContactRow } from '@/contacts/data/lists';
import type { ManagerRecord, OwnerRecord, ProfessionalRecord } from '@/contacts/data/people';
import { duesOf, sumOf } from '../accounting/records';
import { transactionView } from '../accounting/views';
import { headOf, isResident, type Person } from '../accounts/records';
import { personView } from '../accounts/views';
import { riyals } from '../common/money';
import { named, say, type Text } from '../common/words';
import { unitsOf } from '../properties/records';
import { unitRow } from '../properties/views';
import { isActive, type RequestStatus, rateOf, statusOf } from '../requests/records';
import { requestRowView } from '../requests/views';

/**
 * For a family member, the units of the head of the family count.
 */
const ownedBy = (context: Context, person: Person) =>
  context.var.company.units.filter(({ owner }) => owner === headOf(person));

/**
 * Order matters: the resident's part comes after `personView` so that its undefined `role`
 * replaces the one given there.
 */
export const contactRow = (context: Context, person: Person): ContactRow => ({
  ...personView(context, person),
  is_family_member: person.family !== undefined,
  relation: person.family?.relation,
  accepted_invite: person.last_login_at ? 1 : 0,
  ...(person.role === 'serviceProfessionals' && { rate: rateOf(context.var.company, person.id) }),
  // A resident is known by the units, not by the role.
  ...(isResident(person) && {
    role: undefined,
    units: unitsOf(context.var.company, person).map(unit => named(context, unit)),
  }),
});

/**
 * The order is fixed: relations are numbered from 1, so 3 leads to index 2, wife.
 */
const relations: Text[] = [
  ['أم', 'mother'],
  ['أب', 'father'],
  ['زوجة', 'wife'],
  ['ابن', 'son'],
  ['ابنة', 'daughter'],
];

/**
 * A person without a relation leads to index -1, finds nothing and gets an empty text.
 */
export const familyView = (context: Context, member: Person): FamilyMemberRecord => ({
  ...personView(context, member),
  relation: say(context, relations[(member.family?.relation ?? 0) - 1] ?? ''),
});

export function ownerView(context: Context, owner: Person): OwnerRecord {
  // Units are found through the head of the family, dues and requests by the person's own id.
  const { company } = context.var;
  return {
    ...personView(context, owner),
    units: ownedBy(context, owner).map(unit => {
      const { id, name, type, community, building } = unitRow(context, unit);
      return { id, name, type, community_name: community?.name, building_name: building?.name };
    }),
    transaction: duesOf(company, owner.id)
      .slice(0, 5)
      .map(due => transactionView(context, due)),
    active_requests: company.requests
      .filter(request => request.resident === owner.id && isActive(request))
      .map(request => requestRowView(context, request)),
  };
}

function selectsView({ var: { company } }: Context, { scope }: Person) {
  if (!scope) return undefined;
  // 'all' is counted at the time of the request, so it grows with the company; a scope of two
  // buildings counts 2.
  const countOf = (kind: keyof typeof scope) => ({
    count: (scope[kind] === 'all' ? company[kind].all() : scope[kind]).length,
  });
  return {
    communities: countOf('communities'),
    buildings: countOf('buildings'),
    hasAllcommunity: scope.communities === 'all',
    hasAllbuildings: scope.buildings === 'all',
  };
}

export const managerView = (context: Context, manager: Person): ManagerRecord => ({
  ...personView(context, manager),
  types: context.var.company.categories
    .filter(({ id }) => manager.serviceTypes?.includes(id))
    .map(category => named(context, category)),
  selects: selectsView(context, manager),
});

export function professionalView(context: Context, professional: Person): ProfessionalRecord {
  const { company } = context.var;
  const { id, trades = [] } = professional;
  // A request counts as received even if it was passed on later. One that went to 5, then to 8,
  // and was resolved with 8 as assignee is received by both, but completed only for 8.
  const received = company.requests.filter(({ history }) => history.some(({ to }) => to === id));
  // Requests are counted, not steps: accepting the same one twice still counts 1, and only steps
  // taken by this person matter.
  const countOf = (status: RequestStatus) =>
    received.filter(({ history }) => history.some(step => step.status === status && step.by === id)).length;
  const completed = received.filter(request => request.assignee === id && statusOf(request) === 'resolved');
  return {
    ...personView(context, professional),
    rate: rateOf(company, id),
    subCategory: trades.map(({ category, subCategory }) => ({
      category_id: category,
      subcategory_id: subCategory ?? null,
    })),
    selects: selectsView(context, professional),
    request_details: {
      request_recieved: received.length,
      request_decline: countOf('rejected'),
      request_accept: countOf('accepted'),
      request_complete: completed.length,
    },
    total_earning: riyals(sumOf(completed, ({ quotation }) => quotation?.total ?? 0)),
  };
}
