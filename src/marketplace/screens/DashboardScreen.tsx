import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/buttons/FilterButton';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { openSheet } from '@/components/sheets/SheetModal';
import { AppText } from '@/components/text/AppText';
import { Space } from '@/components/text/Space';
import { useAppDispatch } from '@/core/store/store';
import { gutter, rV } from '@/core/theme/scale';
import { CategoriesSlider } from '../components/CategoriesSlider';
import { MarketExploreFilterSheet, type PlaceFilter } from '../components/MarketExploreFilterSheet';
import { PropertyCardSquare } from '../components/PropertyCardSquare';
import { TabHeader } from '../components/TabHeader';
import { getMarketPlaceAccessToken, useIsMarketSignedIn } from '../data/account';
import { useCommunitiesListData } from '../data/communities';
import { type MarketStatusOption, useCommunityFilters } from '../data/filters';

const FILTER_SHEET = 'FILTER_SHEET';

const anywhere: PlaceFilter = { cityId: null, districts: [] };

/** The company's communities, for anyone to explore. */
export default function DashboardScreen() {
  const { t } = useTranslation('market');
  const dispatch = useAppDispatch();
  const isSignIn = useIsMarketSignedIn();
  const [status, setStatus] = useState<MarketStatusOption>();
  const [place, setPlace] = useState(anywhere);

  const catalogue = useCommunityFilters();
  const communities = useCommunitiesListData({
    status_id: status?.id,
    city_id: place.cityId ?? undefined,
    district_id: place.districts,
  });

  useEffect(() => void dispatch(getMarketPlaceAccessToken()), [dispatch]);

  const handleApplyFilters = (chosen: PlaceFilter) => {
    if (JSON.stringify(chosen) === JSON.stringify(place)) void communities.refetch();
    else setPlace(chosen);
  };

  return (
    <SafeView>
      <TabHeader title={t('explore').trim()} />
      {isSignIn && <Space />}
      <View style={styles.heading}>
        <AppText role="heading" variation="h5" style={styles.title}>
          {t('exploreProperties')}
        </AppText>
        <FilterButton variation="filter" title="common.filter" onPress={() => openSheet(FILTER_SHEET)} />
      </View>
      <CategoriesSlider
        data={catalogue.data?.marketplace_status}
        isLoading={catalogue.isLoading}
        selectedCategory={status}
        onSelectCategory={setStatus}
      />
      <EndlessList
        list={communities}
        isNarrowed
        renderItem={({ item }) => <PropertyCardSquare community={item} />}
      />
      <MarketExploreFilterSheet
        id={FILTER_SHEET}
        onApplyFilters={handleApplyFilters}
        onClearFilters={() => handleApplyFilters(anywhere)}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: gutter,
    marginBottom: rV(10),
  },
  title: { flex: 1 },
});
