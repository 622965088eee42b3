import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { evenly } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { AppImage } from '@/components/media/AppImage';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { SectionText } from '@/components/text/SectionText';
import { StatusBadge } from '@/components/text/StatusBadge';
import { useIsDecided } from '@/core/change';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { isScheduled, type MarketVisitRecord, renderVisitStatusColors, takeStatusOver } from '../data/visits';

type MarketVisitCardProps = { item: MarketVisitRecord; onCancelPress: () => void };

export function MarketVisitCard({ item, onCancelPress }: MarketVisitCardProps) {
  const { t } = useTranslation('market');
  const navigation = useNavigation();
  const isDecided = useIsDecided(item);
  const view = () => {
    takeStatusOver(item);
    navigation.navigate('MarketVisitDetailsScreen', { id: item.id });
  };
  return (
    <ShadowView style={visitStyles.card}>
      <View style={visitStyles.head}>
        <View style={styles.picture}>
          <AppImage source={item.unit?.photos?.[0]?.url} />
        </View>
        <View style={styles.share}>
          <AppText variation="label">{item.unit?.name || t('na')}</AppText>
          <AppText variation="smallText">{item.community?.name || t('na')}</AppText>
        </View>
        <StatusBadge status={item.status} renderStatusColors={renderVisitStatusColors} />
      </View>
      <View style={visitStyles.row}>
        <SectionText title={t('visitID')} subtitle={item.id} />
        <SectionText title={t('buildingName')} subtitle={item.building?.name || t('na')} />
      </View>
      <View style={visitStyles.row}>
        <SectionText title={t('dateAndTime')} subtitle={item.date_time} />
      </View>
      <Line />
      <ButtonRow>
        {isScheduled(item) && (
          <MainButton
            variation="textNoFill"
            title={t('cancel')}
            loading={isDecided}
            onPress={onCancelPress}
            styleButton={evenly}
          />
        )}
        <MainButton variation="textFill" title={t('viewDetails')} onPress={view} styleButton={evenly} />
      </ButtonRow>
    </ShadowView>
  );
}

/** Of every card about a visit. */
export const visitStyles = StyleSheet.create({
  card: { gap: rV(14), padding: rS(16) },
  head: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  row: { flexDirection: 'row', gap: rS(12) },
});

const styles = StyleSheet.create({
  picture: {
    width: rS(56),
    height: rS(56),
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: KivoColors.kivo_grey_100,
  },
  share: { flex: 1 },
});
