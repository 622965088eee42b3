import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type NativeScrollEvent, StyleSheet, View } from 'react-native';
import { Switch } from '@/components/buttons/Switch';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { SearchInput } from '@/components/inputs/SearchInput';
import { NextPage, NoRows } from '@/components/lists/EndlessList';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { BannerSlider } from '@/components/media/BannerSlider';
import { ImageSlider } from '@/components/media/ImageSlider';
import { shareCommunity } from '@/components/media/shareLinks';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { gutter, HP, rV } from '@/core/theme/scale';
import { dragHidesKeyboard } from '@/device/dragHidesKeyboard';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { FeaturesAndAmenitiesView } from '@/properties/components/Amenities';
import { askToSignIn } from '../components/askToSignIn';
import { CommunityUnitSharedCaption } from '../components/CommunityUnitSharedCaption';
import { UnitFilterModal } from '../components/DashboardFilterContent';
import { cardOf, PropertyCard } from '../components/PropertyCard';
import { PropertyDescriptionText, ShareButton } from '../components/pageParts';
import { RegisterYourInterestAlert } from '../components/RegisterYourInterestAlert';
import { useIsMarketSignedIn } from '../data/account';
import {
  locationGenerator,
  useCommunityDetailsData,
  useRegisterCommunityInterest,
} from '../data/communities';
import { noUnitFilter } from '../data/filters';
import { usePropertiesListData } from '../data/units';

/** A community, and under it the units that it has on offer. */
export default function CommunityDetailsScreen({ route }: ScreenProps<'CommunityDetailsScreen'>) {
  const { t } = useTranslation();
  const id = route.params.propertyID;
  return (
    <SafeView>
      <MainHeader
        title={t('communityDetails')}
        rightCont={<ShareButton onPress={() => shareCommunity(id)} />}
      />
      <Community id={id} />
    </SafeView>
  );
}

const isAtEnd = ({ layoutMeasurement, contentOffset, contentSize }: NativeScrollEvent) =>
  layoutMeasurement.height + contentOffset.y >= contentSize.height - 50;

function Community({ id }: { id: number }) {
  const { t } = useTranslation('market');
  const [search, setSearch] = useState('');
  const [isAvailable, setIsAvailable] = useState(false);
  const [filter, setFilter] = useState(noUnitFilter);
  const [isFilterOpen, setIsFilterOpen] = useState(false);

  const isNarrowed = search !== '' || isAvailable || JSON.stringify(filter) !== JSON.stringify(noUnitFilter);

  const details = useCommunityDetailsData(id);
  const units = usePropertiesListData({ communityID: id, search, isAvailable, filter });
  const { refetch } = units;
  useEffect(() => {
    if (!isFilterOpen) void refetch({ cancelRefetch: false });
  }, [isFilterOpen, refetch]);

  if (details.isLoading) return <Loader isLoading />;
  return (
    <>
      <KeyboardScrollView
        bottomOffset={HP(30)}
        keyboardShouldPersistTaps="handled"
        {...dragHidesKeyboard}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => isAtEnd(nativeEvent) && units.loadMore()}
      >
        <About id={id} details={details} />
        <View style={styles.units}>
          <AppText role="heading" variation="h5">
            {t('exploreUnits')}
          </AppText>
          <SearchInput
            hasFilter
            hasPadding={false}
            value={search}
            onChangeText={setSearch}
            onFilterPress={() => setIsFilterOpen(true)}
          />
          <View style={styles.switchRow}>
            <AppText variation="mediumText">{t('showAvailableUnitsOnly')}</AppText>
            <Switch
              aria-label={t('showAvailableUnitsOnly')}
              isEnabled={isAvailable}
              toggleSwitch={setIsAvailable}
            />
          </View>
          {units.data?.map(unit => (
            <PropertyCard
              key={unit.id}
              {...cardOf(unit)}
              propertyID={unit.id}
              onFavouriteNotLoggedPress={askToSignIn}
            />
          ))}
          {!units.data?.length && <NoRows list={units} empty={{ type: 'result' }} isNarrowed={isNarrowed} />}
          <NextPage list={units} />
        </View>
      </KeyboardScrollView>
      <UnitFilterModal
        visible={isFilterOpen}
        defaultData={filter}
        setFilterResult={setFilter}
        onRequestClose={() => setIsFilterOpen(false)}
      />
    </>
  );
}

function About({ id, details }: { id: number; details: ReturnType<typeof useCommunityDetailsData> }) {
  const { t } = useTranslation('market');
  const isSignIn = useIsMarketSignedIn();
  const [isViewerOpen, setIsViewerOpen] = useState(false);
  const [isAsked, setIsAsked] = useState(false);
  // Not in the question: asked again, it still knows of what is under way.
  const register = useRegisterCommunityInterest(id);
  const community = details.data;
  const images = community?.images ?? [];

  return (
    <>
      <BannerSlider
        bannerData={images}
        onImagePress={images.length > 0 ? () => setIsViewerOpen(true) : undefined}
      />
      <View style={styles.about}>
        {community ? (
          <CommunityUnitSharedCaption
            propertyName={community.name}
            PropertyLocation={locationGenerator(community.district, community.city)}
            numberOfUnits={community.no_listed_unit}
            coordinates={community.map}
            disableFav={Boolean(community.is_fav)}
            onFavoritePress={isSignIn ? () => setIsAsked(true) : askToSignIn}
          />
        ) : (
          <LoadFailedLine onRetry={details.refetch} />
        )}
        <PropertyDescriptionText isCommunity description={community?.description} />
        <FeaturesAndAmenitiesView
          title={t('communityFeaturesAmenities')}
          featuresAndAmenitiesData={community?.amenities}
        />
      </View>
      <ImageSlider media={images} isModalVisible={isViewerOpen} setIsModalVisible={setIsViewerOpen} />
      {isAsked && <RegisterYourInterestAlert register={register} onRequestClose={() => setIsAsked(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  about: { paddingHorizontal: gutter },
  // The search field stays under the finger when few units are left.
  units: { minHeight: HP(70), gap: rV(16), paddingHorizontal: gutter, paddingBottom: rV(60) },
  switchRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
