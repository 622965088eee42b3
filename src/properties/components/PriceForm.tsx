import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { QuickDisclaimerSection } from '@/components/text/Disclaimer';
import { addCommasToPrice } from '@/core/format';
import type { MarketEntry } from '../data/unitDetails';
import {
  getMarketplaceSchema,
  type PriceKind,
  type PriceValues,
  priceDefaultValues,
  priceEntry,
  totalOf,
} from '../data/unitEntries';
import { AmountType } from '../data/unitPrices';
import { FormPage } from './FormPage';
import { RadioField } from './RadioField';
import { tellInvalid } from './tellInvalid';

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
  const { control, handleSubmit, watch } = useForm<PriceValues>({
    defaultValues: priceDefaultValues(entry),
    resolver: zodResolver(getMarketplaceSchema({ t })),
    mode: 'onChange',
  });
  const values = watch();
  const save = handleSubmit(valid => onSave(priceEntry(valid, netArea, entry)), tellInvalid);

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
    <FormPage onSave={save}>
      <RadioField
        control={control}
        name="amount_type"
        label={`${t(`unitForm.${type}`)}*`}
        options={[AmountType.TOTAL, AmountType.SQM]}
        disabledOption={!netArea && AmountType.SQM}
      />
      <QuickDisclaimerSection
        item={
          netArea
            ? {
                label: t('unitForm.netUnitArea'),
                placeholder: `${netArea} ${t('sqm').trim()}`,
                hidden: values.amount_type === AmountType.TOTAL,
              }
            : { label: t('unitForm.perSqmDesc') }
        }
      />
      {amount('value', t('unitForm.enterValue'), t('sar'))}
      {amount('tax_rate', t('unitForm.applicableTax'), '0%')}
      <QuickDisclaimerSection
        item={{
          label: t(type === 'rental' ? 'unitForm.totalRental' : 'unitForm.totalSale'),
          placeholder: addCommasToPrice(totalOf(values, netArea) || 0, t('sar')),
        }}
      />
      {amount('deposit', t('unitForm.bookingDeposit'), t('sar'))}
    </FormPage>
  );
}
