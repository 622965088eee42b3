import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { UserDetailsForm, type UserDetailsFormProps } from '@/accounts/components/UserDetailsForm';
import type { PersonValues } from '@/accounts/data/userDetails';
import { MainButton } from '@/components/buttons/MainButton';
import { FormPage } from '@/components/forms/FormPage';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { markFields } from '@/core/errors';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import {
  availableForOf,
  type PreviousPropertySelection,
  type PropertySelection,
  useAttachPropertiesToContact,
} from '../data/assignment';
import { ContactAssignToProperties } from './ContactAssignToProperties';

/** It is off while its step is being saved, whose answer would find nobody there. */
export function BackButton(props: { onPress: () => void; disabled: boolean }) {
  const { t } = useTranslation();
  return <MainButton variation="textNoFill" title={t('common.back')} styleTitle={styles.back} {...props} />;
}

type PersonStepProps = UserDetailsFormProps & {
  heading?: ReactNode;
  saveTitle?: string;
  change: { isPending: boolean; error: unknown };
  onSave: (values: PersonValues) => void;
};

/** A person's details. A field that the platform refuses takes the focus, which brings it into view. */
export function PersonStep({ heading, saveTitle, change, onSave, ...fields }: PersonStepProps) {
  const { form } = fields;
  useEffect(() => markFields(change.error, name => form.setFocus(name)), [change.error, form]);
  return (
    <FormPage form={form} change={change} onSave={onSave} saveTitle={saveTitle}>
      {heading}
      <UserDetailsForm {...fields} />
    </FormPage>
  );
}

type PropertiesStepProps = {
  heading: ReactNode;
  type: 'professionals' | 'admins';
  id: number;
  selects?: PreviousPropertySelection | null;
  onBack?: () => void;
};

/** The last step of a wizard: where the person works. */
export function PropertiesStep({ heading, type, id, selects, onBack }: PropertiesStepProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [selection, setSelection] = useState<PropertySelection>();
  const attach = useAttachPropertiesToContact();
  const attachPropertiesFunc = () => {
    if (!selection) return;
    attach.mutate({ ID: id, type, data: availableForOf(selection), onSuccess: navigation.goBack });
  };

  return (
    <>
      <View style={styles.aboveList}>{heading}</View>
      <ContactAssignToProperties setBody={setSelection} oldData={selects} contact_id={id} />
      <MainBottomButton
        title={t('common.save')}
        onPress={attachPropertiesFunc}
        disabled={!selection}
        mainButtonLoading={attach.isPending}
      >
        {onBack && <BackButton onPress={onBack} disabled={attach.isPending} />}
      </MainBottomButton>
    </>
  );
}

const styles = StyleSheet.create({
  back: { color: KivoColors.kivo_text_primary },
  aboveList: { paddingHorizontal: gutter, paddingTop: rV(16), paddingBottom: rV(10) },
});
