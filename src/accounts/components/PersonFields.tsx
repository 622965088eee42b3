import dayjs from 'dayjs';
import type { ParseKeys } from 'i18next';
import { Controller, useController, useFormContext } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { PhoneField } from '@/components/forms/PhoneField';
import { RadioField } from '@/components/forms/RadioField';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { DateInput } from '@/components/pickers/DateInput';
import { KivoNationalityPicker } from '@/components/pickers/KivoNationalityPicker';
import { ErrorText } from '@/components/text/ErrorText';
import { dayOfPicked, formatDate } from '@/core/dates';
import type { PersonValues } from '../data/userDetails';

type TextFieldName = 'first_name' | 'last_name' | 'national_id' | 'email';

/** Title and placeholder of each text field. */
export type PersonTexts = Record<
  TextFieldName,
  readonly [title: ParseKeys, placeholder: ParseKeys, mark?: '*']
>;

const keyboards: Record<TextFieldName, TextInputProps> = {
  first_name: {},
  last_name: {},
  national_id: { keyboardType: 'number-pad' },
  email: { keyboardType: 'email-address', autoCapitalize: 'none' },
};

type PersonTextProps = { name: TextFieldName; title: string; placeholder: string; further?: TextInputProps };

export function PersonText({ further, ...field }: PersonTextProps) {
  const { control } = useFormContext<PersonValues>();
  return (
    <IconTextInputController
      {...field}
      control={control}
      editable={further?.editable}
      textInputProps={{ ...keyboards[field.name], ...further }}
    />
  );
}

export function NationalityField() {
  const { field, fieldState } = useController<PersonValues, 'nationality'>({ name: 'nationality' });
  return (
    <KivoNationalityPicker value={field.value} setValue={field.onChange} error={fieldState.error?.message} />
  );
}

type PersonFieldsProps = {
  texts: PersonTexts;
  /** A stored national ID can't be changed. */
  hasFixedId?: boolean;
  longestId?: number;
  latestBirthDate?: Date;
};

/** The fields of a form whose values hold a person. */
export function PersonFields({ texts, hasFixedId, longestId, latestBirthDate }: PersonFieldsProps) {
  const { t } = useTranslation();
  const { control } = useFormContext<PersonValues>();

  const text = (name: TextFieldName, further?: TextInputProps) => (
    <PersonText
      name={name}
      title={t(texts[name][0]).trim() + (texts[name][2] ?? '')}
      placeholder={t(texts[name][1])}
      further={further}
    />
  );

  return (
    <>
      {text('first_name')}
      {text('last_name')}
      {text('national_id', { editable: !hasFixedId, maxLength: longestId })}
      <NationalityField />
      <RadioField
        control={control}
        name="gender"
        title={t('newProfile.edit.gender')}
        options={(['male', 'female'] as const).map(value => ({
          value,
          title: t(`newProfile.edit.${value}`),
        }))}
      />
      <Controller
        control={control}
        name="georgian_birthdate"
        render={({ field: birthDate, fieldState }) => (
          <View>
            <DateInput
              title={t('newProfile.edit.age').trim()}
              placeholder={t('newProfile.edit.ageSubtitle')}
              date={birthDate.value}
              setDate={picked => birthDate.onChange(dayOfPicked(picked))}
              isCustomeDatePicker
              customDatePickerProps={{
                hasTime: false,
                initialDate: null,
                maxDate: latestBirthDate,
                start: birthDate.value ? dayjs(birthDate.value).toDate() : undefined,
                customHeaderTitle: t('newProfile.edit.age').trim(),
              }}
            />
            <ErrorText error={fieldState.error} style={styles.error} />
          </View>
        )}
      />
      <PhoneField
        control={control}
        name="phone_number"
        countryName="phone_country_code"
        title={t('newProfile.edit.phoneNumber')}
      />
      {text('email')}
    </>
  );
}

/** A stored day as the fields want it. */
export const birthDateOf = (date?: string | null) => formatDate(date, 'YYYY-MM-DD');

const styles = StyleSheet.create({ error: { marginTop: 4 } });
