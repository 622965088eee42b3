import { type FieldValues, useController } from 'react-hook-form';
import { View } from 'react-native';
import { CheckboxRow } from '@/components/inputs/CheckboxRow';
import { ErrorText } from '@/components/text/ErrorText';
import type { FieldProps } from './field';

type CheckboxFieldProps<Values extends FieldValues> = FieldProps<Values> & {
  title: string;
  /** After the field has its new value. */
  onChange?: (isChecked: boolean) => void;
};

/** One field of a form that is true or false. */
export function CheckboxField<Values extends FieldValues>({
  control,
  name,
  rules,
  title,
  onChange,
}: CheckboxFieldProps<Values>) {
  const { field, fieldState } = useController({ control, name, rules });
  const toggle = () => {
    field.onChange(!field.value);
    onChange?.(!field.value);
  };
  return (
    <View>
      <CheckboxRow title={title} isChecked={!!field.value} onPress={toggle} />
      <ErrorText error={fieldState.error} />
    </View>
  );
}
