import type { FieldValues } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import type { FieldProps } from './field';
import { RadioField } from './RadioField';

/** Whether something is open all day, or in hours of its own. */
export function AllDayField<Values extends FieldValues>(
  props: FieldProps<Values> & { onChange?: (hours: 'ALL_DAY' | 'CUSTOM') => void },
) {
  const { t } = useTranslation();
  return (
    <RadioField
      {...props}
      options={[
        { value: 'ALL_DAY', title: t('newProfile.facilities.allDay') },
        { value: 'CUSTOM', title: t('newProfile.facilities.custom') },
      ]}
    />
  );
}
