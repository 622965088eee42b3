/*
 * Shows one form screen for adding or editing a service type, including its names and its fee.
 * Edit mode goes through a wrapper that fetches the record before the form is rendered, while add
 * mode renders the form directly. The form hands itself to the fee section, which shows amount
 * inputs to match the chosen fee type. Saving joins the form values with the sub-category ID from
 * the route, sends them through the add or the update mutation, and goes back on success.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { Controller, type UseFormReturn, useController, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { FormPage } from '@/components/forms/FormPage';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { MainInput } from '@/components/inputs/MainInput';
import { Loaded } from '@/components/lists/Loaded';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { Radios, Section } from '../../components/choices';
import { type TypeValues, typeSchema, typeValues } from '../data/typeForm';
import { useAddNewType, useServiceTypeDetails, useUpdateType } from '../data/types';

type Props = ScreenProps<'ServiceAddNewType'>;

/** Adds a type to a sub-category, or changes one. */
export default function ServiceAddNewType(props: Props) {
  const { t } = useTranslation();
  const { params } = props.route;
  return (
    <SafeView>
      <MainHeader title={t(params.type === 'EDIT' ? 'editType' : 'addNewType')} />
      {params.type === 'EDIT' ? <StoredType {...props} typeID={params.typeID} /> : <Form {...props} />}
    </SafeView>
  );
}

/**
 * A component of its own so that the details hook runs only in edit mode, where a numeric typeID
 * exists. It takes typeID out of the props and passes the rest on to the form.
 */
function StoredType({ typeID, ...props }: Props & { typeID: number }) {
  const stored = useServiceTypeDetails(typeID);
  return (
    <Loaded query={stored} isForm>
      {() => <Form {...props} stored={stored} />}
    </Loaded>
  );
}

type FormProps = Props & { stored?: ReturnType<typeof useServiceTypeDetails> };

function Form({ route, navigation, stored }: FormProps) {
  const { t } = useTranslation();
  const record = stored?.data;
  // A record that arrives or changes later resets the untouched fields only, so a background
  // refetch does not wipe what the user is typing.
  const form = useForm({
    values: typeValues(record),
    resetOptions: { keepDirtyValues: true },
    resolver: zodResolver(typeSchema(t)),
  });
  const add = useAddNewType();
  const update = useUpdateType();
  const save = (values: TypeValues) => {
    // The ID is spread in last, so the route's sub-category wins over a field of the same name in
    // the values.
    const body = { ...values, rf_sub_category_id: route.params.subcategoryID };
    if (record) update.mutate({ id: record.id, body, onSuccess: navigation.goBack });
    else add.mutate({ body, onSuccess: navigation.goBack });
  };
  const name = {
    control: form.control,
    placeholder: t('tenantDetails.EnterName'),
  };

  return (
    <FormPage form={form} change={record ? update : add} stored={stored} onSave={save}>
      <IconTextInputController {...name} name="name_en" title={t('typeName')} />
      <IconTextInputController {...name} name="name_ar" title={t('typeArabicName')} />
      <Fee form={form} />
    </FormPage>
  );
}

/**
 * Pairs each fee_type value with the translation key of its label. The const assertion keeps the
 * literals, so the keys fit the type that choose expects.
 */
const feeTypes = [
  ['free', 'settings.maintenanceSettings.freeService'],
  ['fixed', 'fixedPrice'],
  ['range', 'settings.maintenanceSettings.priceRange'],
] as const;

/**
 * Subscribes to fee_type, so a new choice renders this section again and swaps the inputs: free
 * shows none, fixed shows price, and range shows fee_from and fee_to. An input that disappears
 * keeps its value in the form state, as the form does not unregister unmounted fields.
 */
function Fee({ form: { control, clearErrors, setValue } }: { form: UseFormReturn<TypeValues> }) {
  const { t } = useTranslation();
  const { field: feeType, fieldState } = useController({ control, name: 'fee_type' });
  const title = `${t('settings.maintenanceSettings.serviceFee')}*`;
  // Not through the field, which would check the amounts before they could be typed.
  const choose = (kind: TypeValues['fee_type']) => {
    // Setting a value this way runs no validation by default. Marking it dirty matters because
    // keepDirtyValues would otherwise let a reloaded record overwrite the choice.
    setValue('fee_type', kind, { shouldDirty: true });
    clearErrors('fee_type');
  };

  // A plain function that returns an element, not a component. A component declared in here would
  // be a new type on each render, so the input would remount and lose focus while typing. The key
  // is needed because the range case renders an array. A value of 150 is displayed as "150", while
  // 0, null and an empty value leave the input blank so that the placeholder shows.
  const amount = (name: 'price' | 'fee_from' | 'fee_to', label: string, placeholder: string) => (
    <Controller
      key={name}
      control={control}
      name={name}
      render={({ field, fieldState }) => (
        <MainInput
          title={label}
          errorMessage={fieldState.error?.message}
          leftContent={
            <AppText variation="mediumText" style={styles.currency}>
              {t('dashboard.sar')}
            </AppText>
          }
          style={styles.amount}
          options={{
            'aria-label': label,
            value: String(field.value || ''),
            placeholder,
            keyboardType: 'numeric',
            onChangeText: text => {
              field.onChange(text);
              // The section's own message hangs on fee_type, not on the amount, so editing an
              // amount has to clear it explicitly.
              clearErrors('fee_type');
            },
          }}
        />
      )}
    />
  );

  return (
    <Section title={title} error={fieldState.error?.message}>
      <Radios
        options={feeTypes.map(([key, name]) => ({ key, name: t(name) }))}
        chosen={feeType.value}
        onChoose={choose}
      />
      <View style={styles.amounts}>
        {feeType.value === 'fixed' && amount('price', t('addPrice'), t('enterPrice'))}
        {feeType.value === 'range' && [
          amount('fee_from', t('common.from'), t('serviceCatalogue.price')),
          amount('fee_to', t('common.to'), t('serviceCatalogue.price')),
        ]}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  amounts: { flexDirection: 'row', gap: rS(12) },
  amount: { flex: 1 },
  currency: { color: KivoColors.kivo_text_tertiary },
});
