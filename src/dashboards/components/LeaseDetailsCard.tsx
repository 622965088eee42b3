import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { evenly } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { callUser } from '@/components/people/CallMember';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { formatDate } from '@/core/dates';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { SharedStyles } from '@/core/theme/sharedStyles';
import type { ExpiringLeaseRecord } from '../data/attention';

const renewals = {
  active: { color: '#0A9458', backgroundColor: '#EDFAF4' },
  expired: { color: '#812222', backgroundColor: '#FFE5E5' },
};

/** A lease that ends soon. */
export function LeaseDetailsCard({ lease }: { lease: ExpiringLeaseRecord }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const renewal = Number(lease.renewal_status) ? 'active' : 'expired';
  const { color, backgroundColor } = renewals[renewal];
  const phone = lease.tenant?.full_phone_number;

  return (
    <CardWithShadow style={styles.card}>
      <View style={styles.row}>
        <Fact label={t('LeaseDetailsCard.unitNumber')} value={lease.unit?.id && `Unit ${lease.unit.id}`} />
        <View style={[styles.badge, { backgroundColor }]}>
          <AppText variation="smallButton" style={{ color }}>
            {t(`LeaseDetailsCard.${renewal}`)}
          </AppText>
        </View>
      </View>
      <View style={styles.row}>
        <Fact label={t('LeaseDetailsCard.buildingName')} value={lease.building?.name} />
        <Fact label={t('LeaseDetailsCard.communityName')} value={lease.community?.name} />
      </View>
      <View style={styles.row}>
        <Fact
          label={t('LeaseDetailsCard.leaseStartDate')}
          value={formatDate(lease.start_date, 'D MMM, YYYY')}
        />
        <Fact label={t('LeaseDetailsCard.leaseEndDate')} value={formatDate(lease.end_date, 'D MMM, YYYY')} />
      </View>
      <View style={styles.row}>
        <Fact label={t('LeaseDetailsCard.daysRemaining')} value={`${lease.remain_days ?? 0}`} isUrgent />
      </View>
      <Line />
      <View style={styles.row}>
        <MainButton
          variation="textNoFill"
          title={t('LeaseDetailsCard.viewDetails')}
          onPress={() => navigation.navigate('ContractDetails', { leaseID: lease.id })}
          styleButton={evenly}
          styleTitle={styles.link}
        />
        <MainButton
          variation="textFill"
          title={t('LeaseDetailsCard.contact')}
          onPress={() => callUser(phone)}
          styleButton={evenly}
        />
      </View>
    </CardWithShadow>
  );
}

function Fact({
  label,
  value,
  isUrgent,
}: {
  label: string;
  value?: string | number | null;
  isUrgent?: boolean;
}) {
  const { t } = useTranslation();
  return (
    <View style={styles.half}>
      <AppText variation="caption">{label}</AppText>
      <AppText variation="mediumButton_black" numberOfLines={1} style={isUrgent && styles.urgent}>
        {value || t('na')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...SharedStyles.shadowAndroid, gap: 10, borderRadius: rS(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(10) },
  half: { flex: 1 },
  badge: { paddingHorizontal: rS(14), paddingVertical: 4, borderRadius: rS(20) },
  urgent: { color: KivoColors.kivo_system_error_main },
  link: { color: KivoColors.kivo_primary_main },
});
