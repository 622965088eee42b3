import { zodResolver } from '@hookform/resolvers/zod';
import { type Control, useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { FormPage } from '@/components/forms/FormPage';
import { RadioField } from '@/components/forms/RadioField';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { QuickDisclaimerSection } from '@/components/text/Disclaimer';
import { addCommasToPrice } from '@/core/format';
import type { MarketEntry } from '../data/unitDetails';
import {
  entryTotal,
  getMarketplaceSchema,
  type PriceKind,
  type PriceValues,
  priceDefaultValues,
  priceEntry,
} from '../data/unitEntries';
import { AmountType, amountTypeOptions } from '../data/unitPrices';

type PriceFormProps = {
  type: PriceKind;
  entry?: MarketEntry;
  /** Of the unit, as it was typed. */
  netArea: string;
  onSave: (entry: MarketEntry) => void;
};

/** What the unit costs for rent or for sale. */
export function PriceForm({ type, entry, netArea, onSave }: PriceFormProps) {
  const { t } = useTranslation();
  const form = useForm<PriceValues>({
    defaultValues: priceDefaultValues(entry),
    resolver: zodResolver(getMarketplaceSchema({ t })),
    mode: 'onChange',
  });
  const { control } = form;
  const amountType = useWatch({ control, name: 'amount_type' });

  const amount = (name: 'value' | 'tax_rate' | 'deposit', title: string, placeholder: string) => (
    <IconTextInputController
      control={control}
      name={name}
      title={`${title}*`}
      placeholder={placeholder}
      disableAutoParseArabic
      textInputProps={{ keyboardType: 'numeric' }}
    />
  );

  return (
    <FormPage form={form} onSave={values => onSave(priceEntry(values, netArea, entry))}>
      <RadioField
        control={control}
        name="amount_type"
        title={`${t(`unitForm.${type}`)}*`}
        options={amountTypeOptions(t, netArea !== '')}
      />
      <QuickDisclaimerSection
        item={
          netArea
            ? {
                label: t('unitForm.netUnitArea'),
                placeholder: `${netArea} ${t('sqm').trim()}`,
                hidden: amountType === AmountType.TOTAL,
              }
            : { label: t('unitForm.perSqmDesc') }
        }
      />
      {amount('value', t('unitForm.enterValue'), t('sar'))}
      {amount('tax_rate', t('unitForm.applicableTax'), '0%')}
      <Total control={control} type={type} netArea={netArea} />
      {amount('deposit', t('unitForm.bookingDeposit'), t('sar'))}
    </FormPage>
  );
}

function Total({
  control,
  type,
  netArea,
}: Pick<PriceFormProps, 'type' | 'netArea'> & { control: Control<PriceValues> }) {
  const { t } = useTranslation();
  const total = useWatch({ control, compute: values => entryTotal(values, netArea) });
  return (
    <QuickDisclaimerSection
      item={{
        label: t(type === 'rental' ? 'unitForm.totalRental' : 'unitForm.totalSale'),
        placeholder: addCommasToPrice(total || 0, t('sar')),
      }}
    />
  );
}
