import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { parseArabic } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { FormFields } from '../components/FormFields';
import { relatedCompanyOptions } from '../data/formOptions';
import {
  companyRelation,
  type RelatedCompanyEntry,
  useValidateRelatedCompany,
} from '../data/relatedCompanies';
import { getRelatedCompanySchema, resolverOf } from '../data/rules';

const relatedCompanyDefaultValues = (entry?: RelatedCompanyEntry): RelatedCompanyEntry => ({
  name_en: entry?.name_en ?? '',
  name_ar: entry?.name_ar ?? '',
  relation_type: entry?.relation_type ?? companyRelation.child,
  website: entry?.website ?? '',
  company_logo_preview: entry?.company_logo_preview ?? [],
});

/** Adds a related company to the form of a company tenant, or changes one there. */
export default function ContactsAddRelatedCompany({
  route: { params },
  navigation,
}: ScreenProps<'ContactsAddRelatedCompany'>) {
  const { t } = useTranslation();
  const { parentForm, prevData } = params;
  const { index, ...stored } = prevData ?? {};
  const form = useForm<RelatedCompanyEntry>({
    defaultValues: relatedCompanyDefaultValues(prevData),
    resolver: resolverOf(getRelatedCompanySchema({ t })),
    mode: 'onChange',
  });
  const { mutate, isPending } = useValidateRelatedCompany();

  const keep = (entry: RelatedCompanyEntry) => {
    const entries = [...(parentForm.getValues('related_companies') ?? [])];
    entries[index ?? entries.length] = entry;
    parentForm.setValue('related_companies', entries);
  };
  const save = (values: RelatedCompanyEntry) => {
    const entry = { ...stored, ...values, name_ar: parseArabic(values.name_ar ?? '') };
    mutate({
      entry,
      onSuccess: () => {
        keep(entry);
        navigation.goBack();
      },
    });
  };
  // The tenant couldn't be saved with a logo that no longer exists.
  const forgetLogo = (id: number) => {
    const entries = parentForm.getValues('related_companies')?.map(({ company_logo_preview, ...entry }) => ({
      ...entry,
      company_logo_preview: company_logo_preview.filter(logo => logo.id !== id),
    }));
    parentForm.setValue('related_companies', entries);
  };

  return (
    <SafeView>
      <Header name={t('contacts.relatedCompanies')} navigation={navigation} />
      <FormPage form={form} change={{ isPending, error: null }} onSave={save}>
        <FormFields control={form.control} items={relatedCompanyOptions({ t })} onRemoveFile={forgetLogo} />
      </FormPage>
    </SafeView>
  );
}
