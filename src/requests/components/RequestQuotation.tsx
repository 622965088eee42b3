/*
 * Draws the form of a quotation: a service fee, a list of spare parts, a list of additional fees
 * and, as a separate component, the total. The fields share the caller's form through control, and
 * nothing is kept here besides. Both lists use the same Lines component, which adds and removes
 * entries in the form's arrays. QuotationTotal watches the same form, so it has to be given the
 * same control to follow what is typed.
 */
import { type Control, useFieldArray, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { PlusIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';
import { type QuotationValues, quotationTotal } from '../data/quotation';
import type { ServiceRequestRecord } from '../data/requests';

type QuotationProps = { control: Control<QuotationValues>; type: ServiceRequestRecord['type'] };

const numeric = { keyboardType: 'decimal-pad' } as const;

/** The fields of a quotation. Only a service with a range of prices leaves its fee open. */
export function RequestQuotation({ control, type }: QuotationProps) {
  const { t } = useTranslation();
  const isRange = type?.fee_type === 'range';
  // A fixed price is shown as a placeholder in a locked field and is not written to the form, so
  // serviceFee does not hold it. That is why the total is worked out from the type as well as the
  // values.
  const price = type?.fee_type === 'free' ? '0' : String(type?.price ?? '');
  // A bound that is missing or not a number becomes 0: with fee_from undefined and fee_to "150"
  // the hint runs from 0 to 150.
  const [from, to] = [type?.fee_from, type?.fee_to].map(bound => Number(bound) || 0);
  return (
    <>
      <View style={styles.fee}>
        <IconTextInputController
          control={control}
          name="serviceFee"
          title={t('serviceFeesIncl')}
          placeholder={isRange ? t('serviceFees') : price}
          editable={isRange}
          textInputProps={numeric}
        />
        {isRange && (
          <AppText variation="smallText">
            {[t('between'), from, t('to'), to, t('dashboard.sar')].join(' ')}
          </AppText>
        )}
      </View>
      <Lines control={control} name="spareParts" another={t('addAnotherSpareParts')} />
      <Lines control={control} name="additionalFees" another={t('addAnotherAdditionalFee')} />
    </>
  );
}

type LinesProps = Pick<QuotationProps, 'control'> & {
  /**
   * Serves as the path in the form and as the translation key of the heading, so renaming one
   * means renaming both.
   */
  name: 'spareParts' | 'additionalFees';
  another: string;
};

function Lines({ control, name, another }: LinesProps) {
  const { t } = useTranslation();
  // The ids come from the form library and stay with their entry when another is removed. Used as
  // keys, they keep inputs from being mixed up, which the index would not do.
  const { fields, append, remove } = useFieldArray({ control, name });

  // New entries start with empty strings so that their inputs are controlled from the outset.
  // Turning off shouldFocus stops the form from moving the focus to the new entry.
  const adder = (title: string, variation?: 'textFill') => (
    <MainButton
      variation={variation}
      title={title}
      buttonIcon={<PlusIcon width={14} height={14} fill={KivoColors.kivo_primary_main} />}
      onPress={() => append({ description: '', amount: '' }, { shouldFocus: false })}
      styleTitle={styles.add}
    />
  );
  // The first entry's button sits in the heading, later ones in the corner of their own block. If
  // the first of two is removed, the second moves to index 0 and the heading's button then applies
  // to it. The spoken label counts from 1.
  const remover = (index: number) => (
    <Pressable
      role="button"
      aria-label={`${t('common.delete')} ${t(name)} ${index + 1}`}
      hitSlop={12}
      onPress={() => remove(index)}
      style={index > 0 && styles.corner}
    >
      <Image source={IMAGES.deleteIcon} style={styles.trash} />
    </Pressable>
  );

  // An empty list has its add button in the heading. Once there is an entry, the delete button
  // takes that place and adding moves below the last entry.
  return (
    <View role="group" aria-label={t(name)} style={[styles.lines, styles.ruled]}>
      <View style={styles.head}>
        <AppText role="heading" variation="web_button">
          {t(name)}
        </AppText>
        {fields.length === 0 ? adder(t('add')) : remover(0)}
      </View>
      {fields.map(({ id }, index) => (
        <View key={id} style={[styles.lines, index > 0 && styles.ruled]}>
          <IconTextInputController
            control={control}
            name={`${name}.${index}.description`}
            title={t('description')}
            placeholder={t('enterDescription')}
            isMultiline
            disableAutoParseArabic
          />
          <IconTextInputController
            control={control}
            name={`${name}.${index}.amount`}
            title={t('totalAmount')}
            placeholder={t('enterTotalAmount')}
            textInputProps={numeric}
          />
          {index > 0 && remover(index)}
        </View>
      ))}
      {fields.length > 0 && adder(another, 'textFill')}
    </View>
  );
}

export function QuotationTotal({ control, type }: QuotationProps) {
  const { t } = useTranslation();
  // With compute the component renders again when the resulting total changes, not on each
  // keystroke, so editing a description does not disturb it unless the total depends on it.
  const total = useWatch({ control, compute: values => quotationTotal(type, values) });
  return (
    <View style={styles.total}>
      <AppText variation="smallText">{t('recordTransaction.totalAmount')}</AppText>
      <AppText variation="h5" numberOfLines={1}>{`${t('sar')} ${total}`}</AppText>
    </View>
  );
}

/**
 * The corner uses end instead of right, so the delete button changes sides in a right-to-left
 * layout.
 */
const styles = StyleSheet.create({
  fee: { gap: 6 },
  lines: { gap: 12 },
  ruled: { paddingTop: 12, borderTopWidth: 1, borderColor: KivoColors.kivo_grey_100 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 28 },
  add: { ...textStyles.mediumButton, color: KivoColors.kivo_primary_main },
  corner: { position: 'absolute', top: 8, end: 0 },
  trash: { width: rS(20), height: rS(20) },
  total: { flex: 1, justifyContent: 'center' },
});
