import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-actions-sheet';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { DoneContent } from '@/components/alerts/DoneContent';
import { MainButton } from '@/components/buttons/MainButton';
import { AppPhoneInput } from '@/components/inputs/AppPhoneInput';
import { SheetHeading } from '@/components/sheets/SheetHeading';
import { closeSheet, SHEET_TYPES, SheetModal } from '@/components/sheets/SheetModal';
import { AppText } from '@/components/text/AppText';
import BrandConfig from '@/core/config/tenant';
import { switchLoginSuccessAlert } from '@/core/store/marketplace';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { inSheet } from '../data/registration';
import { onSignInButtonPress, onSignUpButtonPress } from './askToSignIn';
import { LinkLine } from './LinkLine';
import { RegistrationForm } from './RegistrationForm';
import { useSignInForm } from './useSignInForm';

const closeLogin = () => void closeSheet(SHEET_TYPES.MARKET_LOGIN_POPUP);
const closeRegister = () => void closeSheet(SHEET_TYPES.MARKET_REGISTER_POPUP);

/** Where a stranger signs in or registers, and is told that it has worked. */
export function AccountSheets() {
  const dispatch = useAppDispatch();
  const isWelcomed = useAppSelector(state => state.globalSlice.loginSuccessAlertVisible);
  const close = useCallback(() => void dispatch(switchLoginSuccessAlert(false)), [dispatch]);
  useFocusEffect(useCallback(() => close, [close]));

  return (
    <>
      <LoginSuccessAlert visible={isWelcomed} onClosePress={close} />
      <SheetModal id={SHEET_TYPES.MARKET_LOGIN_POPUP}>
        <LoginStepContent onSignUpPress={onSignUpButtonPress} />
      </SheetModal>
      <RegisterStepContentSheet />
    </>
  );
}

function LoginStepContent({ onSignUpPress }: { onSignUpPress: () => void }) {
  const { t } = useTranslation('market');
  const [error, setError] = useState('');
  const { field, button } = useSignInForm({
    bodyFor: id => ({ phone_country_code: { id }, is_market_place: true }),
    onSent: closeLogin,
    onFailure: setError,
  });

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <View style={styles.head}>
        <SheetHeading title={t('login')} titleStyle={styles.title} onClose={closeLogin} />
        <AppText variation="mediumText">{t('loginDesecription')}</AppText>
      </View>
      <AppPhoneInput
        title={t('enterMobileNumber')}
        placeholder={t('enterPhoneNumber')}
        {...field}
        error={error ? [error] : null}
      />
      <View>
        <MainButton variation="textSolid" title={t('login')} {...button} />
        <LinkLine
          text={t('dontHaveAccount')}
          link={t(BrandConfig.useDifferentSignUpTitle ? 'registerYourInterest' : 'signUp')}
          onPress={onSignUpPress}
        />
      </View>
    </ScrollView>
  );
}

function RegisterStepContentSheet() {
  const { t } = useTranslation('market');
  return (
    <SheetModal id={SHEET_TYPES.MARKET_REGISTER_POPUP} style={styles.tall}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, styles.roomBelow]}
      >
        <SheetHeading title={t('welcomeToMarketplace')} titleStyle={styles.title} onClose={closeRegister} />
        <RegistrationForm
          kind={inSheet}
          buttonTitle={t('signUp')}
          onSent={closeRegister}
          onSignInPress={onSignInButtonPress}
        />
      </ScrollView>
    </SheetModal>
  );
}

function LoginSuccessAlert({ visible, onClosePress }: { visible: boolean; onClosePress: () => void }) {
  const { t } = useTranslation('market');
  return (
    <CustomAlert visible={visible} onClosePress={onClosePress}>
      <DoneContent
        title={t('loginSuccessfully').replace(/!?$/, '!')}
        subtitle={t('loginSuccessfullyMsg')}
        buttonText={t('close')}
        onButtonPress={onClosePress}
      />
    </CustomAlert>
  );
}

const styles = StyleSheet.create({
  content: { gap: rV(24), paddingHorizontal: gutter, paddingVertical: rV(16) },
  head: { gap: rV(8) },
  title: { color: KivoColors.kivo_primary_main },
  tall: { height: '85%' },
  roomBelow: { paddingBottom: rV(60) },
});
