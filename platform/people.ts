/*
 * Defines the people who can use the platform and works out what each may do. Rights are written
 * as small groups of subjects and actions, rightsOf puts groups together for a role, and
 * permissionsOf merges them into the flat rules that a person carries. createPeople runs the
 * seeded rows through createPerson, which fills in the rest of the record. The rules are worked
 * out once, when the person is created, so a later change of role needs a new call of
 * permissionsOf.
 */
import type { PermissionRule } from '@/core/permissions';
import type { SessionUser } from '@/core/store/userState';

/**
 * An ended account stays in the list with isDeleted set, so code that searches people has to look
 * at the flag itself.
 */
export type Person = SessionUser & {
  phone_number: string;
  role: string;
  devices: string[];
  isDeleted?: boolean;
};

/**
 * The groups below share this one array. permissionsOf copies the actions into sets, so the rules
 * of a person never point back to it.
 */
const every = ['VIEW', 'CREATE', 'UPDATE', 'DELETE'];

/** subject: actions. Staff of every kind start from the same ground. */
type Rights = Record<string, string[]>;

const everyone: Rights = {
  notifications: ['VIEW'],
  profiles: ['VIEW', 'UPDATE'],
  privacyPolicies: ['VIEW'],
  termsAndConditions: ['VIEW'],
  languages: ['VIEW', 'UPDATE'],
  directories: ['VIEW'],
  offers: ['VIEW'],
  announcements: ['VIEW'],
};

const leasing: Rights = {
  PROPERTY_TAB: ['VIEW'],
  CONTACTS_TAB: ['VIEW'],
  communities: ['VIEW'],
  buildings: ['VIEW'],
  properties: [...every, 'ADD_TO_MARKET_PLACE'],
  leases: [...every, 'MOVE_OUT_TENANT_TO_LEASE'],
  tenants: every,
  owners: every,
  leaseStatementReports: ['VIEW'],
  tenantStatementReports: ['VIEW'],
};

const accounting: Rights = {
  ACCOUNTING_TAB: ['VIEW'],
  CONTACTS_TAB: ['VIEW'],
  transactions: every,
  payments: every,
  tenants: ['VIEW'],
  owners: ['VIEW'],
  leaseStatementReports: ['VIEW'],
  tenantStatementReports: ['VIEW'],
};

const services: Rights = {
  REQUEST_TAB: ['VIEW'],
  CONTACTS_TAB: ['VIEW'],
  homeServices: [...every, 'CANCEL'],
  neighbourhoodServices: [...every, 'CANCEL'],
  managerRequests: every,
  visitorAccess: every,
  facilities: every,
  bookings: [...every, 'APPROVED', 'REJECT'],
  serviceProfessionals: every,
  maintenanceRequestReports: ['VIEW'],
};

const administration: Rights = {
  communities: every,
  buildings: every,
  admins: every,
  managers: every,
  announcements: every,
  directories: every,
  offers: every,
  forms: every,
  suggestions: every,
  settings: ['VIEW', 'UPDATE'],
  accountSettings: ['VIEW', 'UPDATE'],
  leaseSettings: ['VIEW', 'UPDATE'],
  invoiceSettings: ['VIEW', 'UPDATE'],
  visitorSettings: ['VIEW', 'UPDATE'],
  marketPlaces: ['VIEW', 'UPDATE'],
};

/**
 * Tenants may view properties but have no PROPERTY_TAB; Owners get that tab from the extra group
 * in rightsOf.
 */
const resident: Rights = {
  REQUEST_TAB: ['VIEW'],
  homeServices: ['VIEW', 'CREATE', 'CANCEL'],
  neighbourhoodServices: ['VIEW', 'CREATE', 'CANCEL'],
  visitorAccess: ['VIEW', 'CREATE'],
  facilities: ['VIEW'],
  bookings: ['VIEW', 'CREATE', 'CANCEL'],
  family_members: every,
  cars: every,
  suggestions: ['VIEW', 'CREATE'],
  properties: ['VIEW'],
  leases: ['VIEW'],
  profiles: [...every, 'VIEW_DIGITAL_ID'],
};

const staff = [everyone, leasing, accounting, services, administration];

/**
 * The keys must equal the role of a person letter by letter. Admins, accountAdmins and Managers
 * share the same rights; what sets accountAdmins apart is the is_account_admin flag from
 * createPerson.
 */
