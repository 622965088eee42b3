import type { TFunction } from 'i18next';
import { z } from 'zod';
import { formatDate } from '@/core/dates';
import type { BuiltForm } from './questions';

export type PlaceType = 'COMMUNITY' | 'BUILDING';

/** All places of the kind, or those with these ids. */
export type Places = { allIsSelected: boolean; ids: number[] };

const inMinutes = (moment: string) => formatDate(moment, 'YYYY-MM-DD HH:mm', 'en');

export const scheduleSchema = (t: TFunction) =>
  z
    .object({
      startDateToShow: z.string().min(1, t('tenant.errorStartDate')),
      endDateToShow: z.string().min(1, t('tenant.errorEndDate')),
      /** "all", "manager", "owner" or "tenant". */
      role: z.string().min(1, t('roleRequired')),
      placeType: z.custom<PlaceType>(),
      places: z.custom<Places>(),
    })
    .refine(values => inMinutes(values.endDateToShow) > inMinutes(values.startDateToShow), {
      path: ['endDateToShow'],
      message: t('tenant.errorEndTime'),
    });

export type ScheduleValues = z.infer<ReturnType<typeof scheduleSchema>>;

export function scheduleDefaultValues(): ScheduleValues {
  const now = new Date().toISOString();
  return {
    startDateToShow: now,
    endDateToShow: now,
    role: 'manager',
    placeType: 'COMMUNITY',
    places: { allIsSelected: false, ids: [] },
  };
}

export function surveyFormBody(
  { formNameDescription, allBody }: BuiltForm,
  { role, placeType, places, ...moments }: ScheduleValues,
) {
  const picked = places.allIsSelected ? ['all'] : places.ids;
  return {
    title: formNameDescription.name,
    description: formNameDescription.description,
    questions: allBody,
    end_date: inMinutes(moments.endDateToShow),
    start_date: inMinutes(moments.startDateToShow),
    send_to: [role],
    ...(role !== 'all' &&
      picked.length > 0 && { [placeType === 'COMMUNITY' ? 'communities' : 'buildings']: picked }),
  };
}

export type SurveyFormBody = ReturnType<typeof surveyFormBody>;
