/*
 * Edits the `role`, `kind` and `selected` values of a new offer's form, which together hold its
 * audience. The checkbox for everybody and the role rows write the same `role`, so choosing one
 * replaces the other. Below a chosen owner or tenant row, a nested part picks communities or
 * buildings on another screen, whose answer comes back through a callback into `selected`. The
 * form is the shared state, and neither component keeps a copy of its own.
 */
import { useNavigation } from '@react-navigation/native';
import { Fragment } from 'react';
import { type UseFormReturn, useController, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ButtonWithArrow } from '@/components/buttons/ButtonWithArrow';
import { FormHeading } from '@/components/forms/FormPage';
import { RadioField } from '@/components/forms/RadioField';
import { CheckboxRow } from '@/components/inputs/CheckboxRow';
import { ErrorText } from '@/components/text/ErrorText';
import { isUserAnOwnerOrTenant, UserRoles } from '@/core/permissions';
import { rS, rV } from '@/core/theme/scale';
import type { NewOffer } from '../data/offerForm';

const roles = [
  [UserRoles.Admin, 'newAnnouncement.manager'],
  [UserRoles.Owner, 'newAnnouncement.owner'],
  [UserRoles.Tenant, 'newAnnouncement.tenant'],
  [UserRoles.serviceProfessional, 'newAnnouncement.professional'],
] as const;

type Props = { form: UseFormReturn<NewOffer> };

/** Whom a new offer is meant for: everybody, or one role. */
export function OfferAudience({ form }: Props) {
  const { t } = useTranslation();
  const { field, fieldState } = useController({ control: form.control, name: 'role' });
  // Unticking "all" sets an empty role, which brings the role rows back and is validated at once.
  const isForAll = field.value === 'all';

  // Going from owners to tenants with two communities picked keeps both. Going there with
  // buildings picked, or to a role that has no places, empties the selection.
  const choose = (role: string) => {
    // Pressing the ticked role again can't untick it or lose the picked places.
    if (role === field.value) return;
    // Owners and tenants share a selection of communities.
    if (!isUserAnOwnerOrTenant(role) || form.getValues('kind') !== 'COMMUNITY') form.setValue('selected', []);
    // Has to come after the check above, which needs the old kind: resetting it first would let
    // the ids of buildings pass as communities.
    form.setValue('kind', 'COMMUNITY');
    field.onChange(role);
  };

  return (
    <View>
      <FormHeading title={t('newAnnouncement.sendNotificationTo')} />
      <CheckboxRow
        title={t('newAnnouncement.selectAll')}
        isChecked={isForAll}
        onPress={() => form.setValue('role', isForAll ? '' : 'all', { shouldValidate: true })}
      />
      {!isForAll &&
        roles.map(([role, title]) => (
          <Fragment key={role}>
            <CheckboxRow title={t(title)} isChecked={role === field.value} onPress={() => choose(role)} />
            {role === field.value && isUserAnOwnerOrTenant(role) && <Places form={form} />}
          </Fragment>
        ))}
      <ErrorText error={fieldState.error} />
    </View>
  );
}

/** Where the owners or tenants have their units. */
function Places({ form: { control, setValue } }: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // Watched, not read once, so that the button's label and count follow what the other screen
  // sets.
  const [kind, selected] = useWatch({ control, name: ['kind', 'selected'] });
  return (
    <View style={styles.places}>
      <RadioField
        control={control}
        name="kind"
        options={[
          { value: 'COMMUNITY', title: t('properties.communities') },
          { value: 'BUILDING', title: t('properties.buildings') },
        ]}
        onChange={() => setValue('selected', [])}
      />
      <ButtonWithArrow
        title={t(kind === 'COMMUNITY' ? 'selectCommunities' : 'SelectBuildings')}
        endNum={String(selected.length)}
        onPress={() =>
          navigation.navigate('SelectProperty', {
            name: kind,
            selected,
            // The choice replaces the list as a whole; nothing is merged with what was picked
            // before.
            onSelect: choice => setValue('selected', choice.selected),
          })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ places: { marginStart: rS(28), marginBottom: rV(8) } });
