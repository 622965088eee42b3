/*
 * Finds out who sends a request and what that person may do. Sets of rights are combined by role
 * into flat rules, and may searches these for one action on one subject. On the way in, userOf
 * turns the bearer token into a person of the company, signedIn insists on one, and allowed and
 * readerOf add the check of the rules. The last three return the person or end the request, so a
 * handler can go on with the result.
 */
import type { Context } from 'hono';
import type { AbilityAction, AbilitySubject, PermissionRule } from '@/core/permissions';
import type { Person, Role } from '../accounts/records';
import { refuse } from './answers';
import { remembered } from './remembered';

/**
 * A subject that is left out gives no right at all.
 */
type Rights = { [Subject in AbilitySubject]?: AbilityAction[] };

/**
 * These lists are shared by many sets below, so changing one in place would change the rights of
 * several roles.
 */
const view: AbilityAction[] = ['VIEW'];
const change: AbilityAction[] = ['VIEW', 'UPDATE'];
const every: AbilityAction[] = ['VIEW', 'CREATE', 'UPDATE', 'DELETE'];
const gate: AbilityAction[] = ['VIEW', 'CHECK_IN_VISIT_ACCESS', 'CHECK_OUT_VISIT_ACCESS', 'CANCEL'];
const dispatch: AbilityAction[] = [...every, 'ASSIGN_STAFF', 'CLOSE_REQUEST', 'CANCEL'];

/**
 * Added to each role in rulesOf, so other sets name only what goes beyond it: a resident's offers
 * list just REDEEM, and VIEW comes from here.
 */
const everyone: Rights = {
  notifications: view,
  profiles: change,
  privacyPolicies: view,
  termsAndConditions: view,
  languages: change,
  directories: view,
  offers: view,
  announcements: view,
};

const resident: Rights = {
  REQUEST_TAB: view,
  homeServices: ['VIEW', 'CREATE', 'CANCEL'],
  neighbourhoodServices: ['VIEW', 'CREATE', 'CANCEL'],
  managerRequests: ['VIEW', 'CREATE'],
  visitorAccess: ['VIEW', 'CREATE', 'CANCEL'],
  facilities: view,
  bookings: ['VIEW', 'CREATE', 'CANCEL'],
  family_members: every,
  cars: every,
  offers: ['REDEEM'],
  forms: view,
  suggestions: ['VIEW', 'CREATE'],
  properties: view,
  leases: view,
  transactions: view,
  payments: view,
  profiles: ['DELETE', 'VIEW_DIGITAL_ID'],
};

const professional: Rights = {
  REQUEST_TAB: view,
  homeServices: [...change, 'CANCEL'],
  neighbourhoodServices: [...change, 'CANCEL'],
  visitorAccess: gate,
};

const properties: Rights = { PROPERTY_TAB: view, communities: view, buildings: view, properties: view };

/** All staff have some settings of their own, and look residents up. */
const office: Rights = { settings: view, tenants: view, owners: view };

const statements: Rights = {
  transactions: view,
  payments: view,
  leaseStatementReports: view,
  tenantStatementReports: view,
};

/**
 * Within one object a later key replaces the spread one and doesn't add to it, so properties must
 * list VIEW again, which it does through every. Only separate sets in rightsOf add up.
 */
const leasing: Rights = {
  ...properties,
  ...statements,
  CONTACTS_TAB: view,
  properties: [...every, 'ADD_TO_MARKET_PLACE'],
  leases: [...every, 'MOVE_IN_TENANT_TO_LEASE', 'MOVE_OUT_TENANT_TO_LEASE'],
  leaseSettings: change,
  tenants: every,
  owners: every,
};

const accounting: Rights = {
  ...statements,
  ACCOUNTING_TAB: view,
  CONTACTS_TAB: view,
  transactions: every,
  payments: every,
  invoiceSettings: change,
  leases: view,
};

/**
 * The lists may overlap, as VIEW does in every and gate; rulesOf drops the repeats.
 */
const services: Rights = {
  REQUEST_TAB: view,
  CONTACTS_TAB: view,
  homeServices: dispatch,
  neighbourhoodServices: dispatch,
  managerRequests: every,
  visitorAccess: [...every, ...gate, 'APPROVE_REQUEST', 'REJECT'],
  visitorSettings: change,
  facilities: every,
  bookings: [...every, 'APPROVED', 'REJECT', 'CANCEL'],
  serviceProfessionals: every,
  directories: every,
  maintenanceRequestReports: view,
};

