import { zodResolver } from '@hookform/resolvers/zod';
import type { TFunction } from 'i18next';
import type { FieldValues, Resolver } from 'react-hook-form';
import { z } from 'zod';

export const regex = {
  arabicEnglishLettersNumbersNoSpecialChars: /^[a-zA-Z0-9\u0600-\u06FF\s]*$/,
  cantStartWithSpace: /^(?!\s).*$/,
  positiveNumbersNoDecimal: /^(0|[1-9]\d*)$/,
  noZeroAtStart: /^(?!0)/,
  allLettersNumbersNoDecimalNoNegative: /^(\d+|[a-zA-Z][a-zA-Z0-9]*)$/,
  email: /^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$/,
};

const emptyOr = (pattern: RegExp) => (text: string) => text === '' || pattern.test(text);

const personName = (t: TFunction, name: 'firstName' | 'lastName', otherSigns: string) =>
  z
    .string()
    .min(1, t(`contacts.${name}Required`))
    .regex(regex.cantStartWithSpace, t('unitForm.cannotStartWithSpaces'))
    .max(20, t(`contacts.${name}Max`))
    .regex(regex.arabicEnglishLettersNumbersNoSpecialChars, otherSigns);

const companyName = (t: TFunction, name: 'name_en' | 'name_ar') =>
  z
    .string()
    .min(1, t(`contacts.${name}_required`))
    .max(20, t(`contacts.${name}_max`))
    .regex(regex.arabicEnglishLettersNumbersNoSpecialChars, t('contacts.name_invalid_chars'))
    .regex(regex.cantStartWithSpace, t('unitForm.cannotStartWithSpaces'));

const officialNumber = (t: TFunction, digits: number, wrongLength: string) =>
  z
    .string()
    .regex(regex.noZeroAtStart, t('contacts.noZeroAtStart'))
    .refine(emptyOr(regex.positiveNumbersNoDecimal), t('contacts.onlyPositiveAllowed'))
    .refine(text => text === '' || text.length === digits, wrongLength);

const source = (t: TFunction) => z.string().max(50, t('contacts.contactSourceMax'));

export const REGISTRATION_DIGITS = 10;
export const TAX_DIGITS = 15;
export const LONGEST_NATIONAL_ID = 15;

export const getIndividualTenantSchema = ({ t }: { t: TFunction }) =>
  z.object({
    first_name: personName(t, 'firstName', t('contacts.fName_match')),
    last_name: personName(t, 'lastName', t('contacts.lName_match')),
    national_id: z
      .string()
      .max(LONGEST_NATIONAL_ID, t('contacts.nationalId_max'))
      .refine(emptyOr(regex.allLettersNumbersNoDecimalNoNegative), t('contacts.nationalId_match')),
    phone_number: z
      .string()
      .min(1, t('contacts.phone_required'))
      .min(8, t('contacts.phonePattern'))
      .max(12, t('contacts.phonePattern'))
      .regex(/^\d+$/, t('contacts.phone_match')),
    email: z.string().refine(emptyOr(regex.email), t('contacts.invalidEmail')),
    source: source(t),
  });

/** `z.httpUrl` refuses Arabic domains. */
const webAddress = z.url({ protocol: /^https?$/ });

export const getRelatedCompanySchema = ({ t }: { t: TFunction }) =>
  z.object({
    name_en: companyName(t, 'name_en'),
    name_ar: companyName(t, 'name_ar'),
    website: z
      .string()
      .refine(text => text === '' || webAddress.safeParse(text).success, t('contacts.validUrl')),
  });

export const getCompanyTenantSchema = ({ t }: { t: TFunction }) =>
  getRelatedCompanySchema({ t }).extend({
    commercial_registration_no: officialNumber(
      t,
      REGISTRATION_DIGITS,
      t('contacts.company_registiration_max'),
    ),
    tax_identifier_no: officialNumber(t, TAX_DIGITS, t('contacts.company_tin_max')),
    address: z
      .string()
      .max(60, t('contacts.national_address_max'))
      .regex(regex.cantStartWithSpace, t('unitForm.cannotStartWithSpaces')),
    source: source(t),
  });

/** A form's rules. The fields that they don't name stay among its values. */
export const resolverOf = <Values extends FieldValues>(schema: z.ZodObject) =>
  zodResolver(schema, undefined, { raw: true }) as Resolver<Values>;
