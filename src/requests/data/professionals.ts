import { usePagedList } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import type { RequestID } from './requests';

export const PROFESSIONALS_LIST = 'RequestsGetProfessionalsList';

export type RequestProfessionalRecord = FromServer<{ id: number; name: string; role: string }>;

/** Those to whom the request can be assigned. */
export const useProfessionalListByRequestData = ({
  requestID,
  search,
}: {
  requestID: RequestID;
  search?: string;
}) =>
  usePagedList<RequestProfessionalRecord>({
    queryKey: [PROFESSIONALS_LIST, requestID, search],
    path: 'rf/users/requests/professionals',
    params: { query: search || undefined, is_paginate: 1, rf_request_id: requestID },
    gcTime: GC_TIME_30_SECONDS,
  });
