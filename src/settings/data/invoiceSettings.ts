import type { TFunction } from 'i18next';
import { useRef } from 'react';
import { z } from 'zod';
import { type InvoiceSettingsRecord, invoiceSettingsKey } from '@/accounting/data/invoiceSettings';
import { postRecord, uploadFile } from '@/accounting/data/recording';
import { useChange } from '@/core/change';
import { tellAsError } from '@/core/errors';
import { putInCache } from '@/core/lists';
import { failFiles } from '@/core/lostSaves';
import type { PickedImage } from '@/device/photos';
import { i18n } from '@/localization/i18n';

/** The whole number at the start. People write the percent sign on either side of it. */
const rateIn = (text: string) => /^[^\d.+-]*([+-]?\d+)/.exec(text)?.[1];

export function invoiceSchema(t: TFunction) {
  const filled = (field: 'companyName' | 'address' | 'vat' | 'vatNo' | 'crNo') =>
    z.string().regex(/\S/, t(`settings.invoiceSetting.required.${field}`));
  const digits = (field: 'vatNo' | 'crNo', count: number) =>
    filled(field)
      .regex(/^[0-9]+$/, t(`settings.invoiceSetting.digitsOnly.${field}`))
      .length(count, t(`settings.invoiceSetting.wrongLength.${field}`));
  return z.object({
    companyName: filled('companyName'),
    address: filled('address'),
    instructions: z.string().optional(),
    notes: z.string().optional(),
    vat: filled('vat').refine(rateIn, t('settings.invoiceSetting.required.vat')),
    vatNo: digits('vatNo', 15),
    crNo: digits('crNo', 10),
  });
}

type InvoiceValues = z.infer<ReturnType<typeof invoiceSchema>>;

export const invoiceValues = (record?: InvoiceSettingsRecord | null): InvoiceValues => ({
  companyName: record?.company_name ?? '',
  address: record?.address ?? '',
  instructions: record?.instructions ?? undefined,
  notes: record?.notes ?? undefined,
  // The platform sends these three as numbers or as texts.
  vat: String(record?.vat ?? ''),
  vatNo: String(record?.vat_number ?? ''),
  crNo: String(record?.cr_number ?? ''),
});

export const invoiceBody = (values: InvoiceValues) => ({
  company_name: values.companyName,
  cr_number: values.crNo,
  instructions: values.instructions,
  address: values.address,
  notes: values.notes,
  vat: Number(rateIn(values.vat)),
  vat_number: values.vatNo,
});

/** Stores the values, then the logo. After a logo that failed, values that are stored already aren't sent again. */
export function useSaveInvoiceSettings() {
  const stored = useRef<{ id?: number; values: string }>(undefined);
  return useChange({
    send: async ({ body, logo }: { body: ReturnType<typeof invoiceBody>; logo?: PickedImage }) => {
      const values = JSON.stringify(body);
      if (stored.current?.values !== values) {
        // Without an answer nobody knows which values stand.
        stored.current = undefined;
        stored.current = { ...(await postRecord('/invoice-settings', body)), values };
        putInCache([invoiceSettingsKey], body);
      }
      if (!logo) return;
      await uploadFile([logo], 'invoice_settings', stored.current.id, 'property_images').catch(
        failFiles(i18n.t('settings.invoiceSetting.logoFailed')),
      );
    },
    refreshes: [invoiceSettingsKey],
    success: i18n.t('common.success'),
    tell: tellAsError,
  });
}
