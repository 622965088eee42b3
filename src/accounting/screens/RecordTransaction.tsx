import { zodResolver } from '@hookform/resolvers/zod';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { type UseFormReturn, useController, useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ButtonWithArrow } from '@/components/buttons/ButtonWithArrow';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { FormPage } from '@/components/forms/FormPage';
import { RadioField } from '@/components/forms/RadioField';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { ErrorText } from '@/components/text/ErrorText';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { pickDocuments } from '@/data/picking';
import { FILE_TYPE, type PickedDocument } from '@/device/documents';
import { BoundedDateInputController } from '../components/BoundedDateInputController';
import { FilesMissingNote, Lockable, UploadBox } from '../components/formParts';
import { UploadFileListItem } from '../components/UploadFileListItem';
import { VatFields } from '../components/VatFields';
import { subcategoriesOf, useMoneyInCategoriesData } from '../data/categories';
import type { PayerRecord } from '../data/payers';
import {
  MoneyInSchema,
  type MoneyInValues,
  moneyInBody,
  moneyInDefaultValues,
  useRecordMoneyIn,
} from '../data/transactionForms';
import { useVat } from '../data/vat';

/** Records what a tenant or an owner is to pay. */
export default function RecordTransaction({ navigation }: ScreenProps<'RecordTransaction'>) {
  const { t } = useTranslation();
  const form = useForm({ defaultValues: moneyInDefaultValues, resolver: zodResolver(MoneyInSchema(t)) });
  const { control, setValue } = form;
  const [category, amount, vatOption] = useWatch({ control, name: ['category', 'amount', 'vatOption'] });
  const categories = useMoneyInCategoriesData();
  const subcategories = subcategoriesOf(categories.data, category);
  const tax = useVat(amount, vatOption);

  const [files, setFiles] = useState<PickedDocument[]>([]);
  const save = useRecordMoneyIn(file => setFiles(held => held.filter(other => other !== file)));
  const deleteFile = (index: number) => setFiles(held => held.filter((_, place) => place !== index));
  const selectFiles = async () => {
    const picked = await pickDocuments([FILE_TYPE.PDF], false, {});
    setFiles(held => [...held, ...picked]);
  };

  return (
    <SafeView>
      <Header name={t('recordTransaction.title')} navigation={navigation} />
      <FormPage
        form={form}
        change={save}
        disabled={tax.lacksRate}
        note={save.lacksFiles && <FilesMissingNote />}
        onSave={values =>
          save.mutate({ body: moneyInBody(values, tax.vat), files, onSuccess: navigation.goBack })
        }
      >
        <Lockable isLocked={save.isStored}>
          <AppDropDownController
            control={control}
            name="category"
            title={t('recordTransaction.category')}
            placeholder={t('recordTransaction.selectCat')}
            data={categories}
            onChange={() => setValue('subCategory', '')}
          />
          {subcategories.length > 0 && (
            <AppDropDownController
              control={control}
              name="subCategory"
              title={t('recordTransaction.subCat')}
              placeholder={t('recordTransaction.selectSubCat')}
              data={{ data: subcategories }}
            />
          )}
          <PayerFields form={form} />
          <IconTextInputController
            control={control}
            name="amount"
            title={t('recordTransaction.amount')}
            placeholder={t('recordTransaction.selectAmount')}
            editable={!save.isStored}
            textInputProps={{ keyboardType: 'numeric' }}
          />
          <VatFields
            control={control}
            name="vatOption"
            options={['NOT_APPLICABLE', 'EXCLUDING_VAT', 'INCLUDING_VAT']}
            tax={tax}
          />
          <RadioField
            control={control}
            name="paymentStatus"
            title={t('recordTransaction.paymentStatus')}
            options={[
              { value: 'PAID', title: t('recordTransaction.paid') },
              { value: 'NOT_PAID', title: t('recordTransaction.notPaid') },
            ]}
          />
          <IconTextInputController
            control={control}
            name="description"
            title={t('recordTransaction.description')}
            placeholder={t('recordTransaction.enterDescription')}
            editable={!save.isStored}
            isMultiline
          />
        </Lockable>
        <UploadBox onPress={selectFiles} />
        {files.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same file may be picked twice
          <UploadFileListItem key={index} item={item} index={index} deleteFile={deleteFile} />
        ))}
      </FormPage>
    </SafeView>
  );
}

/** Who pays; then for which of his units; then on which day of its lease. */
function PayerFields({ form: { control, setValue } }: { form: UseFormReturn<MoneyInValues> }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { field, fieldState } = useController({ control, name: 'payer' });
  const payer = field.value;
  const unitId = useWatch({ control, name: 'unit' });
  const unit = payer?.units?.find(({ id }) => Number(id) === Number(unitId));

  const onSelect = ({ selected }: { selected: PayerRecord }) => {
    if (selected.id === payer?.id) return;
    setValue('unit', '');
    field.onChange(selected);
  };

  return (
    <>
      <View>
        <ButtonWithArrow
          title={payer ? payer.name || t('na') : t('recordTransaction.selectPayer')}
          arrowColor={KivoColors.kivo_grey_600}
          onPress={() => navigation.navigate('SelectPayer', { selected: payer, onSelect })}
        />
        <ErrorText error={fieldState.error} style={styles.error} />
      </View>
      {payer && (
        <AppDropDownController
          key={payer.id}
          control={control}
          name="unit"
          title={t('recordTransaction.unit')}
          placeholder={t('recordTransaction.selectUnit')}
          data={{ data: payer.units }}
          onChange={() => setValue('dueDate', '')}
        />
      )}
      {unit && (
        <BoundedDateInputController
          control={control}
          name="dueDate"
          title={t('recordTransaction.dueDate')}
          placeholder={t('recordTransaction.selectDate')}
          startDate={unit.active_lease?.start_date}
          endDate={unit.active_lease?.end_date}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ error: { marginTop: 4 } });
