import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { type ApiEnvelope, getDataOrNull, mngmtHttp } from '@/core/http';
import { putInCache } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';

export type VisitorAccessSettingsBody = {
  visitor_access_enabled: boolean;
  daily_visitor_limit: 'custom' | 'no_limit';
  /** Visitors a unit and day, when the limit is "custom". */
  custom_capacity: number;
  visitor_id_number_state: 'required' | 'optional';
  /** A new request waits for a manager. */
  request_approval: boolean;
};

export type VisitorAccessSettingsRecord = FromServer<
  Omit<VisitorAccessSettingsBody, 'custom_capacity'> & {
    custom_capacity: number | string;
    /** A new request must name the visitor's car. Only the platform sets this. */
    visitor_car_access: boolean;
  }
>;

const path = 'rf/visitor-settings';
export const visitorSettingsKey = ['VisitorAccessSettingsDetails'];

/** Null for a company that has never saved its settings. */
export const useVisitorAccessSettingsDetail = () =>
  useQuery({
    queryKey: visitorSettingsKey,
    queryFn: () => getDataOrNull<VisitorAccessSettingsRecord>(mngmtHttp, path),
    gcTime: GC_TIME_30_SECONDS,
  });

export const useAddOrViewVisitorAccessSettings = () =>
  useChange({
    send: async ({ body }: { body: VisitorAccessSettingsBody }) =>
      (await mngmtHttp.post<ApiEnvelope<unknown> | null>(path, body)).data,
    refreshes: [visitorSettingsKey],
    onSuccess: (_answer, { body }) => putInCache([visitorSettingsKey], body),
  });
