import allPicture from '@assets/images/categoryAll.webp';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Plus } from '@/components/buttons/Plus';
import { SelectedButton } from '@/components/buttons/SelectedButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { RenderList } from '@/components/lists/RenderList';
import { Spinner } from '@/components/Spinner';
import { AppText } from '@/components/text/AppText';
import { useRefetchOnFocus } from '@/core/lists';
import { renderNameRTL } from '@/core/named';
import type { ScreenProps } from '@/core/navigation';
import { useAbility } from '@/core/permissions';
import { gutter, rS } from '@/core/theme/scale';
import { OfferCard } from '../components/OfferCard';
import { useOfferCategories } from '../data/categories';
import { totalRedemptionsOf, useOffersListData } from '../data/offers';

type Chip = { id: number | null; name: string; image?: string | number | null };

/** The offers by category. */
export default function Offers({ route, navigation }: ScreenProps<'Offers' | 'OffersTab'>) {
  const { t } = useTranslation();
  const mayCreate = useAbility().can('CREATE', 'offers');

  const all: Chip = { id: null, name: t('common.All'), image: allPicture };
  const categories = useOfferCategories({ readsAnew: true }).data.map(
    ({ id, name, image, ...names }): Chip => ({
      id,
      name: renderNameRTL(names) || name || '',
      image,
    }),
  );
  const [selectedCategory, select] = useState(all);

  const list = useOffersListData({ categoryID: selectedCategory.id });
  useRefetchOnFocus(list.refetch);

  const add = () => {
    // The new offer may be of another category.
    select(all);
    navigation.navigate('CreateOffer');
  };

  return (
    <SafeView>
      <Header
        name={t('offers.header2')}
        navigation={navigation}
        tabs={route.name === 'OffersTab'}
        hasWhatsupIcon
      />
      <RenderList
        horizontal
        data={[all, ...categories]}
        keyExtractor={({ id }) => String(id)}
        customContentContainerStyle={styles.chips}
        renderItem={({ item }) => (
          <SelectedButton
            title={item.name}
            icon={item.image}
            selectedProp={item.id === selectedCategory.id}
            onPress={() => select(item)}
          />
        )}
      />
      {!list.isLoadingError && (
        <View style={styles.totals}>
          <AppText variation="mediumText">{`${t('offers.total')} ${list.data ? list.totalNumber : t('na')}`}</AppText>
          {mayCreate && (
            <AppText variation="mediumText">{`${t('totalRedemption')}: ${list.data ? totalRedemptionsOf(list.data) : t('na')}`}</AppText>
          )}
        </View>
      )}
      <View style={styles.list}>
        <EndlessList
          list={list}
          empty={{ type: 'serviceProviderOffers', title: t('offers.emptyOffers'), subTitle: '' }}
          renderItem={({ item }) => (
            <OfferCard
              {...item}
              onViewPress={() =>
                navigation.navigate('OfferDetails', {
                  id: item.id,
                  selectedCategory,
                  serviceProviderStatus: item.service_provider_status,
                })
              }
            />
          )}
        />
        {list.isRefetching && <Spinner style={styles.spinner} />}
      </View>
      {mayCreate && <Plus onPress={add} />}
    </SafeView>
  );
}

const styles = StyleSheet.create({
  chips: { gap: rS(8) },
  totals: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: gutter,
    marginTop: 4,
    paddingHorizontal: gutter,
  },
  list: { flex: 1 },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
