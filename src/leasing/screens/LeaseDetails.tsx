/*
 * Shows one lease with its tenant, units, terms and deposit, and offers the actions that delete it
 * or end it. The loaded record flows down as a single lease prop, and the sections read it without
 * fetching anything themselves. Before loading, or after a failure, a minimal record built from
 * the route takes its place, so the sections can render either way; the bottom bar alone waits for
 * real data. Termination and move-out share one button and one destination, told apart by a flag.
 * The further parts of the lease open on their own screens, which receive their data through
 * navigation.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { priceOf } from '@/accounting/data/amounts';
import { BottomBar, evenly } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { NavButtonWithArrow } from '@/components/buttons/NavButtonWithArrow';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { KivoSlider } from '@/components/lists/KivoSlider';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { PDFView } from '@/components/media/PDFView';
import { ContactDetails } from '@/components/people/ContactDetails';
import { CardHeading } from '@/components/text/headings';
import { RowDataCard } from '@/components/text/RowDataCard';
import { StatusBadge } from '@/components/text/StatusBadge';
import { WarningView } from '@/components/text/WarningView';
import { TenantUserTypes } from '@/contacts/tenants/data/tenantTypes';
import { useIsDecided } from '@/core/change';
import { isNotFound } from '@/core/errors';
import { type Destination, goTo, type ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { isSet } from '@/data/contacts';
import { InfoIcon } from '@/icons/general';
import { unitFacts } from '@/properties/components/PropertiesListItem';
import { PropertyCard } from '@/properties/components/PropertyCard';
import { renderLeaseStatusColors } from '@/properties/data/statuses';
import { DeleteLease } from '../components/DeleteLease';
import {
  canBeTerminated,
  isMoveOut,
  isOfCompany,
  LeaseDetailsData,
  type LeaseRecord,
  type LeaseUnit,
  TenantDetailsData,
  useLeaseDetails,
} from '../data/leaseDetails';

/**
 * Props of the sections that need the whole lease rather than single fields of it.
 */
type OfLease = { lease: LeaseRecord };

/** One lease, and the ways to end it. */
export default function LeaseDetails({ route: { params }, navigation }: ScreenProps<'LeaseDetails'>) {
  const { t } = useTranslation();
  const query = useLeaseDetails(params);
  // Without data the screen works on a record holding just the id and a tenant type, so '42' in
  // the route gives id 42. This spares the sections a null check on the lease itself, but its
  // other fields must still be read as optional. Because lease is always set, test query.data to
  // learn whether anything was loaded.
  const lease: LeaseRecord = query.data ?? { id: Number(params.id), tenant_type: TenantUserTypes.INDIVIDUAL };
  // This one result picks the button's label and colour and also travels to the MoveOut screen, so
  // what the user reads and what that screen is told cannot differ.
  const isTerminate = canBeTerminated(lease);
  // Feeds the loading state of the end button only; deleting does not depend on it.
  const isDecided = useIsDecided(lease);

  // Used for both ways of ending a lease. The MoveOut screen learns from isTerminate which one was
  // meant, and from comeFrom where the user started.
  const end = () =>
    navigation.navigate('MoveOut', {
      leaseData: lease,
      isTerminate,
      transactions: lease.transactions,
      comeFrom: 'LEASE_DETAILS',
    });

  // Unit entries without a unit are dropped by the flatMap, since an empty array adds nothing: a
  // list with units A, null and B gives the slider A and B. The deposit section depends on the
  // amount as a number: '1500' shows it, while '0.00' turns into 0 and a missing amount into NaN,
  // and both hide it. The bar checks query.data because an action on a lease that was not loaded
  // would rest on guessed fields.
  return (
    <SafeView isMissing={isNotFound(query.error)}>
      <Header name={t('leasing.leaseDetails')} navigation={navigation} />
      <Loader isLoading={query.isLoading}>
        <ScrollableView hasPaddingHorizontal customBottomPadding={4}>
          {query.isError && <LoadFailedLine onRetry={query.refetch} />}
          <Tenant lease={lease} />
          <CardHeading title={t('leasing.unitDetails')} />
          <View style={styles.slider}>
            <KivoSlider
              isPaginatedCarousel
              hasPaddingHorizontal
              data={lease.units?.flatMap(({ unit }) => unit ?? [])}
              listItemComponent={({ item }) => <RenderUnit unit={item} />}
            />
          </View>
          <CardHeading title={t('leasing.leaseDetails')} />
          <RowDataCard data={LeaseDetailsData(lease, t)} />
          {!!Number(lease.security_deposit_amount) && (
            <>
              <CardHeading title={t('leasing.securityDeposit')} />
              <RowDataCard
                data={[
                  { title: t('leasing.securityAmount'), subtitle: priceOf(lease.security_deposit_amount) },
                  { title: t('dueDate'), subtitle: lease.security_deposit_due_date || t('na') },
                ]}
              />
            </>
          )}
          <SecondaryButtons lease={lease} />
        </ScrollableView>
        {query.data && (
          <BottomBar isRow>
            <DeleteLease id={params.id} onDeleted={navigation.goBack} />
            {(isTerminate || isMoveOut(lease)) && (
              <MainButton
                variation={isTerminate ? 'textBordered_red' : 'textNoFill'}
                title={t(isTerminate ? 'leasing.terminateLease' : 'leasing.moveOutTenant')}
                loading={isDecided}
                onPress={end}
                styleButton={evenly}
              />
            )}
          </BottomBar>
        )}
      </Loader>
    </SafeView>
  );
}

