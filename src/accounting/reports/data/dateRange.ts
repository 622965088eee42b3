import dayjs from 'dayjs';
import { useForm, useWatch } from 'react-hook-form';
import { DAY_FORMAT } from '@/data/times';

export type DateRange = { date_from: string; date_to: string };

export const lastDays = (days: number): DateRange => ({
  date_from: dayjs().subtract(days, 'day').format(DAY_FORMAT),
  date_to: dayjs().format(DAY_FORMAT),
});

/** The days of a report, the last thirty at first, and the form in which `DateRangeSection` changes them. */
export function useDateRange() {
  const form = useForm({ defaultValues: lastDays(30) });
  const [date_from, date_to] = useWatch({ control: form.control, name: ['date_from', 'date_to'] });
  return { form, date_from, date_to };
}
