import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { SectionText } from '@/components/text/SectionText';
import { StatusBadge } from '@/components/text/StatusBadge';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rS, rV } from '@/core/theme/scale';
import { tones } from '@/core/theme/tones';
import { visitStyles } from './MarketVisitCard';

const bookingStatusNames = {
  new: IS_RTL ? 'قيد المراجعة' : 'Under Review',
  canceled: IS_RTL ? 'ملغي' : 'Canceled',
  approved: IS_RTL ? 'تمت الموافقة' : 'Approved',
};

const statusTones = [
  ['new', 'warning'],
  ['canceled', 'error'],
  ['approved', 'success'],
] as const;

function BookingStatusBadge({ status }: { status?: string }) {
  const [key, tone] = statusTones.find(([key]) => key === status?.toLowerCase()) ?? [];
  if (!key || !tone) return <View style={styles.blank} />;
  return <StatusBadge status={{ name: bookingStatusNames[key] }} renderStatusColors={() => tones[tone]} />;
}

type BookingPropertyInformationCardProps = { title?: string | null; status?: { id?: string } };

export function BookingPropertyInformationCard({ title, status }: BookingPropertyInformationCardProps) {
  const { t } = useTranslation('market');
  return (
    <ShadowView style={[visitStyles.card, visitStyles.head]}>
      <SectionText title={t('bookingID')} subtitle={title || t('na')} />
      <BookingStatusBadge status={status?.id} />
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  blank: { width: 100, height: rV(32), borderRadius: rS(20), backgroundColor: KivoColors.kivo_grey_100 },
});
