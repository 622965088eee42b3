import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { tellAsError } from '@/core/errors';
import { getDataOrNull, mngmtHttp } from '@/core/http';
import { putInCache } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { ServiceFlowSettingsRecord } from '@/requests/data/categories';
import type { FlowPayload } from './flowForm';

const path = 'rf/requests/service-settings';
const details = ['ServiceFlowDetails'];

/** A category whose rules were never saved has an empty record. */
export const useServiceFlowDetailsData = (categoryID: number) =>
  useQuery({
    queryKey: [...details, categoryID],
    queryFn: async (): Promise<ServiceFlowSettingsRecord> =>
      (await getDataOrNull<ServiceFlowSettingsRecord>(mngmtHttp, pathTo(path, categoryID))) ?? {},
    gcTime: GC_TIME_30_SECONDS,
  });

export const useUpdateNumbersVisibility = () =>
  useChange({
    send: ({ payload }: { payload: FlowPayload }) => mngmtHttp.post(`${path}/updateOrCreate`, payload),
    refreshes: [details],
    onSuccess: (_answer, { payload: { rf_category_id, ...rules } }) =>
      putInCache([[...details, rf_category_id]], rules),
    tell: tellAsError,
  });
