import { useQuery } from '@tanstack/react-query';
import { AlertHelper } from '@/core/alerts';
import { type Decided, noteDecision, useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { type ApiEnvelope, getData, getDataOrNull, mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import { VISITOR_ACTIONS_STATUSES, type VisitorAction } from './statuses';

type Visitor = { id: number; first_name: string; last_name: string; id_number: string; phone_number: string };

/** Who has let a visitor in or out, or has cancelled the visit. */
type Actor = { name: string; role: string; phone_number: string };

export type VisitorRequestRecord = FromServer<
  Visitor & {
    visit_date: string;
    /** "HH:mm:ss", as are the other times. */
    visit_time: string;
    visit_reason: string;
    /** As the platform words it. */
    status: string;
    status_value: number | string;
    unit_details: { unit_name: string; building_name: string; community_name: string };
    visitor_id_photo: { id: number; url: string; name: string; mime: string };
    car_details: { type: string; numbers: string; letters: string; color: string; color_code: string };
    other_visitors: Visitor[];
    checkin_time: string;
    checkout_time: string;
    checkedin_by: Actor;
    checkedout_by: Actor;
    cancelled_by: Actor;
    cancel_reason: string;
    /** The address of the pass's picture. */
    qr_code: string;
    /** The text that is shared. */
    qr_code_client: string;
  }
> &
  Decided;

const { NEW, APPROVE, CANCEL, CHECKED_IN, CHECKED_OUT } = VISITOR_ACTIONS_STATUSES;

const isIn =
  (...statuses: VisitorAction[]) =>
  ({ status_value }: VisitorRequestRecord) =>
    statuses.some(({ id }) => id === Number(status_value));

export const hasValidPass = isIn(NEW, APPROVE, CHECKED_IN);
export const hasArrived = isIn(CHECKED_IN, CHECKED_OUT);
export const isCancelled = isIn(CANCEL);

const path = '/rf/users/visitor-access';

export const VisitorQueryKeys = {
  list: 'VisitorRequestsList',
  history: 'VisitorRequestsHistoryList',
  details: 'VisitorRequestDetails',
};
const allKeys = Object.values(VisitorQueryKeys).map(name => [name]);

type VisitorsListOptions = {
  search?: string;
  status?: number[];
  unitID?: number;
  rf_lease_id?: number | string;
  isActiveRequest?: 1;
  userID?: number | string;
  enabled?: boolean;
};

export const useVisitorsListData = ({
  search,
  status,
  unitID,
  rf_lease_id,
  isActiveRequest,
  userID,
  enabled,
}: VisitorsListOptions) =>
  usePagedList<VisitorRequestRecord>({
    queryKey: [VisitorQueryKeys.list, search, status, unitID, rf_lease_id, isActiveRequest, userID],
    path,
    params: {
      unit_id: unitID,
      is_paginate: 1,
      query: search || undefined,
      status,
      rf_lease_id,
      active_requests: isActiveRequest,
      user_id: userID,
    },
    enabled,
    gcTime: GC_TIME_30_SECONDS,
  });

export const useVisitorsHistoryData = ({ search }: Pick<VisitorsListOptions, 'search'>) =>
  useQuery({
    queryKey: [VisitorQueryKeys.history, search],
    queryFn: () =>
      getDataOrNull<VisitorRequestRecord[]>(mngmtHttp, path, { type: 'history', query: search || undefined }),
    gcTime: GC_TIME_30_SECONDS,
  });

/** Never from the cache: the gate must not see a pass that has been cancelled since. */
export const useVisitorRequestDetails = ({ id }: { id: number | string }) =>
  useQuery({
    queryKey: [VisitorQueryKeys.details, id],
    queryFn: () => getData<VisitorRequestRecord>(mngmtHttp, pathTo(path, id)),
    gcTime: 0,
  });

export type VisitorStatusChange = {
  requestID: number;
  type: 'approve' | 'reject' | 'cancel' | 'check-in' | 'check-out';
  body?: { reason: string };
};

export const visitSteps = ['visitSteps'];

/** Every step of a visit goes this way. What shows it is read again, for somebody else may have been quicker. */
export const useUpdateVisitorStatus = () =>
  useChange({
    send: async ({ requestID, type, body }: VisitorStatusChange) =>
      (await mngmtHttp.post<ApiEnvelope<unknown> | null>(pathTo(path, requestID, type), { ...body })).data,
    refreshes: allKeys,
    mutationKey: visitSteps,
    onSuccess(answer, { requestID }) {
      noteDecision(allKeys, requestID);
      AlertHelper.showMessage('success', answer?.message);
    },
  });
