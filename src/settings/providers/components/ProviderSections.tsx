import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { Avatar } from '@/components/people/Avatar';
import { CallMember } from '@/components/people/CallMember';
import { PersonRow } from '@/components/people/PersonRow';
import { AppText } from '@/components/text/AppText';
import { RowText } from '@/components/text/RowText';
import { AlertHelper } from '@/core/alerts';
import { formatWallClock } from '@/core/dates';
import { leftToRight } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { isSet } from '@/data/contacts';
import { getArrow } from '@/icons/marketplace';
import { EmptyCard, HeadingWithLink } from '../../components/details';
import {
  type ServiceProviderCompanyRecord,
  type ServiceProviderServiceRecord,
  useSwitchEnableOffer,
  useSwitchService,
} from '../data/companies';
import { useFirstOffers } from '../data/offers';
import { CompanyRow, noOffers } from './parts';
import { SwitcherWithTitleAndSub } from './SwitcherWithTitleAndSub';

type Of = { company: ServiceProviderCompanyRecord };

const Heading = ({ title }: { title: string }) => (
  <AppText role="heading" variation="mediumButton_black">
    {title}
  </AppText>
);

export function OfferDetailsCard({ company }: Of) {
  const { t } = useTranslation();
  const isAvailable = company.is_available === 1;
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
      <CompanyRow name={company.name} logo={company.logo} />
      <RowText
        leftTitle={t('status')}
        leftSubtitle={t(isAvailable ? 'ViewTenant.active' : 'ViewTenant.inactive')}
        rightTitle={t('PendingComplaintsCard.date')}
        rightSubtitle={formatWallClock(company.registration_date, 'DD-MM-YYYY')}
      />
      <RowText
        leftTitle={t('serviceProvider.website')}
        leftSubtitle={company.website}
        rightTitle={t('serviceProvider.serviceAvailability')}
        rightSubtitle={t(isAvailable ? 'serviceProvider.available' : 'serviceProvider.notAvailable')}
      />
    </ShadowView>
  );
}

export function PersonalInformation({ company }: Of) {
  const { t } = useTranslation();
  const { first_name, last_name, full_phone_number } = company.super_admin ?? {};
  // A first name as short as an initial names nobody.
  const name = first_name && first_name.length > 2 ? first_name : [first_name, last_name].join(' ').trim();
  return (
    <>
      <Heading title={t('ViewTenant.personalInformation')} />
      <PersonRow
        picture={<Avatar text={name} />}
        title={name}
        subtitle={full_phone_number}
        actions={<CallMember phoneNumber={full_phone_number} />}
      />
    </>
  );
}

function Service({
  company,
  service,
  number,
}: Of & { service: ServiceProviderServiceRecord; number: number }) {
  const { t } = useTranslation();
  const change = useSwitchService();
  const fee = service.fee === 'fixed_price' ? `${t('sar')} ${service.price ?? t('na')}` : t('free');
  const handleSwitchChange = (to: boolean) =>
    change.mutate({ company_id: company.id, service_id: service.id, to });
  return (
    <SwitcherWithTitleAndSub
      number={number}
      title={`${service.name ?? t('na')} - ${fee}`}
      subTitle={service.description}
      value={change.position(isSet(service.is_active))}
      disabled={change.isPending}
      setValue={handleSwitchChange}
    />
  );
}

export function Services({ company }: Of) {
  const { t } = useTranslation();
  return (
    <>
      <Heading title={t('serviceProvider.servicesList')} />
      {company.services?.map((service, index) => (
        <Service key={service.id} company={company} service={service} number={index + 1} />
      ))}
      {!company.services?.length && (
        <EmptyCard
          type="serviceProvider"
          title={t('serviceProvider.noServices')}
          subTitle={t('serviceProvider.noServicesText')}
        />
      )}
    </>
  );
}

export function Offers({ company, isActive }: Of & { isActive: boolean }) {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const offers = useFirstOffers(company.id);
  const total = Number(offers.data?.paginator?.total);
  const shown = offers.data?.list?.slice(0, 4) ?? [];

  const change = useSwitchEnableOffer();
  const handleEnableOffersSwitch = (to: boolean) => {
    if (!isActive) return AlertHelper.showError(t('serviceProvider.activateFirst'));
    change.mutate({ company_id: company.id, to });
  };

  return (
    <>
      <HeadingWithLink
        title={t('common.offers')}
        note={total ? String(total) : undefined}
        link={t('walkThrough.viewAll')}
        onPress={() => navigate('ServicesProvidersOffers', { companyId: company.id })}
      />
      <View style={styles.tinted}>
        <SwitcherWithTitleAndSub
          title={t('serviceProvider.EnableOffer')}
          subTitle={t('serviceProvider.ucanEnable')}
          value={change.position(isSet(company.is_offer_status))}
          disabled={change.isPending}
          setValue={handleEnableOffersSwitch}
        />
      </View>
      {shown.map(({ id, title, end_at }) => (
        <SectionWithArrow
          key={id}
          title={title}
          subTitle={`${t('credit.expiry')}: ${leftToRight(end_at ?? t('na'))}`}
          onPress={() => navigate('ServiceProviderOfferDetails', { id, companyID: company.id })}
        />
      ))}
      {shown.length === 0 && (
        <Loader isLoading={offers.isLoading}>
          {offers.isError ? <LoadFailedLine onRetry={offers.refetch} /> : <EmptyCard {...noOffers(t)} />}
        </Loader>
      )}
    </>
  );
}

type SectionWithArrowProps = { title?: string | null; subTitle: string; onPress: () => void };

const SectionWithArrow = ({ title, subTitle, onPress }: SectionWithArrowProps) => (
  <Pressable role="button" onPress={onPress} style={styles.row}>
    <View style={styles.texts}>
      <AppText variation="mediumButton_black">{title}</AppText>
      <AppText variation="smallText">{subTitle}</AppText>
    </View>
    {getArrow({ width: 8, height: 12, color: KivoColors.black })}
  </Pressable>
);

const styles = StyleSheet.create({
  card: { gap: rV(12) },
  tinted: { padding: rS(16), borderRadius: rS(12), backgroundColor: KivoColors.kivo_primary_10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12), minHeight: 44 },
  texts: { flex: 1, gap: 2 },
});
