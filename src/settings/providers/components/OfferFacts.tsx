import { useTranslation } from 'react-i18next';
import { RowText } from '@/components/text/RowText';
import type { ServiceProviderOfferRecord } from '../data/offers';

export function OfferFacts({ offer }: { offer: ServiceProviderOfferRecord }) {
  const { t } = useTranslation();
  return (
    <>
      <RowText
        leftTitle={t('serviceProvider.offerTitle')}
        leftSubtitle={offer.title}
        rightTitle={t('serviceProvider.offerExpiry')}
        rightSubtitle={offer.end_at}
        flexes={[3, 2]}
      />
      <RowText leftTitle={t('description')} leftSubtitle={offer.description} noLeftSubtitleLimit />
    </>
  );
}
