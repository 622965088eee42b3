import { useTranslation } from 'react-i18next';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { ShadowView } from '@/components/frame/ShadowView';
import { Loaded } from '@/components/lists/Loaded';
import type { ScreenProps } from '@/core/navigation';
import { rV } from '@/core/theme/scale';
import { OfferPage } from '@/engagement/offers/components/OfferPage';
import { FootButton } from '../../components/details';
import { OfferFacts } from '../components/OfferFacts';
import { CompanyRow, CustomBadge } from '../components/parts';
import { offerStatuses, useActivateOrDeactivateOffer, useOfferById } from '../data/offers';

export default function ServiceProviderOfferDetails({ route }: ScreenProps<'ServiceProviderOfferDetails'>) {
  const { t } = useTranslation();
  const { id, companyID } = route.params;
  const details = useOfferById(id);
  const change = useActivateOrDeactivateOffer();
  const stored = offerStatuses.find(known => known === details.data?.status);
  const status = stored && change.statusOf(stored);

  return (
    <SafeView>
      <MainHeader title={t('offerDetails.header')} />
      <Loaded query={details}>
        {offer => (
          <OfferPage image={offer.image}>
            <CompanyRow name={offer.company?.name} logo={offer.company?.image_path} size={40}>
              {status && (
                <CustomBadge
                  tone={status === 'deactive' ? 'grey' : status}
                  title={t(`serviceProvider.offerStatus.${status}`)}
                />
              )}
            </CompanyRow>
            <ShadowView hasPaddingHorizontal hasPaddingVertical style={{ gap: rV(12) }}>
              <OfferFacts offer={offer} />
            </ShadowView>
          </OfferPage>
        )}
      </Loaded>
      {status && status !== 'expired' && (
        <FootButton
          isRed={status === 'active'}
          title={t(status === 'active' ? 'serviceProvider.Deactivate' : 'serviceProvider.Activate')}
          loading={change.isPending}
          onPress={() => change.mutate({ company_id: companyID, offer_id: id, to: status !== 'active' })}
        />
      )}
    </SafeView>
  );
}
