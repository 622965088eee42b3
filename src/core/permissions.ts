/*
 * Decides what a user may do, in two separate ways. Role checks compare the role's text with fixed
 * lists and need no setup. Permission checks ask one shared ability object, which denies
 * everything until `updateAbility` fills it with the server's rules. The tables of actions and
 * subjects supply both the values to ask with and the types that limit such questions.
 */
import { createMongoAbility, type MongoAbility } from '@casl/ability';
import { Can as CaslCan, useAbility as useCaslAbility } from '@casl/react';
import type { FromServer } from './records';

/**
 * Several keys share a value. `ServiceManagers`, `HomeRequests` and `NeighborhoodRequests` are all
 * `serviceManagers`, and both leasing keys are `salesAndLeasingManagers`, so a role's text can't
 * tell them apart.
 */
export const UserRoles = {
  Admin: 'Admins',
  AccountAdmin: 'accountAdmins',
  Manager: 'Managers',
  Owner: 'Owners',
  Tenant: 'Tenants',
  serviceProfessional: 'serviceProfessionals',
  Accounting: 'accountingManagers',
  Leasing: 'salesAndLeasingManagers',
  SalesAndLeasingManagers: 'salesAndLeasingManagers',
  Marketing: 'marketingManagers',
  ServiceManagers: 'serviceManagers',
  HomeRequests: 'serviceManagers',
  NeighborhoodRequests: 'serviceManagers',
  OwnerAndTenants: 'OWNER_OR_CUSTOMER',
} as const;

/**
 * Makes a check from a list of roles. A missing role becomes an empty text, which matches none of
 * the roles above, so the answer is false. Case counts: `admins` is not `Admins`.
 */
const oneOf =
  (...roles: string[]) =>
  (role?: string | null) =>
    roles.includes(role ?? '');

export const isUserAProfessional = oneOf(UserRoles.serviceProfessional);
/**
 * Accounting, leasing and marketing managers don't pass this check, although their roles are
 * called managers too.
 */
export const isUserAnAdminOrManager = oneOf(
  UserRoles.Admin,
  UserRoles.Manager,
  UserRoles.ServiceManagers,
  UserRoles.AccountAdmin,
);
export const isUserAnOwnerOrTenant = oneOf(UserRoles.Tenant, UserRoles.Owner);
export const isUserASubManager = oneOf(UserRoles.Accounting, UserRoles.Leasing);
/**
 * Compares with the same text as the next check, so for `serviceManagers` both are true.
 */
export const isHomeRequestsManager = oneOf(UserRoles.HomeRequests);
export const isNeighborhoodRequestsManager = oneOf(UserRoles.NeighborhoodRequests);

/** True for administrators, unless they are ignored, and for the listed roles. */
export const showOrNotByManagerRole = (
  roles: string[] | undefined,
  role?: string | null,
  ignoreAdmins = false,
) =>
  (!ignoreAdmins && (role === UserRoles.Admin || role === UserRoles.AccountAdmin)) ||
  oneOf(...(roles ?? []))(role);

/**
 * Rules are matched by the value, not by the key, and the two can differ: `APPROVE_PERMISSION`
 * stands for `APPROVED`, `DIGITAL_ID_ACTIONS` for `VIEW_DIGITAL_ID`.
 */
export const AbilityActions = {
  VIEW: 'VIEW',
  CREATE: 'CREATE',
  DELETE: 'DELETE',
  UPDATE: 'UPDATE',
  REJECT: 'REJECT',
  REDEEM: 'REDEEM',
  CANCEL_PERMISSION: 'CANCEL',
  APPROVE_PERMISSION: 'APPROVED',
  ASSIGN_STAFF: 'ASSIGN_STAFF',
  APPROVE_REQUEST: 'APPROVE_REQUEST',
  CLOSE_REQUEST: 'CLOSE_REQUEST',
  CHECK_IN_VISIT_ACCESS: 'CHECK_IN_VISIT_ACCESS',
  RESTORE: 'RESTORE',
  TENANT_MOVE_IN: 'TENANT_MOVE_IN',
  TENANT_MOVE_OUT: 'TENANT_MOVE_OUT',
  VISITOR_CREATE: 'VISITOR_CREATE',
  DIGITAL_ID_ACTIONS: 'VIEW_DIGITAL_ID',
  APPROVE_TENANT_MOVE_IN: 'APPROVE_TENANT_MOVE_IN',
  APPROVE_TENANT_MOVE_OUT: 'APPROVE_TENANT_MOVE_OUT',
  CHECK_OUT_VISIT_ACCESS: 'CHECK_OUT_VISIT_ACCESS',
  APPROVE_TRANSACTION: 'APPROVE_TRANSACTION',
  LIST_UNIT: 'LIST_UNIT',
  ADD_TO_MARKET_PLACE: 'ADD_TO_MARKET_PLACE',
  MOVE_IN_TENANT_TO_LEASE: 'MOVE_IN_TENANT_TO_LEASE',
  MOVE_OUT_TENANT_TO_LEASE: 'MOVE_OUT_TENANT_TO_LEASE',
} as const;

/**
 * The mixed case is part of the values: a rule for `units` would not answer a question about
 * `UNITS`. `SERVICE_SETTINGS` and `ACCOUNT_SETTINGS` share `accountSettings`, so one rule opens
 * both, while `ACCOUNT_SETTINGS_SUBJECT` is `settings`.
 */
