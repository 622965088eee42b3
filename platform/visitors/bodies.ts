/*
 * Describes the bodies that the visitor and car routes accept. The strict objects refuse unknown
 * keys, and makes and colours are limited to the catalogue's keys, so a new catalogue entry is
 * accepted without a change here. Rules that depend on the company's settings, such as the exact
 * form of an ID number, are left to the routes.
 */
import { z } from 'zod';
import type { VisitorAccessSettingsBody } from '@/visitors/data/settings';
import { phoneCountry } from '../accounts/bodies';
import { carColors, carMakes } from './catalogue';

const make = z.enum([...carMakes.keys()]);
const color = z.enum([...carColors.keys()]);
const digits = z.string().regex(/^[\d\s]{1,10}$/);
const letters = z.string().regex(/^[a-z\s]{0,5}$/i);

const visitor = z.strictObject({
  first_name: z.string(),
  last_name: z.string(),
  id_number: z.string().max(10),
  phone_number: z.string(),
  phone_country_code: phoneCountry,
});

export type VisitorSent = z.infer<typeof visitor>;

const withoutCar = visitor.extend({
  number_of_visitors: z.literal(1),
  visit_date: z.iso.date(),
  visit_time: z.iso.time({ precision: -1 }),
  visit_reason: z.string().min(1),
  terms_agreed: z.literal(true),
  rf_unit_id: z.int(),
  other_visitors: z.array(visitor.extend({ id: z.string() })),
});

/**
 * Strictness keeps the two shapes apart: a body with just some of the car's fields fits neither
 * and is refused, so `car_type` alone tells the routes which one came.
 */
export const requestBody = z.union([
  withoutCar,
  withoutCar.extend({
    car_type: make,
    car_color: color,
    car_color_code: color,
    car_number_numbers: digits,
    car_number_letters: letters,
  }),
]);

export const stepBody = z.strictObject({ reason: z.string().optional() });

export const settingsBody = z.strictObject({
  visitor_access_enabled: z.boolean(),
  daily_visitor_limit: z.enum(['custom', 'no_limit']),
  custom_capacity: z.int().min(0),
  visitor_id_number_state: z.enum(['required', 'optional']),
  request_approval: z.boolean(),
}) satisfies z.ZodType<VisitorAccessSettingsBody>;

export const carBody = z.strictObject({
  plate_number: digits,
  plate_char: letters,
  model: z.string().min(1),
  color,
  make,
});
