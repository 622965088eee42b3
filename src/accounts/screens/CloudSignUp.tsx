import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { FocusAwareStatusBar } from '@/components/frame/FocusAwareStatusBar';
import { useFreeEdges } from '@/components/frame/freeEdges';
import { AppPhoneInput } from '@/components/inputs/AppPhoneInput';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { Text } from '@/components/Text';
import { AlertHelper } from '@/core/alerts';
import BrandConfig from '@/core/config/tenant';
import { convertArabicNumbersToEnglish } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { type SignUpDetails, sendSignUpVerification } from '@/core/tenancy';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { rF, rS, rV } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { IMAGES } from '@/icons/images';
import { LangButton } from '../components/LangButton';
import { WideButton } from '../components/WideButton';
import { saudiArabia, signInCountry } from '../data/signIn';
import { isPhoneNumber } from '../data/userDetails';

const Logo = BrandConfig.sideDrawerImageSVG;

const emptyForm: SignUpDetails = {
  first_name: '',
  last_name: '',
  national_id: '',
  email: '',
  phone_number: '',
  privacy_policy_accept: true,
  phone_country_code: saudiArabia,
};

/** Only the first thing that is missing is told. */
function objectionToDetails({ first_name, last_name, phone_number }: SignUpDetails) {
  if (!first_name || !last_name) return 'signUp.errorName';
  return isPhoneNumber(phone_number) ? undefined : 'signUp.errorMobile';
}

/** The details of a new user, who is then sent a code. */
export default function CloudSignUp({ navigation }: ScreenProps<'SignUp'>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(state => state.user.isSignUpLoading);
  const { control, handleSubmit, setValue, watch } = useForm({ defaultValues: emptyForm });
  const { paddingTop, paddingBottom } = useFreeEdges();

  const submit = handleSubmit(form => {
    const values = {
      ...form,
      national_id: convertArabicNumbersToEnglish(form.national_id),
      phone_number: convertArabicNumbersToEnglish(form.phone_number),
    };
    Keyboard.dismiss();
    const objection = objectionToDetails(values);
    if (objection) return AlertHelper.showError(t('common.error'), t(objection));
    const askForCode = ({ vid }: { vid: string }) =>
      navigation.navigate('CloudOTP', { prev: 'SignUp', data: { ...values, vid } });
    dispatch(sendSignUpVerification(values, askForCode, () => {}));
  });

  const openPolicy = (title: string, url: string) => () =>
    navigation.navigate('Policies', { title, url, hasBack: true, olduser: false });

  return (
    <View style={styles.screen}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor={KivoColors.white} />
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.content,
          { paddingTop: paddingTop + rV(24), paddingBottom: paddingBottom + rV(24) },
        ]}
      >
        {Logo ? <Logo style={styles.logo} /> : <Image source={IMAGES.kivoLogo} style={styles.logo} />}
        <Text role="heading" style={styles.title}>
          {t('signUp.hello')}
        </Text>
        <Text style={styles.text}>{t('signUp.welcome')}</Text>
        <IconTextInputController
          control={control}
          name="first_name"
          title={t('UserDetailsForm.first_name')}
          placeholder={t('UserDetailsForm.enter_fname')}
          textInputProps={{ autoComplete: 'given-name' }}
        />
        <IconTextInputController
          control={control}
          name="last_name"
          title={t('UserDetailsForm.last_name')}
          placeholder={t('UserDetailsForm.enter_lname')}
          textInputProps={{ autoComplete: 'family-name' }}
        />
        <IconTextInputController
          control={control}
          name="national_id"
          title={t('UserDetailsForm.National ID / Residence Permit No.')}
          placeholder={t('UserDetailsForm.enter_nID')}
          textInputProps={{ keyboardType: 'numeric' }}
        />
        <AppPhoneInput
          title={t('signUp.mobile')}
          placeholder={t('signUp.mobile')}
          value={watch('phone_number')}
          onChangeText={number => setValue('phone_number', number)}
          onChangeCountry={country => setValue('phone_country_code', signInCountry(country))}
        />
        <IconTextInputController
          control={control}
          name="email"
          title={t('signUp.email')}
          placeholder={t('signUp.email')}
          textInputProps={{ keyboardType: 'email-address', autoCapitalize: 'none', autoComplete: 'email' }}
        />
        <Text style={styles.text}>
          {t('signUp.byContinuing').trim()}{' '}
          <Text
            role="link"
            onPress={openPolicy(t('terms.termsAndCondition'), BrandConfig.termsAndConditions)}
            style={styles.link}
          >
            {t('signUp.TermsOfUse')}
          </Text>
          {t('signUp.and')}
          <Text
            role="link"
            onPress={openPolicy(t('terms.privacyPolicy'), BrandConfig.privacyPolicy)}
            style={styles.link}
          >
            {t('signUp.PrivacyPolicy')}
          </Text>
        </Text>
        <WideButton title={t('signUp.title')} loading={isLoading} onPress={submit} />
        <Text style={[styles.text, styles.centred]}>
          {t('signUp.haveAccount').trim()}{' '}
          <Text
            role="link"
            onPress={() => navigation.reset({ routes: [{ name: 'CloudSignIn' }] })}
            style={styles.link}
          >
            {t('signIn.SignIn').trim()}
          </Text>
        </Text>
        <LangButton />
      </KeyboardScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: KivoColors.white },
  content: { flexGrow: 1, gap: rV(14), paddingHorizontal: rS(24) },
  logo: { alignSelf: 'flex-start', width: 112, height: 76, resizeMode: 'contain' },
  title: { fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(24) },
  text: { fontSize: rF(14), lineHeight: rF(24), color: KivoColors.kivo_text_secondary },
  link: { fontSize: rF(14), color: KivoColors.kivo_primary_main, textDecorationLine: 'underline' },
  centred: { textAlign: 'center' },
});
