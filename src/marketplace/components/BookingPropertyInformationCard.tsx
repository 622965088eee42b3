import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SectionText } from '@/components/text/SectionText';
import { ShadowView } from '@/components/text/ShadowView';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { visitStyles } from './MarketVisitCard';

/** The unit that is booked. Its pill stays blank: no status is known before the booking. */
export function BookingPropertyInformationCard({ title }: { title?: string | null }) {
  const { t } = useTranslation('market');
  return (
    <ShadowView style={[visitStyles.card, visitStyles.head]}>
      <SectionText title={t('bookingID')} subtitle={title || t('na')} />
      <View style={styles.blank} />
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  blank: { width: 100, height: rV(32), borderRadius: rS(20), backgroundColor: KivoColors.kivo_grey_100 },
});
