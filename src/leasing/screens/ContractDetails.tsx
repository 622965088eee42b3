/*
 * Fetches one contract by the lease id in the route and lays it out as a summary card, its
 * attachments and the tenant's contact section. The query result is the only source of data: until
 * it arrives contract is undefined, and the parts below either fall back to placeholder text or
 * stay away. A failed load is reported through tellAsError and also leaves a retry line at the top
 * of the page. Viewing and renewing the contract both open the same coming-soon dialog, while
 * moving out leads to another screen with the unit's id.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { BottomBar, evenly } from '@/components/buttons/BottomBar';
import { CardFoot } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AttachmentCard } from '@/components/media/AttachmentCard';
import { ContactCallSection } from '@/components/people/ContactCallSection';
import { AppText } from '@/components/text/AppText';
import { CardHeading } from '@/components/text/headings';
import { RowDataCard } from '@/components/text/RowDataCard';
import { Space } from '@/components/text/Space';
import { StatusBadge } from '@/components/text/StatusBadge';
import { formatDate } from '@/core/dates';
import { tellAsError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, Can } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { LeaseStatusNames, renderLeaseStatusColors } from '@/properties/data/statuses';
import { CardHead } from '../components/CardHead';
import { ComingSoon } from '../components/dialogs';
import { type ContractRecord, useContractData } from '../data/contracts';

/** A lease in short, as the dashboard follows it up. */
export default function ContractDetails({ route, navigation }: ScreenProps<'ContractDetails'>) {
  const { t } = useTranslation();
  // The contract is undefined before the first answer and after a failed first load, so every read
  // of it below is optional or stands behind a check.
  const { data: contract, error, isFetching, refetch } = useContractData(route.params.leaseID);
  // One flag serves both the view button inside the card and the renew button in the bar; closing
  // the dialog resets it for either.
  const [isComingSoon, setIsComingSoon] = useState(false);
  const comingSoon = () => setIsComingSoon(true);
  // Reporting belongs in an effect keyed on the error. Done during render, it would run again on
  // each state change, for example when the dialog opens.
  useEffect(() => {
    if (error) tellAsError(error);
  }, [error]);

  // A contract not yet loaded, one without a lease and a lease without documents all end as an
  // empty list, so the page needs a single length check to choose between the attachment card and
  // the line of text.
  const documents = contract?.lease?.documents ?? [];
  const tenant = contract?.tenant;
  return (
    <SafeView>
      <Header name={t('ContractDetails.title')} navigation={navigation} />
      <Loader isLoading={isFetching}>
        <ScrollableView hasPaddingHorizontal customBottomPadding={20}>
          {error && <LoadFailedLine onRetry={refetch} />}
          <Space height={rV(12)} />
          <RequestInfoCard contract={contract} onViewContract={comingSoon} />
          <CardHeading title={t('ContractDetails.attachments')} />
          {documents.length > 0 ? (
            <AttachmentCard images={documents} noTitle containerStyle={styles.files} />
          ) : (
            <AppText variation="smallText">{t('requests.noAttachments')}</AppText>
          )}
          <Space />
          <CardHeading title={t('ContractDetails.tenantDetails')} />
          <ContactCallSection item={{ ...tenant, phone_number: tenant?.full_phone_number }} />
        </ScrollableView>
        {contract && (
          <Can I={AbilityActions.MOVE_OUT_TENANT_TO_LEASE} a={AbilitySubjects.LEASES_SUBJECT}>
            <BottomBar isRow>
              <MainButton
                variation="textNoFill"
                title={t('ContractDetails.moveout')}
                onPress={() => navigation.navigate('LeasesMoveOut', { unitId: contract.unit?.id })}
                styleButton={evenly}
                styleTitle={styles.moveOut}
              />
              {!!contract.renewal_status && (
                <MainButton
                  variation="textSolid"
                  title={t('ContractDetails.renewContract')}
                  onPress={comingSoon}
                  styleButton={evenly}
                />
              )}
            </BottomBar>
          </Can>
        )}
      </Loader>
      <ComingSoon visible={isComingSoon} onClose={() => setIsComingSoon(false)} />
    </SafeView>
  );
}

/**
 * Builds the summary card from the contract alone and leaves the button's action to the parent. It
 * must render without a contract as well: the title and each row then read as not available.
 */
function RequestInfoCard({
  contract,
  onViewContract,
}: {
  contract?: ContractRecord;
  onViewContract: () => void;
}) {
  const { t } = useTranslation();
  // The badge is derived from renewal_status alone, not from the dates: any truthy value gives
  // ACTIVE, and null, undefined or an empty value gives EXPIRED. The same field decides whether
  // the renew button is offered. Since a contract that hasn't loaded would also come out as
  // EXPIRED, the badge is drawn only once there is a contract.
  const status = contract?.renewal_status
    ? { id: LeaseStatusNames.ACTIVE, name: t('LeaseDetailsCard.active') }
    : { id: LeaseStatusNames.EXPIRED, name: t('LeaseDetailsCard.expired') };
  // The const assertion keeps the keys as literals, so the translation key built from each one can
  // be type-checked. Empty values become the not-available text later, in the map. The days are
  // turned into a string first, because a remainder of 0 must survive that step: '0' is truthy and
  // is shown, where the number 0 would be replaced.
  const rows = [
    ['unitNumber', contract?.unit?.name],
    ['buildingName', contract?.building?.name],
    ['communityName', contract?.community?.name],
    ['leaseStartDate', formatDate(contract?.start_date)],
    ['leaseEndDate', formatDate(contract?.end_date)],
    ['daysRemaining', contract?.remain_days?.toString()],
  ] as const;

  return (
    <RowDataCard
      preRowsComponent={
        <CardHead title={contract?.id ?? t('na')} caption={t('LeaseDetailsCard.contractNumber')}>
          {contract && <StatusBadge status={status} renderStatusColors={renderLeaseStatusColors} />}
        </CardHead>
      }
      data={rows.map(([key, value]) => ({ title: t(`LeaseDetailsCard.${key}`), subtitle: value || t('na') }))}
      postRowsComponent={
        <CardFoot>
          <MainButton
            variation="textFill"
            title={t('LeaseDetailsCard.viewContract')}
            onPress={onViewContract}
            styleButton={evenly}
          />
        </CardFoot>
      }
    />
  );
}

const styles = StyleSheet.create({
  files: { marginTop: -8 },
  moveOut: { color: KivoColors.kivo_primary_main },
});
