import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { RowText } from '@/components/text/RowText';
import { RequestsStatusSection } from '@/components/text/StatusBadge';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { showRequestCounter, showScheduleTime } from '../data/actionTables';
import { appointmentText } from '../data/appointments';
import { SERVICE_CATEGORIES } from '../data/categories';
import { categoryIdOf, type ServiceRequestRecord, statusIdOf } from '../data/requests';
import { ServicePicture } from './ServicePicture';
import { useElapsedTime } from './useElapsedTime';

type Props = { item: ServiceRequestRecord };

/** What was asked for, and how it stands. */
export function RequestHead({ item }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.head}>
      <View style={styles.ground}>
        <ServicePicture url={item.subCategory?.icon?.url} style={styles.picture} />
      </View>
      <View style={styles.standing}>
        <View style={styles.names}>
          <AppText variation="web_button" numberOfLines={2}>
            {item.type?.name || t('na')}
          </AppText>
          <AppText variation="smallText" numberOfLines={2}>
            {item.subCategory?.name || t('na')}
          </AppText>
        </View>
        <RequestsStatusSection status={item.last_request_status} />
      </View>
    </View>
  );
}

/** Where it is, and when: its appointment, or with `hasCounter` how long the work has been running. */
export function RequestFacts({ item, hasCounter }: Props & { hasCounter: boolean }) {
  const { t } = useTranslation();
  const { unit, date_time } = item;
  const status = statusIdOf(item);
  const hasTime = categoryIdOf(item) !== SERVICE_CATEGORIES.NEIGHBOURHOOD.id;
  return (
    <>
      <RowText
        leftTitle={t('requests.ticketID')}
        leftSubtitle={item.id ?? t('na')}
        rightTitle={t('unitName')}
        rightSubtitle={unit?.name || t('na')}
      />
      <RowText
        leftTitle={t('buildingName')}
        leftSubtitle={unit?.rf_building?.name || t('na')}
        rightTitle={t('communityForm.communityName')}
        rightSubtitle={unit?.rf_community?.name || t('na')}
      />
      {hasTime && showScheduleTime(status) && (
        <RowText
          leftTitle={t('requests.scheduleTime')}
          leftSubtitle={appointmentText(date_time) || t('na')}
        />
      )}
      {hasTime && hasCounter && showRequestCounter(status) && <StartedSince item={item} />}
    </>
  );
}

function StartedSince({ item }: Props) {
  const { t } = useTranslation();
  const elapsed = useElapsedTime(item.start_date);
  return <RowText leftTitle={t('startedSince')} leftSubtitle={elapsed} leftSubtitleStyle={styles.elapsed} />;
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: rS(10) },
  ground: { padding: rS(8), borderRadius: 8, backgroundColor: KivoColors.kivo_secondary_10 },
  picture: { width: rS(32), height: rS(32) },
  // A badge that leaves too little room for a word goes under the names.
  standing: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: rS(8) },
  names: { flexGrow: 1, flexShrink: 1, flexBasis: rS(115), gap: 2 },
  elapsed: { ...textStyles.label, color: KivoColors.kivo_primary_main, fontVariant: ['tabular-nums'] },
});
