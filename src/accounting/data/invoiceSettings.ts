import { useQuery } from '@tanstack/react-query';
import { getDataOrNull, mngmtHttp } from '@/core/http';
import type { FromServer } from '@/core/records';

export type InvoiceSettingsRecord = FromServer<{
  id: number;
  company_name: string;
  address: string;
  instructions: string;
  notes: string;
  /** Per cent. */
  vat: number | string;
  vat_number: string;
  cr_number: string;
  logo: { url: string };
}>;

export const invoiceSettingsKey = ['INVOICE-SETTINGS'];

/** Null for a company that has stored none yet. */
export const useInvoiceSettingsData = ({ enabled = true } = {}) =>
  useQuery({
    queryKey: invoiceSettingsKey,
    queryFn: () => getDataOrNull<InvoiceSettingsRecord>(mngmtHttp, '/invoice-settings'),
    enabled,
  });
