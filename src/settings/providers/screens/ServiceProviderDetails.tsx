import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { Loaded } from '@/components/lists/Loaded';
import { Disclaimer } from '@/components/text/Disclaimer';
import type { ScreenProps } from '@/core/navigation';
import { isSet } from '@/data/contacts';
import { detailsContent, FootButton } from '../../components/details';
import { OfferDetailsCard, Offers, PersonalInformation, Services } from '../components/ProviderSections';
import { useServiceProviderDetails, useSwitchCompany } from '../data/companies';

export default function ServiceProviderDetails({ route }: ScreenProps<'ServiceProviderDetails'>) {
  const { t } = useTranslation();
  const company_id = route.params.item.id;
  const details = useServiceProviderDetails(company_id);
  const change = useSwitchCompany();
  const isActive = change.position(isSet(details.data?.is_active));
  const disclaimer = isActive ? 'providerDisclaimerActivated' : 'providerDisclaimerDeactivated';

  return (
    <SafeView>
      <MainHeader title={details.data?.name ?? ''} />
      <Loaded query={details}>
        {company => (
          <>
            <ScrollableView contentContainerStyle={detailsContent}>
              <OfferDetailsCard company={company} />
              <PersonalInformation company={company} />
              <Disclaimer
                title={t(disclaimer)}
                subtitle={t(`${disclaimer}Text`)}
                containerStyle={styles.disclaimer}
              />
              <Services company={company} />
              <Offers company={company} isActive={isActive} />
            </ScrollableView>
            <FootButton
              isRed={isActive}
              title={t(isActive ? 'serviceProvider.Deactivate' : 'serviceProvider.Activate')}
              loading={change.isPending}
              onPress={() => change.mutate({ company_id, to: !isActive })}
            />
          </>
        )}
      </Loaded>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  disclaimer: { width: '100%', minHeight: 0, marginTop: 0, marginHorizontal: 0 },
});
