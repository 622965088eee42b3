import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { AppText } from '@/components/text/AppText';
import BrandConfig from '@/core/config/tenant';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { askToSignIn } from '../components/askToSignIn';
import { RegistrationForm } from '../components/RegistrationForm';
import { onScreen } from '../data/registration';

export default function CreateAccount() {
  const { t } = useTranslation('market');
  const otherTitle = BrandConfig.useDifferentSignUpTitle && t('registerYourInterest');
  return (
    <SafeView>
      <MainHeader />
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AppText role="heading" variation="h4" style={styles.title}>
          {otherTitle || `${t('welcomeTo').trim()} ${BrandConfig.appName}`}
        </AppText>
        <AppText variation="bodyText" style={styles.description}>
          {t('signUpDescription')}
        </AppText>
        <RegistrationForm
          kind={onScreen}
          buttonTitle={otherTitle || t('signUp')}
          onSignInPress={askToSignIn}
        />
      </KeyboardScrollView>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  content: { padding: gutter },
  title: { color: KivoColors.kivo_primary_main },
  description: { marginTop: rV(8), marginBottom: rV(24) },
});
