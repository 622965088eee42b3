/*
 * Loads the stored invoice settings into a validated form and sends the edited values back,
 * together with a newly picked logo if there is one. The stored record supplies the form's values
 * and the logo shown at first, and it is fetched again when the screen regains focus. Text fields
 * live in the form, whereas the picked logo is separate state; the two meet only in the save call,
 * which goes back once it succeeds.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { useInvoiceSettingsData } from '@/accounting/data/invoiceSettings';
import { FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import type { PickedImage } from '@/device/photos';
import { InvoiceLogo } from '../components/InvoiceLogo';
import { invoiceBody, invoiceSchema, invoiceValues, useSaveInvoiceSettings } from '../data/invoiceSettings';

const oneLine = { disableAutoParseArabic: true };
const manyLines = { ...oneLine, isMultiline: true };
const number = { textInputProps: { keyboardType: 'decimal-pad' } } as const;

/**
 * Each entry is the form field, the last part of its label's translation key, and the input's
 * options. The first two can differ: `address` is labelled with `nationalAddress`. `as const`
 * keeps the literal names, which the typed `control` and `t` rely on.
 */
const fields = [
  ['companyName', 'companyName', oneLine],
  ['address', 'nationalAddress', manyLines],
  ['instructions', 'instructions', manyLines],
  ['notes', 'notes', manyLines],
  ['vat', 'vat', number],
  ['vatNo', 'vatNo', number],
  ['crNo', 'crNo', number],
] as const;

/** What the company's invoices say of it, and the rate of its tax. */
export default function InvoiceSettings({ navigation }: ScreenProps<'InvoiceSettings'>) {
  const { t } = useTranslation();
  const stored = useInvoiceSettingsData();
  const record = stored.data;
  useRefetchOnFocus(stored.refetch);
  // `values` follows the record, so a refetch on focus resets the form; `keepDirtyValues` spares
  // the fields that the user has already edited, which would otherwise be overwritten.
  const form = useForm({
    values: invoiceValues(record),
    resetOptions: { keepDirtyValues: true },
    resolver: zodResolver(invoiceSchema(t)),
  });
  // Undefined until the user picks an image. Until then the stored logo's address is shown, and
  // the save carries no logo.
  const [logo, setLogo] = useState<PickedImage>();
  const save = useSaveInvoiceSettings();

  return (
    <SafeView>
      <Header name={t('settings.invoiceSetting.title')} navigation={navigation} />
      <FormPage
        form={form}
        change={save}
        stored={stored}
        onSave={values => save.mutate({ body: invoiceBody(values), logo, onSuccess: navigation.goBack })}
      >
        <InvoiceLogo
          uri={logo?.path ?? record?.logo?.url}
          isLoading={stored.isFetching && !logo}
          onPick={setLogo}
        />
        {fields.map(([name, title, kind]) => (
          <IconTextInputController
            key={name}
            control={form.control}
            name={name}
            placeholder={t(`settings.invoiceSetting.${title}`)}
            {...kind}
          />
        ))}
      </FormPage>
    </SafeView>
  );
}
