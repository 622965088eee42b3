import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { DontHaveAccountText } from '@/accounts/components/DontHaveAccountText';
import { MainButton } from '@/components/buttons/MainButton';
import { FocusAwareStatusBar } from '@/components/frame/FocusAwareStatusBar';
import { useFreeEdges } from '@/components/frame/freeEdges';
import { AppPhoneInput } from '@/components/inputs/AppPhoneInput';
import { AppText } from '@/components/text/AppText';
import { AlertHelper } from '@/core/alerts';
import BrandConfig from '@/core/config/tenant';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { gutter, phoneHeight, rF, rV } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { LoopingVideo } from '@/device/LoopingVideo';
import { IMAGES } from '@/icons/images';
import { CrossIcon } from '@/icons/marketplace';
import { LinkLine } from '../components/LinkLine';
import { useCodeRequest } from '../components/useCodeRequest';
import { Videos } from '../components/videos';
import { MIN_PHONE_NUMBER_LENGTH, textOf } from '../data/account';

const OnBoardingBackground = () => (
  <Image source={IMAGES.onBoardingBackground} tintColor={KivoColors.kivo_primary_main} style={styles.lines} />
);

/** The marketplace's sign-in over the whole screen. */
export default function SignInScreen({ route, navigation }: ScreenProps<'SignInScreen'>) {
  const { t } = useTranslation();
  const edges = useFreeEdges();
  const request = useCodeRequest();
  const [number, setNumber] = useState('');
  const [country, setCountry] = useState('SA');

  const send = () =>
    request.begin(
      { phone_number: number, phone_country_code: country, privacy_policy_accept: true, recaptcha_token: '' },
      { cbErr: failure => AlertHelper.showError(textOf(failure)) },
    );

  return (
    <View style={[styles.screen, edges]}>
      <FocusAwareStatusBar barStyle="light-content" />
      <LoopingVideo source={Videos.kivo_signin_video} />
      <LinearGradient colors={['transparent', '#000000CC']} locations={[0.3, 0.9]} style={styles.veil} />
      <OnBoardingBackground />
      {!!route.params?.prevScreen && (
        <Pressable
          role="button"
          aria-label={t('close', { ns: 'market' })}
          hitSlop={10}
          onPress={navigation.goBack}
          style={styles.close}
        >
          <CrossIcon />
        </Pressable>
      )}
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        bottomOffset={roomForButton}
        contentContainerStyle={styles.content}
      >
        <AppText role="heading" variation="h4" style={styles.title}>
          {t('welcomeTo').trim()} {BrandConfig.appName}
        </AppText>
        <AppText variation="bodyText" style={styles.subtitle}>
          {t('loginToyrAccount')}
        </AppText>
        <AppPhoneInput
          value={number}
          onChangeText={setNumber}
          onChangeCountry={({ cca2 }) => setCountry(cca2)}
        />
        <DontHaveAccountText isKivo={false} />
        <MainButton
          variation="textSolid"
          title={t('login')}
          disabled={number.length < MIN_PHONE_NUMBER_LENGTH}
          loading={request.isSending}
          onPress={send}
        />
        <LinkLine
          text={t('dontHaveAccount')}
          link={t('signUp', { ns: 'market' })}
          color={KivoColors.white}
          onPress={() => navigation.navigate('CreateAccountScreen')}
        />
      </KeyboardScrollView>
    </View>
  );
}

const roomForButton = 130;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: KivoColors.black },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: '#00000014' },
  lines: { position: 'absolute', bottom: 0, width: '100%', height: phoneHeight * 0.6, opacity: 0.2 },
  close: { alignSelf: 'flex-start', margin: gutter },
  content: { flexGrow: 1, justifyContent: 'flex-end', gap: rV(6), padding: gutter },
  title: { fontSize: rF(28), color: KivoColors.white },
  subtitle: { marginBottom: rV(18), color: KivoColors.white },
});
