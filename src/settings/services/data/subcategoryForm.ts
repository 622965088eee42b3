import type { TFunction } from 'i18next';
import { z } from 'zod';
import {
  type AvailableForScope,
  availableForOf,
  type PropertyType,
  selectionOf,
} from '@/contacts/data/assignment';
import { renderNameRTL } from '@/core/named';
import { refusalsIn } from '@/core/rules';
import type { ServiceSubcategoryRecord } from '@/requests/data/categories';
import { isEndTimeAfterStartTime, workingTimes } from '../../data/workingTimes';

const fields = workingTimes.extend({
  name_en: z.string(),
  name_ar: z.string(),
  available_for: z.custom<AvailableForScope>(),
});

export type SubcategoryValues = z.infer<typeof fields>;

export const subcategorySchema = (t: TFunction) =>
  fields.superRefine(({ name_en, name_ar, working_days, hours, times, available_for }, context) => {
    const refuse = refusalsIn(context);
    if (!name_en.trim()) refuse('name_en', t('subcategoryNameRequired'));
    if (!name_ar.trim()) refuse('name_ar', t('subcategoryArabicNameRequired'));
    if (hours === 'CUSTOM') {
      if (!times.start || !times.end) return refuse('times', t('startEndTimeError'));
      if (isEndTimeAfterStartTime(times)) refuse('times', t('tenant.errorEndTime'));
    }
    if (!working_days.length) refuse('working_days', t('newProfile.facilities.pleaseSelectWorkingDays'));
    if (!available_for.length) refuse('available_for', t('newProfile.facilities.pleaseSelectProperty'));
  });

export const isAllDay = ({ is_all_day }: ServiceSubcategoryRecord) => Number(is_all_day) === 1;

export function subcategoryValues(record?: ServiceSubcategoryRecord): SubcategoryValues {
  const { communities, buildings, ...all } = record?.selects ?? {};
  const entries = (type: PropertyType, places?: { id: number }[] | null) =>
    places?.map(({ id }) => ({ id, type })) ?? [];
  const propertiesAllData = [
    ...entries('community', communities?.data),
    ...entries('building', buildings?.data),
  ];
  return {
    name_en: record?.name_en ?? '',
    name_ar: record?.name_ar ?? '',
    working_days: record?.working_days ?? [],
    hours: !record || isAllDay(record) ? 'ALL_DAY' : 'CUSTOM',
    times: { start: record?.start ?? '', end: record?.end ?? '' },
    // "All" reaches further than today's places.
    available_for: availableForOf(selectionOf({ ...all, propertiesAllData })),
  };
}

export const subcategoryBody = (values: SubcategoryValues, rf_category_id: number) => ({
  name_ar: values.name_ar,
  name_en: values.name_en,
  working_days: values.working_days,
  rf_category_id,
  is_all_day: values.hours === 'ALL_DAY' ? 1 : 0,
  available_for: values.available_for,
  ...(values.hours === 'CUSTOM' && values.times),
  allselected: true,
});

export type SubcategoryBody = ReturnType<typeof subcategoryBody>;

/** The stored record after this was saved. */
export function subcategoryOf({ available_for, ...body }: SubcategoryBody) {
  const places = <Type extends PropertyType>(type: Type) => ({
    data: available_for.flatMap(entry =>
      typeof entry === 'object' && entry.type === type ? { id: entry.id, type } : [],
    ),
  });
  return {
    name: renderNameRTL(body),
    start: null,
    end: null,
    ...body,
    selects: {
      hasAllcommunity: hasAll(available_for, 'community'),
      hasAllbuildings: hasAll(available_for, 'building'),
      communities: places('community'),
      buildings: places('building'),
    },
  };
}

export const hasAll = ([first]: AvailableForScope, type: PropertyType) =>
  first === 'all' || first === `all_${type}`;

export function availableForSummary(scope: AvailableForScope, t: TFunction) {
  if (scope.length === 0) return t('selectAvailableFor');
  const count = (type: PropertyType) =>
    hasAll(scope, type)
      ? t('all')
      : scope.filter(entry => typeof entry === 'object' && entry.type === type).length;
  return t('serviceCatalogue.places', { communities: count('community'), buildings: count('building') });
}
