import { useState } from 'react';
import { Controller, useController, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { useSave } from '@/components/forms/useSave';
import { AppPhoneInput } from '@/components/inputs/AppPhoneInput';
import { MainInputController } from '@/components/inputs/MainInput';
import { RadioControllerById } from '@/components/inputs/RadioController';
import { Webview } from '@/components/sheets/Webview';
import { Text } from '@/components/Text';
import { AppText } from '@/components/text/AppText';
import BrandConfig from '@/core/config/tenant';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS, rV } from '@/core/theme/scale';
import { emailPattern, type RegistrationKind } from '../data/registration';
import { LinkLine } from './LinkLine';
import { useCodeRequest } from './useCodeRequest';

export const MARKET_PLACE_TERMS_LINK = BrandConfig.termsAndConditions;
export const MARKET_PLACE_PRIVACY_POLICY_LINK = BrandConfig.privacyPolicy;

const names = [
  { name: 'firstName', placeholder: 'enterFirstName', autoComplete: 'given-name' },
  { name: 'lastName', placeholder: 'enterLastName', autoComplete: 'family-name' },
] as const;

type RegistrationFormProps = {
  kind: RegistrationKind;
  buttonTitle: string;
  onSent?: () => void;
  onSignInPress: () => void;
};

/** Takes the details of a new account, and asks for the code that creates it. */
export function RegistrationForm({ kind, buttonTitle, onSent, onSignInPress }: RegistrationFormProps) {
  const { t } = useTranslation('market');
  const request = useCodeRequest(true);
  const [country, setCountry] = useState({ dial_code: 966 as number | string, phone_country_code: 'SA' });
  const form = useForm({
    defaultValues: {
      firstName: '',
      lastName: '',
      phoneNumber: '',
      emailAddress: '',
      interestedTo: kind.interests[0],
    },
  });
  const { control } = form;
  const interest = useController({ control, name: 'interestedTo' }).field;

  const { save } = useSave({
    form,
    // The first wrong field is brought into view with its message.
    onInvalid: () => {},
    onSave: values => {
      const body = {
        first_name: values.firstName,
        last_name: values.lastName,
        phone_number: values.phoneNumber,
        ...country,
        interested: values.interestedTo,
        gender: kind.gender,
        email: values.emailAddress,
        privacy_policy_accept: true,
        recaptcha_token: '',
      };
      void request.begin(body, { onSent });
    },
  });

  return (
    <View style={styles.form}>
      {names.map(({ name, placeholder, autoComplete }) => (
        <MainInputController
          key={name}
          control={control}
          name={name}
          title={`${t(name)}*`}
          textInputOptions={{ placeholder: t(placeholder), autoComplete }}
          rules={{
            required: t(`${name}ErrorText`),
            pattern: { value: kind.namePattern, message: t(kind.invalid[name]) },
          }}
        />
      ))}
      <Controller
        control={control}
        name="phoneNumber"
        rules={{ validate: number => Number(number) !== 0 || t('enterPhoneNumber') }}
        render={({ field, fieldState }) => (
          <AppPhoneInput
            ref={field.ref}
            title={`${t('phoneNumber')}*`}
            placeholder={t('enterPhoneNumber')}
            value={field.value}
            onChangeText={field.onChange}
            onChangeCountry={({ cca2, callingCode: [code = ''] }) =>
              setCountry({ dial_code: code, phone_country_code: cca2 })
            }
            error={fieldState.error}
          />
        )}
      />
      <MainInputController
        control={control}
        name="emailAddress"
        title={t('email')}
        textInputOptions={{
          placeholder: t('enterEmailAddress'),
          keyboardType: 'email-address',
          autoCapitalize: 'none',
        }}
        rules={{ pattern: { value: emailPattern, message: t('invalidEmailAddress') } }}
      />
      <View>
        <AppText variation="smallText">{t('interestedTo')}*</AppText>
        <View role="radiogroup" aria-label={t('interestedTo')} style={styles.interests}>
          {kind.interests.map(id => (
            <RadioControllerById
              key={id}
              id={id}
              title={t(id)}
              value={interest.value}
              setValue={interest.onChange}
            />
          ))}
        </View>
      </View>
      <Consent ending={kind.consentEnding && t(kind.consentEnding)} />
      <View>
        <MainButton variation="textSolid" title={buttonTitle} loading={request.isSending} onPress={save} />
        <LinkLine text={t('alreadyHaveAnAccount')} link={t('signIn')} onPress={onSignInPress} />
      </View>
    </View>
  );
}

function Consent({ ending }: { ending?: string }) {
  const { t } = useTranslation('market');
  const [page, setPage] = useState({ uri: '', isShown: false });
  const link = (title: string, uri: string) => (
    <Text role="link" onPress={() => setPage({ uri, isShown: true })} style={styles.link}>
      {title}
    </Text>
  );
  return (
    <>
      <AppText variation="smallText" style={styles.consent}>
        {t('signUpText1').trim()} {t('signUpText2').trim()} {t('signUpText3')}{' '}
        {link(t('termsOfUse'), MARKET_PLACE_TERMS_LINK)} {t('and')}{' '}
        {link(t('privacyPolicy'), MARKET_PLACE_PRIVACY_POLICY_LINK)} {ending}
      </AppText>
      <Webview
        source={page}
        visible={page.isShown}
        onRequestClose={() => setPage({ ...page, isShown: false })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  form: { gap: rV(16) },
  interests: { flexDirection: 'row', flexWrap: 'wrap', columnGap: rS(16) },
  consent: { lineHeight: rF(20) },
  link: { fontSize: rF(12), color: KivoColors.kivo_primary_main },
});
