import { useEffect } from 'react';
import { readAmount } from './amounts';
import { useInvoiceSettingsData } from './invoiceSettings';

export const VAT_STATUS_CODES = { NOT_APPLICABLE: 0, INCLUDING_VAT: 1, EXCLUDING_VAT: 2 } as const;

export type VatOption = keyof typeof VAT_STATUS_CODES;

export type Vat = { percentage: number; vatAmount: string; totalAmount: string };

/** The tax in or on an amount as it was typed. What is no number has none. */
export function vatOf(typed: string, option: VatOption, percentage: number): Vat | undefined {
  if (option === 'NOT_APPLICABLE') return undefined;
  const amount = typed.trim() ? Number(readAmount(typed)) : 0;
  if (!Number.isFinite(amount)) return { percentage, vatAmount: '', totalAmount: '' };
  const isIncluded = option === 'INCLUDING_VAT';
  const tax = ((isIncluded ? amount / (1 + percentage / 100) : amount) * percentage) / 100;
  // Not `rounded`: the books take the number just as it is computed.
  const vatAmount = tax.toFixed(2);
  return {
    percentage,
    vatAmount,
    // Of the tax as it is shown: half a halala could else go down in the one and up in the other.
    totalAmount: isIncluded ? String(amount) : (amount + Number(vatAmount)).toFixed(2),
  };
}

/** The tax at the company's rate, which is read again as the amount or the option changes. */
export function useVat(amount: string, option: VatOption) {
  const applies = option !== 'NOT_APPLICABLE';
  const { data, isError, isFetching, refetch } = useInvoiceSettingsData({ enabled: applies });
  // biome-ignore lint/correctness/useExhaustiveDependencies: every change asks, unless an answer is on its way
  useEffect(() => {
    if (applies) void refetch({ cancelRefetch: false });
  }, [amount, option]);

  const isKnown = data !== undefined;
  return {
    vat: isKnown ? vatOf(amount, option, Number(data?.vat) || 0) : undefined,
    /** Saving now would book the amount without its tax. */
    lacksRate: applies && !isKnown,
    hasFailed: isError && !isFetching,
    refetch,
  };
}
