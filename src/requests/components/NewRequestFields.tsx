import { useEffect } from 'react';
import { type UseFormReturn, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { FilesField } from '@/components/forms/FilesField';
import { useSearchText } from '@/components/forms/useSearchText';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { LocationPicker } from '@/properties/components/LocationPicker';
import {
  CAR_CLEANING,
  isCarCleaning,
  SERVICE_CATEGORIES,
  useServiceSubcategoryTypesData,
} from '../data/categories';
import {
  asksForLocation,
  type NewRequestValues,
  type RequestKind,
  useRequestsUnitsData,
} from '../data/newRequest';

const { HOME_SERVICE } = SERVICE_CATEGORIES;

const carFields = ['model', 'color', 'plate'] as const;

type FieldsProps = { form: UseFormReturn<NewRequestValues>; kind: RequestKind; onUnitChange: () => void };

export function NewRequestFields({ form, kind, onUnitChange }: FieldsProps) {
  const { t } = useTranslation();
  const { control } = form;
  const unit = useWatch({ control, name: 'model_id' });
  const types = useServiceSubcategoryTypesData(kind.subCategoryID, '', false);
  const hasSubtypes = kind.mainRequestType === HOME_SERVICE.id && Number(kind.type) === CAR_CLEANING;

  return (
    <>
      <UnitField form={form} kind={kind} onUnitChange={onUnitChange} />
      <AppDropDownController
        control={control}
        name="subtype_category"
        placeholder={t(hasSubtypes ? 'requests.subtype' : 'requests.unitType')}
        data={types}
        autoSelect={false}
        onPress={() => types.refetch({ cancelRefetch: false })}
      />
      {isCarCleaning(kind.mainCategoryID, kind.subCategoryID) &&
        carFields.map(name => (
          <IconTextInputController
            key={name}
            control={control}
            name={`car_${name}`}
            placeholder={t(`newRequest.${name}`)}
          />
        ))}
      {asksForLocation(kind) && unit !== '' && (
        <LocationPicker form={form} title={t('newRequest.location')} placeholder={t('newRequest.location')} />
      )}
      <IconTextInputController
        control={control}
        name="description"
        placeholder={t('newRequest.description')}
        isMultiline
      />
      <FilesField control={control} name="photos" maxFiles={10} subtitle={t('pleaseAddPhoto')} />
    </>
  );
}

function UnitField({ form: { control, getValues, setValue }, kind, onUnitChange }: FieldsProps) {
  const { t } = useTranslation();
  const { search, setText } = useSearchText();
  const units = useRequestsUnitsData({ search, subCategoryID: kind.subCategoryID });

  // An only unit chooses itself. When the list turns out to hold others, the choice is the user's again.
  const only = search === '' && units.data?.length === 1 ? units.data[0]?.id : undefined;
  useEffect(
    () => () => {
      if (getValues('model_id') === only) setValue('model_id', '');
    },
    [only, getValues, setValue],
  );

  return (
    <AppDropDownController
      control={control}
      name="model_id"
      placeholder={t('requests.selectUnit')}
      data={units}
      hasCustomItem
      // Whatever a row holds, the field holds its id.
      from="transactions"
      setSearchText={setText}
      onChange={onUnitChange}
    />
  );
}
