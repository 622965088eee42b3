import { useQuery } from '@tanstack/react-query';
import { AlertHelper } from '@/core/alerts';
import { type Decided, noteDecision, useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { formatWallClock } from '@/core/dates';
import { type ErrorBody, tellMessage } from '@/core/errors';
import { getData, mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { DEFAULT_STALE_TIME_5_MINUTES, GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import type { FacilityRecord } from './facilities';
import { FacilitiesQueryKeys } from './keys';

const { BOOKINGS_LIST, BOOKING_DETAILS } = FacilitiesQueryKeys;

export type BookingUser = FromServer<{ name: string; phone_number: string }>;

export type FacilityBookingRecord = FromServer<{
  id: number;
  booking_date: string;
  start_time: string;
  end_time: string;
  facility: Pick<FacilityRecord, 'name' | 'images'>;
  unit: { name: string; building_name: string; community_name: string };
  user: BookingUser;
  /** The last change: what it led to, why, and who made it. */
  status: { status: { id: number; name: string }; reason: string; user: BookingUser };
}> &
  Decided;

export const bookingDayText = ({ booking_date }: FacilityBookingRecord) =>
  formatWallClock(booking_date, 'DD/MM/YYYY') || '--';

type BookingsListOptions = { search: string; filter: number[]; isHistory: boolean; isOwner?: boolean };

export const useBookingsList = ({ search, filter, isHistory, isOwner }: BookingsListOptions) =>
  usePagedList<FacilityBookingRecord>({
    queryKey: [BOOKINGS_LIST, search, isHistory, filter, isOwner],
    path: '/rf/bookings',
    params: {
      is_paginate: 1,
      query: search || undefined,
      status: filter,
      history: isOwner ? undefined : Number(isHistory),
    },
    staleTime: DEFAULT_STALE_TIME_5_MINUTES,
  });

export const useBookingDetails = ({ id }: { id?: number | string }) =>
  useQuery({
    queryKey: [BOOKING_DETAILS, id],
    queryFn: () => getData<FacilityBookingRecord>(mngmtHttp, pathTo('/rf/bookings', String(id))),
    gcTime: GC_TIME_30_SECONDS,
    refetchOnMount: 'always',
  });

/** What the platform says to a request about a booking. */
export type Said = Pick<ErrorBody, 'message'> | null;

type StatusChange = {
  requestID: number;
  type: 'booked' | 'rejected' | 'canceled';
  body?: { reason: string };
};

export const bookingSteps = ['bookingSteps'];
const refreshes = [[BOOKINGS_LIST], [BOOKING_DETAILS]];

export const useUpdateFacilityBookingStatus = () =>
  useChange({
    async send({ requestID, type, body }: StatusChange) {
      const path = pathTo('/rf/bookings/change-status', type);
      return (await mngmtHttp.post<Said>(path, { ...body, booking_id: requestID })).data;
    },
    refreshes,
    onSuccess(answer, { requestID }) {
      noteDecision(refreshes, requestID);
      AlertHelper.showMessage('success', answer?.message);
    },
    tell: tellMessage,
    rowOf: ({ requestID }) => requestID,
    mutationKey: bookingSteps,
  });
