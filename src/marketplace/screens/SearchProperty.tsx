import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, type TextInput } from 'react-native';
import { useSearchText } from '@/components/forms/useSearchText';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { SearchInput } from '@/components/inputs/SearchInput';
import { EndlessList } from '@/components/lists/EndlessList';
import { TotalLine } from '@/components/lists/TotalLine';
import type { ScreenProps } from '@/core/navigation';
import { askToSignIn } from '../components/askToSignIn';
import { UnitFilterModal } from '../components/DashboardFilterContent';
import { PropertyCard } from '../components/PropertyCard';
import { locationGenerator } from '../data/communities';
import { noUnitFilter, type Range } from '../data/filters';
import { useUnitSearch } from '../data/search';
import { isForSale, type MarketUnitSummary } from '../data/units';

const pairOf = ({ min, max }: Range) => [min || undefined, max || undefined];

/** Units of all communities, by a text and by filters. */
export default function SearchProperty({ route: { params } }: ScreenProps<'SearchPropertyScreen'>) {
  const { t } = useTranslation('market');
  const input = useRef<TextInput>(null);
  const [tab, setTab] = useState(params?.searchTab ?? 'buy');
  const { text, setText, search } = useSearchText(1000);
  const [form, setForm] = useState(noUnitFilter);
  const [isFilterOpen, setIsFilterOpen] = useState(false);

  const units = useUnitSearch({
    cities: params?.filter?.location,
    neighbourhoods: params?.filter?.neighbourhoods,
    sort: params?.filter?.sort,
    is_buy: tab,
    query: search,
    budget: pairOf(form.priceRange),
    area: pairOf(form.unitArea),
    numberOfBedrooms: form.numberOfBedrooms,
    propertyType: form.unitType,
    petFriendly: 0,
  });

  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus(), 100);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (search) Keyboard.dismiss();
  }, [search]);

  return (
    <SafeView>
      <MainHeader title={t('searchProperty')} />
      <SearchInput
        hasBuyRent
        selectedTab={tab}
        setTab={setTab}
        hasFilter
        onFilterPress={() => setIsFilterOpen(true)}
        inputRef={input}
        value={text}
        onChangeText={setText}
      />
      {units.total !== undefined && <TotalLine text={`${t('totalProperties')}: ${units.total}`} />}
      <EndlessList list={units} isNarrowed renderItem={({ item }) => <Found unit={item} />} />
      <UnitFilterModal
        visible={isFilterOpen}
        defaultData={form}
        setFilterResult={setForm}
        onRequestClose={() => setIsFilterOpen(false)}
      />
    </SafeView>
  );
}

function Found({ unit }: { unit: MarketUnitSummary }) {
  const isForBuy = isForSale(unit.market);
  return (
    <PropertyCard
      propertyID={unit.id}
      title={unit.name}
      location={unit.city ? locationGenerator(unit.district, unit.city) : undefined}
      imageURL={unit.images?.[0]?.url}
      sqm={unit.unit_size}
      price={unit.market?.[isForBuy ? 'selling_price' : 'rental_price'] ?? '-'}
      isForBuy={isForBuy}
      isFav={Boolean(unit.is_fav)}
      onFavouriteNotLoggedPress={askToSignIn}
    />
  );
}
