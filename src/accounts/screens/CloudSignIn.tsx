import background from '@assets/images/signIn/auth/login.webp';
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { lazy, Suspense, useDeferredValue, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FocusAwareStatusBar } from '@/components/frame/FocusAwareStatusBar';
import { AppPhoneInput } from '@/components/inputs/AppPhoneInput';
import { Text } from '@/components/Text';
import BrandConfig from '@/core/config/tenant';
import { sendSignInVerificationReq } from '@/core/tenancy';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { IS_IOS, IS_RTL, phoneHeight, rF, rS, rV } from '@/core/theme/scale';
import { canSignInByFace } from '@/device/biometrics';
import { Captcha } from '@/device/Captcha';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { VoraSideShape, VoraWelcomeLoginIcon } from '@/icons/brandShapes';
import { DontHaveAccountText } from '../components/DontHaveAccountText';
import { LangButton } from '../components/LangButton';
import { Tagline } from '../components/Tagline';
import { useFreeHeight } from '../components/useFreeHeight';
import { WideButton } from '../components/WideButton';
import { saudiArabia, signInCountry } from '../data/signIn';

const LoginLogoAnimation = lazy(() => import('../components/LoginLogoAnimation'));
const FaceidLoginButton = lazy(() => import('../components/FaceidLoginButton'));

const shortestNumber = 9;
const timeBeforeCode = 500;
const leastHeightWithLogo = 480;

/** The front door: a phone number, to which a code is sent. */
export default function CloudSignIn() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const freeHeight = useFreeHeight();
  // The form comes first, and its ornaments right after it.
  const hasRoomForLogo = useDeferredValue(freeHeight > leastHeightWithLogo, false);
  const isTyping = freeHeight < phoneHeight;
  const [phone_number, setPhoneNumber] = useState('');
  const [phone_country_code, setCountry] = useState(saudiArabia);
  const [g_token, setCaptchaToken] = useState<string | null>(null);
  const [isLoading, setIsLoading] = useState(false);

  const sendCode = () => {
    const values = {
      subdomain: BrandConfig.apiTenent,
      phone_number,
      phone_country_code,
      password: '' as const,
    };
    const askForCode = (vid: string) => {
      navigation.navigate('CloudOTP', { prev: 'SignIn', data: { ...values, vid } });
      setIsLoading(false);
    };
    setIsLoading(true);
    sendSignInVerificationReq(
      { ...values, g_token },
      {
        success: ({ data }) => setTimeout(askForCode, timeBeforeCode, data.vid),
        error: () => setIsLoading(false),
      },
    );
  };

  return (
    <View style={styles.screen}>
      <FocusAwareStatusBar translucent barStyle="light-content" backgroundColor="transparent" />
      <Image source={background} resizeMode="cover" style={styles.background} />
      <LinearGradient colors={shade} style={styles.background} />
      {hasRoomForLogo && (
        <View style={styles.sideShape}>
          <VoraSideShape />
        </View>
      )}
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        bottomOffset={rS(120)}
        contentContainerStyle={[styles.content, { paddingBottom: rV(24) + bottom }]}
      >
        <View style={[styles.logo, isTyping && styles.raisedLogo]}>
          {hasRoomForLogo && (
            <Suspense>
              <LoginLogoAnimation />
            </Suspense>
          )}
        </View>
        <View style={styles.panel}>
          <LinearGradient colors={panelShade} locations={[0, 0.2, 1]} style={styles.panelShade} />
          <View style={styles.greeting}>
            <VoraWelcomeLoginIcon style={IS_RTL && styles.turned} />
            <Text role="heading" style={styles.welcome}>
              {t('signIn.welcome').trim()} {BrandConfig.appName.toUpperCase()}
            </Text>
          </View>
          <Text style={styles.hello}>{t('signIn.hello')}</Text>
          <AppPhoneInput
            value={phone_number}
            onChangeText={setPhoneNumber}
            onChangeCountry={country => setCountry(signInCountry(country))}
          />
          {phone_number.length >= shortestNumber && (
            <WideButton title={t('signIn.signIn')} loading={isLoading} onPress={sendCode} />
          )}
          <DontHaveAccountText />
          {canSignInByFace && (
            <Suspense>
              <FaceidLoginButton />
            </Suspense>
          )}
        </View>
        <Tagline color={KivoColors.white} />
      </KeyboardScrollView>
      <LangButton />
      <Captcha onToken={setCaptchaToken} />
    </View>
  );
}

const panelShade = ['transparent', '#000000CC', '#00000080'] as const;
const shade = ['transparent', '#00000080', ...(IS_IOS ? ['#000000CC'] : [])] as const;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: KivoColors.black },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  sideShape: { position: 'absolute', top: rV(55), end: 0 },
  content: { flexGrow: 1, paddingHorizontal: rS(24) },
  logo: { flexGrow: 1, alignItems: 'center', paddingTop: rV(200) },
  raisedLogo: { paddingTop: rV(125) },
  panel: { gap: rV(10), paddingTop: rV(44), paddingBottom: rV(20) },
  // The form is read against whatever part of the picture lies behind it.
  panelShade: { position: 'absolute', top: 0, bottom: -rV(60), start: -rS(24), end: -rS(24) },
  greeting: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  turned: { transform: [{ rotate: '180deg' }] },
  welcome: { fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(24), color: KivoColors.white },
  hello: { fontSize: rF(15), color: KivoColors.kivo_primary_main },
});
