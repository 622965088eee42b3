import type { FieldValues, UseControllerProps } from 'react-hook-form';

/** Binds a component to one field of a form. It alone is drawn again when that field changes. */
export type FieldProps<Values extends FieldValues> = Pick<
  UseControllerProps<Values>,
  'control' | 'name' | 'rules'
>;

/** The rule of a text that must be typed; blanks alone don't count. */
export const typedText = (message: string) => ({
  validate: (value?: unknown) => Boolean(String(value ?? '').trim()) || message,
});
