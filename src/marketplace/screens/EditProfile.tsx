import { useCallback, useEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { RemoveAnyTypeModal } from '@/components/alerts/RemoveAnyTypeModal';
import { MainButton } from '@/components/buttons/MainButton';
import { FormPage } from '@/components/forms/FormPage';
import { typedText } from '@/components/forms/field';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { AppPhoneInput } from '@/components/inputs/AppPhoneInput';
import { MainInput, MainInputController } from '@/components/inputs/MainInput';
import { Loader } from '@/components/lists/Loader';
import { LoadFailed } from '@/components/lists/LoadFailed';
import { DateInput } from '@/components/pickers/DateInput';
import { AlertHelper } from '@/core/alerts';
import { dayOfPicked, formatDate } from '@/core/dates';
import type { ScreenProps } from '@/core/navigation';
import type { MarketProfileRecord } from '@/core/store/marketplace';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { getMeAction, updateProfileAction, useAccountChange } from '../data/account';
import { nationalNumberOf, useDeleteAccount } from '../data/profile';

export default function EditProfile({ navigation }: ScreenProps<'EditProfile'>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const profile = useAppSelector(state => state.authSlice.profile);
  const [isReading, setIsReading] = useState(true);

  const read = useCallback(async () => {
    setIsReading(true);
    await dispatch(getMeAction({}));
    setIsReading(false);
  }, [dispatch]);
  useEffect(() => void read(), [read]);

  return (
    <SafeView>
      <MainHeader title={t('newProfile.editProfile')} />
      {profile.id ? (
        <ProfileForm key={profile.id} id={profile.id} profile={profile} onSaved={navigation.goBack} />
      ) : isReading ? (
        <Loader isLoading />
      ) : (
        <LoadFailed onRetry={read} />
      )}
    </SafeView>
  );
}

type ProfileFormProps = { id: number; profile: MarketProfileRecord; onSaved: () => void };

function ProfileForm({ id, profile, onSaved }: ProfileFormProps) {
  const { t } = useTranslation();
  const { t: market } = useTranslation('market');
  const dispatch = useAppDispatch();
  const save = useAccountChange(updateProfileAction, () => {
    AlertHelper.showMessage('success', t('common.success'));
    void dispatch(getMeAction({}));
  });
  const [birthDate, setBirthDate] = useState(formatDate(profile.birth_date));
  const form = useForm({
    defaultValues: {
      firstName: profile.firstName ?? '',
      lastName: profile.lastName ?? '',
      emailAddress: profile.email ?? '',
    },
  });
  const { control } = form;
  const birth_date = dayOfPicked(birthDate);

  return (
    <FormPage
      form={form}
      change={save}
      saveTitle={t('newProfile.edit.save')}
      onSave={({ firstName, lastName, emailAddress }) => {
        const body = {
          first_name: firstName,
          last_name: lastName,
          phone_number: nationalNumberOf(profile),
          phone_country_code: profile.dial_code,
          interested: profile.interested,
          gender: profile.gender,
          email: emailAddress,
          birth_date,
        };
        save.mutate({ body, onSuccess: onSaved });
      }}
    >
      {(['firstName', 'lastName'] as const).map(name => (
        <MainInputController
          key={name}
          control={control}
          name={name}
          title={`${market(name)}*`}
          textInputOptions={{ placeholder: t('enterTheName') }}
          rules={typedText(market(`${name}ErrorText`))}
        />
      ))}
      {!!profile.national_id && (
        <MainInput
          disabled
          title={t('newProfile.edit.nationalityId')}
          options={{ value: profile.nationalityId || t('na') }}
        />
      )}
      <DateInput
        title={t('newProfile.edit.age').trim()}
        date={birthDate}
        setDate={setBirthDate}
        placeholder="DD/MM/YYYY"
        isCustomeDatePicker
        customDatePickerProps={{
          hasTime: false,
          initialDate: null,
          start: birth_date ? new Date(`${birth_date}T12:00`) : undefined,
        }}
      />
      <AppPhoneInput
        disabled
        title={t('newProfile.edit.phoneNumber')}
        value={profile.phoneNumber || nationalNumberOf(profile)}
      />
      <MainInputController
        control={control}
        name="emailAddress"
        title={t('UserDetailsForm.email')}
        textInputOptions={{
          placeholder: t('enterEmail'),
          keyboardType: 'email-address',
          autoCapitalize: 'none',
        }}
      />
      <DeleteAccount id={id} />
    </FormPage>
  );
}

function DeleteAccount({ id }: { id: number }) {
  const { t } = useTranslation();
  const deletion = useDeleteAccount();
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <MainButton
        variation="textBordered_red"
        title={t('newProfile.edit.delete')}
        styleTitle={{ color: KivoColors.kivo_system_error_darker }}
        onPress={() => setIsAsking(true)}
      />
      <RemoveAnyTypeModal
        visible={isAsking}
        header={t('dashboard.ownerFlow.deleteYourAccount')}
        subHeader={t('newProfile.edit.deletionWarning')}
        deleteButtonLabel={t('common.yes')}
        loading={deletion.isPending}
        onRemovePress={() => deletion.mutate({ id })}
        onRequestClose={() => setIsAsking(false)}
      />
    </>
  );
}
