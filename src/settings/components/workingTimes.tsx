import { useController, useFormContext, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AllDayField } from '@/components/forms/AllDayField';
import { SelectDays } from '@/components/pickers/SelectDays';
import { SelectTimeFromAndTo } from '@/components/pickers/SelectTimeFromAndTo';
import { isEndTimeAfterStartTime, type WorkingTimes } from '../data/workingTimes';
import { Section } from './choices';

// The fields of `WorkingTimes`, under the `FormProvider` of any form that has them.

/** `error` is for a form that doesn't wait for Save to tell it. */
export function WorkingDays({ error }: { error?: string }) {
  const { t } = useTranslation();
  const { field, fieldState } = useController<WorkingTimes, 'working_days'>({ name: 'working_days' });
  return (
    <Section title={t('selectWorkingDays*')} error={error ?? fieldState.error?.message}>
      <SelectDays
        selectedWorkingDays={field.value}
        setData={({ selectedDays }) => field.onChange(selectedDays)}
      />
    </Section>
  );
}

/** Hours that end before they begin are told at once, missing ones only by Save. */
export function WorkingHours() {
  const { t } = useTranslation();
  const { control } = useFormContext<WorkingTimes>();
  const isCustom = useWatch({ control, name: 'hours' }) === 'CUSTOM';
  const { field, fieldState } = useController({ control, name: 'times' });
  const error = isEndTimeAfterStartTime(field.value) ? t('tenant.errorEndTime') : fieldState.error?.message;
  return (
    <Section title={t('setWorkingHours*')} error={isCustom ? error : undefined}>
      <AllDayField control={control} name="hours" />
      {isCustom && <SelectTimeFromAndTo times={field.value} setData={field.onChange} />}
    </Section>
  );
}
