import { zodResolver } from '@hookform/resolvers/zod';
import { FormProvider, type Resolver, type UseFormReturn, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { DateField } from '@/components/forms/DateField';
import { PhoneField } from '@/components/forms/PhoneField';
import { RadioField } from '@/components/forms/RadioField';
import { CheckboxRow } from '@/components/inputs/CheckboxRow';
import { AppText } from '@/components/text/AppText';
import type { FromServer } from '@/core/records';
import { IS_ANDROID } from '@/core/theme/scale';
import { nationalPhoneOf } from '@/data/countries';
import { anyPerson, getCreationSchema, type PersonValues } from '../data/userDetails';
import { birthDateOf, NationalityField, PersonText } from './PersonFields';

export type PersonForm = UseFormReturn<PersonValues>;

/** The form behind `UserDetailsForm`: empty, or filled once from a stored person. */
export function usePersonForm(
  stored?: FromServer<PersonValues & { national_phone_number: string }>,
): PersonForm {
  const { t } = useTranslation();
  return useForm<PersonValues>({
    defaultValues: {
      first_name: stored?.first_name ?? '',
      last_name: stored?.last_name ?? '',
      national_id: String(stored?.national_id ?? ''),
      nationality: stored?.nationality ?? null,
      gender: stored?.gender ?? '',
      georgian_birthdate: birthDateOf(stored?.georgian_birthdate),
      phone_number: nationalPhoneOf(stored),
      phone_country_code: stored?.phone_country_code || 'SA',
      email: stored?.email ?? '',
    },
    // The rules let a field be absent, which none of these is.
    resolver: zodResolver(anyPerson.extend(getCreationSchema({ t }).shape)) as Resolver<PersonValues>,
  });
}

const emailTexts = {
  Owners: ['ownerEmail', 'ownerEmail'],
  Managers: ['newEmail', 'managerEmail'],
  serviceProfessionals: ['professionalEmail', 'professionalEmail'],
} as const;

export type UserDetailsFormProps = {
  form: PersonForm;
  userType: keyof typeof emailTexts;
  /** Only owners are asked whether to invite them. */
  invite?: boolean;
  setInvite?: (invite: boolean) => void;
};

/** The fields in which staff describe an owner, a manager or a professional. */
export function UserDetailsForm({ form, userType, invite = false, setInvite }: UserDetailsFormProps) {
  const { t } = useTranslation();
  const { control, trigger, clearErrors } = form;
  const isOwner = userType === 'Owners';
  const [emailTitle, emailPlaceholder] = emailTexts[userType];
  const enter = (what: string) => `${t('UserDetailsForm.enter')} ${what}`;

  return (
    <FormProvider {...form}>
      <PersonText
        name="first_name"
        title={`${t('UserDetailsForm.first_name')}*`}
        placeholder={t('dashboard.ownerOnboarding.enterFirst')}
      />
      <PersonText
        name="last_name"
        title={`${t('UserDetailsForm.last_name')}*`}
        placeholder={t('dashboard.ownerOnboarding.enterLast')}
      />
      <RadioField
        control={control}
        name="gender"
        title={t('UserDetailsForm.newGender')}
        options={(['male', 'female'] as const).map(value => ({ value, title: t(`common.${value}`) }))}
      />
      <PersonText
        name="national_id"
        title={t('UserDetailsForm.nationalId')}
        placeholder={enter(t('UserDetailsForm.nationalId'))}
      />
      <NationalityField />
      <DateField
        control={control}
        name="georgian_birthdate"
        title={t('UserDetailsForm.date')}
        placeholder={t('selectDate')}
        maximumDate={new Date()}
        onChange={() => (isOwner ? clearErrors : trigger)('georgian_birthdate')}
      />
      <PhoneField
        control={control}
        name="phone_number"
        countryName="phone_country_code"
        takesAnyLength
        title={t('UserDetailsForm.phoneNumber') + (IS_ANDROID ? '*' : '')}
        onChange={IS_ANDROID ? () => trigger('phone_number') : undefined}
      />
      <PersonText
        name="email"
        title={t(`UserDetailsForm.${emailTitle}`)}
        placeholder={enter(t(`UserDetailsForm.${emailPlaceholder}`))}
      />
      {isOwner && (
        <View>
          <CheckboxRow
            title={t('UserDetailsForm.sendInvite')}
            isChecked={invite}
            onPress={() => setInvite?.(!invite)}
          />
          <AppText variation="smallText">{t('UserDetailsForm.inviteMessage')}</AppText>
        </View>
      )}
    </FormProvider>
  );
}
