import { type FieldPath, type FieldValues, useController } from 'react-hook-form';
import { AppPhoneInput } from '@/components/inputs/AppPhoneInput';
import type { FieldProps } from './field';

type PhoneFieldProps<Values extends FieldValues> = FieldProps<Values> & {
  /** The field that holds the two letters of the country. */
  countryName: FieldPath<Values>;
  title?: string;
  /** A Saudi number too may be typed as long as any other. */
  takesAnyLength?: boolean;
  /** After the number has its new value. */
  onChange?: () => void;
};

/** The two fields of a form that hold a phone number and its country. */
export function PhoneField<Values extends FieldValues>({
  control,
  name,
  rules,
  countryName,
  title,
  takesAnyLength,
  onChange,
}: PhoneFieldProps<Values>) {
  const { field, fieldState } = useController({ control, name, rules });
  const country = useController({ control, name: countryName }).field;
  return (
    <AppPhoneInput
      ref={field.ref}
      title={title}
      currentCode={country.value}
      value={field.value}
      formattedValue={country.value === 'SA' && !takesAnyLength ? '+966' : undefined}
      onChangeText={number => {
        field.onChange(number);
        onChange?.();
      }}
      onChangeCountry={({ cca2 }) => country.onChange(cca2)}
      error={fieldState.error}
    />
  );
}
