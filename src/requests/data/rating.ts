import { useChange } from '@/core/change';
import { tellAsError } from '@/core/errors';
import { mngmtHttp } from '@/core/http';
import { putInCache } from '@/core/lists';
import { named } from '@/core/named';
import { i18n } from '@/localization/i18n';
import { RequestsQueryKeys } from './requests';

/** Asks for a reason in the resident's own words. */
export const otherTag = named(4, 'Other', 'أخرى');

/** What could have been better. */
export const ratingTags = [
  named(0, 'Service Speed', 'سرعة الخدمة'),
  named(1, 'Service Quality', 'جودة الخدمة'),
  named(2, 'Post-Service Cleaning', 'التنظيف بعد الخدمة'),
  named(3, 'Appearance', 'المظهر'),
  otherTag,
];

type RateBody = { rate: number; user_id?: number; rf_request_id: number; tags: number[]; comment?: string };

export const useAddRating = () =>
  useChange({
    send: ({ body }: { body: RateBody }) => mngmtHttp.post('rf/users/rates', body),
    refreshes: [[RequestsQueryKeys.DETAILS]],
    onSuccess: (_answer, { body }) =>
      putInCache([[RequestsQueryKeys.DETAILS]], { id: body.rf_request_id, is_rated: true }),
    success: i18n.t('common.success'),
    tell: tellAsError,
  });
