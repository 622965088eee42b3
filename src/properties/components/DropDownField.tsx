/*
 * Binds a dropdown to one form field, passing the field's value and a guarded setter as the
 * dropdown's state and its validation error for display.
 */
import { type FieldValues, type UseControllerProps, useController } from 'react-hook-form';
import { AppDropDown, type AppDropDownProps, type DropDownOption } from '@/components/pickers/AppDropDown';
import { KivoColors } from '@/core/theme/palette';

type DropDownFieldProps<Values extends FieldValues, Option extends DropDownOption> = Pick<
  UseControllerProps<Values>,
  'control' | 'name'
> &
  Pick<
    AppDropDownProps<Option, unknown>,
    | 'data'
    | 'title'
    | 'placeholder'
    | 'disabled'
    | 'autoSelect'
    | 'setSearchText'
    | 'onEndReached'
    | 'isLoading'
  > & {
    /** Another choice than before: what depends on it is no longer right. */
    onChange?: (value: number) => void;
  };

/** One field of a form that is chosen from a list. */
export function DropDownField<Values extends FieldValues, Option extends DropDownOption>({
  control,
  name,
  onChange,
  ...props
}: DropDownFieldProps<Values, Option>) {
  const { field, fieldState } = useController({ control, name });
  const choose = (value: unknown) => {
    // Choosing the same value again must not count as a change, or `onChange` would clear
    // dependent fields for nothing.
    if (value === field.value) return;
    // The form is updated first, so `onChange` already finds the new value there when it resets
    // other fields.
    field.onChange(value);
    onChange?.(value as number);
  };
  return (
    <AppDropDown
      {...props}
      state={[field.value as unknown, choose]}
      error={fieldState.error}
      noMargin
      width="100%"
      placeholderTextColor={KivoColors.kivo_grey_600}
    />
  );
}
