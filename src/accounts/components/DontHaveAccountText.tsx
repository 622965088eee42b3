import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import BrandConfig from '@/core/config/tenant';
import { navigateToScreen } from '@/core/navigation';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { rF, rS, rV } from '@/core/theme/scale';

/** Invites visitors without an account into the marketplace. `isKivo` is false within the marketplace itself. */
export function DontHaveAccountText({ isKivo = true }: { isKivo?: boolean }) {
  const { t } = useTranslation('market');
  if (!BrandConfig.hasMarketPlace) return <View style={{ height: rV(31) }} />;
  return (
    <Text style={[styles.line, isKivo && styles.inset]}>
      {t('interested').trim()}{' '}
      <Text
        role="link"
        onPress={() => navigateToScreen(isKivo ? 'MarketStack' : 'STACK_BOTTOM_TAB_NAVIGATION')}
        style={styles.link}
      >
        {t('checkOurCommunities')}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { fontSize: rF(14), lineHeight: 44, color: KivoColors.white, textAlign: 'center' },
  inset: { marginHorizontal: rS(24) },
  link: { fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(14), color: KivoColors.white },
});
