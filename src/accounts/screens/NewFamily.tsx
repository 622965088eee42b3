import { zodResolver } from '@hookform/resolvers/zod';
import type { TFunction } from 'i18next';
import { useState } from 'react';
import { type FieldErrors, FormProvider, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { z } from 'zod';
import { RemoveAnyTypeModal } from '@/components/alerts/RemoveAnyTypeModal';
import { MainButton } from '@/components/buttons/MainButton';
import { FormPage } from '@/components/forms/FormPage';
import { RadioField } from '@/components/forms/RadioField';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, Can } from '@/core/permissions';
import { familyRelation, familyRelationsList } from '@/data/contacts';
import { birthDateOf, PersonFields, type PersonTexts } from '../components/PersonFields';
import {
  type FamilyMemberRecord,
  useAddFamilyMember,
  useDeleteFamilyMember,
  useEditFamilyMember,
} from '../data/family';
import { anyPerson, lettersRegExp, type PersonValues } from '../data/userDetails';

type Values = PersonValues & { relation: number | undefined };

const texts: PersonTexts = {
  first_name: ['dashboard.ownerOnboarding.firstname', 'dashboard.ownerOnboarding.enterFirst'],
  last_name: ['dashboard.ownerOnboarding.lastname', 'dashboard.ownerOnboarding.enterLast'],
  national_id: ['newProfile.myFamily.idNumber', 'newProfile.myFamily.enterIDNumber'],
  email: ['newProfile.edit.ownerEmail', 'dashboard.ownerFlow.enterEmailId'],
};

const valuesOf = (member?: FamilyMemberRecord): Values => ({
  first_name: member?.first_name ?? '',
  last_name: member?.last_name ?? '',
  national_id: member?.national_id ?? '',
  nationality: member?.nationality ? { Name: member.nationality } : null,
  gender: member?.gender?.toLowerCase() ?? '',
  georgian_birthdate: birthDateOf(member?.georgian_birthdate),
  phone_number: member?.phone_number ?? '',
  phone_country_code: member?.phone_country_code || 'SA',
  email: member?.email ?? '',
  relation: familyRelation(member?.relation_key)?.id,
});

const rules = (t: TFunction, hasRelation: boolean) =>
  anyPerson.extend({
    first_name: z
      .string()
      .min(1, t('signUp.errorName'))
      .regex(lettersRegExp, t('UserDetailsForm.firstNameError')),
    last_name: z
      .string()
      .min(1, t('signUp.errorName'))
      .regex(lettersRegExp, t('UserDetailsForm.lastNameError')),
    phone_number: z.string().min(1, t('dashboard.ownerFlow.phoneNumberRequired')),
    relation: hasRelation ? z.number().optional() : z.number(t('newProfile.myFamily.relationshipErr')),
  });

/** Adds a member to the user's family, or changes one. */
export default function NewFamily({ route, navigation }: ScreenProps<'NewFamily'>) {
  const { t } = useTranslation();
  const member = route.params?.memberData;
  const add = useAddFamilyMember();
  const edit = useEditFamilyMember();
  const remove = useDeleteFamilyMember();
  const [isAsking, setIsAsking] = useState(false);

  const form = useForm<Values>({
    defaultValues: valuesOf(member),
    resolver: zodResolver(rules(t, Boolean(member?.relation))),
  });
  const { dirtyFields } = form.formState;

  // The relations may lie below what is seen of the form; wrong texts come into view by themselves.
  const tellRelation = ({ relation }: FieldErrors<Values>) =>
    relation && AlertHelper.showError(relation.message);

  const save = ({ nationality, ...values }: Values) => {
    const { phone_number, phone_country_code, gender } = values;
    const always = { phone_number, phone_country_code, relation: values.relation ?? member?.relation_key };
    const typed = Object.entries({ ...values, nationality: nationality?.Name });
    const changed = typed.filter(([name, value]) => (member ? name in dirtyFields : value));
    const body = { ...Object.fromEntries(changed), ...always };

    if (member) edit.mutate({ body: { ...member, ...body }, onSuccess: navigation.goBack });
    else add.mutate({ body: { ...body, gender }, onSuccess: navigation.goBack });
  };

  return (
    <SafeView>
      <Header
        name={t(member ? 'common.edit' : 'newProfile.myFamily.addFamilyMember')}
        navigation={navigation}
      />
      <FormPage
        form={form}
        change={member ? edit : add}
        saveTitle={t('newProfile.myFamily.sendAnInvite')}
        onSave={save}
        onInvalid={tellRelation}
        onCancel={member && navigation.goBack}
      >
        <FormProvider {...form}>
          <PersonFields texts={texts} />
        </FormProvider>
        <RadioField
          control={form.control}
          name="relation"
          title={t('newProfile.myFamily.relationship')}
          options={familyRelationsList.map(({ id, localization }) => ({ value: id, title: t(localization) }))}
        />
        {member && (
          <Can I={AbilityActions.DELETE} a={AbilitySubjects.FAMILY_SUBJECT}>
            <MainButton
              variation="textNoFill"
              title={t('dashboard.ownerFlow.deleteUser')}
              onPress={() => setIsAsking(true)}
            />
          </Can>
        )}
      </FormPage>
      <RemoveAnyTypeModal
        visible={isAsking}
        header={t('newProfile.myFamily.deleteFamilyMember')}
        subHeader={t('newProfile.myFamily.deleteMemberWarning')}
        loading={remove.isPending}
        onRequestClose={() => setIsAsking(false)}
        onRemovePress={() => member && remove.mutate({ id: member.id, onSuccess: navigation.goBack })}
      />
    </SafeView>
  );
}
