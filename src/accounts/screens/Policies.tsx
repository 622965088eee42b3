/*
 * Shows a hosted page of terms and, where agreement is wanted, a button below it. The route's
 * parameters and the sign-in state decide between reading, a forced acceptance and the steps of a
 * first sign-in. Agreeing either goes back, enters the application directly or first sends the
 * acceptance to the platform. On a first sign-in the terms are followed by the privacy policy,
 * shown by this same screen with other parameters.
 */
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { BackHandler, StyleSheet, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { HostedPage } from '@/components/sheets/HostedPage';
import { Text } from '@/components/Text';
import { useChange } from '@/core/change';
import BrandConfig from '@/core/config/tenant';
import { http } from '@/core/http';
import type { ScreenProps } from '@/core/navigation';
import { acceptTermsAction, logOut, setTourModalStatus } from '@/core/session';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, IS_ANDROID, rF, rV } from '@/core/theme/scale';
import { WideButton } from '../components/WideButton';

/** A page of the brand's terms, to read or to agree to. */
export default function Policies({ route, navigation }: ScreenProps<'Policies'>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const authed = useAppSelector(state => state.user.authed);
  const isAccepted = useAppSelector(state => state.user.privacyPolicyAccepted);
  const { title, url, olduser = false, firstTime = false } = route.params;
  // Here the user can only agree or sign out: the header gets no navigation, and Android's back
  // button logs out. A first sign-in is exempt, though it may agree as well.
  const mustAccept = Boolean(authed) && olduser && !firstTime;
  const canAgree = !authed || olduser || firstTime;

  useEffect(() => {
    if (!mustAccept || !IS_ANDROID) return;
    // There is nothing behind this screen but another sign-in.
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      void dispatch(logOut());
      // True tells React Native that the press is dealt with; otherwise the usual step back would
      // follow the logout.
      return true;
    });
    return () => subscription.remove();
  }, [mustAccept, dispatch]);

  const leave = () => {
    // The home leads here too, and then waits underneath.
    if (navigation.getState().routes.some(({ name }) => name === 'Tabs')) navigation.goBack();
    else navigation.replace('Tabs');
  };

  const enter = () => {
    dispatch(setTourModalStatus(true));
    leave();
  };

  const acceptance = useChange({
    send: () => http.post('/tenancy/api/accept-terms'),
    onSuccess: () => dispatch(acceptTermsAction(true)),
  });

  // A stored sign-in may not know of an acceptance that the platform knows of.
  const isKnownLater = mustAccept && isAccepted && acceptance.isIdle;
  // biome-ignore lint/correctness/useExhaustiveDependencies: it leaves once
  useEffect(() => {
    // Pressing the button ends `isIdle`, so an acceptance given here leaves through `enter` alone
    // and not a second time through this effect.
    if (isKnownLater) leave();
  }, [isKnownLater]);

  // Replacing keeps the terms out of the history, and the new screen starts with an idle
  // `acceptance` of its own.
  const showPrivacyPolicy = () =>
    navigation.replace('Policies', {
      title: t('drawer.privacyPolicy'),
      url: BrandConfig.privacyPolicy,
      firstTime: true,
    });

  // On a first sign-in the terms are sent to the platform and lead to the privacy policy; agreeing
  // there enters without a second request. The two pages are told apart by title, so whoever opens
  // the terms with `firstTime` must pass exactly the text of `drawer.termsAndConditions`.
  const agree = () => {
    if (!authed) navigation.goBack();
    else if (firstTime && title !== t('drawer.termsAndConditions')) enter();
    else acceptance.mutate({ onSuccess: firstTime ? showPrivacyPolicy : enter });
  };

  return (
    <SafeView>
      <Header name={title} navigation={mustAccept ? undefined : navigation} />
      <View style={styles.page}>
        <HostedPage uri={url} title={title} />
      </View>
      {canAgree && (
        <View style={styles.box}>
          <Text style={styles.text}>{t('terms.byAgreeing')}</Text>
          <WideButton title={t('terms.agree&continue')} loading={acceptance.isPending} onPress={agree} />
        </View>
      )}
    </SafeView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  box: {
    gap: rV(12),
    paddingHorizontal: gutter,
    paddingVertical: rV(16),
    backgroundColor: KivoColors.white,
    shadowColor: KivoColors.black,
    shadowOffset: { width: 0, height: -3 },
    shadowOpacity: 0.1,
    shadowRadius: 6,
    elevation: 12,
  },
  text: { fontSize: rF(13), color: KivoColors.kivo_text_secondary },
});
