import dayjs from 'dayjs';
import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { DateField } from '@/components/forms/DateField';

type Bound = string | Date | null;

type Props<Values extends FieldValues> = ComponentProps<typeof DateField<Values>> & {
  startDate?: Bound;
  endDate?: Bound;
};

function limitOf(bound?: Bound) {
  const day = dayjs(bound || null);
  return day.isValid() ? day.toDate() : undefined;
}

/** A day between two that the platform has named. One that can't be read leaves its side open. */
export const BoundedDateInputController = <Values extends FieldValues>({
  startDate,
  endDate,
  ...props
}: Props<Values>) => <DateField {...props} minimumDate={limitOf(startDate)} maximumDate={limitOf(endDate)} />;
