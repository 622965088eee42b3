/*
 * Offers the choice of how tax applies and shows the resulting figures below it. The choice is
 * stored in the form through `RadioField`, while the figures come in ready from the parent.
 * Nothing is calculated or requested here, apart from the retry that is passed on.
 */
import type { FieldValues } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import type { FieldProps } from '@/components/forms/field';
import { RadioField } from '@/components/forms/RadioField';
import { IconTextInput } from '@/components/inputs/IconTextInput';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { KivoColors } from '@/core/theme/palette';
import type { useVat, VatOption } from '../data/vat';

/**
 * Looked up by option, so a new `VatOption` needs an entry here before it can be offered.
 */
const titles = {
  NOT_APPLICABLE: 'recordTransaction.notApplicable',
  INCLUDING_VAT: 'recordTransaction.includingVAT',
  EXCLUDING_VAT: 'recordTransaction.excludingVAT',
} as const;

type Props<Values extends FieldValues> = FieldProps<Values> & {
  options: VatOption[];
  /**
   * The parent calls `useVat` and hands over the result, so it can use the same figures itself.
   */
  tax: ReturnType<typeof useVat>;
};

/** How the amount stands to its tax, and what follows from that. */
export function VatFields<Values extends FieldValues>({ options, tax, ...field }: Props<Values>) {
  // While the rate is lacking, the loader shows until the request has failed, and then the line to
  // try again takes its place. The three figures are text fields only in looks: they can't be
  // edited and aren't registered with the form. Their names double as keys of the translations.
  // `String` keeps a 0 visible as "0".
  const { t } = useTranslation();
  const { vat, lacksRate, hasFailed, refetch } = tax;
  return (
    <>
      <RadioField
        {...field}
        title={t('recordTransaction.vat')}
        options={options.map(value => ({ value, title: t(titles[value]) }))}
      />
      {lacksRate && (
        <Loader isLoading={!hasFailed}>
          <LoadFailedLine onRetry={refetch} />
        </Loader>
      )}
      {vat &&
        (['percentage', 'vatAmount', 'totalAmount'] as const).map(name => (
          <IconTextInput
            key={name}
            placeholder={t(`recordTransaction.${name}`)}
            value={String(vat[name])}
            editable={false}
            textInputStyle={{ color: KivoColors.kivo_text_primary }}
          />
        ))}
    </>
  );
}
