import { useFormContext } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { PhoneField } from '@/components/forms/PhoneField';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { ID_LENGTH, type VisitorValues } from '../data/newRequest';

/** The fields of a form whose values hold a visitor. */
export function VisitorFields({ nationalIDOptional }: { nationalIDOptional: boolean }) {
  const { t } = useTranslation();
  const { control } = useFormContext<VisitorValues>();
  return (
    <>
      <IconTextInputController
        control={control}
        name="first_name"
        title={`${t('visitorFirstName')}*`}
        placeholder={t('enterName')}
      />
      <IconTextInputController
        control={control}
        name="last_name"
        title={`${t('visitorLastName')}*`}
        placeholder={t('enterName')}
      />
      <IconTextInputController
        control={control}
        name="id_number"
        title={t('UserDetailsForm.National ID / Residence Permit No.') + (nationalIDOptional ? '' : '*')}
        placeholder={t('dashboard.ownerOnboarding.enterNationalId')}
        textInputProps={{ keyboardType: 'number-pad', maxLength: ID_LENGTH }}
      />
      <PhoneField
        control={control}
        name="phone_number"
        countryName="phone_country_code.id"
        title={`${t('newProfile.edit.phoneNumber')}*`}
      />
    </>
  );
}
