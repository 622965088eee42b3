import type { TFunction } from 'i18next';
import type { UseFormReturn } from 'react-hook-form';
import { z } from 'zod';
import { formatWallClock } from '@/core/dates';
import { Days } from '@/core/days';
import { refusalsIn, requiredText } from '@/core/rules';
import type { PickedImage } from '@/device/photos';
import { type FacilityPhoto, type FacilityRecord, type FacilityRequestBody, photoOf } from './facilities';
import { calculateSolidHoursBetween, DURATION_STEP, parseTimeToHoursAndFormat } from './times';

export const genders = ['both', 'male', 'female'] as const;

export const FacilitySchema = (t: TFunction) =>
  z
    .object({
      booking_type: z.enum(['private', 'shared']),
      photo: z.custom<FacilityPhoto | PickedImage | null>(),
      name_en: requiredText(t('facilityNameRequired')),
      name_ar: requiredText(t('facilityNameRequired')),
      description: z.string(),
      days: z.array(z.string()).min(1, t('newProfile.facilities.pleaseSelectWorkingDays')),
      hours: z.enum(['ALL_DAY', 'CUSTOM']),
      start_time: z.string(),
      end_time: z.string(),
      reservation_duration: z.number(),
      limit: z.enum(['NO_CAPACITY', 'CUSTOM']),
      capacity: z.number().nullable(),
      age: z.string(),
      gender: z.string().refine(gender => genders.some(one => one === gender), t('genderError')),
      approved: z.boolean(),
    })
    .superRefine((values, context) => {
      const refuse = refusalsIn(context);
      if (values.hours === 'CUSTOM') {
        if (!values.start_time) refuse('start_time', t('newProfile.facilities.startTimeReq'));
        if (!values.end_time) refuse('end_time', t('newProfile.facilities.endTimeReq'));
        else if (values.start_time && windowOf(values) === 0) refuse('end_time', t('tenant.errorEndTime'));
      }
      if (values.booking_type === 'private' && values.reservation_duration <= 0) {
        refuse('reservation_duration', t('bookingDurationError'));
      }
    });

export type FacilityFormValues = z.infer<ReturnType<typeof FacilitySchema>>;
export type FacilityForm = UseFormReturn<FacilityFormValues>;

type Hours = { hours: 'ALL_DAY' | 'CUSTOM'; start_time: string; end_time: string };

/** The minutes that the working hours span. */
export const windowOf = ({ hours, start_time, end_time }: Hours) =>
  60 * (hours === 'ALL_DAY' ? 24 : calculateSolidHoursBetween(start_time, end_time));

/** No booking is longer than the working hours, once there are some. */
export const fitted = (duration: number, hours: Hours) => Math.min(duration, windowOf(hours) || duration);

export const facilityDefaultValues = (facility?: FacilityRecord): FacilityFormValues => ({
  booking_type: facility?.booking_type === 'shared' ? 'shared' : 'private',
  photo: photoOf(facility) ?? null,
  name_en: facility?.name_en ?? '',
  name_ar: facility?.name_ar ?? '',
  description: facility?.description ?? '',
  days: Days.map(({ day }) => day).filter(day => facility?.days?.includes(day)),
  hours: facility?.start_time && facility.end_time ? 'CUSTOM' : 'ALL_DAY',
  start_time: formatWallClock(facility?.start_time, 'h:mm A', 'en'),
  end_time: formatWallClock(facility?.end_time, 'h:mm A', 'en'),
  reservation_duration: Math.max(Number(facility?.reservation_duration ?? DURATION_STEP) || 0, 0),
  limit: Number(facility?.capacity) ? 'CUSTOM' : 'NO_CAPACITY',
  capacity: Number(facility?.capacity) || null,
  age: String(facility?.age ?? ''),
  gender: facility?.gender?.toLowerCase() || 'both',
  approved: Boolean(Number(facility?.approved)),
});

export function facilityBody(
  { photo, hours, limit, capacity, reservation_duration, ...values }: FacilityFormValues,
  complex_id?: number,
): FacilityRequestBody {
  const time = (text: string) => (hours === 'CUSTOM' ? parseTimeToHoursAndFormat(text).formattedTime : null);
  return {
    ...values,
    complex_id,
    start_time: time(values.start_time),
    end_time: time(values.end_time),
    approved: values.approved ? 1 : 0,
    age: values.age || null,
    ...(values.booking_type === 'private' && { capacity, reservation_duration }),
  };
}
