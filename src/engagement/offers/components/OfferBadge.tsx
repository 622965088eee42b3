/*
 * Draws a small rounded label, and a variant of it that counts redemptions.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rS } from '@/core/theme/scale';
import type { OfferRecord } from '../data/offers';

export const OfferBadge = ({ text }: { text: string }) => (
  <View style={styles.pill}>
    <AppText variation="smallButton" style={styles.text}>
      {text}
    </AppText>
  </View>
);

/** How often an offer has been redeemed. */
export function RedeemsBadge({ count }: { count: OfferRecord['requests_count'] }) {
  // A missing count shows as 0. Word and number are ordered by hand, the number coming last in a
  // right-to-left layout.
  const { t } = useTranslation();
  return <OfferBadge text={IS_RTL ? `${t('redeems')} ${count ?? 0}` : `${count ?? 0} ${t('redeems')}`} />;
}

/**
 * `alignSelf` keeps the pill as wide as its text; by default it would stretch across a column.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    paddingHorizontal: rS(12),
    paddingVertical: 4,
    borderRadius: rS(20),
    backgroundColor: KivoColors.kivo_system_warning_20,
  },
  text: { color: KivoColors.kivo_system_warning_darker },
});
