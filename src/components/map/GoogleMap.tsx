/*
 * Lets the user choose a position and hands it to the route that asked for it. A place comes from
 * moving the map, from the search field or from the device's location, and all three go through
 * `choose` of useMapPosition. The position that hook returns is drawn as the marker and the
 * address, and is what gets confirmed. Searching and locating take time, so each change of place
 * gets a number, and an answer counts only while its number is the newest.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { UpdateAppContent } from '@/components/alerts/UpdateAppContent';
import { AppButton } from '@/components/buttons/AppButton';
import { Header } from '@/components/frame/Header';
import { Spinner } from '@/components/Spinner';
import { AppText } from '@/components/text/AppText';
import { useReturnToOpener } from '@/components/useReturnToOpener';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { theme } from '@/core/theme/theme';
import { isMapPosition, type MapPosition } from '@/data/position';
import { updatePropertyLocation } from '@/data/unitRequests';
import { openLocationSettings, type Point, readPosition } from '@/device/geolocation';
import { type MapHandle, MapView } from '@/device/MapView';
import { CenterLocationIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';
import { InputAutocomplete } from './InputAutocomplete';
import { defaultSpans, useMapPosition, withSpans } from './useMapPosition';

type PickerParams = {
  /** The route that gets the position. */
  prevScreenName: string;
  /**
   * May be incomplete. It is used as the starting place only if isMapPosition accepts it.
   */
  location?: Partial<MapPosition> | null;
  /** Also keeps the position with the unit that `prevScreenState` names. */
  updateUnitLocation?: boolean;
  /** What the caller wants back beside the position. */
  prevScreenState?: { data?: { model_id?: number | string } } & Record<string, unknown>;
  /**
   * Handed back as it came, null included; only undefined is left out.
   */
  dataFromRequest?: unknown;
  /**
   * Both ids are handed back only if they are numbers other than 0: '12' goes back as the string
   * it was, while 0 and 'abc' are dropped. They are spread last, so they win over keys of the same
   * name in prevScreenState, which in turn wins over `position` and `dataFromRequest`.
   */
  subCategoryID?: number | string;
  mainCategoryID?: number | string;
};

/**
 * Merges the route into React Navigation's global list, so that its name and parameters are
 * type-checked wherever that list is used.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      GoogleMap: PickerParams;
    }
  }
}

/** What the caller finds in its parameters. */
const handedBack = (
  position: MapPosition,
  { dataFromRequest, prevScreenState, subCategoryID, mainCategoryID }: PickerParams,
) => ({
  position,
  ...(dataFromRequest !== undefined && { dataFromRequest }),
  ...prevScreenState,
  ...(Number(subCategoryID) && { subCategoryID }),
  ...(Number(mainCategoryID) && { mainCategoryID }),
});

