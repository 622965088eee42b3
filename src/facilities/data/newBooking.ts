import { useQuery } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { useChange } from '@/core/change';
import { Days } from '@/core/days';
import { serverMessageOf, tellMessage } from '@/core/errors';
import { mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import { i18n } from '@/localization/i18n';
import type { UnitListItem } from '@/properties/data/propertiesList';
import type { FacilityRecord } from './facilities';
import { FacilitiesQueryKeys } from './keys';

const { UNITS, SLOTS, BOOKINGS_LIST } = FacilitiesQueryKeys;

export type BookingTimeSlot = FromServer<{ start_time: string; end_time: string }>;

export type FacilityBookingRequestBody = BookingTimeSlot & {
  facility_id: number;
  booking_date: string;
  /** The unit's id. */
  property_id: number;
};

/** From 0 for Sunday. */
export const closedDaysOf = ({ days }: FacilityRecord) =>
  Days.flatMap(({ day }, number) => (days?.includes(day) ? [] : number));

export const useUserUnitsByCommunity = ({ communityID, search }: { communityID?: number; search?: string }) =>
  usePagedList<UnitListItem>({
    queryKey: [UNITS, communityID, search],
    path: '/rf/units',
    params: { is_paginate: 1, rf_community_id: communityID },
    gcTime: GC_TIME_30_SECONDS,
  });

type SlotsAsked = { facility_Id: number; booking_date?: string; duration?: number };

/** The free slots of a day. Their list comes without an envelope. */
export const useGenerateBookingAvailableTime = (params: SlotsAsked) =>
  useQuery({
    queryKey: [SLOTS, params.facility_Id, params.duration, params.booking_date],
    async queryFn() {
      const { data } = await mngmtHttp.get<BookingTimeSlot[]>('/rf/bookings/avliable/slot', { params });
      if (!Array.isArray(data)) throw new Error('The answer holds no slots.');
      return data.filter(Boolean);
    },
    enabled: Boolean(params.duration && params.booking_date),
  });

/** The platform has no code for the monthly limit, only its words. */
export const isBookingLimit = (failure: unknown) =>
  isAxiosError(failure) &&
  failure.response?.status === 417 &&
  /حد الحجز|booking limit/.test(serverMessageOf(failure) ?? '');

/** The monthly limit is the screen's to tell. */
export const useCreateFacilityBooking = () =>
  useChange({
    send: async ({ body }: { body: FacilityBookingRequestBody }) =>
      (await mngmtHttp.post('rf/bookings', body)).data,
    refreshes: [[BOOKINGS_LIST]],
    contested: [[SLOTS]],
    success: i18n.t('alerts.success'),
    tell: failure => isBookingLimit(failure) || orMaybeSaved(tellMessage)(failure),
  });