const marketing: Rights = {
  ...properties,
  properties: ['VIEW', 'ADD_TO_MARKET_PLACE'],
  marketPlaces: change,
  announcements: every,
  offers: every,
  forms: every,
  suggestions: view,
};

const management: Rights = {
  communities: every,
  buildings: every,
  admins: view,
  managers: every,
  suggestions: every,
};

const administration: Rights = { admins: every, accountSettings: change };

const departments = [office, leasing, accounting, services, marketing, management];

/**
 * The Record type demands an entry for every Role, so a new role doesn't compile until its rights
 * are decided here.
 */
const rightsOf: Record<Role, Rights[]> = {
  accountAdmins: [...departments, administration],
  Admins: [...departments, administration],
  Managers: departments,
  accountingManagers: [office, accounting],
  salesAndLeasingManagers: [office, leasing],
  marketingManagers: [office, marketing],
  serviceManagers: [office, services],
  serviceProfessionals: [professional],
  Owners: [resident, properties],
  Tenants: [resident],
};

/**
 * Worked out once for each role and then shared by all who have it, so callers must not alter the
 * array.
 */
const rulesOf = remembered((role: Person['role']): PermissionRule[] => {
  const rules = [everyone, ...rightsOf[role]]
    .flatMap(rights => Object.entries(rights))
    .flatMap(([subject, actions]) => actions.map(action => ({ action, subject })));
  // The key joins action and subject, so a right that several sets grant, such as VIEW on
  // transactions from leasing and accounting, stays as one rule.
  return [...new Map(rules.map(rule => [`${rule.action} ${rule.subject}`, rule])).values()];
});

/**
 * A person's own list replaces that of the role entirely, and even an empty one counts, since ??
 * passes over only null and undefined.
 */
export const permissionsOf = ({ role, permissions }: Person) => permissions ?? rulesOf(role);

/**
 * Both must match exactly. No action implies another, so UPDATE without VIEW doesn't let anyone
 * look.
 */
export const may = (person: Person, action: AbilityAction, subject: AbilitySubject) =>
  permissionsOf(person).some(rule => rule.action === action && rule.subject === subject);

/** Tokens name their person, so that a sign-in outlives a restart of the platform. */
export function issueToken(person: Person) {
  // userOf reads the id back from between the first two dashes, so this form and its pattern must
  // change together. The random part tells the sign-ins of one person apart, so that one can be
  // ended while others last.
  const token = `person-${person.id}-${crypto.randomUUID()}`;
  return { token, is_account_admin: person.role === 'accountAdmins' };
}

export const tokenOf = (context: Context) =>
  context.req.header('Authorization')?.replace('Bearer ', '') ?? '';

/** Who asks, for the paths that are open to strangers too. */
export function userOf(context: Context) {
  const token = tokenOf(context);
  const person = context.var.company.people.get(/^person-(\d+)-/.exec(token)?.[1]);
  // Someone inactive, or whose token is among the ended ones, counts as a stranger.
  return person?.isActive && !person.endedTokens?.includes(token) ? person : undefined;
}

const forbid = () => refuse(403, ['ليس لديك صلاحية لهذا الإجراء', "You aren't allowed to do this"]);

/** The signed-in user, who must have one of the roles if any are named. */
export function signedIn(context: Context, ...roles: Role[]) {
  // 401 means that nobody is signed in, 403 from forbid that the person is known but lacks the
  // role or the right.
  const person = userOf(context) ?? refuse(401, 'Unauthenticated.');
  return roles.length === 0 || roles.includes(person.role) ? person : forbid();
}

/** The signed-in user, if the rules allow it. */
export function allowed(context: Context, action: AbilityAction, subject: AbilitySubject) {
  const person = signedIn(context);
  return may(person, action, subject) ? person : forbid();
}

/** The same for looking, where staff who look residents up see what is theirs too: leases, dues, visitors. */
export function readerOf(context: Context, subject: AbilitySubject) {
  const person = signedIn(context);
  // A marketing manager has no right to leases but may view tenants through the office set, and so
  // passes for leases. A tenant lacks that right and needs VIEW on the subject itself.
  return may(person, 'VIEW', 'tenants') ? person : allowed(context, 'VIEW', subject);
}
