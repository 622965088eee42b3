/*
 * Lists the facilities for the complexID in the route and leads to the form that adds one. Opened
 * from the settings, it drops the search box and the floating button, but the empty list still
 * carries the add action.
 */
import { useTranslation } from 'react-i18next';
import { Plus } from '@/components/buttons/Plus';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import type { ScreenProps } from '@/core/navigation';
import { useRole } from '@/core/store/store';
import { IS_RTL } from '@/core/theme/scale';
import { FacilityListItem, noFacilities } from '../components/FacilityListItem';
import { useFacilityList } from '../data/facilities';

/** The facilities of a community, as the staff keep them. */
export default function FacilitiesList({ route, navigation }: ScreenProps<'FacilitiesList'>) {
  const { t } = useTranslation();
  // The route may come without params; all three are then undefined, the search box is shown and
  // the header has no community name.
  const { complexID, fromSettings, name } = route.params ?? {};
  const role = useRole();
  const { text, setText, search, clear } = useSearchText();
  const list = useFacilityList({ complexID, search });

  const facilities = t('dashboard.ownerFlow.Facilities');
  // The word order depends on the direction of the language: with the name Palm, left to right
  // reads "Palm Facilities", while right to left puts the facilities first. Without a name this
  // text would contain "undefined", so the header uses it only when there is one.
  const named = IS_RTL ? `${facilities} ${t('common.at')} ${name}` : `${name} ${facilities}`;
  // The search is cleared before leaving, because this screen stays mounted under the form and
  // would otherwise still be narrowed on return.
  const add = () => {
    clear();
    navigation.navigate('AddNewFacility', { complexID });
  };

  // The floating button is hidden when a list without a search has loaded empty, since the empty
  // state has its own button. While the data is undefined its length is not 0, so the button
  // shows.
  return (
    <SafeView>
      <Header name={name ? named : facilities} navigation={navigation} />
      {!fromSettings && (
        <KivoSearchInputWithFilter inputOptions={{ value: text, onChangeText: setText }} hasFilter={false} />
      )}
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        empty={{
          ...noFacilities(t),
          hasButton: true,
          noTypeTitle: t('newProfile.facilities.AddNewFacilityHeader'),
          onPress: add,
        }}
        initialNumToRender={10}
        renderItem={({ item }) => <FacilityListItem item={item} role={role} />}
      />
      {!fromSettings && (search || list.data?.length !== 0) && <Plus onPress={add} />}
    </SafeView>
  );
}
