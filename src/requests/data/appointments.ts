import { useQuery } from '@tanstack/react-query';
import { ApiLinks } from '@/core/apiLinks';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { formatWallClock } from '@/core/dates';
import { getDataOrNull, mngmtHttp } from '@/core/http';
import { i18n } from '@/localization/i18n';
import { type RequestID, RequestsQueryKeys } from './requests';

/** Days as "YYYY-MM-DD", times as "09:00 AM". */
export type AvailableSlotsRecord = {
  blocked_days?: string[] | null;
  available_hours?: Record<string, string[] | Record<string, string>> | null;
};

/** `startDate` is the first day of a month. */
type Month = { subCategoryID: number; startDate?: string };

const getAvailableSlots = ({ subCategoryID, startDate }: Month) =>
  getDataOrNull<AvailableSlotsRecord>(mngmtHttp, ApiLinks.requests.availableBooking, {
    rf_sub_category_id: subCategoryID,
    start_date: startDate,
  });

const blocked = { disabled: true, disableTouchEvent: true };

const withMarks = (slots: AvailableSlotsRecord | null) => ({
  available_hours: slots?.available_hours,
  blocked_days: Object.fromEntries(slots?.blocked_days?.map(day => [day, blocked]) ?? []),
});

/** Of the free appointments. */
export const slotsKey = [RequestsQueryKeys.AVAILABLE_SLOTS];

export const useRequestAvailableBooking = (month: Month) =>
  useQuery({
    queryKey: [...slotsKey, month.subCategoryID, month.startDate],
    queryFn: () => getAvailableSlots(month),
    select: withMarks,
    enabled: month.startDate !== undefined,
  });

/** What the picker hands over, as the platform takes it: the same clock reading, in no time zone. */
export const appointmentOf = (picked: string) => formatWallClock(picked, 'YYYY-MM-DD HH:mm', 'en');

/** "05/03/2025 at 02:30 pm", which never breaks before the "pm". Empty without an appointment. */
export function appointmentText(date_time?: string | null) {
  const day = formatWallClock(date_time, 'DD/MM/YYYY');
  return day && `${day} ${i18n.t('common.at')} ${formatWallClock(date_time, 'hh:mm\u00A0a')}`;
}

/** Its screen is left before the answer comes, so what follows a success is given here. */
export const useRescheduleRequest = (onSuccess: () => void) =>
  useChange({
    send: ({ requestID, newDate }: { requestID: RequestID; newDate: string }) =>
      mngmtHttp.put(pathTo('rf/users/requests', requestID), { date_time: newDate }),
    refreshes: [[RequestsQueryKeys.LIST], [RequestsQueryKeys.DETAILS]],
    contested: [slotsKey],
    success: i18n.t('RequestRescheduledSuccessfully'),
    onSuccess,
  });
