import type { ComponentProps } from 'react';
import { type FieldValues, useController } from 'react-hook-form';
import { NumberPicker } from '@/components/buttons/NumberPicker';
import { ErrorText } from '@/components/text/ErrorText';
import { Labelled } from '@/components/text/headings';
import type { FieldProps } from './field';

type CounterFieldProps<Values extends FieldValues> = FieldProps<Values> &
  Omit<ComponentProps<typeof NumberPicker>, 'fieldName' | 'value' | 'setValue' | 'customValueText'> & {
    title?: string;
    /** Words for the number, such as "1.5 Hours" for 90. */
    format?: (value: number) => string;
  };

/** One field of a form that is counted up and down. */
export function CounterField<Values extends FieldValues>({
  control,
  name,
  rules,
  title,
  format,
  ...props
}: CounterFieldProps<Values>) {
  const { field, fieldState } = useController({ control, name, rules });
  const value = Number(field.value) || 0;
  return (
    <Labelled role="group" aria-label={title} label={title}>
      <NumberPicker
        {...props}
        fieldName={name}
        value={value}
        setValue={(_name, number) => field.onChange(number)}
        customValueText={format?.(value)}
      />
      <ErrorText error={fieldState.error} />
    </Labelled>
  );
}
