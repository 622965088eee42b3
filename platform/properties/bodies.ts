/*
 * Zod schemas for the request bodies of communities, buildings, units, listings and owners. Small
 * pieces such as name, ids, position and amount are built first and reused, so a change to one
 * moves the limits of each body that holds it. The bodies are strict objects, where an unexpected
 * key fails the parse.
 */
import { z } from 'zod';
import type { MapPosition } from '../../src/data/position';
import { email, gender, phoneCountry } from '../accounts/bodies';
import { id } from '../common/answers';

// What the application sends, field by field. Nothing else is taken.

const name = z.string().min(1).max(20);
const ids = z.array(id);

/**
 * A plain object, unlike the bodies: an unknown key inside a map is dropped and does not fail the
 * request. The satisfies clause makes a mismatch with MapPosition a compile error.
 */
export const position = z.object({
  latitude: z.number(),
  longitude: z.number(),
  latitudeDelta: z.number(),
  longitudeDelta: z.number(),
  formattedAddress: z.string(),
  districtName: z.string(),
  mapsLink: z.string(),
  place_id: z.string(),
}) satisfies z.ZodType<MapPosition>;

export const communityBody = z.strictObject({
  name,
  country_id: z.literal(1),
  currency_id: z.literal(1),
  city_id: id,
  district_id: id,
  map: position,
  images: ids.max(10),
  documents: ids.max(10),
  description: z.string(),
  amenities: ids,
});

export const buildingBody = z.strictObject({
  name,
  rf_community_id: id,
  no_floors: z.int().min(1).max(50).optional(),
  year_build: z.number().nullish(),
  map: position,
  images: ids.max(10),
  documents: ids.max(10),
});

/**
 * Takes a number from zero up, or digits with an optional point: "12", "12." and "12.5" pass,
 * while "", ".5" and "-3" fail. Text stays text, so a reader must convert it before doing sums.
 */
const amount = z.union([z.number().nonnegative(), z.string().regex(/^\d+(\.\d*)?$/)]);

export const price = z.strictObject({
  id: z.int().optional(),
  market_net_area: z.string().optional(),
  amount_type: z.enum(['total', 'sqm']),
  value: amount.optional(),
  tax_rate: amount,
  deposit: amount,
  total_amount: z.union([z.number(), z.literal('')]),
  price: amount,
});

const part = z.strictObject({
  id: z.int().optional(),
  name_en: z.string().min(1),
  name_ar: z.string().min(1),
  value: amount,
  price: amount.optional(),
});

/**
 * The category literals are the ids of residential and commercial in the catalogue, so a new
 * category must be added here too. A unit without a map sends {}, which fails position and matches
 * the empty strict object; a half-filled position matches neither.
 */
export const unitBody = z.strictObject({
  name,
  rf_building_id: id.nullable(),
  rf_community_id: id,
  type_id: id,
  category_id: z.union([z.literal(2), z.literal(3)]),
  photos_ids: ids.max(10),
  specifications: z.array(
    z.strictObject({
      rf_specification_id: z.union([z.string().regex(/^\d+$/), id]),
      value: z.union([z.string(), z.number()]),
    }),
  ),
  year_build: z.union([z.string(), z.number()]).nullable(),
  map: z.union([position, z.strictObject({})]),
  areas: z.array(part).max(5),
  rooms: z.array(part).max(5),
  marketplace: z.strictObject({ rent: price.optional(), sale: price.optional() }),
  floor_plan_ids: ids.max(6),
  documents_ids: ids.max(10),
});

export const listingBody = z.strictObject({
  rf_unit_id: id,
  description: z.string().max(1000).optional(),
  price: z.number().nonnegative(),
  deposit: z.number().nonnegative(),
  tax_rate: z.number().min(0).max(100),
  floor_plan_ids: ids.max(6),
  type: z.enum(['rent', 'sale']),
  amount_type: z.enum(['total', 'sqm']),
  features: z.union([
    z.literal(false),
    z.array(z.strictObject({ rf_specification_id: id, value: z.union([z.literal(0), z.literal(1)]) })),
  ]),
});

/**
 * Either an existing owner by id or the details of a new one. Both shapes are strict, so a body
 * that mixes owner_id with a first name matches neither.
 */
export const ownerBody = z.union([
  z.strictObject({ owner_id: id, invite_owner: z.literal(true) }),
  z.strictObject({
    national_id: z.string(),
    age: z.literal(''),
    gender,
    phone_country_code: phoneCountry,
    phone_number: z.string(),
    email,
    invite_owner: z.boolean(),
    iam_owner: z.literal(false),
    first_name: z.string().min(1),
    last_name: z.string().min(1),
    nationality: z.union([z.literal(''), z.looseObject({ Name: z.string() })]),
  }),
]);
