/*
 * Lists the sub-categories of the category passed in the route and offers a button for adding
 * another. The category record supplies both the ID for the query and the header title, so nothing
 * is fetched for the parent. Coming back into focus refetches the list, which brings in a
 * sub-category just added.
 */
import { Plus } from '@/components/buttons/Plus';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { ServiceSubcategoryCard } from '../components/ServiceSubcategoryCard';
import { useServiceSubcategoriesData } from '../data/subcategories';

export default function ServiceSubcategoriesList({
  route,
  navigation,
}: ScreenProps<'ServiceSubcategoriesList'>) {
  const { id: mainCategoryID, name: mainCategoryTitle } = route.params.mainCategory;
  const list = useServiceSubcategoriesData(mainCategoryID);
  useRefetchOnFocus(list.refetch);

  // The plus button is held back while the list is loading. It navigates without a type param,
  // which the form screen takes as add mode.
  return (
    <SafeView>
      <Header name={mainCategoryTitle ?? ''} navigation={navigation} />
      <EndlessList
        list={list}
        empty={<NoData />}
        renderItem={({ item: { id, name, status } }) => (
          <ServiceSubcategoryCard {...{ id, name, status, mainCategoryTitle, mainCategoryID }} />
        )}
      />
      {!list.isLoading && (
        <Plus onPress={() => navigation.navigate('ServiceAddNewSubcategory', { mainCategoryID })} />
      )}
    </SafeView>
  );
}
