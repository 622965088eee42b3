import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { AppImageLoading } from '@/components/media/AppImage';
import { DefaultNoImage } from '@/components/media/DefaultNoImage';
import { Spinner } from '@/components/Spinner';
import { AppText } from '@/components/text/AppText';
import { type Status, StatusBadge } from '@/components/text/StatusBadge';
import { addCommasToPrice } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { type Tone, tones } from '@/core/theme/tones';
import { FilledHeart, OutlineHeart } from '@/icons/marketplace';
import { BedIcon, DollarInCircleIcon2, OneBuildingIcon, SharpIcon } from '@/icons/property';
import { Facts } from '@/properties/components/Section';
import { useIsMarketSignedIn } from '../data/account';
import { useToggleFavourite } from '../data/favourites';
import { isForSale, MarketUnitStatus, type MarketUnitSummary } from '../data/units';

const statusColors: Record<number, Tone> = {
  [MarketUnitStatus.AVAILABLE]: { ...tones.success, color: KivoColors.kivo_system_success_main },
  [MarketUnitStatus.TAKEN]: tones.secondary,
  [MarketUnitStatus.RESERVED]: tones.warning,
};

const colorsOf = (value?: Status['id']) =>
  statusColors[Number(value)] ?? { backgroundColor: '#EBF0F0', color: KivoColors.kivo_grey_800 };

/** A pill without a word would only puzzle. */
export const UnitStatusBadge = ({ status }: Pick<MarketUnitSummary, 'status'>) =>
  !!status?.description && (
    <StatusBadge status={{ id: status.value, name: status.description }} renderStatusColors={colorsOf} />
  );

type DetailsProps = {
  sqm?: number | string | null;
  price?: number | string | null;
  isForBuy?: boolean;
  bedrooms?: number | null;
  buildingName?: string | null;
};

type PropertyCardProps = DetailsProps &
  Pick<MarketUnitSummary, 'status'> & {
    propertyID: number;
    title?: string | null;
    location?: string;
    imageURL?: string | null;
    isFav?: boolean;
    onFavouriteNotLoggedPress?: () => void;
    /** Follows every press on the heart that was sent. */
    onRefresh?: () => void;
    styleCard?: StyleProp<ViewStyle>;
  };

/** What a card shows of a row. */
export const cardOf = (unit: Omit<MarketUnitSummary, 'id'>) => ({
  title: unit.name,
  status: unit.status,
  imageURL: unit.images?.[0]?.url,
  sqm: unit.unit_size,
  price: unit.market?.amount_before_tax,
  isForBuy: isForSale(unit.market),
  bedrooms: unit.noOfBedrooms,
  buildingName: unit.building?.name,
  isFav: Boolean(unit.is_fav),
});

/** A unit in a list of the marketplace. */
export const PropertyCard = memo(function PropertyCard({ propertyID, ...props }: PropertyCardProps) {
  const { t } = useTranslation('market');
  const navigation = useNavigation();
  const isSignIn = useIsMarketSignedIn();
  const toggle = useToggleFavourite();
  const isFav = toggle.position(props.isFav ?? false);

  const handleOnFavPress = () =>
    isSignIn
      ? toggle.mutate({ property_id: propertyID, to: !isFav, onSettled: props.onRefresh })
      : props.onFavouriteNotLoggedPress?.();
  const heart = isFav ? (
    <FilledHeart {...heartSize} />
  ) : (
    <OutlineHeart {...heartSize} fill={KivoColors.white} />
  );

  return (
    <ShadowView style={props.styleCard}>
      <View style={styles.picture}>
        {props.imageURL ? (
          <AppImageLoading imageURL={props.imageURL} />
        ) : (
          <DefaultNoImage style={styles.square} />
        )}
        <View style={styles.status}>
          <UnitStatusBadge status={props.status} />
        </View>
        <Pressable
          role="switch"
          aria-label={[t('favourite'), props.title].filter(Boolean).join(', ')}
          aria-checked={isFav}
          hitSlop={6}
          onPress={handleOnFavPress}
          style={styles.heart}
        >
          {toggle.isPending ? <Spinner color={KivoColors.white} /> : heart}
        </Pressable>
      </View>
      <View style={styles.texts}>
        <View style={styles.title}>
          <AppText role="heading" variation="h5">
            {props.title}
          </AppText>
          {!!props.location && <AppText variation="smallText">{props.location}</AppText>}
        </View>
        <PropertyCardDetailsContent {...props} />
        <MainButton
          variation="textBordered"
          title={t('viewDetails')}
          onPress={() => navigation.navigate('PropertyDetailsScreen', { id: propertyID })}
          styleButton={styles.button}
        />
      </View>
    </ShadowView>
  );
});

function PropertyCardDetailsContent({ sqm, price, isForBuy, bedrooms, buildingName }: DetailsProps) {
  const { t } = useTranslation('market');
  const facts = [
    { icon: <SharpIcon />, label: t('unitSize'), value: sqm && `${sqm} ${t('sqm')}` },
    {
      icon: <DollarInCircleIcon2 />,
      label: t(isForBuy ? 'salesPrice' : 'unitRentalPrice'),
      value: price && addCommasToPrice(price, t('sarAbbr')),
    },
    {
      icon: <OneBuildingIcon width={18} height={18} fill={KivoColors.kivo_secondary_dark} />,
      label: t('buildingName'),
      value: buildingName,
    },
    { icon: <BedIcon />, label: t('numberOfBedrooms'), value: bedrooms },
  ];
  return <Facts facts={facts.filter(({ value }) => value)} />;
}

const heartSize = { width: 22, height: 22 };

const styles = StyleSheet.create({
  picture: {
    aspectRatio: 16 / 9,
    overflow: 'hidden',
    borderTopStartRadius: rS(12),
    borderTopEndRadius: rS(12),
    backgroundColor: KivoColors.kivo_grey_100,
  },
  square: { borderRadius: 0 },
  status: { position: 'absolute', top: 12, start: 12 },
  heart: {
    position: 'absolute',
    top: 10,
    end: 12,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    // A white heart must stand out on a white wall too.
    backgroundColor: 'rgba(0, 0, 0, 0.36)',
  },
  button: { marginTop: rV(18) },
  texts: { padding: rS(16) },
  title: { gap: 4, marginBottom: rV(14) },
});
