import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { RemoveAnyTypeModal } from '@/components/alerts/RemoveAnyTypeModal';
import { MainButton } from '@/components/buttons/MainButton';
import { NavButtonWithArrow } from '@/components/buttons/NavButtonWithArrow';
import { NoDataContent } from '@/components/lists/NoDataContent';
import { PDFView } from '@/components/media/PDFView';
import { ContactDetails } from '@/components/people/ContactDetails';
import { AppText } from '@/components/text/AppText';
import { CardHeading } from '@/components/text/headings';
import { RowDataCard } from '@/components/text/RowDataCard';
import { StatusBadge } from '@/components/text/StatusBadge';
import { AbilityActions, AbilitySubjects, Can, UserRoles } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { isWebAddress } from '@/device/openLink';
import { getArrow } from '@/icons/marketplace';
import {
  companyTenantData,
  individualTenantData,
  isCompany,
  leaseDetailsData,
  occupancyOf,
} from '../data/occupancy';
import { renderLeaseStatusColors } from '../data/statuses';
import {
  type UnitDetailsModel,
  type UnitLease,
  type UnitTenant,
  useRemoveOwnerFromProperty,
} from '../data/unitDetails';
import { Section } from './Section';

const managingStaff: (string | undefined)[] = [
  UserRoles.Admin,
  UserRoles.AccountAdmin,
  UserRoles.SalesAndLeasingManagers,
];

type TabProps = { unit: UnitDetailsModel; onRemoveOwner: () => void };

/** Who holds the unit: its owner, its tenant and their lease, as far as they concern the user. */
export function AdditionalInfoTabContent({ unit, onRemoveOwner }: TabProps) {
  const { t } = useTranslation();
  const role = useRole();
  const { occupant, activeLease, hasLease } = occupancyOf(unit);
  const isManaging = managingStaff.includes(role ?? '');

  return (
    <>
      {role === UserRoles.Tenant && unit.owner && (
        <Section title={t('UserDetailsForm.Owner Details')}>
          <AppText variation="smallText">{t('owner.name')}</AppText>
          <AppText variation="label">{unit.owner.name || t('na')}</AppText>
        </Section>
      )}
      {isManaging && <Owner unit={unit} onRemoveOwner={onRemoveOwner} />}
      {isManaging && !occupant && (
        <Section title={t('UserDetailsForm.Tenant Details')}>
          <AppText variation="mediumText">{t('noTenantAvailable')}</AppText>
        </Section>
      )}
      {occupant && activeLease && role !== UserRoles.Tenant && (
        <Tenant tenant={occupant} lease={activeLease} hasLeaseLink={role !== UserRoles.Owner} />
      )}
      {activeLease && !isManaging && <Lease lease={activeLease} />}
      {role === UserRoles.Owner && !occupant && !hasLease && (
        <NoDataContent
          type="noTypes"
          hasButton={false}
          title={t('leasing.noLeaseTitle')}
          subTitle={t('leasing.noLeaseSubtitle2')}
        />
      )}
    </>
  );
}

const CanEdit = ({ children }: PropsWithChildren) => (
  <Can I={AbilityActions.UPDATE} a={AbilitySubjects.PROPERTY}>
    {children}
  </Can>
);

/** The owner, whom managing staff assign and remove. */
function Owner({ unit: { id: unitId, owner }, onRemoveOwner }: TabProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();

  if (!owner) {
    return (
      <Section title={t('UserDetailsForm.Owner Details')}>
        <AppText variation="mediumText">{t('dashboard.ownerFlow.addOwners')}</AppText>
        <CanEdit>
          <MainButton
            variation="textFill"
            title={t('assign')}
            onPress={() => navigation.navigate('OwnerOnboarding', { unitId })}
            styleButton={styles.action}
          />
        </CanEdit>
      </Section>
    );
  }
  return (
    <>
      <CardHeading title={t('UserDetailsForm.Owner Details')} style={styles.heading}>
        <CanEdit>
          <MainButton
            variation="textNoFill"
            title={t('common.remove')}
            onPress={onRemoveOwner}
            styleButton={styles.headingAction}
          />
        </CanEdit>
      </CardHeading>
      <RowDataCard
        preRowsComponent={
          <ContactDetails item={owner} subtitle={owner.national_phone_number || owner.phone_number} />
        }
        data={individualTenantData(owner, t)}
      />
    </>
  );
}

