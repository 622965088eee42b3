import { useEffect, useRef } from 'react';
import { type FieldValues, useController } from 'react-hook-form';
import { AppDropDown, type AppDropDownProps, type DropDownOption } from '@/components/pickers/AppDropDown';
import { KivoColors } from '@/core/theme/palette';
import type { FieldProps } from './field';

type AppDropDownControllerProps<
  Values extends FieldValues,
  Option extends DropDownOption,
> = FieldProps<Values> &
  Omit<AppDropDownProps<Option, unknown>, 'state'> & {
    /** Another choice than before, by the user or as the only option: what depends on it is no longer right. */
    onChange?: () => void;
  };

/** One field of a form that is chosen from a list. It is as wide as the form. */
export function AppDropDownController<Values extends FieldValues, Option extends DropDownOption>({
  control,
  name,
  rules,
  onChange,
  ...props
}: AppDropDownControllerProps<Values, Option>) {
  const { field, fieldState } = useController({ control, name, rules });
  const chosen = useRef<{ value: unknown }>(undefined);
  const choose = (value: unknown) => {
    if (value === field.value) return;
    chosen.current = { value };
    field.onChange(value);
    onChange?.();
  };
  // An only option that is there from the start is chosen before the field listens to its form: it is told again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the field has begun to listen
  useEffect(() => {
    if (chosen.current) field.onChange(chosen.current.value);
  }, []);
  return (
    <AppDropDown
      error={fieldState.error}
      noMargin
      width="100%"
      placeholderTextColor={KivoColors.kivo_grey_600}
      {...props}
      state={[field.value as unknown, choose]}
    />
  );
}
