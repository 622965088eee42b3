import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { CheckboxRow } from '@/components/inputs/CheckboxRow';
import { isSameChoice } from '@/components/inputs/ChoiceMark';
import { Accordion, accordionPanel } from '@/components/lists/Accordion';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';
import { textStyles } from '@/core/theme/textStyles';
import {
  SERVICE_CATEGORIES,
  type ServiceCategoryRecord,
  useRequestsMainCategoriesData,
} from '@/requests/data/categories';
import type { CategoryAssignment, CategorySelection } from '../data/categories';
import { ChoiceList } from './ChoiceList';

type Props = { typeState: [CategorySelection, (selection: CategorySelection) => void] };

export const useWorkCategories = () => useRequestsMainCategoriesData({ isSettings: true, is_active: 1 });

/** Picks the requests that a professional carries out. */
export function ContactProfessionalCategories({ typeState: [selection, setSelection] }: Props) {
  const { data, isError, refetch } = useWorkCategories();
  if (!data) return isError && <LoadFailedLine onRetry={refetch} />;

  return data
    .filter(({ id }) => !isSameChoice(id, SERVICE_CATEGORIES.MANAGER_REQUEST.id))
    .map(category => {
      const Category = category.sub_categories?.length ? MultiTypeCategory : SingleTypeCategory;
      return (
        <Category
          key={category.id}
          category={category}
          items={selection[category.id] ?? []}
          setItems={items => setSelection({ ...selection, [category.id]: items })}
        />
      );
    });
}

type CategoryProps = {
  category: ServiceCategoryRecord;
  items: CategoryAssignment[];
  setItems: (items: CategoryAssignment[]) => void;
};

function MultiTypeCategory({ category, items, setItems }: CategoryProps) {
  const { t } = useTranslation();
  const itemOf = (subcategory_id: number) => ({ category_id: category.id, subcategory_id });
  const without = (id: number) => items.filter(({ subcategory_id }) => !isSameChoice(subcategory_id, id));
  const isChosen = (id: number) => without(id).length < items.length;
  return (
    <Accordion
      title={category.name ?? ''}
      defaultExpand
      style={styles.section}
      content={
        <View style={styles.underBar}>
          <ChoiceList
            caption={t('recordTransaction.selectSubCat')}
            options={category.sub_categories ?? []}
            isChosen={isChosen}
            onToggle={id => setItems(isChosen(id) ? without(id) : [...items, itemOf(id)])}
            onAll={ids => setItems(ids.map(itemOf))}
          />
        </View>
      }
    />
  );
}

const SingleTypeCategory = ({ category, items, setItems }: CategoryProps) => (
  <View style={styles.box}>
    <CheckboxRow
      title={category.name ?? ''}
      titleStyle={textStyles.mediumButton_black}
      isChecked={items.length > 0}
      onPress={() => setItems(items.length > 0 ? [] : [{ category_id: category.id }])}
    />
  </View>
);

const styles = StyleSheet.create({
  section: { marginBottom: 0 },
  box: { paddingHorizontal, borderWidth: 1, borderRadius: rS(8), borderColor: KivoColors.kivo_grey_200 },
  underBar: { ...accordionPanel, paddingHorizontal, paddingBottom: 6 },
});
