/*
 * Lets the user pick communities or buildings, either one by one or all at once. The outer
 * component holds the ticks and gives them to the callback on save; the inner list handles the
 * search and turns taps into a new set of places. As the ticks are kept apart from the search,
 * those on rows that a search hides are not lost.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { CheckboxRow } from '@/components/inputs/CheckboxRow';
import { withToggled } from '@/components/inputs/ChoiceMark';
import { CustomSearchBar } from '@/components/inputs/CustomSearchBar';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { ChoicePage } from '@/components/pickers/ChoicePage';
import { AppText } from '@/components/text/AppText';
import { commonStyles } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { leaveBreadcrumb } from '@/device/crashReports';
import { PropertyItem } from '@/properties/components/PropertyItem';
import { useGetProperties } from '@/properties/data/propertyPicker';
import type { Places, PlaceType } from '../data/schedule';

type PickerProps = {
  visible: boolean;
  /**
   * Decides which kind of place is listed; ids in the ticks belong to that kind.
   */
  placeType: PlaceType;
  /** What is ticked at first. From then on the picker keeps its own ticks, saved or not. */
  saved: Places;
  onRequestClose: () => void;
  /**
   * Called on save only, with the ticks as they stand; closing without saving reports nothing.
   */
  cb: (places: Places) => void;
};

/** Picks the communities or buildings whose people get a survey. */
export function SelectAvailableForContentForms({
  visible,
  placeType,
  saved,
  onRequestClose,
  cb,
}: PickerProps) {
  const { t } = useTranslation();
  // The number is used three ways: as the filter of the query, as the variant of a row, and as a
  // truth value that chooses the label of the total.
  const kind = placeType === 'COMMUNITY' ? 0 : 1;
  const [places, setPlaces] = useState(saved);
  useEffect(() => leaveBreadcrumb(`Listing properties filter: ${kind}`), [kind]);

  return (
    <ChoicePage
      visible={visible}
      title={t('selectAvailableFor')}
      onSave={() => cb(places)}
      onRequestClose={onRequestClose}
    >
      <PlaceList kind={kind} places={places} onChange={setPlaces} />
    </ChoicePage>
  );
}

/**
 * Either allIsSelected is true and ids is emptied, or ids names the places; both ways of changing
 * the ticks in this list keep to that.
 */
type PlaceListProps = { kind: 0 | 1; places: Places; onChange: (places: Places) => void };

function PlaceList({ kind, places: { allIsSelected, ids }, onChange }: PlaceListProps) {
  const { t } = useTranslation();
  const [searchText, setSearchText] = useState('');
  const list = useGetProperties({ filter: kind, searchText });
  // A tap on a row ends "all". The select-all box has emptied ids by then, so the individual
  // choice starts from an empty list: after "all", tapping place 5 gives ids [5].
  const toggle = ({ id }: { id: number }) => onChange({ allIsSelected: false, ids: withToggled(ids, id) });

  // The total shows the word for "all" instead of a number, because ids is empty then and would
  // read as 0. A row counts as ticked through either the flag or its id.
  return (
    <>
      <CustomSearchBar value={searchText} handleOnChangeText={setSearchText} style={styles.search} />
      <View style={styles.total}>
        <AppText variation="mediumButton_black">
          {`${t(kind ? 'totalBuildings' : 'totalCommunity')}: ${allIsSelected ? t('all') : ids.length}`}
        </AppText>
        <CheckboxRow
          title={t('newProfile.facilities.selectAll')}
          isChecked={allIsSelected}
          onPress={() => onChange({ allIsSelected: !allIsSelected, ids: [] })}
        />
      </View>
      <EndlessList
        list={list}
        isNarrowed={searchText !== ''}
        empty={<NoData />}
        renderItem={({ item }) => (
          <PropertyItem
            item={item}
            variant={kind}
            selected={allIsSelected || ids.includes(item.id)}
            setSelected={toggle}
          />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: gutter },
  total: { ...commonStyles.rowWithSpaceBetween, marginHorizontal: gutter, marginTop: rV(8) },
});
