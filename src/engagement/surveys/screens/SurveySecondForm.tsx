import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { type UseFormReturn, useController, useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ButtonWithArrow } from '@/components/buttons/ButtonWithArrow';
import { MainRadioButton } from '@/components/filters/MainRadioButton';
import { FormHeading, FormPage } from '@/components/forms/FormPage';
import { RadioField } from '@/components/forms/RadioField';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { CheckboxRow } from '@/components/inputs/CheckboxRow';
import type { ScreenProps } from '@/core/navigation';
import { commonStyles, KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { PeriodFields } from '../../components/PeriodFields';
import { SelectAvailableForContentForms } from '../components/SelectAvailableForContentForms';
import { useAddSurveyForm } from '../data/forms';
import {
  type PlaceType,
  type ScheduleValues,
  scheduleDefaultValues,
  scheduleSchema,
  surveyFormBody,
} from '../data/schedule';

type Bound = { form: UseFormReturn<ScheduleValues> };

/** The second step to a new survey: when it runs, and who gets it. */
export default function SurveySecondForm({ route, navigation }: ScreenProps<'SurveySecondForm'>) {
  const { t } = useTranslation();
  const form = useForm({
    defaultValues: scheduleDefaultValues(),
    resolver: zodResolver(scheduleSchema(t)),
    mode: 'onChange',
  });
  const add = useAddSurveyForm();
  const addNewFormHandler = (values: ScheduleValues) =>
    add.mutate({
      body: surveyFormBody(route.params, values),
      // Neither step stays behind the list, whichever name the list was opened by.
      onSuccess: () => {
        const list = navigation.getState().routes.find(({ name }) => name === 'FormSettings');
        navigation.popTo(list ? 'FormSettings' : 'FormSettingsList');
      },
    });

  return (
    <SafeView>
      <MainHeader title={t('addNewForm')} />
      <FormPage form={form} change={add} saveTitle={t('common.send')} onSave={addNewFormHandler}>
        <FormHeading title={t('setDateTime')} />
        <PeriodFields
          control={form.control}
          minimumDate={new Date()}
          // An earlier start may be what the end was waiting for.
          onChange={() => form.getFieldState('endDateToShow').invalid && form.trigger('endDateToShow')}
        />
        <Recipients form={form} />
      </FormPage>
    </SafeView>
  );
}

const roles = [
  ['manager', 'contacts.roles.Manager'],
  ['owner', 'contacts.roles.Owner'],
  ['tenant', 'contacts.roles.Tenants'],
] as const;

function Recipients({ form }: Bound) {
  const { t } = useTranslation();
  const isForAll = useWatch({ control: form.control, name: 'role' }) === 'all';
  return (
    <View>
      <View style={commonStyles.rowWithSpaceBetween}>
        <FormHeading title={t('sendNotification').trim()} />
        <CheckboxRow
          title={t('newAnnouncement.selectAll')}
          isChecked={isForAll}
          onPress={() => form.setValue('role', isForAll ? '' : 'all', { shouldValidate: !isForAll })}
        />
      </View>
      {!isForAll && (
        <>
          <RadioField
            control={form.control}
            name="role"
            options={roles.map(([value, title]) => ({ value, title: t(title, { context: 'object' }) }))}
          />
          <PlacesField form={form} />
        </>
      )}
    </View>
  );
}

const placeTypes = [
  ['COMMUNITY', 'properties.community'],
  ['BUILDING', 'properties.building'],
] as const;

function PlacesField({ form: { control } }: Bound) {
  const { t } = useTranslation();
  const { field: type } = useController({ control, name: 'placeType' });
  const { field: places } = useController({ control, name: 'places' });
  const [isPicking, setIsPicking] = useState(false);
  const choose = (value: PlaceType) => {
    if (value === type.value) return;
    places.onChange({ ...places.value, ids: [] });
    type.onChange(value);
  };

  return (
    <>
      <View role="radiogroup" style={styles.kinds}>
        {placeTypes.map(([value, label]) => (
          <MainRadioButton
            key={value}
            label={t(label)}
            value={value}
            checked={value === type.value}
            onSelect={choose}
            styleContainer={[styles.kind, value === type.value && styles.chosen]}
            styleRadioCircle={styles.circle}
          />
        ))}
      </View>
      <ButtonWithArrow
        title={t(type.value === 'COMMUNITY' ? 'selectCommunities' : 'SelectBuildings')}
        endNum={places.value.allIsSelected ? t('All') : String(places.value.ids.length)}
        onPress={() => setIsPicking(true)}
      />
      <SelectAvailableForContentForms
        key={type.value}
        visible={isPicking}
        placeType={type.value}
        saved={places.value}
        onRequestClose={() => setIsPicking(false)}
        cb={picked => {
          places.onChange(picked);
          setIsPicking(false);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  kinds: { flexDirection: 'row', gap: rS(12), marginTop: rV(12), marginBottom: rV(16) },
  kind: { flex: 1, borderWidth: 1, borderRadius: rS(8), borderColor: KivoColors.kivo_grey_200 },
  chosen: { borderColor: KivoColors.kivo_primary_main },
  circle: { marginEnd: 0 },
});