type RemoveOwnerProps = { unitId: number; visible: boolean; onClose: () => void };

/** Outlives its openings and the tab: asked again, it still knows of what is under way. */
export function RemoveOwner({ unitId, visible, onClose }: RemoveOwnerProps) {
  const { t } = useTranslation();
  const remove = useRemoveOwnerFromProperty(unitId);
  return (
    <RemoveAnyTypeModal
      visible={visible}
      header={t('dashboard.ownerFlow.removeOwnerWarning')}
      subHeader={t('dashboard.ownerFlow.removeOwnerWarningTwo')}
      deleteButtonLabel={t('dashboard.ownerFlow.removeOwner')}
      loading={remove.isPending}
      onRequestClose={onClose}
      onRemovePress={() => remove.mutate({ onSettled: onClose })}
    />
  );
}

type TenantProps = { tenant: UnitTenant; lease: UnitLease; hasLeaseLink: boolean };

function Tenant({ tenant, lease, hasLeaseLink }: TenantProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isFirm = isCompany(tenant);
  return (
    <>
      <CardHeading title={t('common.tenantDetails')} style={styles.heading}>
        {hasLeaseLink && (
          <MainButton
            variation="textNoFill"
            title={`${t('properties.view')} ${t('unitDetails.LeaseDetails')}`}
            onPress={() => navigation.navigate('LeaseDetails', { id: lease.id })}
            otherButtonIcon={getArrow()}
            styleButton={styles.headingAction}
            styleTitle={styles.link}
          />
        )}
      </CardHeading>
      <Can I={AbilityActions.VIEW} a={AbilitySubjects.LEASES_SUBJECT}>
        <RowDataCard
          preRowsComponent={
            <ContactDetails
              item={tenant}
              title={tenant.name_en}
              subtitle={isFirm ? tenant.name_ar : tenant.national_phone_number || tenant.phone_number}
              imageUrl={tenant.image || tenant.companyLogo?.url}
              isCompany={isFirm}
            />
          }
          data={isFirm ? companyTenantData(tenant, t) : individualTenantData(tenant, t)}
        />
      </Can>
      {isFirm && (
        <NavButtonWithArrow
          title={t('leasing.legalRepresentative')}
          onPress={() =>
            navigation.navigate('LeaseLegalRepresentative', { representative: lease.legal_representative })
          }
        />
      )}
    </>
  );
}

function Lease({ lease }: { lease: UnitLease }) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const { pdf_url } = lease;
  return (
    <>
      <CardHeading title={t('leasing.leaseDetails')} style={styles.heading}>
        <StatusBadge status={lease.status} renderStatusColors={renderLeaseStatusColors} />
      </CardHeading>
      <RowDataCard data={leaseDetailsData(lease, t)} />
      {isWebAddress(pdf_url) && (
        <>
          <NavButtonWithArrow
            title={t('leasing.viewAsPDF')}
            subtitle={t('leasing.viewAsPDFSubtitle')}
            onPress={() => setIsOpen(true)}
          />
          <PDFView source={{ uri: pdf_url }} visible={isOpen} onRequestClose={() => setIsOpen(false)} />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { minHeight: 44, marginBottom: rV(8) },
  headingAction: { paddingHorizontal: 0, backgroundColor: undefined },
  link: { color: KivoColors.kivo_primary_main },
  action: { marginTop: rV(12) },
});
