import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { evenly } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { useSave } from '@/components/forms/useSave';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { FormSheet } from '@/components/sheets/FormSheet';
import { AppText } from '@/components/text/AppText';
import type { OfferCategoryRecord } from '@/engagement/offers/data/categories';
import { type CategoryNames, useSaveOfferCategory } from '../data/offerCategories';
import { fromSide } from './fromSide';

type AddOfferCategoryProps = {
  isOpen: boolean;
  onClose: () => void;
  /** The category that is edited; without it, one is added. */
  val?: OfferCategoryRecord;
  onDelete?: () => void;
};

const fields = [
  {
    name: 'name_en',
    title: 'Category Name',
    placeholder: 'Enter Category Name',
    missing: 'categoryNameEngRequried',
    side: 'left',
  },
  {
    name: 'name_ar',
    title: 'اسم الفئة',
    placeholder: 'الرجاء ادخال اسم الفئة',
    missing: 'categoryNameArabicRequired',
    side: 'right',
  },
] as const;

/** The two names of a category. The cross keeps what was typed; a tap beside the sheet drops it. */
export function AddOfferCategory({ isOpen, onClose, val, onDelete }: AddOfferCategoryProps) {
  const { t } = useTranslation();
  const form = useForm<CategoryNames>({
    defaultValues: { name_en: val?.name_en ?? '', name_ar: val?.name_ar ?? '' },
  });
  const close = (keepValues: boolean) => {
    form.reset(undefined, { keepValues });
    onClose();
  };
  const change = useSaveOfferCategory();
  const { save } = useSave({
    form,
    change,
    onSave: names => change.mutate({ id: val?.id, names, onSuccess: () => close(false) }),
    // Both fields are in sight, with their messages.
    onInvalid: () => {},
  });

  return (
    <FormSheet
      visible={isOpen}
      title={t(val ? 'newProfile.editCategory' : 'newProfile.AddNewCategory')}
      onClose={() => close(true)}
      onDismiss={() => close(false)}
    >
      <AppText variation="smallText">
        {t(val ? 'newProfile.EditCategoryDesc' : 'newProfile.AddNewCategoryDesc')}
      </AppText>
      {fields.map(({ missing, side, ...field }) => (
        <IconTextInputController
          key={field.name}
          {...field}
          {...fromSide(side)}
          control={form.control}
          rules={{ validate: name => Boolean(name.trim()) || t(missing) }}
          disableAutoParseArabic
        />
      ))}
      <ButtonRow>
        {val && (
          <MainButton
            variation="textNoFill"
            title={t('common.delete')}
            onPress={onDelete}
            styleButton={evenly}
          />
        )}
        <MainButton
          variation={val ? 'textFill' : 'textSolid'}
          title={t('common.save')}
          onPress={save}
          styleButton={evenly}
        />
      </ButtonRow>
    </FormSheet>
  );
}
