/*
 * Shows amenities as chips with a remote icon, either for reading or for choosing. Both lists draw
 * the same chip: the read-only one passes neither a selection nor a press handler, while the
 * selectable one takes both from a form field. The chosen ids live in the form alone, so a press
 * replaces the field's value and the chips redraw from it.
 */
import { type FieldValues, useController } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SelectedButton } from '@/components/buttons/SelectedButton';
import type { FieldProps } from '@/components/forms/field';
import { withToggled } from '@/components/inputs/ChoiceMark';
import { Picture } from '@/components/Picture';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS } from '@/core/theme/scale';
import type { UnitAmenity } from '../data/unitDetails';
import { Section } from './Section';

/** An icon that the platform has, in the application's colour. */
export const RemoteIcon = ({
  url,
  size,
  color = KivoColors.kivo_primary_main,
}: {
  url?: string | null;
  /**
   * Used for both width and height; `contain` fits the picture into that square without distorting
   * it.
   */
  size: number;
  color?: string;
}) => <Picture source={url} tintColor={color} contentFit="contain" style={{ width: size, height: size }} />;

type FeaturesAndAmenitiesButtonProps = {
  item: UnitAmenity;
  selectedProp?: boolean;
  onPress?: () => void;
};

/**
 * The name falls back to an empty title when the amenity has none. The icon goes in as a ready
 * element, with the chip's standard icons switched off through `noIcons`.
 */
export const FeaturesAndAmenitiesButton = ({
  item,
  selectedProp,
  onPress,
}: FeaturesAndAmenitiesButtonProps) => (
  <SelectedButton
    title={item.name ?? ''}
    selectedProp={selectedProp}
    onPress={onPress}
    noIcons
    hasSVGIcon={
      <View style={styles.icon}>
        <RemoteIcon url={item.icon} size={rS(12)} />
      </View>
    }
    style={styles.chip}
    styleTitle={styles.name}
  />
);

type FeaturesAndAmenitiesViewProps = { featuresAndAmenitiesData?: UnitAmenity[] | null; title?: string };

/** What a community or unit offers. */
export function FeaturesAndAmenitiesView({ featuresAndAmenitiesData, title }: FeaturesAndAmenitiesViewProps) {
  const { t } = useTranslation();
  // Null, undefined and an empty list all hide the whole section, its title included. The
  // translation hook stands above this return because hooks must run in the same order on each
  // render.
  if (!featuresAndAmenitiesData?.length) return null;
  return (
    <Section title={title ?? t('unitForm.unitFeaturesAmenities')}>
      <View style={styles.chips}>
        {featuresAndAmenitiesData.map(item => (
          <FeaturesAndAmenitiesButton key={item.id} item={item} />
        ))}
      </View>
    </Section>
  );
}

type FeaturesAndAmenitiesSelectionProps<Values extends FieldValues> = FieldProps<Values> & {
  featuresAndAmenitiesData?: UnitAmenity[] | null;
};

/** Amenities to choose from. The form's field holds their ids, in the order of the choice. */
export function FeaturesAndAmenitiesSelection<Values extends FieldValues>({
  featuresAndAmenitiesData,
  ...binding
}: FeaturesAndAmenitiesSelectionProps<Values>) {
  const { field } = useController(binding);
  // The field must already hold an array when this renders, because `includes` is called on it
  // directly; a form needs an empty array as its default.
  const selectedValues: number[] = field.value;
  return (
    <View style={styles.chips}>
      {featuresAndAmenitiesData?.map(item => (
        <FeaturesAndAmenitiesButton
          key={item.id}
          item={item}
          selectedProp={selectedValues.includes(item.id)}
          onPress={() => field.onChange(withToggled(selectedValues, item.id))}
        />
      ))}
    </View>
  );
}

/**
 * The width limit and the shrinking name work together, so that a long name gives way inside its
 * chip instead of pushing past the row.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { maxWidth: '100%' },
  icon: { marginEnd: rS(6) },
  name: { flexShrink: 1, fontSize: rF(12) },
});
