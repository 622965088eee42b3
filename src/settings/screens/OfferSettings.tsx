import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { MenuItem } from '@/accounts/components/MenuItem';
import { RemoveAnyTypeModal } from '@/components/alerts/RemoveAnyTypeModal';
import { ModuleControl } from '@/components/buttons/ModuleControl';
import { Plus } from '@/components/buttons/Plus';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { Modules } from '@/core/modules';
import type { ScreenProps } from '@/core/navigation';
import { rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import type { OfferCategoryRecord } from '@/engagement/offers/data/categories';
import { AddOfferCategory } from '../components/AddOfferCategory';
import { CardWithBorder } from '../components/CardWithBorder';
import { useModuleFlag } from '../data/moduleFlag';
import {
  useAllOfferCategoriesData,
  useDeleteOfferCategory,
  useToggleOfferCategory,
} from '../data/offerCategories';

/** The switch of the module, and the categories that offers are sorted into. */
export default function OfferSettings({ navigation }: ScreenProps<'OfferSettings'>) {
  const { t } = useTranslation();
  const [hasOffers, onToggle] = useModuleFlag(Modules.OFFERS);
  const categories = useAllOfferCategoriesData();
  const toggle = useToggleOfferCategory();
  const deletion = useDeleteOfferCategory();
  const [isAdding, setIsAdding] = useState(false);
  const [edited, setEdited] = useState<OfferCategoryRecord>();
  const [toDelete, setToDelete] = useState<OfferCategoryRecord>();
  const closeQuestion = () => setToDelete(undefined);

  return (
    <SafeView>
      <Header name={t('settings.offersSettings')} navigation={navigation} />
      <EndlessList
        list={categories}
        empty={{ type: 'noTypes', hasButton: false }}
        extraData={hasOffers}
        customContentContainerStyle={styles.list}
        ListHeaderComponent={
          <ModuleControl
            module={Modules.OFFERS}
            text={{ title: t('enableOffer_title'), subtitle: t('enableOffer_subtitle') }}
            onToggle={onToggle}
            styleContainer={styles.module}
          />
        }
        renderItem={({ item }) => (
          <CardWithBorder
            title={item.name}
            enabled={hasOffers !== false && String(item.status) === '1'}
            disabled={!hasOffers}
            onPress={(to, onSettled) => toggle.mutate({ id: item.id, to, onSettled })}
          >
            <MenuItem
              text={t('settings.offers.editCategory')}
              containerStyle={styles.edit}
              textStyle={textStyles.smallText}
              // A form with the older names would undo what was saved since.
              disabled={categories.isRefetching}
              onPress={() => setEdited(item)}
            />
          </CardWithBorder>
        )}
      />
      {hasOffers && <Plus onPress={() => setIsAdding(true)} />}
      <AddOfferCategory isOpen={isAdding} onClose={() => setIsAdding(false)} />
      {edited && (
        <AddOfferCategory
          isOpen
          val={edited}
          onClose={() => setEdited(undefined)}
          onDelete={() => {
            setEdited(undefined);
            setToDelete(edited);
          }}
        />
      )}
      <RemoveAnyTypeModal
        visible={Boolean(toDelete)}
        header={t('deleteCategory')}
        subHeader={t('deleteCategoryText')}
        onRequestClose={closeQuestion}
        onRemovePress={() => toDelete && deletion.mutate({ id: toDelete.id, onSuccess: closeQuestion })}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 0, gap: 0 },
  module: { marginBottom: rV(16) },
  edit: { minHeight: 48, paddingVertical: 0 },
});
