import type { FieldValues, UseControllerProps } from 'react-hook-form';

/** Binds a component to one field of a form. It alone is drawn again when that field changes. */
export type FieldProps<Values extends FieldValues> = Pick<
  UseControllerProps<Values>,
  'control' | 'name' | 'rules'
>;
