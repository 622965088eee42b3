import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { evenly } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { ButtonGroup } from '@/components/buttons/SegmentedControls';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ShadowView } from '@/components/frame/ShadowView';
import { EndlessList } from '@/components/lists/EndlessList';
import { Line } from '@/components/text/Line';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { OfferFacts } from '../components/OfferFacts';
import { CompanyRow, CustomBadge, noOffers } from '../components/parts';
import {
  type OfferStatus,
  offerStatuses,
  type ServiceProviderOfferRecord,
  useActivateOrDeactivateOffer,
  useGetAllOffers,
} from '../data/offers';

/** All offers of one provider, by their status. */
export default function ServicesProvidersOffers({
  route,
  navigation,
}: ScreenProps<'ServicesProvidersOffers'>) {
  const { t } = useTranslation();
  const { companyId } = route.params;
  const [tab, setTab] = useState<OfferStatus>('active');
  const offers = useGetAllOffers(companyId);

  return (
    <SafeView>
      <Header name={t('serviceProvider.offers')} navigation={navigation} />
      <ButtonGroup
        buttons={offerStatuses}
        customTitles={offerStatuses.map(status => t(`serviceProvider.offerStatus.${status}`))}
        state={[tab, setTab]}
      />
      <EndlessList
        list={{ ...offers, hash: tab, data: offers.data?.filter(({ status }) => status === tab) }}
        empty={noOffers(t)}
        renderItem={({ item }) => (
          <ServiceOfferCard
            offer={item}
            tab={tab}
            company_id={companyId}
            onView={() =>
              navigation.navigate('ServiceProviderOfferDetails', { id: item.id, companyID: companyId })
            }
          />
        )}
      />
    </SafeView>
  );
}

type CardProps = {
  offer: ServiceProviderOfferRecord;
  tab: OfferStatus;
  company_id: number;
  onView: () => void;
};

function ServiceOfferCard({ offer, tab, company_id, onView }: CardProps) {
  const { t } = useTranslation();
  const change = useActivateOrDeactivateOffer();
  const status = change.statusOf(tab);
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
      <CompanyRow name={offer.company?.name} logo={offer.company?.image_path}>
        <CustomBadge tone={status} title={t(`serviceProvider.offerStatusWord.${status}`)} />
      </CompanyRow>
      <OfferFacts offer={offer} />
      <Line />
      <ButtonRow>
        {status !== 'expired' && (
          <MainButton
            variation="textNoFill"
            title={t(status === 'active' ? 'serviceProvider.Deactivate' : 'serviceProvider.reactivate')}
            loading={change.isPending}
            styleButton={evenly}
            styleTitle={status === 'deactive' && styles.primary}
            onPress={() => change.mutate({ company_id, offer_id: offer.id, to: status !== 'active' })}
          />
        )}
        <MainButton variation="textSolid" title={t('viewDetails')} styleButton={evenly} onPress={onView} />
      </ButtonRow>
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  card: { gap: rV(12) },
  primary: { color: KivoColors.kivo_primary_main },
});