const rightsOf: Record<string, Rights[]> = {
  Admins: staff,
  accountAdmins: staff,
  Managers: staff,
  Owners: [everyone, resident, { PROPERTY_TAB: ['VIEW'], communities: ['VIEW'], buildings: ['VIEW'] }],
  Tenants: [everyone, resident],
  serviceProfessionals: [everyone, { REQUEST_TAB: ['VIEW'], homeServices: ['VIEW', 'UPDATE'] }],
  accountingManagers: [everyone, accounting],
  salesAndLeasingManagers: [everyone, leasing],
  marketingManagers: [
    everyone,
    { PROPERTY_TAB: ['VIEW'], properties: ['VIEW'], announcements: every, offers: every },
  ],
  serviceManagers: [everyone, services],
};

export function permissionsOf(role: string): PermissionRule[] {
  const rights: Record<string, Set<string>> = {};
  // A role without an entry gets no groups and so an empty list of rules, which permits nothing.
  for (const group of rightsOf[role] ?? []) {
    for (const [subject, actions] of Object.entries(group)) {
      // Groups add to each other and can't take a right away. For Managers, announcements starts
      // as VIEW from everyone and administration adds the four of every: the set ends with four
      // actions, VIEW once.
      rights[subject] = new Set([...(rights[subject] ?? []), ...actions]);
    }
  }
  // A subject with four actions becomes four rules, since a check compares one action and one
  // subject at a time.
  return Object.entries(rights).flatMap(([subject, actions]) =>
    [...actions].map(action => ({ action, subject })),
  );
}

type Named = [phone: string, role: string, first_name: string, last_name: string, email: string];

const named: Named[] = [
  ['500000001', 'Admins', 'عبدالله', 'القحطاني', 'abdullah@vora.example'],
  ['500000002', 'accountAdmins', 'نورة', 'العتيبي', 'noura@vora.example'],
  ['500000003', 'Managers', 'فيصل', 'الدوسري', 'faisal@vora.example'],
  ['500000004', 'Owners', 'سارة', 'الشمري', 'sarah@mail.example'],
  ['500000005', 'Tenants', 'محمد', 'الحربي', 'mohammed@mail.example'],
  ['500000006', 'serviceProfessionals', 'رشيد', 'خان', 'rasheed@mail.example'],
  ['500000007', 'accountingManagers', 'هند', 'الغامدي', 'hind@vora.example'],
  ['500000008', 'salesAndLeasingManagers', 'تركي', 'المطيري', 'turki@vora.example'],
  ['500000009', 'marketingManagers', 'ريم', 'الزهراني', 'reem@vora.example'],
  ['500000010', 'serviceManagers', 'سلطان', 'العنزي', 'sultan@vora.example'],
  ['500000011', 'Tenants', 'خالد', 'السبيعي', 'khalid@mail.example'],
];

/**
 * The details are spread last, so they win over the defaults: a given privacy_policy_accepted of
 * false replaces true. The name skips a missing part and leaves no stray space. The expiry lies 90
 * days ahead, as 86,400,000 milliseconds make one day.
 */
export const createPerson = (
  id: number,
  details: Partial<Person> & { phone_number: string; role: string },
): Person => ({
  id,
  name: [details.first_name, details.last_name].filter(Boolean).join(' '),
  phone_country_code: 'SA',
  full_phone_number: `+966${details.phone_number}`,
  image: '',
  permissions: permissionsOf(details.role),
  tenant_id: 'Vora',
  is_account_admin: details.role === 'accountAdmins',
  expire_at: new Date(Date.now() + 90 * 86_400_000).toISOString(),
  privacy_policy_accepted: true,
  visitor_access_enabled: true,
  handover_enabled: false,
  devices: [],
  ...details,
});

/**
 * Gender is derived from the first name, so a woman added to the rows above needs her first name
 * here too.
 */
const women = new Set(['نورة', 'سارة', 'هند', 'ريم']);

/**
 * Ids follow the position, from 1 for the first row to 11 for the last. A row put in the middle
 * shifts the ids after it, and with them whatever refers to people by number. The last row is the
 * one that hasn't accepted the privacy policy yet.
 */
export const createPeople = (): Person[] =>
  named.map(([phone_number, role, first_name, last_name, email], index) =>
    createPerson(index + 1, {
      phone_number,
      role,
      first_name,
      last_name,
      email,
      national_id: String(1_045_200_310 + index * 7),
      nationality: { Name: 'Saudi Arabia', Iso2: 'SA' },
      gender: women.has(first_name) ? 'female' : 'male',
      georgian_birthdate: '1988-04-12',
      membership_date: '2023-02-01',
      privacy_policy_accepted: phone_number !== '500000011',
    }),
  );
