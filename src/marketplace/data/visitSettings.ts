import { useQuery } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { ApiLinks } from '@/core/apiLinks';
import { useChange } from '@/core/change';
import { Days } from '@/core/days';
import { getDataOrNull, mngmtHttp } from '@/core/http';
import { putInCache } from '@/core/lists';
import type { FromServer } from '@/core/records';
import { i18n } from '@/localization/i18n';

/** When the company receives visitors. */
export type VisitAvailabilitySettings = FromServer<{
  /** "Sunday" to "Saturday". */
  days: string[];
  is_all_day: number | string;
  /** "HH:mm:ss" */
  start_time: string;
  /** The start of the last visit. */
  end_time: string;
}>;

export const SettingsQueryKeys = {
  GET_MARKETPLACE_VISITS_SETTINGS: 'GET_MARKETPLACE_VISITS_SETTINGS',
} as const;

const queryKey = [SettingsQueryKeys.GET_MARKETPLACE_VISITS_SETTINGS];

const getMarketPlaceVisits = () =>
  getDataOrNull<VisitAvailabilitySettings>(mngmtHttp, ApiLinks.settings.marketplace_visits);

const updateMarketPlaceVisits = async ({ body }: { body: VisitAvailabilitySettings }) =>
  (await mngmtHttp.post(ApiLinks.settings.marketplace_visits_update, body)).data;

/** Its data are null while the company has never saved any. */
export const useMarketPlaceVisitsSettings = ({ enabled = true } = {}) =>
  useQuery({ queryKey, queryFn: getMarketPlaceVisits, enabled });

export const useUpdateMarketplaceVisitsSettings = () =>
  useChange({
    send: updateMarketPlaceVisits,
    refreshes: [queryKey],
    onSuccess: (_answer, { body }) => putInCache([queryKey], body),
    success: i18n.t('visitSettingsSuccess'),
  });

/** The week days without visits, from 0 for Sunday. */
export function getDisabledDays(days?: string[] | null) {
  const offered = days?.map(name => name?.toLowerCase()) ?? [];
  return Days.flatMap(({ day }, index) => (offered.includes(day) ? [] : [index]));
}

/** A time of day, on a day on which no clock is moved. */
export const clockTime = (time: string) => dayjs(`2001-01-01T${time}`);

/** The starts of visits, an hour apart; null where any hour will do. */
export function generateTimeSlots(
  settings?: VisitAvailabilitySettings | null,
  format: '24h' | '12h' = '24h',
) {
  if (!settings?.start_time || !settings.end_time || Number(settings.is_all_day) === 1) return null;
  const start = clockTime(settings.start_time);
  const length = Math.floor(clockTime(settings.end_time).diff(start, 'hour', true)) + 1;
  return Array.from({ length }, (_, hours) =>
    start
      .add(hours, 'hour')
      .locale('en')
      .format(format === '24h' ? 'HH:mm' : 'hh:mm A'),
  );
}
