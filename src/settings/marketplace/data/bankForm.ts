import type { TFunction } from 'i18next';
import { z } from 'zod';
import { parseArabic } from '@/core/format';
import type { MarketplaceBankDetailsRecord } from '@/marketplace/data/payment';

export const formatWithSpaces = (text: string) => text.replace(/.{4}/g, '$& ').trimEnd();

export const formatIban = (text: string) => formatWithSpaces(text.replace(/[^a-zA-Z\d]/g, ''));

/**
 * Whatever is typed, the country's letters stand first, once. Where they stood alone, the digits may have been typed before
 * them. A first digit alone gives way to them, and so does another country's IBAN.
 */
export function typedIban(text: string) {
  const signs = parseArabic(text).replace(/iban|[^a-z\d]/gi, '');
  const isSaudi = /^(SA|[SA\d]{2,}$)/i.test(signs);
  const [first, ...others] = signs.split(/[SA]+/i);
  return formatIban(`SA${isSaudi ? others.join('') || first : ''}`);
}

export const LONGEST_ACCOUNT = 20;

export function bankSchema(t: TFunction) {
  const name = (missing: string) =>
    z
      .string()
      .regex(/\S/, missing)
      .regex(/^[\u0600-\u06FFa-zA-Z ]+$/, t('bankDetails.invalidName'));
  return z.object({
    beneficiary_name: name(t('bankDetails.beneficiaryRequired')),
    bank_name: name(t('bankDetails.bankRequired')),
    account_number: z
      .string()
      .min(1, t('bankDetails.accountRequired'))
      .regex(/^\d+$/, t('bankDetails.accountNotDigits'))
      .min(14, t('bankDetails.accountTooShort'))
      .max(LONGEST_ACCOUNT, t('bankDetails.accountTooLong')),
    // With "SA" and the spaces, 22 digits are 29 characters and 28 digits are 37.
    iban: z
      .string()
      .regex(/^(SA|sa)?[\d\s]*$/, t('bankDetails.ibanNotDigits'))
      .startsWith('SA', t('bankDetails.ibanNotSaudi'))
      .min(29, t('bankDetails.ibanTooShort'))
      .max(37, t('bankDetails.ibanTooLong')),
  });
}

export type BankValues = z.infer<ReturnType<typeof bankSchema>>;

export const bankValues = (record?: MarketplaceBankDetailsRecord | null): BankValues => ({
  beneficiary_name: record?.beneficiary_name ?? '',
  bank_name: record?.bank_name ?? '',
  account_number: String(record?.account_number ?? ''),
  iban: formatIban(record?.iban ?? ''),
});
