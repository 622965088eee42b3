import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loader } from '@/components/lists/Loader';
import { LoadFailed } from '@/components/lists/LoadFailed';
import { NoDataContent } from '@/components/lists/NoDataContent';
import { BannerSlider } from '@/components/media/BannerSlider';
import { ImageSlider } from '@/components/media/ImageSlider';
import { shareUnit } from '@/components/media/shareLinks';
import { KivoDatePicker } from '@/components/pickers/KivoDatePicker';
import { formatWallClock } from '@/core/dates';
import { mapErrors, refusesField } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter } from '@/core/theme/scale';
import { RoomIcon, RulerIcon } from '@/icons/property';
import { FloorPlansSection } from '@/properties/components/FloorPlansSection';
import { SpecificationList } from '@/properties/components/SpecificationList';
import { askToSignIn } from '../components/askToSignIn';
import { PropertyDescriptionText, ShareButton } from '../components/pageParts';
import {
  FeaturesAndAmenitiesSection,
  LocationMap,
  PartsCard,
  PropertyDetailsText,
  PropertyStatusCard,
} from '../components/unitSections';
import { useIsMarketSignedIn } from '../data/account';
import { locationGenerator } from '../data/communities';
import { useToggleFavourite } from '../data/favourites';
import { useMarketUnit } from '../data/unitDetails';
import { isForSale, type MarketUnitDetails, MarketUnitStatus } from '../data/units';
import { generateTimeSlots, getDisabledDays, useMarketPlaceVisitsSettings } from '../data/visitSettings';
import { useScheduleVisit } from '../data/visits';

/** One unit of the marketplace. */
export default function PropertyDetailsScreen({ route }: ScreenProps<'PropertyDetailsScreen'>) {
  const { t } = useTranslation('market');
  const { id, from } = route.params;
  const isSignIn = useIsMarketSignedIn();
  const { data: unit, ...details } = useMarketUnit(id);
  const toggle = useToggleFavourite();

  const isPreview = from === 'PMS';
  const isFav = toggle.position(Boolean(unit?.market?.is_fav));
  const heart = isFav ? 'favouriteFilled' : 'favouriteUnFilled';
  /** The unit has been taken off the marketplace meanwhile. */
  const onError = (failure: unknown) => refusesField(failure, 'rf_unit_id') && details.refetch();
  const toggleFavourite = () => unit && toggle.mutate({ property_id: unit.id, to: !isFav, onError });
  const canBeVisited =
    Number(unit?.status?.value) === MarketUnitStatus.AVAILABLE && unit?.market?.deposit != null;

  const failure = details.isGone ? (
    <NoDataContent
      type="result"
      title={t('unitTakenOff')}
      subTitle={t('unitTakenOffSub')}
      mainContainerStyle={styles.content}
    />
  ) : (
    <LoadFailed onRetry={details.refetch} />
  );

  return (
    <SafeView>
      <MainHeader
        title={t('propertyDetails')}
        rightCont={!details.isGone && <ShareButton onPress={() => shareUnit(id)} />}
        variationRight={isPreview || details.isGone ? 'none' : heart}
        onVariantPress={isSignIn ? toggleFavourite : askToSignIn}
      />
      <Loader isLoading={details.isLoading}>{unit ? <Unit unit={unit} /> : failure}</Loader>
      {unit && canBeVisited && !isPreview && <ScheduleVisit unitID={unit.id} onError={onError} />}
    </SafeView>
  );
}

function Unit({ unit }: { unit: MarketUnitDetails }) {
  const { t } = useTranslation();
  const [arePicturesOpen, setArePicturesOpen] = useState(false);
  const [arePlansOpen, setArePlansOpen] = useState(false);
  const { market } = unit;
  const images = unit.images ?? [];

  return (
    <ScrollableView customBottomPadding={40}>
      <BannerSlider
        bannerData={images}
        inActiveDotColor={KivoColors.kivo_primary_20}
        hasZoom={images.length > 0}
        onZoomPress={() => setArePicturesOpen(true)}
      />
      <View style={styles.content}>
        <PropertyDetailsText
          title={unit.name}
          location={locationGenerator(unit.district, unit.city)}
          status={unit.status}
        />
        <PropertyDescriptionText description={unit.description ?? market?.info} />
        <PropertyStatusCard
          isBuy={isForSale(market)}
          salesPrice={market?.amount_before_tax}
          bookingPrice={market?.deposit}
        />
        {!!unit.specifications?.length && (
          <SpecificationList
            specifications={unit.specifications}
            buildingName={unit.building?.name}
            yearBuilt={unit.year_built}
          />
        )}
        <PartsCard
          title={t('additionalUnitAreas')}
          parts={unit.areas}
          icon={<RulerIcon />}
          measure={t('sqm')}
        />
        <PartsCard title={t('additionalRooms')} parts={unit.rooms} icon={<RoomIcon />} />
        <FeaturesAndAmenitiesSection featuresAndAmenitiesList={unit.amenitiesFeatures} />
        <FloorPlansSection data={market?.floor_plans} onPress={() => setArePlansOpen(true)} />
        <LocationMap
          title={t('unitLocation', { ns: 'market' })}
          position={unit.map}
          buttonGroup="directions"
        />
      </View>
      <ImageSlider media={images} isModalVisible={arePicturesOpen} setIsModalVisible={setArePicturesOpen} />
      <ImageSlider
        media={market?.floor_plans ?? []}
        isModalVisible={arePlansOpen}
        setIsModalVisible={setArePlansOpen}
      />
    </ScrollableView>
  );
}

type ScheduleVisitProps = { unitID: number; onError: (failure: unknown) => void };

function ScheduleVisit({ unitID, onError }: ScheduleVisitProps) {
  const { t } = useTranslation('market');
  const isSignIn = useIsMarketSignedIn();
  const user_id = useAppSelector(state => state.authSlice.userData.user_id);
  const [isOpen, setIsOpen] = useState(false);
  const hours = useMarketPlaceVisitsSettings({ enabled: isSignIn });
  const schedule = useScheduleVisit();

  // Without the visiting hours every day would be closed, and nobody would know why.
  const areKnown = hours.data !== undefined;
  const [isWaiting, setIsWaiting] = useState(false);
  const open = async () => {
    if (areKnown) return setIsOpen(true);
    setIsWaiting(true);
    await hours.refetch({ throwOnError: true, cancelRefetch: false }).then(() => setIsOpen(true), mapErrors);
    setIsWaiting(false);
  };

  const send = (moment: string) =>
    schedule.mutate({
      rf_unit_id: unitID,
      day: formatWallClock(moment, 'YYYY-MM-DD', 'en'),
      time: formatWallClock(moment, 'HH:mm:ss', 'en'),
      user_id,
      onError,
    });

  return (
    <>
      <MainBottomButton
        title={t('scheduleAVisit')}
        mainButtonLoading={schedule.isPending || isWaiting}
        onPress={isSignIn ? open : askToSignIn}
      />
      <KivoDatePicker
        show={isOpen}
        setShow={setIsOpen}
        hasTime
        disabledDaysIndexes={getDisabledDays(hours.data?.days)}
        generatedTimeSlots={generateTimeSlots(hours.data)}
        customHeaderTitle={t('scheduleAVisit')}
        customTimeTitle={t('availableTime')}
        onConfirm={send}
      />
    </>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: gutter } });
