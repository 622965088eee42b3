import { zodResolver } from '@hookform/resolvers/zod';
import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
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
import { type FeeCategoryItem, useAddFee, useIsSavingFee, useUpdateFee } from '../data/fees';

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

type Props = {
  /** The category that is edited; without it, one is added. */
  feeItem?: FeeCategoryItem;
  isAsked: boolean;
};

/** Opens with its first drawing: each opening has a sheet of its own. */
export function AddOrEditFeeContent({ feeItem, isAsked }: Props) {
  const { t } = useTranslation();
  // Held here, and not in the panel: that is taken away while a message's screen is in front.
  const form = useForm({ defaultValues: namesOf(feeItem), resolver: zodResolver(addOrEditFeesSchema(t)) });
  const add = useAddFee();
  const update = useUpdateFee();
  const change = feeItem ? update : add;
  const isSaving = useIsSavingFee(feeItem?.id);
  useEffect(() => {
    if (isAsked) void openSheet(ADD_FEE_SHEET_ID);
  }, [isAsked]);
  const { save } = useSave({
    form,
    change: { ...change, isPending: isSaving },
    onSave: ({ english_fee_name: name_en, arabic_fee_name: name_ar }) => {
      const call = { body: { name_en, name_ar }, onSuccess: close };
      if (feeItem) update.mutate({ ...call, id: feeItem.id });
      else add.mutate(call);
    },
    // Both fields are in sight, with their messages.
    onInvalid: () => {},
  });

  return (
    <SheetModal id={ADD_FEE_SHEET_ID}>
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
          onPress={change.isSuccess ? undefined : save}
        />
      </View>
    </SheetModal>
  );
}

const styles = StyleSheet.create({ sheet: { gap: rV(16), padding: gutter } });
