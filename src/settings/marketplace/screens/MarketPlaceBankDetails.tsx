import { zodResolver } from '@hookform/resolvers/zod';
import { useEffect, useState } from 'react';
import { type Control, useController, useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { FormHeading } from '@/components/forms/FormPage';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { useSave } from '@/components/forms/useSave';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ShadowView } from '@/components/frame/ShadowView';
import { MainInput } from '@/components/inputs/MainInput';
import { fitted } from '@/components/inputs/TextField';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AppText } from '@/components/text/AppText';
import { ErrorText } from '@/components/text/ErrorText';
import { tellMessage } from '@/core/errors';
import { parseArabic } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { PenIcon } from '@/icons/general';
import { detailsContent } from '../../components/details';
import { useBankDetails, useSaveBankDetails } from '../data/bank';
import {
  type BankValues,
  bankSchema,
  bankValues,
  formatWithSpaces,
  LONGEST_ACCOUNT,
  typedIban,
} from '../data/bankForm';

/** The account in which the company receives the marketplace's payments. */
export default function MarketPlaceBankDetails({ navigation }: ScreenProps<'MarketPlaceBankDetails'>) {
  const { t } = useTranslation();
  const stored = useBankDetails();
  useEffect(() => {
    if (stored.error) tellMessage(stored.error);
  }, [stored.error]);

  const values = bankValues(stored.data);
  const hasArrived = stored.data !== undefined;
  const [wantsToEdit, setWantsToEdit] = useState<boolean>();
  const isEditing = hasArrived && (wantsToEdit ?? !Object.values(values).some(Boolean));

  const schema = bankSchema(t);
  const form = useForm({
    values,
    resetOptions: { keepDirtyValues: true, keepErrors: true },
    mode: 'onBlur',
    resolver: zodResolver(schema),
  });
  const { control } = form;
  // The form's own verdict would wait until the last field is left.
  const isValid = schema.safeParse(useWatch({ control })).success;

  const update = useSaveBankDetails();
  const { save, isSaving, isReady } = useSave({
    form,
    change: update,
    stored,
    onSave: values => {
      // What has been typed meanwhile is still to be saved.
      const hasMore = () => fields.some(({ name }) => form.getValues(name) !== values[name]);
      update.mutate({ values, onSuccess: () => setWantsToEdit(hasMore()) });
    },
  });

  return (
    <SafeView>
      <Header
        name={t('settings.marketplaceSettings')}
        navigation={navigation}
        rightIcon={hasArrived && !isEditing && <PenIcon fill={KivoColors.kivo_primary_main} />}
        rightIconLabel={t('common.edit')}
        rightIconOnPress={() => setWantsToEdit(true)}
      />
      <Loader isLoading={stored.isLoading}>
        <KeyboardScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={detailsContent}
          foot={
            isEditing && (
              <MainBottomButton
                title={t('common.saveChanges')}
                onPress={save}
                disabled={!isValid || !isReady}
                mainButtonLoading={isSaving}
              />
            )
          }
        >
          {stored.isError && <LoadFailedLine onRetry={stored.refetch} />}
          <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
            <FormHeading title={t('bankDetailsTitle')} text={t('bankDetailsSub')} />
            {fields.map(field => (
              <BankField key={field.name} {...field} control={control} isEditing={isEditing} />
            ))}
          </ShadowView>
        </KeyboardScrollView>
      </Loader>
    </SafeView>
  );
}

type Field = {
  name: keyof BankValues;
  label: 'beneficiearyName' | 'bankName' | 'accountNumber' | 'IBAN';
  /** What the form holds for a typed text, and what it shows for that. */
  held?: (typed: string) => string;
  shown?: (held: string) => string;
  longest?: number;
  options?: TextInputProps;
};

const bare = (text: string) => text.replace(/\s/g, '');

// Among Arabic the groups of digits would otherwise stand in reverse order.
const inGroups = { direction: 'ltr', writingDirection: 'ltr' } as const;

const fields: Field[] = [
  { name: 'beneficiary_name', label: 'beneficiearyName' },
  { name: 'bank_name', label: 'bankName' },
  {
    name: 'account_number',
    label: 'accountNumber',
    held: bare,
    shown: formatWithSpaces,
    longest: LONGEST_ACCOUNT,
    options: { keyboardType: 'numeric', style: inGroups },
  },
  { name: 'iban', label: 'IBAN', held: typedIban, options: { maxLength: 40, autoCorrect: false } },
];

type BankFieldProps = Field & { control: Control<BankValues>; isEditing: boolean };

function BankField({
  control,
  name,
  label,
  held = text => text,
  shown = text => text,
  longest = Infinity,
  options,
  isEditing,
}: BankFieldProps) {
  const { t } = useTranslation();
  const { field, fieldState } = useController({ control, name });
  const title = t(`bankDetails.${label}`);

  // A text that is replaced while it is corrected takes the caret away from the place. It is grouped at its end, and when it is left.
  const [corrected, setCorrected] = useState('');
  const value = isEditing && corrected && held(corrected) === field.value ? corrected : shown(field.value);
  const change = (typed: string) => {
    const isAtEnd = typed.at(-1) !== value.at(-1) || typed.startsWith(value) || value.startsWith(typed);
    setCorrected(isAtEnd ? '' : parseArabic(typed));
    field.onChange(fitted(held(typed), longest, field.value));
  };
  const leave = () => {
    setCorrected('');
    field.onBlur();
  };

  return (
    <View style={styles.field}>
      <AppText variation="mediumText" style={!isEditing && styles.locked}>{`${title}*`}</AppText>
      <MainInput
        disabled={!isEditing}
        inputRef={field.ref}
        styleTextInput={styles.text}
        options={{
          ...options,
          'aria-label': title,
          placeholder: `${t('enter')} ${title}`,
          value,
          onChangeText: change,
          onBlur: isEditing ? leave : undefined,
        }}
      />
      <ErrorText error={fieldState.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: rV(16) },
  field: { gap: rV(6) },
  // The account is read here more often than it is changed.
  text: { color: KivoColors.kivo_text_primary },
  locked: { color: KivoColors.kivo_grey_600 },
});
