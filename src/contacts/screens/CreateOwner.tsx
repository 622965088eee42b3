import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { usePersonForm } from '@/accounts/components/UserDetailsForm';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import type { ScreenProps } from '@/core/navigation';
import { PersonStep } from '../components/wizardSteps';
import { ownerBody, useSaveContact } from '../data/people';

export default function CreateOwner({ route, navigation }: ScreenProps<'CreateOwner'>) {
  const { t } = useTranslation();
  const user = route.params?.user;
  const form = usePersonForm(user);
  const [invite, setInvite] = useState(false);
  const save = useSaveContact('owners');

  return (
    <SafeView>
      <Header
        name={t(user ? 'CreateOwner.UpdateOwner' : 'CreateOwner.AddNewOwner')}
        navigation={navigation}
      />
      <PersonStep
        form={form}
        userType="Owners"
        invite={invite}
        setInvite={setInvite}
        change={save}
        onSave={values =>
          save.mutate({ id: user?.id, body: ownerBody(values, invite, user), onSuccess: navigation.goBack })
        }
      />
    </SafeView>
  );
}
