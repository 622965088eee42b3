/*
 * Edits a form's `available_for` field by way of a picker page. The field's value is summed up on
 * a button, which opens the page; the choice made there is kept as a draft in the picker and
 * reaches the form only on save. Closing the page by request leaves the field as it was.
 */
import { useState } from 'react';
import { type Control, useController } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { ButtonWithArrow } from '@/components/buttons/ButtonWithArrow';
import { ChoicePage } from '@/components/pickers/ChoicePage';
import { ContactAssignToProperties } from '@/contacts/components/ContactAssignToProperties';
import { type AvailableForScope, availableForOf, selectionOf } from '@/contacts/data/assignment';
import { Section } from '../../components/choices';
import { availableForSummary, hasAll, type SubcategoryValues } from '../data/subcategoryForm';

export function AvailableFor({ control }: { control: Control<SubcategoryValues> }) {
  const { t } = useTranslation();
  const { field, fieldState } = useController({ control, name: 'available_for' });
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Section title={t('availableFor*')} error={fieldState.error?.message}>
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

/**
 * `page` gathers the remaining props, `visible` and `onRequestClose`, and passes them straight to
 * the page.
 */
function SelectAvailableForContent({ scope, onSavePress, ...page }: PickerProps) {
  const { t } = useTranslation();
  // Reshapes the form's scope into what the assignment control takes, with a flag each for all
  // communities and all buildings.
  const oldData = {
    propertiesAllData: scope,
    hasAllcommunity: hasAll(scope, 'community'),
    hasAllbuildings: hasAll(scope, 'building'),
  };
  // The scope seeds the draft on the first render only; from then on `setBody` replaces it.
  // `availableForOf` turns the draft back into a scope at the moment of saving.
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
