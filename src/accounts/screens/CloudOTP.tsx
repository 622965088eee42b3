import { lazy, Suspense, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AlertContainer } from '@/components/alerts/AlertContainer';
import { Header } from '@/components/frame/Header';
import { Spinner } from '@/components/Spinner';
import { Text } from '@/components/Text';
import BrandConfig from '@/core/config/tenant';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { resendSignInCode, resendSignUpCode } from '@/core/tenancy';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { rF, rS, rV } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { i18n } from '@/localization/i18n';
import { BottomShapeAndText } from '../components/BottomShapeAndText';
import { CodeCells, cellCount } from '../components/CodeCells';
import { FaceIDDynamicAlert } from '../components/FaceIDDynamicAlert';
import { useFreeHeight } from '../components/useFreeHeight';
import { useSecondsLeft } from '../components/useSecondsLeft';
import { WideButton } from '../components/WideButton';
import { mayOfferFaceLogin, saveFaceLogin } from '../data/faceLogin';
import { type CodeRequest, signInWith, subdomainOfBuild, verifyCode } from '../data/signIn';

const leastHeightWithPictures = 560;

const VoraFalconSVG = lazy(() => import('@/icons/illustrationsVoraFalcon'));

/** The number as it is read aloud: in an Arabic line the plus sign stands at the text's end. */
function numberOf({ phone_number, phone_country_code: { callingCode = '' } }: CodeRequest['data']) {
  return i18n.language === 'ar'
    ? `${phone_number} ${callingCode.replace('+', '')}+`
    : `${callingCode} ${phone_number}`;
}

/** Asks for the code that was sent to the phone, and signs in with it. */
export default function CloudOTP({ route, navigation }: ScreenProps<'CloudOTP'>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(state => state.user.isCloudOTPLoading);
  const hasRoomForPictures = useFreeHeight() > leastHeightWithPictures;
  const { prev, data } = route.params;
  const [code, setCode] = useState('');
  const [vid, setVid] = useState(data.vid);
  const [isOffering, setIsOffering] = useState(false);
  /** Known once the user has answered the offer. */
  const wantsFaceLogin = useRef<boolean>(undefined);
  const accepted = useRef<{ token?: string }>(undefined);

  const signIn = () => {
    const subdomain = subdomainOfBuild('subdomain' in data ? data.subdomain : undefined);
    const onSaved = () => {
      if (wantsFaceLogin.current) void dispatch(saveFaceLogin(true));
    };
    dispatch(signInWith(accepted.current?.token, { subdomainOf: () => subdomain, onSaved }));
  };

  const verify = (typed: string) => {
    if (accepted.current) return signIn();
    const onAccepted = (token?: string) => {
      accepted.current = { token };
      signIn();
    };
    void dispatch(verifyCode({ code: typed, vid, details: data, onAccepted }));
  };

  const changeCode = async (typed: string) => {
    setCode(typed);
    if (typed.length < cellCount || typed === code) return;
    if (wantsFaceLogin.current === undefined && (await mayOfferFaceLogin())) setIsOffering(true);
    else verify(typed);
  };

  const answerOffer = (isWanted: boolean) => {
    wantsFaceLogin.current = isWanted;
    setIsOffering(false);
    verify(code);
  };

  const resend = () => {
    const send = prev === 'SignIn' ? resendSignInCode : resendSignUpCode;
    dispatch(send(data, () => {}, setVid));
  };

  return (
    <View style={styles.screen}>
      {BrandConfig.otpSpecifChanges?.hasBottomTitle && hasRoomForPictures && <BottomShapeAndText />}
      <Header navigation={navigation} />
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>
          {t('verifyPhone.title')}
        </Text>
        <Text style={styles.message}>
          {t('verifyPhone.message')} {numberOf(data)}
        </Text>
        <CodeCells autoFocus code={code} onChange={changeCode} />
        <Countdown onResend={resend} />
        {BrandConfig.otpSpecifChanges?.hasLogo && hasRoomForPictures && (
          <Suspense fallback={<View style={styles.bird} />}>
            <View aria-hidden style={styles.bird}>
              <VoraFalconSVG />
            </View>
          </Suspense>
        )}
        <WideButton title={t('verifyPhone.verify')} loading={isLoading} onPress={() => verify(code)} />
      </KeyboardScrollView>
      <AlertContainer visible={isOffering} onRequestClose={() => answerOffer(false)}>
        <FaceIDDynamicAlert
          title={t('enableFaceID')}
          subTitle={t('WouldYouLikeToEnableFaceID')}
          confirmBtnTitle={t('common.yes')}
          cancelTitle={t('common.no')}
          onConfirmPress={() => answerOffer(true)}
          onCancelPress={() => answerOffer(false)}
        />
      </AlertContainer>
    </View>
  );
}

/** The seconds until a new code may be asked for, then the way to do so. */
function Countdown({ onResend }: { onResend: () => void }) {
  const { t } = useTranslation();
  const isResending = useAppSelector(state => state.user.isCloudOTPResendCodeLoading);
  const { left, restart } = useSecondsLeft();

  const resend = () => {
    restart();
    onResend();
  };

  return (
    <View style={styles.row}>
      <Text style={styles.note}>
        {t('verifyPhone.sentIn').trim()} 00:{String(left).padStart(2, '0')}
      </Text>
      {left === 0 && (
        <Text role="button" onPress={resend} style={styles.resend}>
          {t('verifyPhone.newCode')}
        </Text>
      )}
      {isResending && <Spinner />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: KivoColors.white },
  content: { flexGrow: 1, paddingHorizontal: rS(24), paddingBottom: rV(90) },
  bird: { alignSelf: 'center', width: 275, height: 241, marginBottom: rV(16) },
  title: {
    fontFamily: KivoFontFamily.primaryFont700,
    fontSize: rF(22),
    color: KivoColors.kivo_primary_darker,
  },
  message: { marginTop: rV(8), fontSize: rF(14), color: KivoColors.kivo_text_secondary },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    marginVertical: rV(20),
    minHeight: 24,
  },
  note: { fontSize: rF(14), color: KivoColors.kivo_text_secondary },
  resend: { fontSize: rF(14), color: KivoColors.kivo_primary_main, textDecorationLine: 'underline' },
});
