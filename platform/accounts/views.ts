/*
 * Turns a stored `Person` into what the client reads. `personView` gives the common fields, and
 * `userView` builds on it for the session by adding the plan, permissions and terms.
 * `familyMemberView` stands apart with a smaller record. Names go through `say`, and country codes
 * through `countryView`.
 */
import type { Context } from 'hono';
import type { FamilyMemberRecord } from '@/accounts/data/family';
import type { SessionUser } from '@/core/store/userState';
import { flag } from '../common/answers';
import { dayOf, inUtc } from '../common/days';
import { permissionsOf } from '../common/rights';
import { say } from '../common/words';
import { fileView } from '../files/views';
import { countryView } from './countries';
import { nameOf, type Person } from './records';

/** The form in which a phone dials it. */
export const fullNumberOf = (
  context: Context,
  { phone_country_code, phone_number }: Pick<Person, 'phone_country_code' | 'phone_number'>,
) => `+${countryView(context, phone_country_code)?.Dial ?? ''}${phone_number}`;

/** What every record says of a person. `phone_number` can be dialled; forms edit the national one. */
export function personView(context: Context, person: Person) {
  // A `Dial` of 966 and the number 512345678 give +966512345678. If the country is unknown, only
  // the plus stands before the number.
  const full_phone_number = fullNumberOf(context, person);
  return {
    id: person.id,
    role: person.role,
    name: say(context, nameOf(person)),
    first_name: say(context, person.first_name),
    last_name: say(context, person.last_name),
    job_title: person.job_title && say(context, person.job_title),
    image: fileView(context, person.image)?.url,
    phone_number: full_phone_number,
    full_phone_number,
    national_phone_number: person.phone_number,
    phone_country_code: person.phone_country_code,
    email: person.email,
    national_id: person.national_id,
    nationality: countryView(context, person.nationality),
    gender: person.gender,
    georgian_birthdate: person.georgian_birthdate,
    active: flag(person.isActive),
    created_at: inUtc(person.created_at),
    last_login_at: person.last_login_at ? inUtc(person.last_login_at) : undefined,
  };
}

/**
 * The order of the spreads matters: fields of the plan override those of `personView`, and
 * `phone_number` comes after both to put the national number back in place of the one with the
 * dial code. The membership date is the day on which the person was created.
 */
export const userView = (context: Context, person: Person): SessionUser => ({
  ...personView(context, person),
  ...context.var.company.plan,
  phone_number: person.phone_number,
  membership_date: dayOf(person.created_at),
  permissions: permissionsOf(person),
  tenant_id: person.tenant_id ?? 'Vora',
  is_account_admin: person.role === 'accountAdmins',
  privacy_policy_accepted: person.privacy_policy_accepted,
});

/**
 * The phone number is the national one, and the nationality is the country's name alone, where
 * `personView` gives the whole country record. The relation goes out as its number, under both
 * keys.
 */
export const familyMemberView = (context: Context, member: Person): FamilyMemberRecord => ({
  id: member.id,
  first_name: say(context, member.first_name),
  last_name: say(context, member.last_name),
  relation_key: member.family?.relation,
  relation: member.family?.relation,
  phone_number: member.phone_number,
  phone_country_code: member.phone_country_code,
  national_id: member.national_id,
  nationality: countryView(context, member.nationality)?.Name,
  georgian_birthdate: member.georgian_birthdate,
  email: member.email,
  gender: member.gender,
});
