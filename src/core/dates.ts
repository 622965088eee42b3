import dayjs, { type ConfigType } from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import utc from 'dayjs/plugin/utc';
import type { Language } from '@/localization/i18n';

dayjs.extend(localizedFormat);
dayjs.extend(utc);

/**
 * A day, or a moment on the phone's own clock, in the interface language unless another is named. What is
 * missing or can't be read gives the empty text: `formatDate(paid_at, 'D MMM, YYYY') || t('na')`.
 */
export function formatDate(value: ConfigType, pattern = 'DD/MM/YYYY', language?: Language) {
  const date = dayjs(value || null);
  const locale = language ?? dayjs.locale();
  const punctuated = locale === 'ar' ? pattern.replaceAll(',', '،') : pattern;
  return date.isValid() ? date.locale(locale).format(punctuated) : '';
}

/** Hour, minute and second of a text that begins like "02:30 PM" or "14:30:00". */
export function readTime(text: string) {
  const [, hour, minute, second = 0, half] = /^\s*(\d\d?):(\d\d)(?::(\d\d))?\s*([AP]M)?/i.exec(text) ?? [];
  if (hour === undefined) return null;
  const afternoon = half?.toUpperCase() === 'PM' ? 12 : 0;
  return {
    hour: half ? (Number(hour) % 12) + afternoon : Number(hour),
    minute: Number(minute),
    second: Number(second),
  };
}

/** Like `formatDate`, for an appointment or a time of day: as it is written, whatever zone it names. */
export function formatWallClock(text: string | null | undefined, pattern: string, language?: Language) {
  const [, day, rest = ''] = /^(\d{4}-\d\d-\d\d)?[T,]?(.*)/.exec(text ?? '') ?? [];
  const time = readTime(rest);
  if (!day && !time) return '';
  const { hour = 0, minute = 0, second = 0 } = time ?? {};
  // A day in UTC lacks no hour, as a local one does when the clocks go forward.
  return formatDate(dayjs.utc(day).hour(hour).minute(minute).second(second), pattern, language);
}

/** The milliseconds of a moment that is in UTC unless it names its zone; NaN when it can't be read. */
export const utcMoment = (text?: string | null) => dayjs.utc(text || null).valueOf();

/** A month's name under a chart. Arabic names stay whole: three letters of September spell Saturday. */
export const shortMonth = (name: string) => (/[\u0621-\u064A]/.test(name) ? name : name.slice(0, 3));

/** A picker's "20/05/1990" as the platform's "1990-05-20". */
export const dayOfPicked = (text: string) => text.split('/').reverse().join('-');
