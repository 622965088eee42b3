import { useQuery } from '@tanstack/react-query';
import type { TFunction } from 'i18next';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { Days } from '@/core/days';
import { capitalizeFirstLetter, leftToRight } from '@/core/format';
import { type ApiEnvelope, getData, mngmtHttp } from '@/core/http';
import { dropFromCache, usePagedList } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { joinNames } from '@/core/named';
import { DEFAULT_STALE_TIME_5_MINUTES, STALE_TIME_1_MINUTE } from '@/core/query';
import type { FromServer } from '@/core/records';
import { IS_RTL } from '@/core/theme/scale';
import { attachImages } from '@/data/fileRequests';
import type { PickedImage } from '@/device/photos';
import { i18n } from '@/localization/i18n';
import { FacilitiesQueryKeys } from './keys';
import { timeSpanText } from './times';

const { COMMUNITIES, FACILITY_LIST, FACILITY_DETAILS, BOOKINGS_LIST } = FacilitiesQueryKeys;

/** Booked in slots, or open to all who live there. */
export type BookingType = 'private' | 'shared';

export type FacilityPhoto = FromServer<{ url: string; name: string }>;

export type FacilityRecord = FromServer<{
  id: number;
  name: string;
  name_en: string;
  name_ar: string;
  description: string;
  booking_type: BookingType;
  days: string[];
  /** Without both it is open all day. */
  start_time: string;
  end_time: string;
  /** The longest booking, in minutes. */
  reservation_duration: number | string;
  /** How often a unit may book it in a month. */
  capacity: number;
  /** 1 when bookings wait for approval. */
  approved: number | string;
  /** The least age. */
  age: number;
  gender: string;
  /** One photo, or an empty list. */
  images: FacilityPhoto | never[];
  community: { id: number; name: string };
}>;

export type FacilityRequestBody = {
  booking_type: BookingType;
  complex_id?: number;
  name_en: string;
  name_ar: string;
  description: string;
  days: string[];
  start_time: string | null;
  end_time: string | null;
  capacity?: number | null;
  approved: 1 | 0;
  reservation_duration?: number;
  age: string | null;
  gender: string;
};

export type CommunityRecord = FromServer<{
  id: number;
  name: string;
  location: string;
  images: { url: string }[];
}>;

export const photoOf = (facility?: Pick<FacilityRecord, 'images'> | null) =>
  (!Array.isArray(facility?.images) && facility?.images) || undefined;

export const bookingTypeText = (t: TFunction, { booking_type }: FacilityRecord) =>
  t(booking_type ? `newProfile.facilities.${booking_type}` : 'na');

export const ageLimitText = (t: TFunction, { age }: FacilityRecord) =>
  Number(age) ? leftToRight(`+${age}`) : t('newProfile.facilities.noCapacity');

export const workingHoursText = (t: TFunction, facility: FacilityRecord) =>
  facility.start_time || facility.end_time
    ? timeSpanText(facility)
    : t('settings.visitorRequestSettings.allDay');

export function workingDaysText(t: TFunction, { days }: FacilityRecord) {
  if (!days?.length) return t('na');
  if (days.length === Days.length) return t('allDays');
  return IS_RTL
    ? joinNames(Days.flatMap(({ day, title }) => (days.includes(day) ? title : [])))
    : days.map(day => capitalizeFirstLetter(day.slice(0, 2).toLowerCase())).join(',');
}

export const useCommunitesList = ({ hasFacilityOnly }: { hasFacilityOnly: boolean }) =>
  usePagedList<CommunityRecord>({
    queryKey: [COMMUNITIES, hasFacilityOnly],
    path: '/rf/communities',
    params: { is_paginate: 1, has_facility: hasFacilityOnly ? 1 : 0 },
    staleTime: DEFAULT_STALE_TIME_5_MINUTES,
  });

export const useFacilityList = ({ complexID, search }: { complexID?: number; search: string }) =>
  usePagedList<FacilityRecord>({
    queryKey: [FACILITY_LIST, complexID, search],
    path: '/rf/facilities',
    params: { is_paginate: 1, query: search || undefined, community_id: complexID },
    staleTime: DEFAULT_STALE_TIME_5_MINUTES,
  });

export const useFacilityDetails = (id: number) =>
  useQuery({
    queryKey: [FACILITY_DETAILS, id],
    queryFn: () => getData<FacilityRecord>(mngmtHttp, pathTo('/rf/facilities', id)),
    staleTime: STALE_TIME_1_MINUTE,
  });

const tell = (failure: unknown) => AlertHelper.show('error', '', failure);

type Saved = ApiEnvelope<{ id: number }> | null;

// A community is listed in the settings from its first facility on, and until its last is deleted.
export const useAddNewFacility = () =>
  useChange({
    send: async ({ body }: { body: FacilityRequestBody }) =>
      (await mngmtHttp.post<Saved>('rf/facilities', body)).data,
    refreshes: [[FACILITY_LIST], [COMMUNITIES]],
    tell: orMaybeSaved(tell),
  });

export const useUpdateFacility = () =>
  useChange({
    send: async ({ id, body }: { id: number; body: FacilityRequestBody }) =>
      (await mngmtHttp.put<Saved>(pathTo('rf/facilities', id), body)).data,
    refreshes: [[FACILITY_LIST], [FACILITY_DETAILS]],
    tell,
  });

export const useUploadFacilityPhoto = () =>
  useChange({
    send: ({ id, photo }: { id: number; photo: PickedImage }) =>
      attachImages([photo], 'facilities', id, 'facilities'),
    refreshes: [[FACILITY_LIST], [FACILITY_DETAILS]],
    success: i18n.t('alerts.success'),
    tell: failure => AlertHelper.show('error', i18n.t('documentPicker.savedWithoutPhoto'), failure),
  });

/** Its bookings go with it. */
export const useDeleteFacility = () =>
  useChange({
    send: async ({ id }: { id: number }) => (await mngmtHttp.delete(pathTo('/rf/facilities', id))).data,
    refreshes: [[FACILITY_LIST], [COMMUNITIES], [BOOKINGS_LIST]],
    contested: [[FACILITY_DETAILS]],
    onSuccess: (_answer, { id }) => dropFromCache([[FACILITY_LIST]], id),
    success: i18n.t('alerts.success'),
    tell,
  });
