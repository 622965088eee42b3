/*
 * Shows one form screen for both adding and editing a sub-category, with the route params deciding
 * which. In edit mode the stored record is fetched first and Loaded stands between the query and
 * the form; in add mode the form is rendered at once without a record. The same form then picks
 * its mutation by whether it has a record, and a successful save returns to the previous screen.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { FormProvider, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { FormPage } from '@/components/forms/FormPage';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { Loaded } from '@/components/lists/Loaded';
import type { ScreenProps } from '@/core/navigation';
import { useServiceSubcategoryDetailsData } from '@/requests/data/categories';
import { WorkingDays, WorkingHours } from '../../components/workingTimes';
import { AvailableFor } from '../components/AvailableFor';
import { useAddSubcategory, useUpdateSubcategory } from '../data/subcategories';
import {
  type SubcategoryValues,
  subcategoryBody,
  subcategorySchema,
  subcategoryValues,
} from '../data/subcategoryForm';

type Props = ScreenProps<'ServiceAddNewSubcategory'>;

/** Adds a sub-category to a category, or changes one. */
export default function ServiceAddNewSubcategory(props: Props) {
  const { t } = useTranslation();
  const { params } = props.route;
  // Stays undefined unless the route says EDIT. The details hook below is still called in add
  // mode, because hooks may not be called conditionally, but its result is not handed to the form
  // there.
  const id = params.type === 'EDIT' ? params.subcategoryID : undefined;
  const stored = useServiceSubcategoryDetailsData(id);
  return (
    <SafeView>
      <MainHeader title={t(id ? 'editSubcategory' : 'addNewSubcategory')} />
      {id ? (
        <Loaded query={stored} isForm>
          {() => <Form {...props} stored={stored} />}
        </Loaded>
      ) : (
        <Form {...props} />
      )}
    </SafeView>
  );
}

type FormProps = Props & { stored?: ReturnType<typeof useServiceSubcategoryDetailsData> };

function Form({ route, navigation, stored }: FormProps) {
  const { t } = useTranslation();
  const record = stored?.data;
  // When a refetch changes the record, values resets the form to it, while keepDirtyValues holds
  // on to the fields the user has already edited.
  const form = useForm({
    values: subcategoryValues(record),
    resetOptions: { keepDirtyValues: true },
    resolver: zodResolver(subcategorySchema(t)),
  });
  const add = useAddSubcategory();
  const update = useUpdateSubcategory();
  const save = (values: SubcategoryValues) => {
    // The parent category comes from the route, not from a field, so both ways of opening this
    // screen must pass mainCategoryID.
    const call = { body: subcategoryBody(values, route.params.mainCategoryID), onSuccess: navigation.goBack };
    if (record) update.mutate({ ...call, id: record.id });
    else add.mutate(call);
  };
  const name = { control: form.control, placeholder: t('enterName') };

  return (
    <FormPage form={form} change={record ? update : add} stored={stored} onSave={save}>
      <IconTextInputController {...name} name="name_en" title={t('subcategoryName*')} />
      <IconTextInputController {...name} name="name_ar" title={t('subcategoryArabicName*')} />
      <FormProvider {...form}>
        <WorkingDays />
        <WorkingHours />
      </FormProvider>
      <AvailableFor control={form.control} />
    </FormPage>
  );
}
