import { parseArabic } from '@/core/format';
import type { PermissionRule } from '@/core/permissions';
import { refuseField } from '../common/answers';
import type { Day, Moment } from '../common/days';
import { Table } from '../common/table';
import { inArabic, inEnglish, type Text } from '../common/words';
import type { Company } from '../company';
import type { FileIds } from '../files/records';
import type { Scope } from '../properties/records';
import type { Trade } from '../services/records';

export const staffRoles = [
  'accountAdmins',
  'Admins',
  'Managers',
  'accountingManagers',
  'salesAndLeasingManagers',
  'marketingManagers',
  'serviceManagers',
] as const;

export type Role = (typeof staffRoles)[number] | 'serviceProfessionals' | 'Owners' | 'Tenants';

/** Staff, professionals, owners, tenants and their families: everybody here can sign in. */
export type Person = {
  id: number;
  role: Role;
  first_name: Text;
  last_name: Text;
  /** As `phoneIn` gives it. No two people have the same. */
  phone_number: string;
  phone_country_code: string;
  email?: string;
  national_id?: string;
  /** A country's two letters. */
  nationality?: string;
  gender?: 'male' | 'female' | '';
  georgian_birthdate?: Day;
  job_title?: Text;
  /** How a tenant came to the company. */
  source?: Text;
  /** A file's id. */
  image?: number;
  documents?: FileIds;
  /** Of a family member, who has the role of the head and shares his units. */
  family?: { head: number; relation: number };
  /** The properties that a manager or a professional is assigned to. */
  scope?: Scope;
  /** The work that a professional does. */
  trades?: readonly Trade[];
  /** The categories of requests that a service manager looks after. */
  serviceTypes?: readonly number[];
  /** In place of those of the role. */
  permissions?: PermissionRule[];
  isActive: boolean;
  privacy_policy_accepted: boolean;
  created_at: Moment;
  /** Absent until the invitation is accepted. */
  last_login_at?: Moment;
  /** The business name that a founder has chosen. */
  tenant_id?: string;
  devices?: string[];
  endedTokens?: string[];
};

export const accountRecords = () => ({
  people: new Table<Person>(),
  /** The verification that is under way for a phone number. */
  verifications: { sent: 0, byPhone: new Map<string, string>() },
});

export const isResident = ({ role }: Person) => role === 'Owners' || role === 'Tenants';

/** Whose units, leases and dues count as the person's own. */
export const headOf = (person: Person) => person.family?.head ?? person.id;

export const familyOf = ({ people }: Company, id: number) =>
  people.filter(({ family }) => family?.head === id);

export const nameOf = ({ first_name, last_name }: Person): Text => [
  `${inArabic(first_name)} ${inArabic(last_name)}`.trim(),
  `${inEnglish(first_name)} ${inEnglish(last_name)}`.trim(),
];

type Phone = Pick<Person, 'phone_number' | 'phone_country_code'>;

/** The number as it is registered: in ASCII digits, without the zero that is dialled within the country. */
export function phoneIn({ phone_number, phone_country_code }: Phone) {
  const number = parseArabic(phone_number).replace(/^0/, '');
  const form = phone_country_code === 'SA' ? /^5\d{8}$/ : /^\d{6,14}$/;
  if (form.test(number)) return number;
  return refuseField('phone_number', ['رقم الجوال غير صحيح', 'The phone number is not valid']);
}

export const personByPhone = ({ people }: Company, number: string) =>
  people.find(({ phone_number }) => phone_number === number);

/** The sent number, if it is nobody's, or that of the person whose details are changed. */
export function freePhone(company: Company, sent: Phone, own?: Person) {
  const number = phoneIn(sent);
  const holder = personByPhone(company, number);
  if (!holder || holder === own) return number;
  return refuseField('phone_number', ['رقم الجوال مسجل مسبقًا', 'This phone number is already registered']);
}

type Newcomer = Phone & Pick<Person, 'role' | 'first_name' | 'last_name'> & Partial<Omit<Person, 'id'>>;

export const addPerson = (company: Company, details: Newcomer) =>
  company.people.add({
    isActive: true,
    privacy_policy_accepted: false,
    created_at: Date.now(),
    ...details,
    phone_number: freePhone(company, details),
  });

/** The family goes too. Units lose their owner; leases and other history stay, without the person. */
export function removePerson(company: Company, person: Person) {
  company.people.remove(person, ...familyOf(company, person.id));
  for (const unit of company.units.filter(({ owner }) => owner === person.id)) unit.owner = undefined;
}
