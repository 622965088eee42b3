import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { ProgressCircle } from '@/components/forms/ProgressCircle';
import { AppImageLoading } from '@/components/media/AppImage';
import { DefaultNoImage } from '@/components/media/DefaultNoImage';
import { AppText } from '@/components/text/AppText';
import { StatusBadge } from '@/components/text/StatusBadge';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { LocationIcon, PropertyIcon } from '@/icons/property';
import { counted } from '@/localization/counted';
import {
  CommunitySaleStatus,
  locationGenerator,
  type MarketCommunityListRecord,
  renderCommunitySaleStatusColors,
} from '../data/communities';
import { isForSale } from '../data/units';
import { IconLine } from './IconLine';

/** A community in the shop window. One that is yet to come has no page. */
export function PropertyCardSquare({ community }: { community: MarketCommunityListRecord }) {
  const { t } = useTranslation('market');
  const navigation = useNavigation();
  const { id, name, images, city, district, status, no_unit, listed_percentage } = community;
  const picture = images?.[0]?.url;
  const isComingSoon = Number(status?.id) === CommunitySaleStatus.COMING_SOON;
  const percent = Number.isFinite(listed_percentage) ? Math.round(Number(listed_percentage)) : 0;
  const color = picture ? KivoColors.white : KivoColors.kivo_text_primary;

  return (
    <View style={styles.card}>
      <View style={StyleSheet.absoluteFill}>
        {picture ? (
          <AppImageLoading imageURL={picture} />
        ) : (
          <DefaultNoImage style={!isComingSoon && styles.aboveButton} />
        )}
      </View>
      <View style={[styles.texts, !!picture && styles.veil]}>
        <AppText role="heading" variation="h5" numberOfLines={2} style={{ color }}>
          {name}
        </AppText>
        <View style={styles.facts}>
          <IconLine
            icon={<LocationIcon width={14} height={14} fill={color} />}
            text={locationGenerator(district, city)}
            color={color}
            style={styles.place}
          />
          <IconLine
            icon={<PropertyIcon width={14} height={14} fill={color} />}
            text={`${no_unit ?? 0} ${t('units', counted(no_unit))}`}
            color={color}
            style={styles.count}
          />
        </View>
        {!isComingSoon && (
          <MainButton
            variation="textBordered"
            title={t('viewDetails')}
            onPress={() => navigation.navigate('CommunityDetailsScreen', { propertyID: id })}
            styleButton={[styles.button, !!picture && styles.clear]}
            styleTitle={!!picture && { color }}
          />
        )}
      </View>
      <View style={styles.marks}>
        <StatusBadge status={status} renderStatusColors={renderCommunitySaleStatusColors} />
        {!!status?.id && !isComingSoon && (
          <ProgressCircle
            steps={100}
            step={percent}
            topText={`${percent}%`}
            bottomText={t(isForSale(community) ? 'sold' : 'rented')}
            customCircleBackgroundColor={KivoColors.kivo_grey_200}
            customTextBackgroundColor={KivoColors.white}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { height: rV(300), borderRadius: 10, overflow: 'hidden', backgroundColor: KivoColors.kivo_grey_100 },
  aboveButton: { paddingBottom: 50 },
  texts: { flex: 1, justifyContent: 'flex-end', gap: rV(8), padding: rS(20) },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.36)' },
  facts: { flexDirection: 'row', gap: 8 },
  place: { flexGrow: 1, minWidth: '48%' },
  count: { flexShrink: 0, flexGrow: 1 },
  button: { marginTop: rV(4) },
  clear: { backgroundColor: 'transparent', borderColor: KivoColors.white },
  marks: {
    position: 'absolute',
    top: 15,
    start: 10,
    end: 10,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
  },
});
