import dayjs from 'dayjs';
import type { ParseKeys } from 'i18next';
import { useController, useFormContext } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { AppPhoneInput } from '@/components/inputs/AppPhoneInput';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { RadioController } from '@/components/inputs/RadioController';
import { DateInput } from '@/components/pickers/DateInput';
import { KivoNationalityPicker } from '@/components/pickers/KivoNationalityPicker';
import { AppText } from '@/components/text/AppText';
import { formatDate } from '@/core/dates';
import { gutter, rV } from '@/core/theme/scale';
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
  const nationality = useController({ control, name: 'nationality' }).field;
  const gender = useController({ control, name: 'gender' }).field;
  const birthDate = useController({ control, name: 'georgian_birthdate' }).field;
  const phone = useController({ control, name: 'phone_number' });
  const country = useController({ control, name: 'phone_country_code' }).field;

  const text = (name: TextFieldName, further: TextInputProps = {}) => (
    <IconTextInputController
      control={control}
      name={name}
      title={t(texts[name][0]).trim() + (texts[name][2] ?? '')}
      placeholder={t(texts[name][1])}
      editable={further.editable}
      textInputProps={{ ...keyboards[name], ...further }}
    />
  );

  return (
    <>
      {text('first_name')}
      {text('last_name')}
      {text('national_id', { editable: !hasFixedId, maxLength: longestId })}
      <KivoNationalityPicker value={nationality.value} setValue={nationality.onChange} />
      <View>
        <AppText variation="smallText">{t('newProfile.edit.gender')}</AppText>
        <View role="radiogroup" aria-label={t('newProfile.edit.gender')} style={styles.row}>
          {(['male', 'female'] as const).map(name => (
            <RadioController
              key={name}
              name={name}
              type={gender.value}
              setType={gender.onChange}
              title={t(`newProfile.edit.${name}`)}
            />
          ))}
        </View>
      </View>
      <DateInput
        title={t('newProfile.edit.age').trim()}
        placeholder={t('newProfile.edit.ageSubtitle')}
        date={birthDate.value}
        setDate={picked => birthDate.onChange(picked.split('/').reverse().join('-'))}
        isCustomeDatePicker
        customDatePickerProps={{
          hasTime: false,
          initialDate: null,
          maxDate: latestBirthDate,
          start: birthDate.value ? dayjs(birthDate.value).toDate() : undefined,
          customHeaderTitle: t('newProfile.edit.age').trim(),
        }}
      />
      <AppPhoneInput
        ref={phone.field.ref}
        title={t('newProfile.edit.phoneNumber')}
        currentCode={country.value}
        value={phone.field.value}
        phoneNumber={phone.field.value}
        formattedValue={country.value === 'SA' ? '+966' : undefined}
        onChangeText={phone.field.onChange}
        onChangeCountry={({ cca2 }) => country.onChange(cca2)}
        error={phone.fieldState.error}
      />
      {text('email')}
    </>
  );
}

/** A stored day as the fields want it. */
export const birthDateOf = (date?: string | null) => formatDate(date, 'YYYY-MM-DD');

/** The frame around the fields. */
export const personFormStyles = StyleSheet.create({
  content: { gap: rV(14), paddingHorizontal: gutter, paddingVertical: rV(10) },
  // Under the form, not over it: a keyboard may leave little room for both.
  foot: { position: 'relative' },
});

const styles = StyleSheet.create({ row: { flexDirection: 'row', marginStart: -10, marginTop: rV(4) } });
