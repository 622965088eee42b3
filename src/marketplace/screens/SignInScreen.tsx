/*
 * Draws a full-screen phone sign-in on top of a looping video. Sign-in state comes from
 * `useSignInForm`: its `field` props are spread into the phone input and its `button` props into
 * the login button, so the screen itself holds no form state. The hook gets two callbacks, one
 * that builds the request body from the country and one that shows a failure as an alert. Route
 * parameters only decide whether a close button appears, and that button goes back in the
 * navigation history instead of opening the screen named in `prevScreen`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { DontHaveAccountText } from '@/accounts/components/DontHaveAccountText';
import { CloseButton } from '@/components/buttons/IconButton';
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
import { useSignInForm } from '../components/useSignInForm';
import { Videos } from '../components/videos';

const OnBoardingBackground = () => (
  <Image source={IMAGES.onBoardingBackground} tintColor={KivoColors.kivo_primary_main} style={styles.lines} />
);

/** The marketplace's sign-in over the whole screen. */
export default function SignInScreen({ route, navigation }: ScreenProps<'SignInScreen'>) {
  const { t } = useTranslation();
  const edges = useFreeEdges();
  // The country reaches the body as `phone_country_code` at the time the hook calls `bodyFor`, so
  // this screen need not keep it.
  const { field, button } = useSignInForm({
    bodyFor: country => ({ phone_country_code: country, recaptcha_token: '' }),
    onFailure: text => AlertHelper.showError(text),
  });

  // Siblings paint in order: video, gradient, line pattern, then the controls, so moving the video
  // down would cover what stands before it. With `handled`, a tap on a button while the keyboard
  // is open reaches the button instead of only closing the keyboard.
  return (
    <View style={[styles.screen, edges]}>
      <FocusAwareStatusBar barStyle="light-content" />
      <LoopingVideo source={Videos.kivo_signin_video} />
      <LinearGradient colors={['transparent', '#000000CC']} locations={[0.3, 0.9]} style={styles.veil} />
      <OnBoardingBackground />
      {!!route.params?.prevScreen && (
        <CloseButton onPress={navigation.goBack} style={styles.close}>
          <CrossIcon />
        </CloseButton>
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
        <AppPhoneInput placeholder="Enter Phone number" {...field} />
        <DontHaveAccountText isKivo={false} />
        <MainButton variation="textSolid" title={t('login')} {...button} />
        <LinkLine
          text={t('dontHaveAccount')}
          link="Sign Up"
          color={KivoColors.white}
          onPress={() => navigation.navigate('CreateAccountScreen')}
        />
      </KeyboardScrollView>
    </View>
  );
}

/**
 * Declared below the component, which is fine because it is read only when the screen renders,
 * after the module has loaded.
 */
const roomForButton = 130;

/**
 * `flexGrow` with `flex-end` holds a short form at the bottom of the screen, yet lets it scroll
 * once it is taller than the space.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: KivoColors.black },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: '#00000014' },
  lines: { position: 'absolute', bottom: 0, width: '100%', height: phoneHeight * 0.6, opacity: 0.2 },
  close: { alignSelf: 'flex-start', margin: gutter },
  content: { flexGrow: 1, justifyContent: 'flex-end', gap: rV(6), padding: gutter },
  title: { fontSize: rF(28), color: KivoColors.white },
  subtitle: { marginBottom: rV(18), color: KivoColors.white },
});
