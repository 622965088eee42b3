import { i18n } from '@/localization/i18n';

/** For a list that has found nothing. */
export const noResult = () =>
  ({
    type: 'result',
    title: i18n.t('noResultFound', { ns: 'market' }),
    subTitle: i18n.t('noResultFoundSub', { ns: 'market' }),
  }) as const;