export const AbilitySubjects = {
  DISTRICTS: 'DISTRICTS',
  COMMUNITIES: 'communities',
  BUILDINGS: 'buildings',
  UNITS: 'UNITS',
  PROPERTY: 'properties',
  TRANSACTIONS: 'transactions',
  CONTACTS: 'CONTACTS',
  REQUESTS: 'REQUESTS',
  DASHBOARD: 'Dashboard',
  TRANSACTION_PAYMENTS: 'payments',
  COMPLAINTS: 'COMPLAINTS',
  PRIVACY_POLICY: 'privacyPolicies',
  TERMS_AND_CONDITIONS: 'termsAndConditions',
  ACCOUNT_ADMIN_SUBJECT: 'accountAdmins',
  ADMIN_SUBJECT: 'admins',
  MANAGER_SUBJECT: 'managers',
  TENANT_SUBJECT: 'tenants',
  OWNER_SUBJECT: 'owners',
  SECURITY: 'SECURITY',
  MAINTENANCE_SUBJECT: 'serviceProfessionals',
  CLEANING: 'CLEANING',
  PROFILE: 'profiles',
  COMPLAIN: 'COMPLAIN',
  ANNOUNCEMENT: 'announcements',
  INVOICE: 'INVOICE',
  REQUEST_CATEGORY: 'REQUEST_CATEGORY',
  USER_WORKING_HOURS: 'USER_WORKING_HOURS',
  LEASING: 'LEASING',
  MAINTENANCE_REQUEST: 'MAINTENANCE_REQUEST',
  CAR_CLEANING_REQUEST: 'CAR_CLEANING_REQUEST',
  HOME_CLEANING_REQUEST: 'HOME_CLEANING_REQUEST',
  HELP: 'HELP',
  LOGOUT: 'LOGOUT',
  OTHER: 'OTHER',
  SUGGESTIONS: 'suggestions',
  DIRECTORY: 'directories',
  MARKET_PLACE: 'marketPlaces',
  REPORTS_MAINTENANCE_SUBJECT: 'maintenanceRequestReports',
  REPORTS_LEASES_SUBJECT: 'leaseStatementReports',
  REPORTS_TENANTS_SUBJECT: 'tenantStatementReports',
  OFFERS_SUBJECT: 'offers',
  FACILITY_BOOKINGS_REQUEST_SUBJECT: 'bookings',
  FACILITY_SUBJECT: 'facilities',
  FAMILY_SUBJECT: 'family_members',
  PARKING_CAR_SUBJECT: 'cars',
  CHANGE_LANGUAGE_SUBJECT: 'languages',
  FORM_SUBJECT: 'forms',
  NOTIFICATIONS_SUBJECT: 'notifications',
  LEASES_SUBJECT: 'leases',
  ACCOUNT_SETTINGS_SUBJECT: 'settings',
  HOME_REQUESTS_SUBJECT: 'homeServices',
  MANAGERS_REQUESTS_SUBJECT: 'managerRequests',
  NEIGHBORHOOD_REQUESTS_SUBJECT: 'neighbourhoodServices',
  VISITOR_ACCESS_REQUEST_SUBJECT: 'visitorAccess',
  PROPERTY_TAB_SUBJECT: 'PROPERTY_TAB',
  ACCOUNTING_TAB_SUBJECT: 'ACCOUNTING_TAB',
  CONTACTS_TAB_SUBJECT: 'CONTACTS_TAB',
  DASHBOARD_TAB_SUBJECT: 'DASHBOARD_TAB',
  REQUEST_TAB_SUBJECT: 'REQUEST_TAB',
  SERVICE_SETTINGS: 'accountSettings',
  LEASE_SETTINGS: 'leaseSettings',
  INVOICE_SETTINGS: 'invoiceSettings',
  VISITOR_SETTINGS: 'visitorSettings',
  ACCOUNT_SETTINGS: 'accountSettings',
} as const;

/**
 * Taken from the table's values, so a new entry there widens the type by itself.
 */
export type AbilityAction = (typeof AbilityActions)[keyof typeof AbilityActions];
export type AbilitySubject = (typeof AbilitySubjects)[keyof typeof AbilitySubjects];
/**
 * Plain strings, because the server may send words that the tables don't hold.
 */
export type PermissionRule = FromServer<{ action: string; subject: string }>;

/**
 * Makes the compiler refuse a question about an action or subject outside the tables.
 */
export type AppAbility = MongoAbility<[AbilityAction, AbilitySubject]>;

/** The one permission object of the run; empty until the signed-in root has built the user's rules. */
export const ability = createMongoAbility<AppAbility>();

/**
 * Replaces all earlier rules instead of adding to them, so null or an empty list takes every
 * permission away. A rule for `VIEW` on `communities` next to one for `VIEW` on an empty subject
 * leaves just the first.
 */
export function updateAbility(permissions?: PermissionRule[] | null) {
  // Copies these two fields alone; whatever else a rule carries doesn't reach the ability.
  const rules = (permissions ?? []).map(({ action, subject }) => ({ action, subject }));
  // A rule without a subject would hold for everything.
  ability.update(rules.filter(({ action, subject }) => action && subject) as AppAbility['rules']);
}

/** Draws its children while the user may do `I` on `a`. */
export const Can = CaslCan<AppAbility>;
/**
 * Fixes the type parameter and adds no behaviour of its own.
 */
export const useAbility = useCaslAbility<AppAbility>;
