import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type PersonForm, usePersonForm } from '@/accounts/components/UserDetailsForm';
import type { PersonValues } from '@/accounts/data/userDetails';
import { FormPage, StepHeading } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import type { ScreenProps } from '@/core/navigation';
import {
  ContactProfessionalCategories,
  useWorkCategories,
} from '../components/ContactProfessionalCategories';
import { BackButton, PersonStep, PropertiesStep } from '../components/wizardSteps';
import { assignmentsOf, categorySelectionOf, useAttachCategories } from '../data/categories';
import { type ProfessionalRecord, professionalBody, useSaveContact } from '../data/people';

const texts = { 1: 'details', 2: 'categories', 3: 'properties' } as const;

/** A professional's details, work and properties. Each step is saved when it is left forwards. */
export default function CreateProfessional({ route, navigation }: ScreenProps<'CreateProfessional'>) {
  const { t } = useTranslation();
  const user = route.params?.user;
  const form = usePersonForm(user);
  const [step, setStep] = useState<keyof typeof texts>(1);
  const [record, setRecord] = useState(user);

  const save = useSaveContact('professionals');
  const step1Func = (values: PersonValues) =>
    save.mutate({
      id: record?.id,
      body: professionalBody(values, user),
      onSuccess(saved) {
        setRecord(record ?? saved);
        setStep(2);
      },
    });

  const heading = (
    <StepHeading
      title={t(`CreateProfessional.${texts[step]}Title`)}
      text={t(`CreateProfessional.${texts[step]}Subtitle`)}
      step={step}
      steps={3}
    />
  );

  return (
    <SafeView>
      <Header
        name={t(record ? 'CreateProfessional.UpdateProfessional' : 'CreateProfessional.AddNewProfessional')}
        navigation={navigation}
      />
      {step === 1 && (
        <PersonStep
          heading={heading}
          form={form}
          userType="serviceProfessionals"
          saveTitle={t('common.next')}
          change={save}
          onSave={step1Func}
        />
      )}
      {step === 2 && record && (
        <CategoriesStep
          heading={heading}
          form={form}
          record={record}
          onBack={() => setStep(1)}
          onSaved={saved => {
            setRecord(saved);
            setStep(3);
          }}
        />
      )}
      {step === 3 && record && (
        <PropertiesStep
          heading={heading}
          type="professionals"
          id={record.id}
          selects={user?.selects}
          onBack={() => setStep(2)}
        />
      )}
    </SafeView>
  );
}

type CategoriesStepProps = {
  heading: ReactNode;
  form: PersonForm;
  record: ProfessionalRecord;
  onBack: () => void;
  onSaved: (record: ProfessionalRecord) => void;
};

function CategoriesStep({ heading, form, record, onBack, onSaved }: CategoriesStepProps) {
  const { t } = useTranslation();
  const typeState = useState(() => categorySelectionOf(record.subCategory));
  const isKnown = useWorkCategories().data !== undefined;
  const attach = useAttachCategories();
  const save = () => {
    const categories = assignmentsOf(typeState[0]);
    attach.mutate({
      id: record.id,
      categories,
      onSuccess: () => onSaved({ ...record, subCategory: categories }),
    });
  };

  return (
    <FormPage
      form={form}
      change={attach}
      onSave={save}
      saveTitle={t('common.next')}
      disabled={!isKnown}
      secondButton={<BackButton onPress={onBack} disabled={attach.isPending} />}
    >
      {heading}
      <ContactProfessionalCategories typeState={typeState} />
    </FormPage>
  );
}
