/*
 * Assigns an owner to the unit named in the route, in one of two ways. Picking an existing owner
 * sends the request at once, while a new person is typed into the form and sent when it is saved.
 * Both go through `send` and share one mutation, and success closes the screen.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { UserDetailsForm, usePersonForm } from '@/accounts/components/UserDetailsForm';
import type { PersonValues } from '@/accounts/data/userDetails';
import { FormHeading, FormPage } from '@/components/forms/FormPage';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { AppDropDown } from '@/components/pickers/AppDropDown';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { type OwnerRequest, useAssignOwner, useContactOwnersTenantsList } from '../data/owners';

/** Gives a unit its owner: one of the company's, or a new one. */
export default function OwnerOnboarding({ route, navigation }: ScreenProps<'OwnerOnboarding'>) {
  const { t } = useTranslation();
  const { unitId } = route.params;
  const form = usePersonForm();
  const [picked, setPicked] = useState<number>();
  const assign = useAssignOwner(unitId);
  // A failure clears the pick, so the drop-down does not show an owner who was not assigned. What
  // was typed into the form stays.
  const send = (owner: OwnerRequest) =>
    assign.mutate({ owner, onSuccess: navigation.goBack, onError: () => setPicked(undefined) });

  const { search, setText } = useSearchText();
  const owners = useContactOwnersTenantsList({ type: 'owners', search, active: 1, withoutFamily: true });
  // Clearing the drop-down passes undefined and sends nothing. Since a pick is sent without a
  // further step, a choice the user did not make would assign an owner; hence `autoSelect={false}`
  // below.
  const pick = (owner_id?: number) => {
    setPicked(owner_id);
    if (owner_id !== undefined) send({ owner_id, invite_owner: true });
  };

  // Applies to a new person only; a picked owner is sent with `invite_owner: true` whatever this
  // holds.
  const [invite, setInvite] = useState(false);
  // Takes `georgian_birthdate` out so that the spread does not send it. The phone's country code
  // is wrapped as an object with an `id`, and a missing nationality becomes an empty text.
  const save = ({ georgian_birthdate, phone_country_code, nationality, ...person }: PersonValues) =>
    send({
      ...person,
      age: '',
      nationality: nationality ?? '',
      phone_country_code: { id: phone_country_code },
      invite_owner: invite,
      iam_owner: false,
    });

  return (
    <SafeView>
      <Header name={t('assignOwner')} navigation={navigation} />
      <FormPage form={form} change={assign} onSave={save}>
        <FormHeading title={t('ViewTenant.personalInformation')} />
        <AppDropDown
          state={[picked, pick]}
          data={owners}
          placeholder={t('selectOwner')}
          placeholderTextColor={KivoColors.kivo_grey_600}
          autoSelect={false}
          setSearchText={setText}
          noMargin
          width="100%"
        />
        <AppText variation="label" style={styles.or}>
          {t('signIn.or')}
        </AppText>
        <UserDetailsForm form={form} userType="Owners" invite={invite} setInvite={setInvite} />
      </FormPage>
    </SafeView>
  );
}

const styles = StyleSheet.create({ or: { alignSelf: 'center' } });
