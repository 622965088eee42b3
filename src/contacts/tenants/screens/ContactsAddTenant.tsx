/*
 * Runs one form for a tenant or a lease's subtenant and sends the result to one of two mutations.
 * The route's type, editData and leaseID settle the wording, the number of steps and the target.
 * The current step then picks the heading, the schema and the fields, while a single form instance
 * keeps the values of both steps until the last one is saved.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { PopUp } from '@/components/alerts/PopUp';
import { MainButton } from '@/components/buttons/MainButton';
import { FormPage, StepHeading } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { forgetDocuments } from '@/data/fileRequests';
import { LeasesQueryKeys } from '@/properties/data/leaseKeys';
import { FormFields } from '../components/FormFields';
import { tenantCompanyOptions, tenantIndividualOptions } from '../data/formOptions';
import { ContactsQueryKeys } from '../data/keys';
import { getCompanyTenantSchema, getIndividualTenantSchema, resolverOf } from '../data/rules';
import {
  CompanyTenantDefaultValues,
  IndividualTenantDefaultValues,
  type TenantFormValues,
  transformTenantDomainToDto,
  useContactCreateTenant,
  useStoreUpdateSubLease,
} from '../data/tenantForm';
import { TenantUserTypes } from '../data/tenantTypes';

const { TENANT_DETAILS, TENANT_COMPANY_DETAILS } = ContactsQueryKeys;

const headings = (verb: 'add' | 'edit') =>
  ({
    individual: [`CreateTenant.${verb}TenantDetails`, 'CreateTenant.enterTenantInformationMsg'],
    company: [`contacts.${verb}CompanyTenant`, 'CreateTenant.enterTenantInformationMsg'],
    primaryUser: [`contacts.${verb}PrimaryUser`, 'contacts.primaryUserDesc'],
  }) as const;

/** Adds or changes a tenant, or the subtenant of a lease. A company tenant has a second step: its primary user. */
export default function ContactsAddTenant({ route, navigation }: ScreenProps<'ContactsAddTenant'>) {
  const { t } = useTranslation();
  const { editData, leaseID } = route.params;
  const isCompany = route.params.type === TenantUserTypes.COMPANY;
  // Whatever is not the company type counts as individual, so the rest of the screen deals with
  // two kinds only. The value also serves as a key of headings.
  const type = isCompany ? TenantUserTypes.COMPANY : TenantUserTypes.INDIVIDUAL;
  // Both tests compare with undefined, so a leaseID of 0 would still mean a sublease.
  const [isEdit, isSubLease] = [editData !== undefined, leaseID !== undefined];
  // A company without a lease takes two steps. With a leaseID it takes one and is saved straight
  // from the company fields, without a primary user.
  const steps = isCompany && !isSubLease ? 2 : 1;

  const [step, setStep] = useState(1);
  const [isAdded, setIsAdded] = useState(false);
  const part = step === 2 ? 'primaryUser' : type;

  // React Hook Form reads defaultValues at the first render but takes the resolver anew on later
  // ones. So step 2 is checked by the individual schema, while the company's values stay in the
  // same form.
  const form = useForm<TenantFormValues>({
    defaultValues: (isCompany ? CompanyTenantDefaultValues : IndividualTenantDefaultValues)({ editData }),
    resolver: resolverOf((part === 'company' ? getCompanyTenantSchema : getIndividualTenantSchema)({ t })),
    mode: 'onChange',
  });
  // Hooks may not be called conditionally, so both mutations are set up and save picks one of
  // them. The id is undefined when there is no editData.
  const saveTenant = useContactCreateTenant(type, editData?.id);
  const saveSublease = useStoreUpdateSubLease(editData?.id);

  // A stored sublease just goes back, and an edited tenant goes back with a message. A new tenant
  // opens the pop-up instead, and closing that goes back.
  const save = (source: TenantFormValues) => {
    const body = transformTenantDomainToDto({ source, type, leaseID });
    if (isSubLease) return saveSublease.mutate({ body, onSuccess: () => navigation.goBack() });
    saveTenant.mutate({
      body,
      onSuccess: answer => {
        if (!isEdit) return setIsAdded(true);
        AlertHelper.showMessage('success', answer?.message || t('common.success'));
        navigation.goBack();
      },
    });
  };

  // React Query matches keys by their beginning, so [profile] marks the cached details of every
  // tenant of that kind as stale, not just those of the tenant being edited.
  const forget = (file: number) => {
    forgetDocuments([[LeasesQueryKeys.SUB_LEASES_LIST]], [file]);
    for (const profile of [TENANT_DETAILS, TENANT_COMPANY_DETAILS]) {
      void queryClient.invalidateQueries({ queryKey: [profile] });
    }
  };

  const verb = isEdit ? 'edit' : 'add';
  const [title, subtitle] = headings(verb)[part];
  const isPending = saveTenant.isPending || saveSublease.isPending;
  const mode = { t, form, isEdit, isSubLease, isCompanyFlow: step === 2 };
  // From step 2 this returns to step 1 with the form's values kept; from step 1 it leaves the
  // screen. A sublease gets no such button.
  const back = !isSubLease && (
    <MainButton
      variation="textBordered"
      title={t('common.back')}
      disabled={isPending}
      onPress={() => (step === 2 ? setStep(1) : navigation.goBack())}
      styleButton={styles.wide}
    />
  );

  // For a company, 1 < 2 makes the button "next", which only moves on; at step 2 the test fails
  // and save runs. The key remounts FormPage at each step, but the form is created outside it, so
  // no value is lost.
  return (
    <SafeView>
      <Header
        name={t(
          isSubLease
            ? `leasing.${verb}Sublease`
            : `contacts.${verb}${isCompany ? 'Company' : 'Individual'}Tenant`,
        )}
        navigation={navigation}
      />
      <FormPage
        key={step}
        form={form}
        // A refusal may be about a field of the other step, so it is only told.
        change={{ isPending, error: null }}
        saveTitle={t(step < steps ? 'common.next' : 'common.save')}
        onSave={step < steps ? () => setStep(2) : save}
        disabled={isAdded}
        secondButton={back}
      >
        {!isSubLease && <StepHeading title={t(title)} text={t(subtitle)} step={step} steps={steps} />}
        <FormFields
          control={form.control}
          items={(part === 'company' ? tenantCompanyOptions : tenantIndividualOptions)(mode)}
          onRemoveFile={forget}
        />
      </FormPage>
      <PopUp
        visible={isAdded}
        variation="successful"
        isCentered
        translation="translation"
        title={t('contacts.tenantAdded')}
        subtitle={t('contacts.tenantAddedMsg')}
        onRequestClose={navigation.goBack}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({ wide: { flex: 1 } });
