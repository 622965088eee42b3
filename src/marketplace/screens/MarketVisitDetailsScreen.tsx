import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAsked } from '@/components/alerts/useAsked';
import { BottomBar } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { ShadowView } from '@/components/frame/ShadowView';
import { Loaded } from '@/components/lists/Loaded';
import { LocationMap } from '@/components/map/LocationMap';
import { SHEET_TYPES } from '@/components/sheets/SheetModal';
import { AppText } from '@/components/text/AppText';
import { SectionText } from '@/components/text/SectionText';
import { StatusBadge } from '@/components/text/StatusBadge';
import { useIsDecided } from '@/core/change';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { rS } from '@/core/theme/scale';
import { pageContent, SharedStyles } from '@/core/theme/sharedStyles';
import { CancelVisitSheet } from '../components/CancelVisitSheet';
import { visitStyles } from '../components/MarketVisitCard';
import {
  isScheduled,
  type MarketVisitRecord,
  renderVisitStatusColors,
  useVisitDetails,
  VisitStatus,
} from '../data/visits';

const reasons = [
  { status: VisitStatus.CANCELLED, title: 'cancellationReason', field: 'canceled_reason' },
  { status: VisitStatus.REJECTED, title: 'rejectionReason', field: 'rejected_reason' },
] as const;

export default function MarketVisitDetailsScreen({ route }: ScreenProps<'MarketVisitDetailsScreen'>) {
  const { t } = useTranslation('market');
  const { id = '' } = route.params;
  const visit = useVisitDetails(id);
  const cancelling = useAsked<typeof id>();
  const isDecided = useIsDecided(visit.data ?? {});
  // The company completes and rejects visits meanwhile.
  useRefetchOnFocus(visit.refetch);
  return (
    <SafeView>
      <MainHeader title={t('visitDetails')} />
      <Loaded query={visit}>{record => <Cards visit={record} />}</Loaded>
      {visit.data && isScheduled(visit.data) && (
        <BottomBar>
          <MainButton
            variation="textNoFill"
            title={t('cancelVisit')}
            loading={isDecided}
            onPress={() => cancelling.ask(id)}
          />
        </BottomBar>
      )}
      <CancelVisitSheet id={SHEET_TYPES.MARKET_VISIT_DETAILS} visitId={id} opening={cancelling.key} />
    </SafeView>
  );
}

function Cards({ visit }: { visit: MarketVisitRecord }) {
  const { t } = useTranslation('market');
  const reason = reasons.find(({ status }) => status === Number(visit.status?.id));
  const none = t('na');
  // In half a card the line may break before the hour, but not between the hour and its "am".
  const dateAndTime = visit.date_time?.replace(/ (?=\S+$)/, '\u00A0');
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={pageContent}>
      <ShadowView style={[visitStyles.card, visitStyles.head]}>
        <SectionText title={t('visitID')} subtitle={visit.id ?? none} />
        <StatusBadge status={visit.status} renderStatusColors={renderVisitStatusColors} />
      </ShadowView>
      <ShadowView style={visitStyles.card}>
        <AppText role="heading" variation="label">
          {t('visitDetails')}
        </AppText>
        <View style={visitStyles.row}>
          <SectionText title={t('communityName')} subtitle={visit.community?.name || none} />
          <SectionText title={t('buildingName')} subtitle={visit.building?.name || none} />
        </View>
        <View style={visitStyles.row}>
          <SectionText title={t('unitName')} subtitle={visit.unit?.name || none} />
          <SectionText title={t('dateAndTime')} subtitle={dateAndTime} />
        </View>
      </ShadowView>
      {reason && (
        <ShadowView style={[visitStyles.card, visitStyles.row]}>
          <SectionText title={t(reason.title)} subtitle={visit[reason.field] || none} noSubtitleLimit />
        </ShadowView>
      )}
      <LocationMap position={visit.unit?.map} buttonGroup="directions" style={styles.map} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  map: { borderRadius: rS(12), ...SharedStyles.shadowAndroid },
});
