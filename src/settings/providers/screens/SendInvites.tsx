import { useState } from 'react';
import { Controller, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { FormPage } from '@/components/forms/FormPage';
import { typedText } from '@/components/forms/field';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { AppPhoneInput } from '@/components/inputs/AppPhoneInput';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { InviteSentContent } from '@/contacts/components/InviteSentContent';
import type { ScreenProps } from '@/core/navigation';
import { type ServiceProviderInvitation, useSendInvite } from '../data/companies';

const defaultValues: ServiceProviderInvitation = {
  name: '',
  phone_number: '',
  dial_code: 966,
  phone_country_code: 'SA',
  email: '',
};

const emailAddress = /^[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,4}$/i;

/** Invites a company to become a provider. */
export default function SendInvites({ navigation }: ScreenProps<'SendInvites'>) {
  const { t } = useTranslation();
  const form = useForm({ defaultValues });
  const { control } = form;
  const invite = useSendInvite();
  const [isSent, setIsSent] = useState(false);

  const sendInvite = (body: ServiceProviderInvitation) => {
    if (Number(body.phone_number) === 0) {
      return form.setError('phone_number', { message: t('dashboard.ownerFlow.phoneNumberRequired') });
    }
    invite.mutate({ body, onSuccess: () => setIsSent(true) });
  };

  return (
    <SafeView>
      <MainHeader title={t('UserDetailsForm.sendInvite')} />
      <FormPage form={form} change={invite} saveTitle={t('common.sendInvite')} onSave={sendInvite}>
        <IconTextInputController
          control={control}
          name="name"
          title={t('credit.fullName')}
          placeholder={t('enterName')}
          disableAutoParseArabic
          rules={typedText(t('package.newPaymentForm.errorFullName'))}
        />
        <Controller
          control={control}
          name="phone_number"
          render={({ field, fieldState }) => (
            <AppPhoneInput
              title={t('tenantDetails.PhoneNumber')}
              value={field.value}
              error={fieldState.error}
              onChangeText={field.onChange}
              onChangeCountry={({ cca2, callingCode: [code = ''] }) => {
                form.setValue('dial_code', code);
                form.setValue('phone_country_code', cca2);
              }}
            />
          )}
        />
        <IconTextInputController
          control={control}
          name="email"
          title={t('signUp.email')}
          placeholder={t('dashboard.ownerFlow.enterEmailId')}
          textInputProps={{ keyboardType: 'email-address', autoCapitalize: 'none' }}
          rules={{
            required: t('signUp.errorEmail'),
            pattern: { value: emailAddress, message: t('serviceProvider.invalidEmail') },
          }}
        />
      </FormPage>
      <CustomAlert visible={isSent} canCloseOnSpaceTotch={false}>
        <InviteSentContent
          onDonePress={() => {
            setIsSent(false);
            navigation.goBack();
          }}
        />
      </CustomAlert>
    </SafeView>
  );
}
