/*
 * Connects a number picker to one form field, with its title above it.
 */
import { type FieldValues, type UseControllerProps, useController } from 'react-hook-form';
import { View } from 'react-native';
import { NumberPicker } from '@/components/buttons/NumberPicker';
import { AppText } from '@/components/text/AppText';
import { rV } from '@/core/theme/scale';

type CounterFieldProps<Values extends FieldValues> = Pick<UseControllerProps<Values>, 'control' | 'name'> & {
  title: string;
  min?: number;
  /** None or 0 is no bound. */
  max?: number | null;
};

/** One field of a form that is counted up and down. */
export function CounterField<Values extends FieldValues>({
  control,
  name,
  title,
  min,
  max,
}: CounterFieldProps<Values>) {
  const { field } = useController({ control, name });
  // An unset field shows as 0, but 0 is not written to the form until the user counts. The picker
  // reports a name first, which is ignored because `field` is already bound to the right one.
  return (
    <View>
      <AppText variation="smallText" style={{ marginBottom: rV(8) }}>
        {title}
      </AppText>
      <NumberPicker
        fieldName={name}
        value={field.value || 0}
        setValue={(_name, number) => field.onChange(number)}
        min={min}
        max={max ?? 0}
      />
    </View>
  );
}
