import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { FormPage } from '@/components/forms/FormPage';
import type { SaveOptions } from '@/components/forms/useSave';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { type EntryValues, LONGEST_PHONE_NUMBER } from '../data/entryForm';

const fields = [
  {
    name: 'name',
    title: 'dashboard.ownerFlow.entityName',
    hint: 'tenantDetails.EnterName',
    input: { autoCapitalize: 'words' },
  },
  {
    name: 'representativeName',
    title: 'dashboard.ownerFlow.representativeName',
    hint: 'tenantDetails.EnterName',
    input: { autoCapitalize: 'words' },
  },
  {
    name: 'phone_number',
    title: 'dashboard.ownerFlow.phoneNumber',
    hint: 'dashboard.ownerFlow.EnterPhoneNumber',
    input: { keyboardType: 'phone-pad', maxLength: LONGEST_PHONE_NUMBER },
  },
  {
    name: 'email',
    title: 'dashboard.ownerFlow.emailId',
    hint: 'dashboard.ownerFlow.enterEmailId',
    input: { keyboardType: 'email-address', autoCapitalize: 'none' },
  },
] as const;

type EntryFormProps = SaveOptions<EntryValues, EntryValues> & {
  /** Stands above the fields. */
  logo: ReactNode;
  /** Empty fields say what to enter, in place of their titles. */
  hasHints?: boolean;
  onCancel: () => void;
  /** Stands under the fields. */
  children?: ReactNode;
};

/** The fields of an entry, new or stored, over Cancel and Save. */
export function EntryForm({ logo, hasHints = false, children, ...options }: EntryFormProps) {
  const { t } = useTranslation();

  return (
    <FormPage {...options}>
      {logo}
      {fields.map(({ name, title, hint, input }) => (
        <IconTextInputController
          key={name}
          control={options.form.control}
          name={name}
          title={t(title)}
          placeholder={t(hasHints ? hint : title)}
          textInputProps={input}
        />
      ))}
      {children}
    </FormPage>
  );
}
