import type { PropsWithChildren } from 'react';
import { Controller, useController, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AllDayField } from '@/components/forms/AllDayField';
import { CheckboxField } from '@/components/forms/CheckboxField';
import { CounterField } from '@/components/forms/CounterField';
import { RadioField } from '@/components/forms/RadioField';
import { MainInput } from '@/components/inputs/MainInput';
import { HourInput } from '@/components/pickers/HourInput';
import { SelectDays } from '@/components/pickers/SelectDays';
import { AppText } from '@/components/text/AppText';
import { ErrorText } from '@/components/text/ErrorText';
import { rV } from '@/core/theme/scale';
import { type FacilityForm, type FacilityFormValues, fitted, genders, windowOf } from '../data/facilityForm';
import { DURATION_STEP, formatMinutesToReadableTime } from '../data/times';

type Bound = Pick<FacilityForm, 'control'>;

/** Some fields return to what the form began with. */
type Resetting = { form: FacilityForm; initial: FacilityFormValues };

const Section = ({ title, text, children }: PropsWithChildren<{ title: string; text?: string }>) => (
  <View role="group" aria-label={title} style={styles.section}>
    <View style={styles.heading}>
      <AppText variation="label">{title}</AppText>
      {!!text && <AppText variation="smallText">{text}</AppText>}
    </View>
    {children}
  </View>
);

export function FacilityTypeSection({ control }: Bound) {
  const { t } = useTranslation();
  return (
    <RadioField
      control={control}
      name="booking_type"
      title={t('newProfile.facilities.facilityType')}
      options={[
        { value: 'private', title: t('newProfile.facilities.privateBooking') },
        { value: 'shared', title: t('newProfile.facilities.sharedFacility') },
      ]}
    />
  );
}

export function WorkingDaysCards({ control }: Bound) {
  const { t } = useTranslation();
  const { field, fieldState } = useController({ control, name: 'days' });
  return (
    <Section title={`${t('newProfile.facilities.selectWorkingDays')}*`}>
      <SelectDays
        selectedWorkingDays={field.value}
        setData={({ selectedDays }) => field.onChange(selectedDays)}
      />
      <ErrorText error={fieldState.error} />
    </Section>
  );
}

export function WorkingHours({ form, initial }: Resetting) {
  const { t } = useTranslation();
  const { control } = form;
  const isCustom = useWatch({ control, name: 'hours' }) === 'CUSTOM';
  const follow = () => {
    form.setValue('reservation_duration', fitted(initial.reservation_duration, form.getValues()));
    if (form.formState.isSubmitted) void form.trigger(['start_time', 'end_time', 'reservation_duration']);
  };
  const hour = (name: 'start_time' | 'end_time', label: string) => (
    <Controller
      control={control}
      name={name}
      render={({ field, fieldState }) => (
        <HourInput
          label={label}
          value={field.value}
          error={fieldState.error}
          style={styles.hour}
          onChange={time => {
            field.onChange(time);
            follow();
          }}
        />
      )}
    />
  );

  return (
    <Section title={t('newProfile.facilities.setWorkingHours')}>
      <AllDayField control={control} name="hours" onChange={follow} />
      {isCustom && hour('start_time', t('newProfile.facilities.startTime'))}
      {isCustom && hour('end_time', t('newProfile.facilities.endTime'))}
    </Section>
  );
}

/** How long and how often a facility can be booked. One with open access has no such limits. */
export function BookingLimits({ form: { control, setValue }, initial }: Resetting) {
  const { t } = useTranslation();
  const [type, limit, duration, hours, start_time, end_time] = useWatch({
    control,
    name: ['booking_type', 'limit', 'reservation_duration', 'hours', 'start_time', 'end_time'],
  });
  if (type === 'shared') return null;

  return (
    <>
      <Section title={t('maxBookingDuration')} text={t('maxBookingDurationSubtitle')}>
        <CounterField
          control={control}
          name="reservation_duration"
          format={formatMinutesToReadableTime}
          increaseBy={DURATION_STEP}
          decreaseBy={DURATION_STEP}
          isDecreaseDisabled={duration <= DURATION_STEP}
          isIncreaseDisabled={duration + DURATION_STEP > windowOf({ hours, start_time, end_time })}
        />
      </Section>
      <Section
        title={t('newProfile.facilities.maxCapacity')}
        text={t('newProfile.facilities.maxCapacitySubtitle')}
      >
        <RadioField
          control={control}
          name="limit"
          options={[
            { value: 'NO_CAPACITY', title: t('newProfile.facilities.noCapacity') },
            { value: 'CUSTOM', title: t('newProfile.facilities.custom') },
          ]}
          onChange={mode => setValue('capacity', mode === 'CUSTOM' ? (initial.capacity ?? 1) : null)}
        />
        {limit === 'CUSTOM' && <CounterField control={control} name="capacity" min={1} format={String} />}
      </Section>
    </>
  );
}

/** Who may enter, and whether they must ask first. */
export function Admission({ control }: Bound) {
  const { t } = useTranslation();
  const age = useController({ control, name: 'age' });
  return (
    <>
      <Section title={t('ageLimit')} text={t('ageLimitSubtitle')}>
        <MainInput
          errorMessage={age.fieldState.error?.message}
          options={{
            value: age.field.value,
            onChangeText: text => age.field.onChange(text.replace(/\D/g, '')),
            keyboardType: 'number-pad',
            placeholder: `${t('UserDetailsForm.enter')} ${t('ageLimit')}`,
          }}
        />
      </Section>
      <Section title={t('allowedGenders')} text={t('allowedGendersSubtitle')}>
        <RadioField
          control={control}
          name="gender"
          options={genders.map(value => ({ value, title: t(`common.${value === 'both' ? 'All' : value}`) }))}
        />
      </Section>
      <CheckboxField
        control={control}
        name="approved"
        title={t('newProfile.facilities.letFacilityBooking')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: rV(8) },
  heading: { gap: rV(4) },
  hour: { marginTop: rV(8) },
});
