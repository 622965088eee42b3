import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { CodeCells, cellCount } from '@/accounts/components/CodeCells';
import { useSecondsLeft } from '@/accounts/components/useSecondsLeft';
import { MainButton } from '@/components/buttons/MainButton';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { Spinner } from '@/components/Spinner';
import { AppText } from '@/components/text/AppText';
import { WarningView } from '@/components/text/WarningView';
import { leftToRight } from '@/core/format';
import type { ApiEnvelope } from '@/core/http';
import type { ScreenProps } from '@/core/navigation';
import type { MarketSessionData } from '@/core/store/marketplace';
import { useAppDispatch } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { twoDigits } from '@/data/times';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { WarningErrorIcon, WarningSuccessIcon } from '@/icons/controls';
import { useCodeRequest } from '../components/useCodeRequest';
import {
  adoptToken,
  type Failure,
  getMeAction,
  loginAction,
  signUpAction,
  textOf,
  useAccountChange,
} from '../data/account';

/** The last digit stays in view for a moment before the code leaves. */
const pauseMs = 1000;

/** Asks for the code that was sent to the phone, and completes a sign-in or a registration with it. */
export default function OTPscreen({ route, navigation }: ScreenProps<'OTPScreen'>) {
  const { t } = useTranslation('market');
  const dispatch = useAppDispatch();
  const { isSignUp } = route.params;
  const [body, setBody] = useState(route.params.body);
  const [code, setCode] = useState('');
  const [text, setText] = useState('');
  const [isPausing, setIsPausing] = useState(false);
  const request = useCodeRequest(isSignUp);
  const { left, restart } = useSecondsLeft();
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  const cbErr = (failure: Failure) => setText(textOf(failure));

  const entry = useAccountChange<ApiEnvelope<MarketSessionData>>(
    isSignUp ? signUpAction : loginAction,
    ({ data }) => {
      dispatch(adoptToken(isSignUp ? data?.access_token : data?.token));
      void dispatch(getMeAction({}));
    },
  );
  const isBusy = isPausing || entry.isPending;

  const submit = (typed: string) => {
    if (isBusy) return;
    setIsPausing(true);
    pause.current = setTimeout(() => {
      setIsPausing(false);
      entry.mutate({
        body: { ...body, code: typed },
        onSuccess: navigation.goBack,
        onError: failure => cbErr(failure as Failure),
      });
    }, pauseMs);
  };

  const changeCode = (typed: string) => {
    if (isBusy) return;
    setCode(typed);
    if (typed.length === cellCount && typed !== code) submit(typed);
  };

  const resend = () =>
    request.send(body, {
      // The action itself tells why a registration got no code.
      cbErr: isSignUp ? undefined : cbErr,
      onSent: vid => {
        setBody({ ...body, vid: vid ?? body.vid });
        setText(t('newOTPInfo'));
        restart();
      },
    });

  const isSuccess = text === t('newOTPInfo');
  return (
    <SafeView>
      <MainHeader />
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AppText role="heading" variation="h4" style={styles.title}>
          {t('otpVerification')}
        </AppText>
        <AppText variation="mediumText">{t('otpVerificationDescription')}</AppText>
        {!!text && (
          <WarningView
            text={text}
            isSuccessView={isSuccess}
            icon={isSuccess ? <WarningSuccessIcon /> : <WarningErrorIcon />}
          />
        )}
        <CodeCells code={code} onChange={changeCode} />
        <View style={styles.resend}>
          {left > 0 ? (
            <AppText variation="mediumText" style={styles.counter}>
              {t('resendCodeIn').trim()} {leftToRight(`00 : ${twoDigits(left)}`)}
            </AppText>
          ) : (
            <MainButton
              title={t('resendCode')}
              variation="custom"
              styleTitle={styles.title}
              loading={request.isSending}
              onPress={resend}
            />
          )}
        </View>
        <View style={styles.rest}>{isBusy && <Spinner size="large" />}</View>
        <MainButton
          variation="textSolid"
          title={t('confirm')}
          disabled={isBusy}
          onPress={() => submit(code)}
        />
      </KeyboardScrollView>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: rV(12), padding: gutter },
  title: { color: KivoColors.kivo_primary_main },
  resend: { minHeight: 44, alignItems: 'flex-start', justifyContent: 'center' },
  counter: { color: KivoColors.kivo_text_secondary },
  rest: { flexGrow: 1, minHeight: 48, justifyContent: 'center' },
});