/**
 * Draws the tenant's heading, warning and data card. Whether the tenant is a company decides two
 * things here, the head of the card and the link to the legal representative, so both use the same
 * isOfCompany test.
 */
function Tenant({ lease }: OfLease) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // The representative may be undefined and is passed on as it is; the screen that receives it
  // replaces a missing person with an empty object.
  const { tenant, status, legal_representative: representative } = lease;
  const company = tenant?.company;
  // If the company is missing, the item itself stays undefined instead of becoming an object whose
  // fields are all undefined. The English name serves as the name and the Arabic one as the
  // subtitle.
  const head = isOfCompany(lease) ? (
    <ContactDetails
      item={company && { name: company.name_en, image: company.company_logo?.url }}
      subtitle={company?.name_ar}
      isCompany
    />
  ) : (
    <ContactDetails item={tenant} subtitle={tenant?.phone} />
  );

  return (
    <>
      <CardHeading title={t('leasing.tenantDetails')}>
        {status && <StatusBadge status={status} renderStatusColors={renderLeaseStatusColors} />}
      </CardHeading>
      {isSet(lease.is_old) && (
        <WarningView
          text={t('leasing.oldLeaseWarning')}
          icon={<InfoIcon width={20} height={20} fill={KivoColors.kivo_system_warning_darker} />}
          color={KivoColors.kivo_system_warning_lighter}
          textColor={KivoColors.kivo_system_warning_darker}
          styleContainer={styles.old}
        />
      )}
      <RowDataCard preRowsComponent={head} data={TenantDetailsData(lease, t)} />
      {isOfCompany(lease) && (
        <NavButtonWithArrow
          title={t('leasing.legalRepresentative')}
          onPress={() => navigation.navigate('LeaseLegalRepresentative', { representative })}
        />
      )}
    </>
  );
}

/**
 * One slide of the unit slider. It takes the navigation from the hook, as the slider hands its
 * items nothing but the unit.
 */
function RenderUnit({ unit }: { unit: LeaseUnit }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // A missing type or community is replaced by the not-available text, but a missing building goes
  // to unitFacts as null, so that function can tell it from a real name.
  const facts = unitFacts(t, {
    type_name: unit.type?.name ?? t('na'),
    community_name: unit.rf_community?.name ?? t('na'),
    building_name: unit.rf_building?.name ?? null,
  });
  return (
    <View style={styles.unit}>
      <PropertyCard name={unit.name} pictureUrl={unit.image} facts={facts} mark={null}>
        <MainButton
          variation="textFill"
          title={t('viewDetails')}
          onPress={() => navigation.navigate('PropertiesUnitDetails', { unitID: unit.id })}
          styleButton={evenly}
        />
      </PropertyCard>
    </View>
  );
}

/**
 * Links to the remaining parts of the lease, plus the PDF, which opens over this screen instead of
 * navigating. These links are rendered even when the lease failed to load, so the target screens
 * have to cope with undefined data.
 */
function SecondaryButtons({ lease }: OfLease) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [isPdfOpen, setIsPdfOpen] = useState(false);
  // Takes a route name with its parameters and returns the press handler. The inner function
  // matters: without it the navigation would be dispatched while rendering. Destination types the
  // name and parameters as one tuple, so the arguments are checked together at each call.
  const to =
    (...destination: Destination) =>
    () =>
      navigation.dispatch(goTo(destination));

  // The sublease screen takes only lease_id from what it is given and loads its own list, so a
  // sublease added there does not depend on the lease held here. The other three show exactly the
  // data passed to them.
  return (
    <>
      <NavButtonWithArrow
        title={t('leasing.leaseEscalations')}
        subtitle={t('leasing.leaseEscalationsSubtitle')}
        onPress={to('LeaseEscalationDetails', { data: lease.lease_escalations })}
      />
      <NavButtonWithArrow
        title={t('leasing.transactionsDetails')}
        subtitle={t('leasing.transactionsDetailsSubtitle')}
        onPress={to('LeasePaymentDetails', { data: lease.transactions })}
      />
      <NavButtonWithArrow
        title={t('leasing.termsAndConditions')}
        subtitle={t('leasing.termsAndConditionsSubtitle')}
        onPress={to('LeaseTermsAndConditions', { data: lease.terms_conditions })}
      />
      <NavButtonWithArrow
        title={t('leasing.subleaseTitle')}
        subtitle={t('leasing.addSubleaseSubtitle')}
        onPress={to('LeaseListSubLease', { data: { lease_id: lease.id, data: lease.subleases } })}
      />
      <NavButtonWithArrow
        title={t('leasing.viewAsPDF')}
        subtitle={t('leasing.viewAsPDFSubtitle')}
        onPress={() => setIsPdfOpen(true)}
      />
      <PDFView
        source={{ uri: lease.pdf_url }}
        visible={isPdfOpen}
        onRequestClose={() => setIsPdfOpen(false)}
      />
    </>
  );
}

/**
 * The top padding of unit and the negative top margin of slider are both rV(12) and cancel out:
 * the card keeps its place while its shadow gains room. Change them together.
 */
const styles = StyleSheet.create({
  old: { marginBottom: rV(12) },
  // The cards cast shadows, which the slider would cut off.
  slider: { marginHorizontal: -gutter, marginTop: -rV(12), marginBottom: rV(20) },
  unit: { alignSelf: 'stretch', paddingVertical: rV(12) },
});
