/*
 * Replaces the company's empty profile with one that is filled in.
 */
import type { Company } from '../company';

export function seedSettings(company: Company) {
  company.profile = {
    unified_number: '920001234',
    whatsapp_business_number: '551234567',
    whatsapp_country_code: 'SA',
    enable: '1',
  };
}