/** A map on which a place is chosen: the one in its middle. */
export default function GoogleMap({ route, navigation }: ScreenProps<'GoogleMap'>) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const returnToOpener = useReturnToOpener();
  const { prevScreenName, location, updateUnitLocation, prevScreenState } = route.params;
  // Undefined when the caller gave no whole position, which is also what makes the screen look for
  // the device's location at the start.
  const stored = isMapPosition(location) ? withSpans(location) : undefined;
  const { region, position, hasNoAddress, askAgain, choose, onMoveStart } = useMapPosition(stored);
  const map = useRef<MapHandle>(null);
  // A ref and not state: a new number needs no redraw, and checks made in earlier renders must
  // read the current value.
  const moves = useRef(0);
  const [isLocating, setIsLocating] = useState(false);
  const [isLocationOff, setIsLocationOff] = useState(false);

  /** Whoever has chosen another place meanwhile is not taken away from it. */
  function beginMove() {
    // If locating takes number 1 and the user then drags the map, the count becomes 2, and the
    // check made for 1 answers false from then on.
    moves.current += 1;
    const move = moves.current;
    return () => moves.current === move;
  }

  // `isWanted` tells a press on the button from the attempt at the start. A refusal or failure is
  // told only after a press, but switched-off location services open the alert in both cases.
  async function getCurrentLocation(isWanted: boolean) {
    setIsLocating(true);
    // Numbered before the wait, so that whatever the user does during it makes this answer stale.
    const isLatest = beginMove();
    const found = await readPosition({
      title: t('locationPermission'),
      message: t('myAppNeedsAccessToYourLocation'),
      buttonNeutral: t('askMeLater'),
      buttonNegative: t('common.cancel'),
      buttonPositive: t('common.ok'),
    });
    // Comes before the check below, or the button would stay disabled with its spinner once
    // another place had been chosen.
    setIsLocating(false);
    if (!isLatest()) return;
    // An object is a found point, and gets the default spans because the map is to show a region.
    // Any other answer is a reason for having none.
    const surroundings = typeof found === 'object' ? { ...found, ...defaultSpans } : undefined;
    choose(surroundings);
    if (surroundings) map.current?.showRegion(surroundings);
    else if (found === 'off') setIsLocationOff(true);
    else if (isWanted) {
      const reason = found === 'refused' ? 'GoogleMap.refused' : 'common.tryAgainError';
      AlertHelper.showError(t('locationPermission'), t(reason));
    }
  }

  // An effect event reads the current `stored` and function without making them dependencies, so
  // the effect below can keep its empty list and not locate again on later renders.
  const startHere = useEffectEvent(() => {
    if (!stored) void getCurrentLocation(false);
  });
  useEffect(() => startHere(), []);

  /** There is no place to confirm until the new one is known. */
  function leavePlace() {
    // Used both for dragging the map and for pressing a suggestion. Locating calls beginMove
    // alone, so the present position stays until there is an answer.
    onMoveStart();
    return beginMove();
  }

  function onPlaceSelected(place?: Point) {
    // Without a place, `choose` still runs, to end the move begun by the press, and the map stays
    // where it is.
    choose(place);
    if (place) map.current?.moveTo(place);
  }

  function onConfirmLocation() {
    // A second press while the picker is leaving would take the form away too.
    if (!navigation.isFocused()) return;
    // Having coordinates is not enough: without an address, or with an empty one, nothing is
    // handed back.
    if (!position?.formattedAddress) return AlertHelper.showMessage('error', t('selectLocation'));
    const unit = prevScreenState?.data?.model_id;
    // Its failure is told where it happens; the caller has the position all the same.
    if (updateUnitLocation && unit) updatePropertyLocation(unit, position).catch(() => {});
    // Doesn't wait for the update above, so a slow or failed save doesn't keep the user here.
    returnToOpener(prevScreenName, handedBack(position, route.params));
  }

  // The map fills the screen behind the head and the foot. When it comes to rest, its middle goes
  // to `choose`, which is how dragging selects a place.
  return (
    <View style={styles.screen}>
      <MapView
        ref={map}
        initialRegion={region}
        marker={position}
        onMoveStart={leavePlace}
        onRest={({ latitude, longitude }) => choose({ latitude, longitude })}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.head}>
        <Header name={t('GoogleMap.title')} navigation={navigation} />
        <InputAutocomplete beginMove={leavePlace} onPlaceSelected={onPlaceSelected} />
      </View>
      <View style={[styles.foot, { paddingBottom: bottom + 10 }]}>
        <View style={styles.place}>
          <Image source={IMAGES.mapPin} style={styles.pin} />
          <View style={styles.address}>
            <AppText variation="smallText">{t('propertyDetails.location')}</AppText>
            <AppText variation="mediumButton_black" numberOfLines={2}>
              {position?.formattedAddress || t(hasNoAddress ? 'GoogleMap.noAddress' : 'selectLocation')}
            </AppText>
            {hasNoAddress && (
              <AppText role="button" variation="smallButton" onPress={() => askAgain()}>
                {t('notEnabledButtonTitle')}
              </AppText>
            )}
          </View>
          <Pressable
            role="button"
            aria-label={t('GoogleMap.location')}
            disabled={isLocating}
            onPress={() => getCurrentLocation(true)}
            style={styles.locate}
          >
            {isLocating ? <Spinner /> : <CenterLocationIcon />}
          </Pressable>
        </View>
        <AppButton
          title={t('confirmLocation')}
          onPress={onConfirmLocation}
          Bcolor={theme.primaryColor}
          Tcolor={theme.whiteColor}
          fontWeight="700"
          rounded={8}
        />
      </View>
      <CustomAlert visible={isLocationOff} onClosePress={() => setIsLocationOff(false)}>
        <UpdateAppContent
          icon={false}
          title={t('GoogleMap.location')}
          subtitle={t('turnOnLocation')}
          buttonText={t('common.ok')}
          onButtonPress={() => {
            // Closed before leaving for the settings, so that the alert isn't still open when the
            // user comes back.
            setIsLocationOff(false);
            void openLocationSettings();
          }}
        />
      </CustomAlert>
    </View>
  );
}

/**
 * The map is positioned absolutely and takes no room in the layout, so space-between pushes the
 * head to the top and the foot to the bottom.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'space-between' },
  head: { minHeight: 118, paddingBottom: 10, backgroundColor: KivoColors.white },
  foot: { minHeight: 170, justifyContent: 'center', paddingTop: 12, backgroundColor: KivoColors.white },
  place: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 20 },
  pin: { width: 24, height: 24, resizeMode: 'contain' },
  address: { flex: 1 },
  locate: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.kivo_grey_100,
  },
});
