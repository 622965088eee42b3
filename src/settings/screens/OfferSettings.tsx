/*
 * Shows the offers module's switch above its list of categories, and lets the user add, edit,
 * switch and delete them. The module flag governs the rest: it decides whether the add button
 * appears and whether the category switches respond. Adding has a plain open flag, while editing
 * and deleting each hold the category in question. Deletion starts inside the edit form, which
 * closes and hands its category on to the confirmation.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { MenuItem } from '@/accounts/components/MenuItem';
import { RemoveAnyTypeModal } from '@/components/alerts/RemoveAnyTypeModal';
import { useAsked } from '@/components/alerts/useAsked';
import { ModuleControl } from '@/components/buttons/ModuleControl';
import { Plus } from '@/components/buttons/Plus';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { useMayEdit } from '@/components/lists/useMayEdit';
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
  // `hasOffers` may be undefined as well as true or false, and `Category` treats the three
  // differently.
  const [hasOffers, onToggle] = useModuleFlag(Modules.OFFERS);
  const categories = useAllOfferCategoriesData();
  const mayEdit = useMayEdit(categories);
  const [isAdding, setIsAdding] = useState(false);
  // Editing and deleting are tracked apart, because the question about deletion opens as the edit
  // form closes. `key` goes into the React key of the form below: when it changes, the form is
  // mounted afresh and keeps no input from the category before.
  const edited = useAsked<OfferCategoryRecord>();
  const deleted = useAsked<OfferCategoryRecord | undefined>();

  // `extraData` names what the rows depend on besides their items. Without it, the list could
  // leave its rows as they were when the module is switched or the right to edit changes.
  return (
    <SafeView>
      <Header name={t('settings.offersSettings')} navigation={navigation} />
      <EndlessList
        list={categories}
        empty={{ type: 'noTypes', hasButton: false }}
        extraData={[hasOffers, mayEdit]}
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
          <Category
            category={item}
            hasOffers={hasOffers}
            onEdit={mayEdit ? () => edited.ask(item) : undefined}
          />
        )}
      />
      {hasOffers && <Plus onPress={() => setIsAdding(true)} />}
      <AddOfferCategory isOpen={isAdding} onClose={() => setIsAdding(false)} />
      <AddOfferCategory
        key={`edit ${edited.key}`}
        isOpen={edited.visible}
        val={edited.about}
        onClose={edited.close}
        onDelete={() => {
          // The edit form is closed before the question is asked, so that the two are not both
          // open. `edited.about` may be undefined by its type, which is why `deleted` accepts
          // undefined too.
          edited.close();
          deleted.ask(edited.about);
        }}
      />
      <DeleteCategory
        key={`delete ${deleted.key}`}
        category={deleted.about}
        visible={deleted.visible}
        onClose={deleted.close}
      />
    </SafeView>
  );
}

type CategoryProps = { category: OfferCategoryRecord; hasOffers?: boolean; onEdit?: () => void };

/**
 * With the module off (`hasOffers` false) the switch shows off, whatever the category's own
 * status. While the flag is undefined the switch shows the category's own position but cannot be
 * pressed. Only with the flag true, and no change pending, does it respond.
 */
function Category({ category: { id, name, status }, hasOffers, onEdit }: CategoryProps) {
  const { t } = useTranslation();
  // Each row has its own mutation, so a pending change disables that row's switch and not the
  // others. Status is compared as text, so 1 and '1' both count as on.
  const toggle = useToggleOfferCategory();
  return (
    <CardWithBorder
      title={name}
      enabled={hasOffers !== false && toggle.position(String(status) === '1')}
      disabled={!hasOffers || toggle.isPending}
      onPress={to => toggle.mutate({ id, to })}
    >
      <MenuItem
        text={t('settings.offers.editCategory')}
        containerStyle={styles.edit}
        textStyle={textStyles.smallText}
        disabled={!onEdit}
        onPress={() => onEdit?.()}
      />
    </CardWithBorder>
  );
}

type DeletionProps = { category?: OfferCategoryRecord; visible: boolean; onClose: () => void };

/**
 * Asks before deleting. Confirming does nothing when there is no category, and the modal closes on
 * success, so a failed deletion leaves the question open for another try.
 */
function DeleteCategory({ category, visible, onClose }: DeletionProps) {
  const { t } = useTranslation();
  const remove = useDeleteOfferCategory();
  return (
    <RemoveAnyTypeModal
      visible={visible}
      header={t('deleteCategory')}
      subHeader={t('deleteCategoryText')}
      onRequestClose={onClose}
      onRemovePress={() => category && remove.mutate({ id: category.id, onSuccess: onClose })}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 0, gap: 0 },
  module: { marginBottom: rV(16) },
  edit: { minHeight: 48, paddingVertical: 0 },
});
