import { type FieldValues, type UseControllerProps, useController } from 'react-hook-form';
import { asText } from '@/core/format';
import { IconTextInput, type IconTextInputProps } from './IconTextInput';

/** An `IconTextInput` that holds one field of a form. Whatever the caller gives wins over the form's. */
export function IconTextInputController<Values extends FieldValues>({
  control,
  name,
  rules,
  ...props
}: Pick<UseControllerProps<Values>, 'control' | 'name' | 'rules'> & IconTextInputProps) {
  const { field, fieldState } = useController({ control, name, rules });
  return (
    <IconTextInput
      ref={field.ref}
      value={asText(field.value)}
      onChangeText={field.onChange}
      onBlur={field.onBlur}
      error={fieldState.error}
      {...props}
    />
  );
}
