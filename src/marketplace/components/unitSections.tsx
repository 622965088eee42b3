import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { LocationCard } from '@/components/map/LocationMap';
import { AppText } from '@/components/text/AppText';
import { addCommasToPrice } from '@/core/format';
import { renderNameRTL } from '@/core/named';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { type MapPosition, openMapBy } from '@/data/position';
import { LocationIcon } from '@/icons/property';
import { RemoteIcon } from '@/properties/components/Amenities';
import { Facts, Section } from '@/properties/components/Section';
import type { UnitAmenity, UnitPart } from '@/properties/data/unitDetails';
import type { MarketUnitDetails } from '../data/units';
import { IconLine } from './IconLine';
import { UnitStatusBadge } from './PropertyCard';

type PropertyDetailsTextProps = Pick<MarketUnitDetails, 'status'> & {
  title?: string | null;
  location: string;
};

export const PropertyDetailsText = ({ title, location, status }: PropertyDetailsTextProps) => (
  <View style={styles.caption}>
    <View style={styles.column}>
      <AppText role="heading" variation="h4">
        {title}
      </AppText>
      <IconLine
        icon={<LocationIcon width={12} height={12} fill={KivoColors.kivo_primary_main} />}
        text={location}
      />
    </View>
    <UnitStatusBadge status={status} />
  </View>
);

type PropertyStatusCardProps = { isBuy: boolean; salesPrice?: number | null; bookingPrice?: number | null };

/** The price, for rent too, and the deposit. */
export function PropertyStatusCard({ isBuy, salesPrice, bookingPrice }: PropertyStatusCardProps) {
  const { t } = useTranslation('market');
  const price = (label: string, amount?: number | null, note?: string) => (
    <View style={styles.column}>
      <AppText variation="smallText">{label}</AppText>
      <AppText variation="h5">{addCommasToPrice(amount, t('sarAbbr'))}</AppText>
      {note && <AppText variation="caption">{note}</AppText>}
    </View>
  );
  return (
    <View style={styles.prices}>
      <AppText role="heading" variation="mediumButton_black">
        {t('prices')}
      </AppText>
      <View style={styles.columns}>
        {price(t(isBuy ? 'salesPrice' : 'rentalPrice'), salesPrice, t('ExclusiveOfFees'))}
        {price(t('bookingDeposit'), bookingPrice)}
      </View>
    </View>
  );
}

type PartsCardProps = { title: string; parts?: UnitPart[] | null; icon: ReactNode; measure?: string };

/** The unit's areas, or its further rooms. */
export const PartsCard = ({ title, parts, icon, measure = '' }: PartsCardProps) =>
  !!parts?.length && (
    <Section title={title}>
      <Facts
        facts={parts.map(({ value, ...names }) => ({
          icon,
          label: renderNameRTL(names),
          value: value == null ? null : `${value} ${measure.trim()}`,
        }))}
      />
    </Section>
  );

const SHORT_GRID = 8;

export function FeaturesAndAmenitiesSection({
  featuresAndAmenitiesList: all,
}: {
  featuresAndAmenitiesList?: UnitAmenity[] | null;
}) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  if (!Array.isArray(all) || all.length === 0) return null;

  const toggle = () => {
    LayoutAnimation.easeInEaseOut();
    setIsOpen(!isOpen);
  };
  return (
    <View style={styles.amenities}>
      <AppText role="heading" variation="h5">
        {t('featureAmenitites', { ns: 'market' })}
      </AppText>
      <View style={styles.grid}>
        {(isOpen ? all : all.slice(0, SHORT_GRID)).map(({ name, icon }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: amenities may come without ids, and no tile keeps a state
          <View key={index} style={styles.cell}>
            <View style={styles.tile}>
              <RemoteIcon url={icon} size={20} />
              <AppText variation="caption" style={styles.tileName}>
                {name}
              </AppText>
            </View>
          </View>
        ))}
      </View>
      {all.length > SHORT_GRID && (
        <MainButton
          variation="textBordered"
          title={t(isOpen ? 'dashboard.ownerFlow.showLess' : 'dashboard.ownerFlow.showMore')}
          onPress={toggle}
        />
      )}
    </View>
  );
}

const mapLinks = (point: string) => ({
  ios: [`comgooglemaps://?q=${point}`, `maps://0,0?q=Custom%20Label@${point}`],
  android: [`geo:0,0?q=${point}(Custom%20Label)`],
});

type LocationMapProps = {
  position: MarketUnitDetails['map'];
  title?: string;
  buttonGroup?: 'both' | 'directions' | 'none';
};

/** Unlike the kit's card, it needs no more of a position than its two coordinates. */
export function LocationMap({ position, title, buttonGroup }: LocationMapProps) {
  const { t } = useTranslation('market');
  if (!position?.latitude || !position.longitude) return null;
  const place = {
    ...position,
    latitude: Number(position.latitude),
    longitude: Number(position.longitude),
    latitudeDelta: 0.01,
    longitudeDelta: 0.01,
  } as MapPosition;
  return (
    <LocationCard
      position={place}
      title={title ?? t('location')}
      buttonGroup={buttonGroup}
      directions={{ title: t('viewOnMap'), onPress: () => openMapBy(mapLinks, place) }}
    />
  );
}

const styles = StyleSheet.create({
  caption: { flexDirection: 'row', alignItems: 'center', gap: rS(12), marginVertical: rV(20) },
  columns: { flexDirection: 'row', gap: rS(12) },
  column: { flex: 1, gap: 4 },
  prices: {
    gap: rV(12),
    padding: rS(17),
    marginBottom: rV(20),
    borderRadius: rS(12),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  amenities: { gap: rV(12), marginBottom: rV(20) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10, marginHorizontal: -5 },
  cell: { width: '25%', paddingHorizontal: 5 },
  tile: {
    flexGrow: 1,
    minHeight: rS(70),
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    padding: 4,
    borderRadius: rS(8),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  tileName: { alignSelf: 'center', textAlign: 'center', color: KivoColors.black },
});
