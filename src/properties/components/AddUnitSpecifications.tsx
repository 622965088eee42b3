/*
 * Builds the specification step from two sources: questions that the metadata lists for the chosen
 * category's type, and fixed rows that lead to further screens. The questions write straight into
 * the form under `specifications`. The rows pass the form object itself as a route parameter, so
 * the screens they open work on the same form as this step.
 */
import { useNavigation } from '@react-navigation/native';
import { useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { NavButtonWithArrow } from '@/components/buttons/NavButtonWithArrow';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { CounterField } from '@/components/forms/CounterField';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { DollarInSquareIcon } from '@/icons/menu';
import { SettingsInHomeIcon, SubTypeIcon } from '@/icons/property';
import type { UnitForm, UnitSpecificationField } from '../data/unitForm';
import type { UnitStepProps } from './AddUnitGeneralSpecifications';

const money = <DollarInSquareIcon width={rS(24)} height={rS(24)} fill={KivoColors.kivo_grey_600} />;
const part = <SubTypeIcon width={rS(24)} height={rS(24)} />;

/**
 * The first element of each tuple is both the React key and the `type` sent to the next screen.
 * `as const` keeps the literal types, which lets the translation keys and the route parameter be
 * checked.
 */
const entryRows = [
  ['area', 'unitForm.additionalUnitAreas', 'unitForm.additionalUnitAreasMsg', part],
  ['rooms', 'unitForm.additionalRooms', 'unitForm.additionalUnitRoomsMsg', part],
  ['rental', 'unitForm.rentalDetails', 'unitForm.rentalDetailsMsg', money],
  ['sale', 'unitForm.saleDetails', 'unitForm.saleDetailsMsg', money],
] as const;

/** The second step: what the platform wants to know of a unit of this category, its parts and its prices. */
export function AddUnitSpecifications({ form, metadata }: UnitStepProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const categoryId = useWatch({ control: form.control, name: 'category_id' });
  const category = metadata.categories?.find(({ id }) => id === categoryId);
  // A category type without a list gives an empty array, so only the fixed rows below are shown.
  const fields = metadata.specifications?.[category?.type ?? ''] ?? [];

  return (
    <>
      {fields.map(field => (
        <SpecificationField key={field.id} field={field} control={form.control} />
      ))}
      <View>
        {entryRows.map(([type, title, subtitle, icon]) => (
          <NavButtonWithArrow
            key={type}
            icon={icon}
            title={t(title)}
            subtitle={t(subtitle)}
            onPress={() => navigation.navigate('PropertiesAddUnitAddAdditional', { type, form })}
          />
        ))}
        <NavButtonWithArrow
          icon={<SettingsInHomeIcon width={rS(24)} height={rS(24)} />}
          title={t('unitForm.unitFeaturesAmenities')}
          subtitle={t('unitForm.unitFeaturesAmenitiesMsg')}
          onPress={() => navigation.navigate('PropertiesUnitFeaturesAndAmenities', { form })}
        />
      </View>
    </>
  );
}

type SpecificationFieldProps = { field: UnitSpecificationField; control: UnitForm['control'] };

/** One question of the platform, asked as it wants. Kinds that are not known here are not asked. */
function SpecificationField({ field, control }: SpecificationFieldProps) {
  const { t } = useTranslation();
  const title = field.name ?? '';
  // The answer is stored under the question's id: a field with id 12 is bound to
  // `specifications.12`.
  const props = { control, name: `specifications.${field.id}`, title } as const;
  const placeholder = `${t('enter')} ${title}`;

  // The kind of input is chosen by the metadata at run time, so a new kind needs its own case here
  // before it can appear.
  switch (field.input_type) {
    case 'text':
      return <IconTextInputController {...props} placeholder={placeholder} />;
    case 'counter':
      return <CounterField {...props} max={field.max ?? 0} />;
    case 'select':
      return <AppDropDownController {...props} placeholder={placeholder} data={{ data: field.options }} />;
    // Returning null skips the unknown question without disturbing the others in the list.
    default:
      return null;
  }
}
