import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { openMapBy } from '@/data/position';
import { DisabledFavIcon } from '@/icons/general';
import { HeartOutlineIcon, LocationMapIcon } from '@/icons/marketplace';
import { MarkerIcon, UnitsIcon } from '@/icons/property';
import { counted } from '@/localization/counted';
import type { MarketCommunityDetails } from '../data/communities';
import { IconLine } from './IconLine';

type CommunityUnitSharedCaptionProps = {
  propertyName?: string | null;
  PropertyLocation: string;
  numberOfUnits?: number | null;
  coordinates?: MarketCommunityDetails['map'];
  onFavoritePress: () => void;
  disableFav: boolean;
};

const mapLinks = (point: string) => ({
  ios: [`maps:${point}?q=${point}`],
  android: [`geo:${point}?q=${point}`],
});

/** A community's name and place, the way there, and the heart that registers interest in it. */
export function CommunityUnitSharedCaption({
  numberOfUnits,
  coordinates,
  disableFav,
  ...props
}: CommunityUnitSharedCaptionProps) {
  const { t } = useTranslation('market');
  const { latitude, longitude } = coordinates ?? {};
  return (
    <View style={styles.caption}>
      <View style={styles.row}>
        <AppText role="heading" variation="h4" style={styles.name}>
          {props.propertyName}
        </AppText>
        {!!latitude && !!longitude && (
          <Pressable
            role="button"
            aria-label={t('viewOnMap')}
            onPress={() => openMapBy(mapLinks, { latitude, longitude })}
            style={styles.disc}
          >
            <LocationMapIcon />
          </Pressable>
        )}
        <Pressable
          role="button"
          aria-label={t('registerYourInterest')}
          disabled={disableFav}
          onPress={props.onFavoritePress}
          style={[styles.disc, disableFav && styles.done]}
        >
          {disableFav ? <DisabledFavIcon /> : <HeartOutlineIcon />}
        </Pressable>
      </View>
      <View style={[styles.row, styles.facts]}>
        <IconLine icon={<MarkerIcon />} text={props.PropertyLocation} />
        <IconLine
          icon={<UnitsIcon />}
          text={`${typeof numberOfUnits === 'number' ? numberOfUnits : 0} ${t('units', counted(numberOfUnits))}`}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  caption: { gap: rV(8), marginVertical: rV(20) },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  facts: { gap: rS(20) },
  disc: {
    width: 42,
    height: 42,
    borderRadius: 21,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.kivo_primary_10,
  },
  done: { backgroundColor: '#F8F5F4' },
});
