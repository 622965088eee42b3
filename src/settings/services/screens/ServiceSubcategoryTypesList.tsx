/*
 * Lists the types of one sub-category with a text search and a way to add another. The search hook
 * gives two values: text fills the input, and search narrows the query. The plus button and the
 * button of the empty state share one handler, which resets the search before opening the form.
 */
import { useTranslation } from 'react-i18next';
import { Plus } from '@/components/buttons/Plus';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import type { ScreenProps } from '@/core/navigation';
import { UserRoles } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { IS_RTL } from '@/core/theme/scale';
import { useServiceSubcategoryTypesData } from '@/requests/data/categories';
import { ServiceSubcategoryCard } from '../components/ServiceSubcategoryCard';
import { getServiceFees } from '../data/types';

export default function ServiceSubcategoryTypesList({
  route,
  navigation,
}: ScreenProps<'ServiceSubcategoryTypesList'>) {
  const { t } = useTranslation();
  const { subcategoryID, subcategoryTitle } = route.params;
  const role = useRole();
  const { text, setText, search, clear } = useSearchText();
  // An empty search is passed as undefined, so the query gets no search term instead of a blank
  // one.
  const list = useServiceSubcategoryTypesData(subcategoryID, search || undefined);
  // The word order follows the layout direction. With the title "Plumbing" and the label "Types",
  // left to right gives "Plumbing Types" and right to left "Types Plumbing". A missing title joins
  // as an empty string, and the later trim removes the space it leaves.
  const title = IS_RTL ? [t('types'), subcategoryTitle] : [subcategoryTitle, t('types')];
  const add = () => {
    // Clearing first means the user returns to the full list, where a new type is not hidden by an
    // old search.
    clear();
    navigation.navigate('ServiceAddNewType', { subcategoryID });
  };

  // The card is shared with the sub-category list, one level up. For a type, its parent is the
  // sub-category, so the mainCategory props carry the sub-category's title and ID here.
  return (
    <SafeView>
      <Header name={title.join(' ').trim()} navigation={navigation} />
      <KivoSearchInputWithFilter hasFilter={false} inputOptions={{ value: text, onChangeText: setText }} />
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        empty={{
          type: 'noTypes',
          title: t('noTypesFound'),
          subTitle: t('noTypesFoundText'),
          hasButton: role !== UserRoles.Admin,
          onPress: add,
        }}
        renderItem={({ item }) => (
          <ServiceSubcategoryCard
            isSubcategoryType
            id={item.id}
            name={item.name}
            status={item.status}
            fees={getServiceFees(item, t)}
            mainCategoryTitle={subcategoryTitle}
            mainCategoryID={subcategoryID}
          />
        )}
      />
      {!list.isLoading && <Plus onPress={add} />}
    </SafeView>
  );
}
