/*
 * Schemas that check what clients send to the account routes, before a handler sees it. Sign-in
 * bodies grow from `codeBody`: one branch adds the device and then the code, the other adds the
 * accepted terms and then the founder's details.
 */
import { z } from 'zod';

/**
 * An empty string passes as well as a valid address, so a form can leave the field blank.
 */
export const email = z.union([z.literal(''), z.email()]);
export const gender = z.enum(['male', 'female', '']);
const name = z.string().min(1);

/** A country's two letters, bare or in a record. */
export const phoneCountry = z.union([z.string(), z.object({ id: z.string() }).transform(({ id }) => id)]);

export const codeBody = z.object({ phone_number: z.string(), phone_country_code: phoneCountry });

export const deviceBody = codeBody.extend({ device_id: z.string().min(1), fcm_token: z.string().optional() });
export const signInBody = deviceBody.extend({ code: z.string(), vid: z.string() });
export const signUpBody = codeBody.extend({ privacy_policy_accept: z.literal(true) });

export const founderBody = signUpBody.extend({
  email,
  national_id: z.string(),
  first_name: name,
  last_name: name,
  vid: z.string(),
  code: z.string(),
  business_name: z.string().regex(/^[A-Za-z0-9]+$/, 'The business name is invalid.'),
});

/**
 * Comes from form data, where each field is a string and the country stands under the flat key
 * `phone_country_code[id]`.
 */
export const profileBody = z.object({
  national_id: z.string().regex(/^\d+$/, 'The national id must be a number.').optional(),
  georgian_birthdate: z.iso.date().optional(),
  first_name: name,
  last_name: name,
  gender,
  'phone_country_code[id]': z.string().length(2),
  phone_number: z.string().min(1),
  nationality: z.string().length(2).optional(),
  email,
});

/**
 * Lets null through as well as undefined, and turns null into undefined, so that handlers meet one
 * kind of absence. An empty string stays as it is.
 */
const optional = <Value>(schema: z.ZodType<Value>) => schema.nullish().transform(value => value ?? undefined);

export const memberBody = z.object({
  first_name: name,
  last_name: name,
  national_id: optional(z.string()),
  nationality: optional(z.string()),
  georgian_birthdate: optional(z.iso.date()),
  email: optional(email),
  phone_number: z.string().min(1),
  phone_country_code: z.string().length(2),
  relation: z.int().min(1).max(5),
  gender: optional(gender),
});
