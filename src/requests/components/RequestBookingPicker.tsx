/*
 * Feeds a date and time picker from two queries: the free slots of a sub-category and the
 * sub-category's details. The picker reports the month in view through setCurrentMonth, which sets
 * startDate, and the slots query is asked again with that date. What comes back limits the days
 * and hours on offer, and a confirmed pick goes through appointmentOf to the caller.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { KivoDatePicker, type KivoDatePickerProps } from '@/components/pickers/KivoDatePicker';
import { appointmentOf, useRequestAvailableBooking } from '../data/appointments';
import { useServiceSubcategoryDetailsData } from '../data/categories';

type RequestBookingPickerProps = Pick<KivoDatePickerProps, 'show' | 'setShow' | 'onCancel'> & {
  subCategoryID: number;
  /** Gets "YYYY-MM-DD HH:mm". */
  onConfirm: (appointment: string) => void;
};

/** The days and hours that are free for a sub-category. */
export function RequestBookingPicker({ subCategoryID, onConfirm, ...dialog }: RequestBookingPickerProps) {
  const { t } = useTranslation();
  const [startDate, setStartDate] = useState<string>();
  const subcategory = useServiceSubcategoryDetailsData(subCategoryID);
  const slots = useRequestAvailableBooking({ subCategoryID, startDate });

  // Others take hours while the form is being filled in.
  const readAgain = useEffectEvent(() => startDate && void slots.refetch({ cancelRefetch: false }));
  // Depends on dialog.show alone, so a change of month does not trigger it, while the effect event
  // still sees the latest startDate. With no startDate nothing is refetched.
  useEffect(() => {
    if (dialog.show) readAgain();
  }, [dialog.show]);

  // Every day and every hour would seem to be free.
  const hasFailed = slots.isLoadingError || subcategory.isLoadingError;
  // Reloads just the query whose first load failed, leaving one that has data alone.
  const retry = () => {
    if (slots.isLoadingError) void slots.refetch();
    if (subcategory.isLoadingError) void subcategory.refetch();
  };

  return (
    <KivoDatePicker
      {...dialog}
      hasTime
      customHeaderTitle={t('bookAppointment')}
      markedDate={slots.data?.blocked_days}
      customTimeList={slots.data?.available_hours}
      timeCondition={Number(subcategory.data?.is_all_day) === 0}
      setCurrentMonth={setStartDate}
      buttonLoading={slots.isLoading || subcategory.isLoading}
      onRetry={hasFailed ? retry : undefined}
      onConfirm={picked => onConfirm(appointmentOf(picked))}
    />
  );
}
