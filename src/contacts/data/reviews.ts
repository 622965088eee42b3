import { useQuery } from '@tanstack/react-query';
import { pathTo } from '@/core/client';
import { utcMoment } from '@/core/dates';
import { rounded } from '@/core/format';
import { mngmtHttp } from '@/core/http';
import { joinNames } from '@/core/named';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import { IS_RTL } from '@/core/theme/scale';
import { ratingTags } from '@/requests/data/rating';

export type ReviewRecord = FromServer<{
  id: number;
  created_by: string;
  rate: number | string;
  /** In UTC. */
  created_at: string;
  /** Ids of `ratingTags`. */
  tags: (number | string)[];
  comment: string;
}>;

export type RatesRecord = FromServer<{
  /** How often each number of stars was given. */
  rateCounts: Record<string, number | string>;
  rates: ReviewRecord[];
}>;

/** The platform puts this record where other answers have their message. */
export const useReviewsList = (id: number) =>
  useQuery({
    queryKey: ['ProfessionalReviewsList', id],
    queryFn: async () =>
      (await mngmtHttp.get<{ message?: RatesRecord | null } | null>(pathTo('/rf/users/rates', id))).data,
    gcTime: GC_TIME_30_SECONDS,
  });

/** The mean, and each number of stars with its share in per cent, the most stars first. */
export function summaryOf(ratings: RatesRecord['rateCounts']) {
  const pairs = Object.entries(ratings ?? {})
    .map(([rating, count]) => ({ rating: Number(rating), count: Number(count) || 0 }))
    .sort((a, b) => b.rating - a.rating);
  const total = pairs.reduce((sum, { count }) => sum + count, 0);
  const stars = pairs.reduce((sum, { rating, count }) => sum + rating * count, 0);
  const divisor = total || 1;
  return {
    total,
    average: stars / divisor,
    shownAverage: rounded(stars / divisor, 1).toFixed(1),
    rows: pairs.map(({ rating, count }) => ({ rating, share: (count * 100) / divisor })),
  };
}

export const getTagsTitles = (tags: ReviewRecord['tags']) =>
  joinNames(
    (tags ?? []).map(tag => ratingTags.find(({ id }) => id === Number(tag))?.name),
    ' , ',
  );

const day = 86_400_000;

/** The longest first. */
const units = [
  { length: 365 * day, english: 'years ago', arabic: 'سنة' },
  { length: 30 * day, english: 'months ago', arabic: 'شهر' },
  { length: day, english: 'days ago', arabic: 'يوم' },
  { length: 3_600_000, english: 'hours ago', arabic: 'ساعة' },
  { length: 60_000, english: 'minutes ago', arabic: 'دقيقة' },
];
const second = { length: 1000, english: 'seconds ago', arabic: 'ثانية' };

/** A review's age in words. One from a clock that is ahead counts as if it lay behind. */
export function getRatingTime(text?: string | null) {
  const age = Math.abs(Date.now() - utcMoment(text));
  if (Number.isNaN(age)) return undefined;
  const unit = units.find(({ length }) => age >= length) ?? second;
  return `${Math.round(age / unit.length)} ${IS_RTL ? unit.arabic : unit.english}`;
}
