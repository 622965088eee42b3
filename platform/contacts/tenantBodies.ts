/*
 * Checks the bodies sent for tenants and their companies, and turns empty values into the form
 * that is stored. `companyBody` joins the tenant's fields to those of a firm, because a company is
 * sent together with its primary user.
 */
import { z } from 'zod';
import { gender } from '../accounts/bodies';

const name = z.string().min(1).max(20);
/**
 * An empty text passes whatever the schema asks, and comes out as undefined: '' means no
 * registration number, while nine digits are refused.
 */
const emptyOr = (schema: z.ZodType<string, string>) =>
  z.union([z.literal(''), schema]).transform(text => text || undefined);

const documents = z
  .array(z.int())
  .max(10)
  .nullable()
  .transform(ids => ids ?? []);

export const tenantBody = z.object({
  first_name: name,
  last_name: name,
  gender,
  georgian_birthdate: z.union([z.literal(''), z.iso.date()]),
  national_id: z.string().max(15),
  nationality: z.string().length(2).optional(),
  phone_number: z.string().min(1),
  phone_country_code: z.string().length(2),
  email: z.string(),
  source: emptyOr(z.string().max(50)),
  documents,
  invited: z.boolean(),
});

const firm = z.object({
  name_en: name,
  name_ar: name,
  website: emptyOr(z.url()).nullish(),
  company_logo: z.int().optional(),
});

export const relatedCompanyBody = firm.extend({
  id: z.int().optional(),
  relation_type: z.enum(['parent', 'child', 'sister']),
});

export const companyBody = tenantBody.extend({
  ...firm.shape,
  commercial_registration_no: emptyOr(z.string().regex(/^\d{10}$/)),
  tax_identifier_no: emptyOr(z.string().regex(/^\d{15}$/)),
  address: emptyOr(z.string().max(60)),
  related_companies: z.array(relatedCompanyBody).max(10),
});
