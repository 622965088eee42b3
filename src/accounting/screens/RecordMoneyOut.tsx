import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { FormPage } from '@/components/forms/FormPage';
import { RadioField } from '@/components/forms/RadioField';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import type { ScreenProps } from '@/core/navigation';
import type { PickedFile } from '@/data/heldFiles';
import { usePropertiesList } from '@/properties/data/propertiesList';
import { Attachments } from '../components/Attachments';
import { BoundedDateInputController } from '../components/BoundedDateInputController';
import { VatFields } from '../components/VatFields';
import { subcategoriesOf, useTransCategories } from '../data/categories';
import { usePayersList } from '../data/payers';
import {
  MoneyOutSchema,
  moneyOutBody,
  moneyOutDefaultValues,
  useRecordMoneyOut,
} from '../data/transactionForms';
import { useVat } from '../data/vat';

/** Records what the company pays. */
export default function RecordMoneyOut({ route, navigation }: ScreenProps<'RecordMoneyOut'>) {
  const { t } = useTranslation();
  const type = route.params?.type ?? 'out';
  const form = useForm({ defaultValues: moneyOutDefaultValues, resolver: zodResolver(MoneyOutSchema(t)) });
  const { control, setValue } = form;
  const [category, amount, vatOption] = useWatch({ control, name: ['category', 'amount', 'vatOption'] });
  const [files, setFiles] = useState<PickedFile[]>([]);
  const tax = useVat(amount, vatOption);
  const save = useRecordMoneyOut();

  const categories = useTransCategories(type);
  const payeeSearch = useSearchText();
  const payees = usePayersList(payeeSearch.search);
  const unitSearch = useSearchText();
  const units = usePropertiesList({ type: 'units', search: unitSearch.search });
  // A drop-down hands a record with a category over whole, also when it is the only one.
  const unitOptions = units.data?.map(({ category_id, ...unit }) => unit);

  return (
    <SafeView>
      <Header name={t('recordTransaction.titleOut')} navigation={navigation} />
      <FormPage
        form={form}
        change={save}
        disabled={tax.lacksRate}
        onSave={values =>
          save.mutate({ body: moneyOutBody(values, tax.vat), files, onSuccess: navigation.goBack })
        }
      >
        <AppDropDownController
          control={control}
          name="category"
          placeholder={t('createTransaction.category')}
          data={categories}
          onChange={() => setValue('subcategory.id', null)}
        />
        <AppDropDownController
          control={control}
          name="subcategory.id"
          placeholder={t('createTransaction.subCategory')}
          data={{ data: subcategoriesOf(categories.data, category) }}
        />
        <AppDropDownController
          control={control}
          name="unit"
          title={t('accounting.unit')}
          placeholder={`${t('unitForm.select')} ${t('accounting.unit')}`}
          data={{ ...units, data: unitOptions }}
          setSearchText={unitSearch.setText}
          hasCustomItem
          from="transactions"
        />
        <AppDropDownController
          control={control}
          name="assignee.id"
          placeholder={t(type === 'in' ? 'accounting.payer' : 'accounting.payee')}
          data={payees}
          setSearchText={payeeSearch.setText}
        />
        <BoundedDateInputController control={control} name="due_on" title={t('createTransaction.due_on')} />
        <IconTextInputController
          control={control}
          name="amount"
          placeholder={t('createTransaction.amount')}
          textInputProps={{ keyboardType: 'decimal-pad', returnKeyType: 'next' }}
        />
        <VatFields
          control={control}
          name="vatOption"
          options={['NOT_APPLICABLE', 'INCLUDING_VAT', 'EXCLUDING_VAT']}
          tax={tax}
        />
        <RadioField
          control={control}
          name="paid"
          title={t('recordTransaction.paymentStatus')}
          options={[
            { value: 1, title: t('recordTransaction.paid') },
            { value: 0, title: t('recordTransaction.notPaid') },
          ]}
        />
        <IconTextInputController
          control={control}
          name="details"
          placeholder={t('transactionOverview.description')}
          isMultiline
        />
        <Attachments state={[files, setFiles]} fileTypes={['*/*']} />
      </FormPage>
    </SafeView>
  );
}
