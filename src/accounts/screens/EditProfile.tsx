import { zodResolver } from '@hookform/resolvers/zod';
import type { TFunction } from 'i18next';
import { useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { z } from 'zod';
import { RemoveAnyTypeModal } from '@/components/alerts/RemoveAnyTypeModal';
import { MainButton } from '@/components/buttons/MainButton';
import { FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, Can } from '@/core/permissions';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import type { SessionUser } from '@/core/store/userState';
import { deleteAccount } from '@/core/tenancy';
import { birthDateOf, PersonFields, type PersonTexts } from '../components/PersonFields';
import { useProfileUpdate } from '../data/profile';
import { anyPerson, isPhoneNumber, ownNameRegExp, type PersonValues } from '../data/userDetails';

const texts: PersonTexts = {
  first_name: ['newProfile.edit.firstName', 'newProfile.edit.firstName'],
  last_name: ['newProfile.edit.lastName', 'newProfile.edit.lastName'],
  national_id: ['newProfile.edit.nationalityId', 'newProfile.edit.nationalityId'],
  email: ['newProfile.edit.ownerEmail', 'newProfile.edit.ownerEmail'],
};

const longestId = 10;

/** Nobody has to have an address. */
const isEmail = (text: string) => text === '' || /^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w\w+$/.test(text);

const EditProfileSchema = (t: TFunction) =>
  anyPerson.extend({
    first_name: z
      .string()
      .min(1, t('dashboard.ownerOnboarding.firstError'))
      .regex(ownNameRegExp, t('newProfile.edit.lettersOnly')),
    last_name: z
      .string()
      .min(1, t('dashboard.ownerOnboarding.lastError'))
      .regex(ownNameRegExp, t('newProfile.edit.lettersOnly')),
    national_id: z.string().max(longestId, t('UserDetailsForm.nationalIdLength')),
    phone_number: z.string().refine(isPhoneNumber, t('newProfile.edit.notValid')),
    email: z.string().refine(isEmail, t('newProfile.edit.notValid')),
  });

const valuesOf = (user?: SessionUser): PersonValues => ({
  first_name: user?.first_name ?? '',
  last_name: user?.last_name ?? '',
  national_id: String(user?.national_id ?? '').slice(0, longestId),
  nationality: user?.nationality ?? null,
  gender: user?.gender?.toLowerCase() ?? '',
  georgian_birthdate: birthDateOf(user?.georgian_birthdate),
  phone_number: user?.phone_number ?? '',
  phone_country_code: user?.phone_country_code || 'SA',
  email: user?.email ?? '',
});

/** The signed-in user's own details, and the end of the account. */
export default function EditProfile({ navigation }: ScreenProps<'EditProfile'>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { data: user, deleteAccountLoading } = useAppSelector(state => state.user);
  const [isAsking, setIsAsking] = useState(false);
  const update = useProfileUpdate();
  const form = useForm<PersonValues>({
    defaultValues: valuesOf(user),
    resolver: zodResolver(EditProfileSchema(t)),
  });

  return (
    <SafeView>
      <Header name={t('newProfile.edit.title')} navigation={navigation} />
      <FormPage
        form={form}
        change={update}
        saveTitle={t('newProfile.edit.save')}
        onSave={values => update.mutate({ values, onSuccess: navigation.goBack })}
        // The first wrong field is brought into view with its message.
        onInvalid={() => {}}
      >
        <FormProvider {...form}>
          <PersonFields
            texts={texts}
            hasFixedId={Boolean(user?.national_id)}
            longestId={longestId}
            latestBirthDate={new Date()}
          />
        </FormProvider>
        {!user?.is_account_admin && (
          <Can I={AbilityActions.DELETE} a={AbilitySubjects.PROFILE}>
            <MainButton
              variation="textNoFill"
              title={t('newProfile.edit.delete')}
              onPress={() => setIsAsking(true)}
            />
          </Can>
        )}
      </FormPage>
      <RemoveAnyTypeModal
        visible={isAsking}
        header={t('dashboard.ownerFlow.deleteYourAccount')}
        subHeader={t('newProfile.edit.deletionWarning')}
        loading={deleteAccountLoading}
        onRequestClose={() => setIsAsking(false)}
        onRemovePress={() => user && dispatch(deleteAccount(user.id))}
      />
    </SafeView>
  );
}
