/*
 * Describes the request bodies for saving contacts and for assigning their work and properties.
 * The details of a person are the base, and each kind of contact extends them with its own fields.
 * The objects for people are strict, and stay so when extended, so an unexpected field is refused.
 */
import { z } from 'zod';
import { email, gender } from '../accounts/bodies';
import { id } from '../common/answers';
import { managerRoles } from './records';

/**
 * Accepts an empty array only.
 */
const nothing = z.array(z.never());

const person = z.strictObject({
  first_name: z.string().min(1),
  last_name: z.string().min(1),
  gender,
  national_id: z.string().regex(/^\d*$/, 'The national id must be a number.'),
  nationality: z.string().length(2).optional(),
  georgian_birthdate: z.union([z.literal(''), z.iso.date()]),
  phone_number: z.string().min(1),
  phone_country_code: z.string().length(2),
  // The address is checked where it can be refused in the user's language.
  email: z.string(),
  age: z.union([z.string(), z.number()]),
});

export type PersonBody = z.infer<typeof person>;

export const isEmail = (text: string) => email.safeParse(text).success;

export const ownerBody = person.extend({ role: z.literal('Owners'), invite: z.boolean() });

export const professionalBody = person.extend({
  name: z.string(),
  invite: z.literal(false),
  available_for: nothing,
});

const manager = professionalBody.extend({ unit: z.literal('') });

/**
 * Looser than `managerBody`: the role may be any text, and an `id` can name the person whose
 * details are being checked.
 */
export const managerCheck = manager.extend({ role: z.string(), id: id.optional() });

/**
 * Only the roles in `managerRoles` can be given, so `accountAdmins` is refused here.
 */
export const managerBody = manager.extend({
  role: z.enum(Object.keys(managerRoles) as (keyof typeof managerRoles)[]),
  types: z.array(id).optional(),
});

export const categoriesBody = z.strictObject({
  categories: z.array(z.object({ category_id: id, subcategory_id: id.optional() })),
});

export const propertiesBody = z.strictObject({
  available_for: z.array(
    z.union([
      z.enum(['all', 'all_community', 'all_building']),
      z.strictObject({ id, type: z.enum(['community', 'building']) }),
    ]),
  ),
});
