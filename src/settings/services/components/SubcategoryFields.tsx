import { type PropsWithChildren, useState } from 'react';
import { type UseFormReturn, useController, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { ButtonWithArrow } from '@/components/buttons/ButtonWithArrow';
import { RadioField } from '@/components/forms/RadioField';
import { ChoicePage } from '@/components/pickers/ChoicePage';
import { SelectDays } from '@/components/pickers/SelectDays';
import { SelectTimeFromAndTo } from '@/components/pickers/SelectTimeFromAndTo';
import { AppText } from '@/components/text/AppText';
import { ErrorText } from '@/components/text/ErrorText';
import { ContactAssignToProperties } from '@/contacts/components/ContactAssignToProperties';
import { type AvailableForScope, availableForOf, selectionOf } from '@/contacts/data/assignment';
import { rV } from '@/core/theme/scale';
import { availableForSummary, hasAll, type SubcategoryValues } from '../data/subcategoryForm';

type Bound = { form: UseFormReturn<SubcategoryValues> };

const Section = ({
  title,
  error,
  children,
}: PropsWithChildren<{ title: string; error?: { message?: string } }>) => (
  <View role="group" aria-label={title} style={{ gap: rV(8) }}>
    <AppText variation="label">{title}</AppText>
    {children}
    <ErrorText error={error} />
  </View>
);

export function WorkingDays({ form: { control } }: Bound) {
  const { t } = useTranslation();
  const { field, fieldState } = useController({ control, name: 'working_days' });
  return (
    <Section title={t('selectWorkingDays*')} error={fieldState.error}>
      <SelectDays
        selectedWorkingDays={field.value}
        setData={({ selectedDays }) => field.onChange(selectedDays)}
      />
    </Section>
  );
}

export function WorkingHours({ form }: Bound) {
  const { t } = useTranslation();
  const { control } = form;
  const isCustom = useWatch({ control, name: 'hours' }) === 'CUSTOM';
  const { field, fieldState } = useController({ control, name: 'times' });
  // Hours that end before they begin are told at once, missing ones only by Save.
  const check = () => {
    const { start, end } = form.getValues('times');
    if (start && end) void form.trigger('times');
    else form.clearErrors('times');
  };

  return (
    <Section title={t('setWorkingHours*')} error={fieldState.error}>
      <RadioField
        control={control}
        name="hours"
        options={[
          { value: 'ALL_DAY', title: t('newProfile.facilities.allDay') },
          { value: 'CUSTOM', title: t('newProfile.facilities.custom') },
        ]}
        onChange={check}
      />
      {isCustom && (
        <SelectTimeFromAndTo
          times={field.value}
          setData={times => {
            field.onChange(times);
            check();
          }}
        />
      )}
    </Section>
  );
}

export function AvailableFor({ form: { control } }: Bound) {
  const { t } = useTranslation();
  const { field, fieldState } = useController({ control, name: 'available_for' });
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Section title={t('availableFor*')} error={fieldState.error}>
      <ButtonWithArrow title={availableForSummary(field.value, t)} onPress={() => setIsOpen(true)} />
      <SelectAvailableForContent
        visible={isOpen}
        scope={field.value}
        onSavePress={scope => {
          field.onChange(scope);
          setIsOpen(false);
        }}
        onRequestClose={() => setIsOpen(false)}
      />
    </Section>
  );
}

type PickerProps = {
  visible: boolean;
  scope: AvailableForScope;
  onSavePress: (scope: AvailableForScope) => void;
  onRequestClose: () => void;
};

function SelectAvailableForContent({ scope, onSavePress, ...page }: PickerProps) {
  const { t } = useTranslation();
  const oldData = {
    propertiesAllData: scope,
    hasAllcommunity: hasAll(scope, 'community'),
    hasAllbuildings: hasAll(scope, 'building'),
  };
  const [selection, setSelection] = useState(selectionOf(oldData));
  return (
    <ChoicePage
      {...page}
      title={t('selectAvailableFor')}
      onSave={() => onSavePress(availableForOf(selection))}
    >
      <ContactAssignToProperties oldData={oldData} setBody={setSelection} />
    </ChoicePage>
  );
}
