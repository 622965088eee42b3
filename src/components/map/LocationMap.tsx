/*
 * Shows a position as a card with a still map, the district and address, and buttons for sharing
 * and directions. LocationMap is the entrance for unchecked data: it draws nothing unless the
 * position is whole, and fills in the spans before LocationCard gets it. LocationCard relies on
 * that and can be used directly by whoever already has a full position. The region for the map
 * comes from a hook that changes it after a short delay, and reaches the map only if the caller
 * asks for it to follow.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton, type MainButtonProps } from '@/components/buttons/MainButton';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { AppText } from '@/components/text/AppText';
import { AlertHelper } from '@/core/alerts';
import type { FromServer } from '@/core/records';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { isMapPosition, type MapPosition, mapsLinkOf, openMap } from '@/data/position';
import { MapView, type Region } from '@/device/MapView';
import { share } from '@/device/share';
import { ShareIcon } from '@/icons/general';
import { LocationIcon } from '@/icons/property';
import { withSpans } from './useMapPosition';

type LocationMapProps = {
  /** Anything less than a whole position shows nothing. */
  position?: FromServer<MapPosition> | string | null;
  /**
   * 'directions' leaves out sharing, and 'none' removes the whole row with its border. There is no
   * choice for sharing alone.
   */
  buttonGroup?: 'both' | 'directions' | 'none';
  /**
   * An empty title counts as none and gives way to the translated one.
   */
  title?: string;
  /** The map follows the position. */
  shouldRerender?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Where something is: a still map, its address, and the ways to share it and to go there. */
export const LocationMap = ({ position, ...props }: LocationMapProps) =>
  isMapPosition(position) ? <LocationCard {...props} position={withSpans(position)} /> : null;

async function onShareClick(position: MapPosition) {
  const message = position.formattedAddress ?? '';
  // A stored link is preferred; one is made from the position only when it is null or undefined.
  const url = position.mapsLink ?? mapsLinkOf(position);
  try {
    await share({ title: 'Location', message, url });
  } catch (error) {
    // A rejection may carry something other than an Error, which is then shown as a string. Caught
    // here because the button's handler doesn't wait for the promise.
    AlertHelper.showError(error instanceof Error ? error.message : String(error));
  }
}

type LocationCardProps = LocationMapProps & {
  /**
   * Narrows the optional, unchecked position of LocationMapProps to one that is present and whole.
   */
  position: MapPosition;
  /** Laid over the button that leads there. */
  directions?: MainButtonProps;
};

export function LocationCard({
  position,
  buttonGroup = 'both',
  title,
  shouldRerender = false,
  directions,
  style,
}: LocationCardProps) {
  const { t } = useTranslation();
  // Called even when the map doesn't follow, as hooks can't depend on a condition. Its result is
  // then left unused, and the map keeps its initial region.
  const region = useSettledRegion(position);
  const none = t('na');
  // `directions` is spread last on its button, so a title, handler or style in it replaces the one
  // set here. It has no effect when the buttons are hidden.
  return (
    <CardWithShadow style={style}>
      <AppText role="heading" variation="label">
        {title || t('LocationMapComponent.title')}
      </AppText>
      <MapView
        isStill
        initialRegion={position}
        region={shouldRerender ? region : undefined}
        marker={position}
        style={styles.map}
      />
      <View style={styles.place}>
        <LocationIcon />
        <View style={styles.texts}>
          <AppText variation="mediumButton_black">{position.districtName || none}</AppText>
          <AppText variation="smallText">{position.formattedAddress || none}</AppText>
        </View>
      </View>
      {buttonGroup !== 'none' && (
        <View style={styles.buttons}>
          {buttonGroup !== 'directions' && (
            <MainButton
              title={t('LocationMapComponent.share')}
              buttonIcon={<ShareIcon />}
              onPress={() => onShareClick(position)}
              styleButton={styles.button}
              styleTitle={styles.buttonTitle}
            />
          )}
          <MainButton
            title={t('LocationMapComponent.getDirections')}
            onPress={() => openMap(position)}
            styleButton={[styles.button, styles.tinted]}
            styleTitle={styles.buttonTitle}
            {...directions}
          />
        </View>
      )}
    </CardWithShadow>
  );
}

/** The map first shows the stored spans, and a moment later the near surroundings. */
function useSettledRegion({ latitude, longitude, latitudeDelta, longitudeDelta }: Region) {
  // Copies the four numbers only, so the address and other fields of the position don't end up in
  // the region.
  const [region, setRegion] = useState({ latitude, longitude, latitudeDelta, longitudeDelta });
  // Depends on the coordinates alone: the near region has spans of its own, so a change of the
  // stored ones needn't start it again. After a change of place, the old region is returned until
  // the timer fires.
  useEffect(() => {
    const near = { latitude, longitude, latitudeDelta: 0, longitudeDelta: 0.01 };
    const timer = setTimeout(() => setRegion(near), 300);
    // Two positions within 300 ms move the map once, to the second, and a card that is gone no
    // longer sets state.
    return () => clearTimeout(timer);
  }, [latitude, longitude]);
  return region;
}

/**
 * The hidden overflow clips the map to its rounded corners. The tint adds the two hex digits 10 as
 * alpha, 16 of 255 or about 6 %, which works only while the primary colour is written as # and six
 * digits.
 */
const styles = StyleSheet.create({
  map: {
    width: '100%',
    height: rV(215),
    marginVertical: rV(12),
    borderRadius: rS(8),
    overflow: 'hidden',
    backgroundColor: 'lightgray',
  },
  place: { flexDirection: 'row', alignItems: 'center', gap: rS(10) },
  texts: { flex: 1, gap: rV(2) },
  buttons: {
    flexDirection: 'row',
    gap: rS(12),
    marginTop: rV(12),
    paddingTop: rV(12),
    borderTopWidth: 1,
    borderColor: KivoColors.kivo_grey_100,
  },
  button: { flex: 1, minHeight: 44, borderRadius: rS(8) },
  tinted: { backgroundColor: `${theme.primaryColor}10` },
  buttonTitle: { color: theme.primaryColor },
});
