import { type ComponentProps, type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type PersonForm, usePersonForm } from '@/accounts/components/UserDetailsForm';
import type { PersonValues } from '@/accounts/data/userDetails';
import { FormPage, StepHeading } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { isSameChoice } from '@/components/inputs/ChoiceMark';
import type { ScreenProps } from '@/core/navigation';
import { AbilitySubjects, UserRoles, useAbility } from '@/core/permissions';
import { ContactCategories } from '../components/ContactCategories';
import { BackButton, PersonStep, PropertiesStep } from '../components/wizardSteps';
import { useManagerRoles, useValidateManager } from '../data/managers';
import { type ManagerRecord, managerBody, useSaveContact } from '../data/people';

const texts = { 1: 'managerDetails', 2: 'defineRole', 3: 'assignToProperties' } as const;

/** A manager's details, role and properties. The second step saves, and is an administrator's last. */
export default function CreateManager({ route, navigation }: ScreenProps<'CreateManager'>) {
  const { t } = useTranslation();
  const user = route.params?.user;
  const form = usePersonForm(user);
  const [step, setStep] = useState<keyof typeof texts>(1);
  const [id, setId] = useState(user?.id);

  const [role, setRole] = useState(user?.role || UserRoles.Admin);
  const [typesByRole, setTypesByRole] = useState({ [role]: user?.types?.map(type => type.id) });

  const mayGoOn = useAbility().can('CREATE', AbilitySubjects.MANAGER_SUBJECT);
  const validate = useValidateManager();
  const validateInputsFromBackend = (values: PersonValues) =>
    mayGoOn && validate.mutate({ body: { ...managerBody(values, user), id }, onSuccess: () => setStep(2) });

  const goOn = (saved?: ManagerRecord) => {
    setId(saved?.id ?? id);
    if ((saved?.role ?? role) === UserRoles.Admin) navigation.goBack();
    else setStep(3);
  };

  const heading = (
    <StepHeading
      title={t(texts[step])}
      text={t(`${texts[step]}Subtitle`)}
      step={step}
      steps={role === UserRoles.Admin ? 2 : 3}
    />
  );

  return (
    <SafeView>
      <Header
        name={t(id ? 'CreateManager.EditManager' : 'CreateManager.AddNewManager')}
        navigation={navigation}
      />
      {step === 1 && (
        <PersonStep
          heading={heading}
          form={form}
          userType="Managers"
          saveTitle={t('common.next')}
          change={validate}
          onSave={validateInputsFromBackend}
        />
      )}
      {step === 2 && (
        <RoleStep
          heading={heading}
          form={form}
          user={user}
          roleState={[role, setRole]}
          typeState={[typesByRole[role] ?? [], types => setTypesByRole({ ...typesByRole, [role]: types })]}
          onBack={() => setStep(1)}
          onSaved={goOn}
        />
      )}
      {step === 3 && id && <PropertiesStep heading={heading} type="admins" id={id} selects={user?.selects} />}
    </SafeView>
  );
}

type RoleStepProps = ComponentProps<typeof ContactCategories> & {
  heading: ReactNode;
  form: PersonForm;
  user?: ManagerRecord;
  onBack: () => void;
  onSaved: (saved?: ManagerRecord) => void;
};

function RoleStep({ heading, form, user, onBack, onSaved, ...choice }: RoleStepProps) {
  const { t } = useTranslation();
  const [role] = choice.roleState;
  const [ticks] = choice.typeState;
  // A stored type that is no longer offered has no box by which it could be unticked.
  const roles = useManagerRoles().data;
  const offered = roles?.find(row => row.role === role)?.types;
  const shown = ticks.filter(tick => offered?.some(({ id }) => isSameChoice(id, tick)) ?? true);
  const types = role === UserRoles.ServiceManagers ? shown : undefined;
  const save = useSaveContact('admins');

  return (
    <FormPage
      form={form}
      change={save}
      onSave={values =>
        save.mutate({ id: user?.id, body: { ...managerBody(values, user), role, types }, onSuccess: onSaved })
      }
      saveTitle={t('common.next')}
      disabled={!roles || types?.length === 0}
      secondButton={<BackButton onPress={onBack} disabled={save.isPending} />}
    >
      {heading}
      <ContactCategories {...choice} />
    </FormPage>
  );
}
