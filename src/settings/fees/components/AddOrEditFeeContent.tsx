import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { type UseFormReturn, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { useSave } from '@/components/forms/useSave';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { SheetHeading } from '@/components/sheets/SheetHeading';
import { closeSheet, openSheet, SheetModal } from '@/components/sheets/SheetModal';
import { gutter, rV } from '@/core/theme/scale';
import { fromSide } from '../../components/fromSide';
import { addOrEditFeesSchema } from '../data/feeForm';
import { type FeeCategoryItem, useAddFee, useUpdateFee } from '../data/fees';

const ADD_FEE_SHEET_ID = 'ADD_FEE_SHEET_ID';

const close = () => void closeSheet(ADD_FEE_SHEET_ID);

const fields = [
  { name: 'arabic_fee_name', title: 'اسم الرسوم باللغة العربية*', placeholder: 'أدخل الإسم', side: 'right' },
  { name: 'english_fee_name', title: 'Fess Name in English*', placeholder: 'Enter Name', side: 'left' },
] as const;

const namesOf = (item?: FeeCategoryItem) => ({
  arabic_fee_name: item?.nameAr ?? '',
  english_fee_name: item?.nameEn ?? '',
});

/** The sheet for a new category or an edited one, and its opener. Where it has to wait, it keeps what was typed. */
export function useFeeSheet() {
  const { t } = useTranslation();
  const [feeItem, setFeeItem] = useState<FeeCategoryItem>();
  const form = useForm({ defaultValues: namesOf(), resolver: zodResolver(addOrEditFeesSchema(t)) });
  const add = useAddFee();
  const update = useUpdateFee();

  const openForm = (item?: FeeCategoryItem) => {
    setFeeItem(item);
    form.reset(namesOf(item));
    add.reset();
    update.reset();
    void openSheet(ADD_FEE_SHEET_ID);
  };
  const sheet = (
    <SheetModal id={ADD_FEE_SHEET_ID}>
      <AddOrEditFeeContent form={form} add={add} update={update} feeItem={feeItem} />
    </SheetModal>
  );
  return { openForm, sheet };
}

type Props = {
  form: UseFormReturn<ReturnType<typeof namesOf>>;
  add: ReturnType<typeof useAddFee>;
  update: ReturnType<typeof useUpdateFee>;
  feeItem?: FeeCategoryItem;
};

function AddOrEditFeeContent({ form, add, update, feeItem }: Props) {
  const { t } = useTranslation();
  const { save, isSaving } = useSave({
    form,
    change: feeItem ? update : add,
    onSave: ({ english_fee_name: name_en, arabic_fee_name: name_ar }) => {
      const call = { body: { name_en, name_ar }, onSuccess: close };
      if (feeItem) update.mutate({ ...call, id: feeItem.id });
      else add.mutate(call);
    },
    // Both fields are in sight, with their messages.
    onInvalid: () => {},
  });

  return (
    <View style={styles.sheet}>
      <SheetHeading title={t(feeItem ? 'editFees' : 'addNewFees')} onClose={close} />
      {fields.map(({ side, ...field }) => (
        <IconTextInputController key={field.name} {...field} {...fromSide(side)} control={form.control} />
      ))}
      <MainButton
        variation="textSolid"
        title={t('common.save')}
        loading={isSaving}
        // A saved form can still be pressed while its sheet slides away.
        onPress={add.isSuccess || update.isSuccess ? undefined : save}
      />
    </View>
  );
}

const styles = StyleSheet.create({ sheet: { gap: rV(16), padding: gutter } });
