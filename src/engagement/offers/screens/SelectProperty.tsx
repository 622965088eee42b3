import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { CustomSearchBar } from '@/components/inputs/CustomSearchBar';
import { RadioButton } from '@/components/inputs/RadioButton';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { useGlobalLoader } from '@/components/lists/useGlobalLoader';
import { DefaultNoImage } from '@/components/media/DefaultNoImage';
import { AppText } from '@/components/text/AppText';
import { RowText } from '@/components/text/RowText';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import type { PropertyListItem } from '@/properties/data/propertiesList';
import { useOfferPropertiesData } from '../data/offerForm';

/** Chooses the communities or buildings of a new offer. */
export default function SelectProperty({ route: { params }, navigation }: ScreenProps<'SelectProperty'>) {
  const { t } = useTranslation();
  const isCommunity = params.name === 'COMMUNITY';
  const [text, setText] = useState('');
  const [search, setSearch] = useState('');
  const [selected, setSelected] = useState(params.selected ?? []);

  const list = useOfferPropertiesData(params.name, search);
  useRefetchOnFocus(list.refetch);
  useGlobalLoader(list.isFetching);

  const isSelected = ({ id }: PropertyListItem) => selected.some(one => one.id === id);
  const handleSelected = (row: PropertyListItem) =>
    setSelected(isSelected(row) ? selected.filter(({ id }) => id !== row.id) : [...selected, row]);

  const showAll = () => {
    setText('');
    if (search) setSearch('');
    else list.restart();
  };
  const save = () => {
    // The button can still be pressed while the screen slides away.
    if (!navigation.isFocused()) return;
    params.onSelect({ selected });
    navigation.goBack();
  };

  return (
    <SafeView>
      <Header name={t(isCommunity ? 'selectCommunities' : 'SelectBuildings')} navigation={navigation} />
      <CustomSearchBar
        value={text}
        handleOnChangeText={setText}
        onSubmitEditing={() => setSearch(text)}
        onSearchPress={showAll}
        style={styles.search}
      />
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        extraData={selected}
        empty={<NoData />}
        customBottomPadding={gutter}
        renderItem={({ item }) => (
          <PropertyRow
            item={item}
            isCommunity={isCommunity}
            isSelected={isSelected(item)}
            onToggle={() => handleSelected(item)}
          />
        )}
      />
      <MainBottomButton title={t('common.save')} onPress={save} />
    </SafeView>
  );
}

type PropertyRowProps = {
  item: PropertyListItem;
  isCommunity: boolean;
  isSelected: boolean;
  onToggle: () => void;
};

function PropertyRow({ item, isCommunity, isSelected, onToggle }: PropertyRowProps) {
  const { t } = useTranslation();
  const numberOf = (kind: 'buildings' | 'units') => `${t('properties.noOf')}${t(`properties.${kind}`)}`;
  return (
    <CardWithShadow style={[styles.card, isSelected && styles.selected]}>
      <View style={styles.row}>
        <AppText variation="label" style={styles.name}>
          {item.name}
        </AppText>
        <RadioButton
          aria-label={item.name ?? undefined}
          item={item.id}
          checked={isSelected ? item.id : undefined}
          setChecked={onToggle}
        />
      </View>
      <View style={styles.row}>
        <DefaultNoImage style={styles.picture} imageStyle={styles.picture} />
        <View style={styles.values}>
          <RowText
            leftTitle={t('propertyDetails.location')}
            leftSubtitle={item.city?.name}
            rightTitle={isCommunity ? numberOf('buildings') : t('newPropertyForm.communityName')}
            rightSubtitle={(isCommunity ? item.buildings_count : item.community?.name) ?? 0}
          />
          <RowText leftTitle={numberOf('units')} leftSubtitle={item.units_count ?? t('na')} />
        </View>
      </View>
    </CardWithShadow>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: gutter },
  card: { gap: rV(8), paddingTop: 8, borderWidth: 1.5, borderColor: KivoColors.white },
  selected: { borderColor: KivoColors.kivo_primary_main },
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  name: { flex: 1, alignSelf: 'center' },
  picture: { width: rS(76), height: rS(76), borderRadius: rS(10) },
  values: { flex: 1, gap: rV(8) },
});
