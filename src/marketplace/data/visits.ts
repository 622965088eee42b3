import { useIsMutating, useQuery } from '@tanstack/react-query';
import type { Status } from '@/components/text/StatusBadge';
import { ApiLinks } from '@/core/apiLinks';
import { type Decided, noteDecision, useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { queryClient } from '@/core/query';
import type { FromServer } from '@/core/records';
import { KivoColors } from '@/core/theme/palette';
import { type Tone, tones } from '@/core/theme/tones';
import type { MapPosition } from '@/data/position';
import { i18n } from '@/localization/i18n';
import { useIsMarketSignedIn } from './account';
import { marketQueryKeys } from './keys';
import { SettingsQueryKeys } from './visitSettings';

export type MarketVisitRecord = FromServer<{
  id: number;
  status: { id: number; name: string };
  community: { name: string };
  building: { name: string };
  unit: { name: string; photos: { url: string }[]; map: MapPosition };
  /** Ready to be shown. */
  date_time: string;
  canceled_reason: string;
  rejected_reason: string;
}> &
  Decided;

export const VisitStatus = { SCHEDULED: 35, COMPLETED: 36, CANCELLED: 37, REJECTED: 38 } as const;

export const isScheduled = ({ status }: MarketVisitRecord) => Number(status?.id) === VisitStatus.SCHEDULED;

const statusColors: Record<number, Tone> = {
  [VisitStatus.SCHEDULED]: tones.warning,
  [VisitStatus.COMPLETED]: tones.success,
  [VisitStatus.CANCELLED]: tones.error,
  [VisitStatus.REJECTED]: tones.error,
};

export const renderVisitStatusColors = (id?: Status['id']) =>
  statusColors[Number(id)] ?? { backgroundColor: KivoColors.kivo_grey_100, color: KivoColors.kivo_grey_400 };

/** Day and time are those of the clock on the wall: "YYYY-MM-DD" and "HH:mm:ss". */
type ScheduleVisitBody = { rf_unit_id: number; day: string; time: string; user_id?: number | null };

type VisitsParams = { status_id?: number; search?: string };
type VisitId = number | string;

const { market } = ApiLinks;
const { VISITS_LIST, VISIT_DETAILS, SCHEDULE_VISIT } = marketQueryKeys;

export const visitsAPI = {
  scheduleVisit: (body: ScheduleVisitBody) => mngmtHttp.post(market.scheduleVisit, body),
  getVisits: (params: VisitsParams & { page: number }) =>
    mngmtHttp.get(market.visits, { params: { ...params, is_paginate: 1 } }),
  cancelVisit: ({ visitId, reason }: { visitId: VisitId; reason: string }) =>
    mngmtHttp.post(pathTo(market.cancelVisit, visitId), { reason }),
  getVisitDetails: (id: VisitId) => getData<MarketVisitRecord>(mngmtHttp, pathTo(market.visitDetails, id)),
};

export const useVisits = (params: VisitsParams) =>
  usePagedList<MarketVisitRecord>({
    queryKey: [VISITS_LIST, params],
    getPage: page => visitsAPI.getVisits({ ...params, page }),
    enabled: useIsMarketSignedIn(),
  });

export const useVisitDetails = (id: VisitId) =>
  useQuery({
    queryKey: [VISIT_DETAILS, id],
    queryFn: () => visitsAPI.getVisitDetails(id),
  });

/** A row of the list may know a newer status than the record that was kept. */
export const takeStatusOver = ({ id, status }: MarketVisitRecord) =>
  queryClient.setQueryData<MarketVisitRecord>([VISIT_DETAILS, id], kept => kept && { ...kept, status });

export const useScheduleVisit = () =>
  useChange({
    mutationKey: [SCHEDULE_VISIT],
    send: visitsAPI.scheduleVisit,
    refreshes: [[VISITS_LIST]],
    contested: [[SettingsQueryKeys.GET_MARKETPLACE_VISITS_SETTINGS]],
    success: i18n.t('visitScheduled', { ns: 'market' }),
    tell: orMaybeSaved(),
  });

export const useIsScheduling = () => useIsMutating({ mutationKey: [SCHEDULE_VISIT] }) > 0;

const allKeys = [[VISITS_LIST], [VISIT_DETAILS]];

export const useCancelVisit = () =>
  useChange({
    send: visitsAPI.cancelVisit,
    refreshes: allKeys,
    onSuccess: (_answer, { visitId }) => noteDecision(allKeys, visitId),
    success: i18n.t('visitCancelledSuccessfully', { ns: 'market' }),
  });
