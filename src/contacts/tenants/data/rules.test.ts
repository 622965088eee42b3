import type { TFunction } from 'i18next';
import { getCompanyTenantSchema, getIndividualTenantSchema } from './rules';
import { CompanyTenantDefaultValues } from './tenantForm';

const t = ((key: string) => key) as TFunction;

const fields = { ...getIndividualTenantSchema({ t }).shape, ...getCompanyTenantSchema({ t }).shape };

test.each<[keyof typeof fields, string, string | undefined]>([
  ['first_name', '', 'contacts.firstNameRequired'],
  ['first_name', 'عبد الله 2', undefined],
  ['first_name', 'a'.repeat(21), 'contacts.firstNameMax'],
  ['first_name', ` ${'a'.repeat(21)}`, 'unitForm.cannotStartWithSpaces'],
  ['last_name', 'Al-Harbi', 'contacts.lName_match'],
  ['national_id', '', undefined],
  ['national_id', 'AB12C', undefined],
  ['national_id', '12AB', 'contacts.nationalId_match'],
  ['national_id', '١٠٢٣', 'contacts.nationalId_match'],
  ['phone_number', '', 'contacts.phone_required'],
  ['phone_number', '1234567', 'contacts.phonePattern'],
  ['phone_number', '12345678', undefined],
  ['phone_number', '123456789012', undefined],
  ['phone_number', '1234567890123', 'contacts.phonePattern'],
  ['phone_number', '+12345678', 'contacts.phone_match'],
  ['email', '', undefined],
  ['email', 'a@host', 'contacts.invalidEmail'],
  ['name_en', ` ${'a'.repeat(21)}`, 'contacts.name_en_max'],
  ['name_ar', 'Ofoq & Co', 'contacts.name_invalid_chars'],
  ['name_ar', ' أفق', 'unitForm.cannotStartWithSpaces'],
  ['commercial_registration_no', '', undefined],
  ['commercial_registration_no', '101020451', 'contacts.company_registiration_max'],
  ['commercial_registration_no', '10102045181', 'contacts.company_registiration_max'],
  ['commercial_registration_no', '0101020451', 'contacts.noZeroAtStart'],
  ['commercial_registration_no', '١٠١٠٢٠٤٥١٨', 'contacts.onlyPositiveAllowed'],
  ['tax_identifier_no', '31002458817000', 'contacts.company_tin_max'],
  ['tax_identifier_no', '310024588170003', undefined],
  ['address', 'a'.repeat(61), 'contacts.national_address_max'],
  ['website', '', undefined],
  ['website', 'https://ofoq.example/about', undefined],
  ['website', 'https://أفق.السعودية', undefined],
  ['website', 'ofoq.example', 'contacts.validUrl'],
])('%s "%s": %s', (name, value, message) => {
  expect(fields[name].safeParse(value).error?.issues[0]?.message).toBe(message);
});

test('official numbers that came as numbers can be saved again', () => {
  const stored = {
    commercialRegistrationNo: 1010204518,
    taxIdentifierNo: 310024588170003,
    companyPrimaryUser: { nationalId: 1034567890 },
  };
  const values = CompanyTenantDefaultValues({ editData: stored as never });
  for (const name of ['commercial_registration_no', 'tax_identifier_no', 'national_id'] as const)
    expect(fields[name].parse(values[name])).not.toBe('');
});
