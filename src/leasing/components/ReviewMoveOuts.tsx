import type { ParseKeys } from 'i18next';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { BottomBar, evenly } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { ShadowView } from '@/components/frame/ShadowView';
import { DocumentGrid } from '@/components/media/DocumentItem';
import { ContactCallSection } from '@/components/people/ContactCallSection';
import { AppText } from '@/components/text/AppText';
import { CardHeading } from '@/components/text/headings';
import { RowDataCard } from '@/components/text/RowDataCard';
import { WarningView } from '@/components/text/WarningView';
import { formatDate } from '@/core/dates';
import { renderNameRTL } from '@/core/named';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { fullNameOf, genderName } from '@/data/contacts';
import { ExclamationInCircle, InfoIcon } from '@/icons/general';
import { isOfCompany, type LeaseRecord } from '../data/leaseDetails';
import { endingTexts, refundOf } from '../data/moveOut';
import { Confirmation } from './dialogs';

type OfLease = { leaseData?: LeaseRecord };

export type ReviewMoveOutsProps = OfLease & {
  isTerminate?: boolean;
  securityDepositValue?: LeaseRecord['security_deposit_amount'];
  totalDeductionAmount?: number;
  isSending?: boolean;
  onMoveOutConfirm?: () => void;
};

/** The last look before a lease is ended: who leaves, what he owes, and what he gets back. */
export function ReviewMoveOuts({ leaseData, isTerminate, ...props }: ReviewMoveOutsProps) {
  const { t } = useTranslation();
  const { securityDepositValue: deposit, totalDeductionAmount: deducted = 0 } = props;
  return (
    <>
      <ScrollableView hasPaddingHorizontal customBottomPadding={20}>
        <WarningMoveOutView warningText={t(endingTexts(isTerminate).warning)} />
        <CardHeading title={t('editForm.tenantInfo')} />
        {isOfCompany(leaseData) ? (
          <>
            <TenantCompanyDetailsCard leaseData={leaseData} />
            <CardHeading title={t('legalRepresentative')} />
            <LegalRepresentativeDetailsCard leaseData={leaseData} />
          </>
        ) : (
          <TenantDetailsCard leaseData={leaseData} />
        )}
        <OverDueAmount
          totalUnpaidAmount={leaseData?.total_unpaid_amount}
          numberOfTransactions={leaseData?.unpaid_transactions_count}
        />
        <SecurityDepositData
          depositAmount={deposit || 0}
          deductionAmount={deducted}
          totalAmount={refundOf(deposit, deducted)}
        />
      </ScrollableView>
      <TerminateOrMoveOutPrompt
        isTerminate={isTerminate}
        isSending={props.isSending}
        onConfirmPress={props.onMoveOutConfirm}
      />
    </>
  );
}

function WarningMoveOutView({ warningText }: { warningText: string }) {
  const { t } = useTranslation();
  return (
    <View style={styles.warning}>
      <InfoIcon width={24} height={24} fill={KivoColors.kivo_system_warning_main} />
      <View style={styles.grown}>
        <AppText variation="label">{t('alerts.warning')}</AppText>
        <AppText variation="smallText" style={styles.warningText}>
          {warningText}
        </AppText>
      </View>
    </View>
  );
}

type PartyCardProps = Pick<ComponentProps<typeof ContactCallSection>, 'item' | 'subtitle'> & {
  rows: [title: ParseKeys, value?: string | null][];
  children?: ReactNode;
};

function PartyCard({ rows, children, ...party }: PartyCardProps) {
  const { t } = useTranslation();
  return (
    <RowDataCard
      preRowsComponent={
        <View style={styles.party}>
          <ContactCallSection {...party} hasCallIcon={false} />
        </View>
      }
      data={rows.map(([title, value]) => ({ title: t(title), subtitle: value || '---' }))}
      postRowsComponent={children}
    />
  );
}

function TenantDetailsCard({ leaseData }: OfLease) {
  const tenant = leaseData?.tenant;
  return (
    <PartyCard
      item={tenant && { name: fullNameOf(tenant), image: tenant.image }}
      subtitle={tenant?.phone_number}
      rows={[
        ['tenantDetails.idrp', tenant?.national_id],
        ['UserDetailsForm.date', formatDate(tenant?.birthdate)],
        ['unitDetails.Nationality', tenant?.nationality],
        ['leasing.gender', genderName(tenant?.gender)],
        ['dashboard.ownerOnboarding.email', tenant?.email],
      ]}
    />
  );
}

function TenantCompanyDetailsCard({ leaseData }: OfLease) {
  const company = leaseData?.tenant?.company;
  return (
    <PartyCard
      item={company && { name: renderNameRTL(company), image: company.company_logo?.url }}
      rows={[
        ['leasing.commercialRegistrationNo', company?.commercial_registration_no],
        ['leasing.taxIdentifierNo', company?.tax_identifier_no],
        ['settings.invoiceSetting.nationalAddress', company?.national_address],
        ['leasing.contactSource', company?.contact_source],
        ['serviceProvider.website', company?.website],
      ]}
    />
  );
}

function LegalRepresentativeDetailsCard({ leaseData }: OfLease) {
  const person = leaseData?.legal_representative;
  return (
    <PartyCard
      item={person && { name: fullNameOf(person) }}
      subtitle={person?.phone_number}
      rows={[
        ['tenantDetails.idrp', person?.national_id],
        ['authorizationNumber', person?.authorization_number],
        ['unitDetails.Nationality', person?.nationality?.Name],
        ['UserDetailsForm.date', formatDate(person?.date_of_birth)],
        ['dashboard.ownerOnboarding.email', person?.email],
      ]}
    >
      <DocumentGrid documents={person?.documents} style={styles.documents} />
    </PartyCard>
  );
}

type OverDueAmountProps = { totalUnpaidAmount?: number | null; numberOfTransactions?: number | null };

function OverDueAmount({ totalUnpaidAmount, numberOfTransactions }: OverDueAmountProps) {
  const { t } = useTranslation();
  if (!totalUnpaidAmount && !numberOfTransactions) return null;
  return (
    <>
      <CardHeading title={t('overdueAmounts')} />
      <RowDataCard
        data={[
          { title: t('totalUnpaidAmounts'), subtitle: `${totalUnpaidAmount ?? ''} ${t('sar')}` },
          { title: t('numberOfUnpaidTransactions'), subtitle: numberOfTransactions ?? '---' },
        ]}
        postRowsComponent={
          <WarningView
            text={t('duesMessage')}
            icon={<ExclamationInCircle width={20} height={20} fill={KivoColors.kivo_secondary_main} />}
            color={KivoColors.kivo_secondary_lighter}
            textColor={KivoColors.kivo_text_primary}
            styleContainer={styles.dues}
          />
        }
      />
    </>
  );
}

type SecurityDepositDataProps = Record<'depositAmount' | 'deductionAmount' | 'totalAmount', number | string>;

function SecurityDepositData({ depositAmount, deductionAmount, totalAmount }: SecurityDepositDataProps) {
  const { t } = useTranslation();
  const row = (title: ParseKeys, amount: number | string, isResult = false) => (
    <View style={styles.sum}>
      <AppText variation={isResult ? 'label' : 'mediumText'} style={styles.sumTitle}>
        {t(title)}
      </AppText>
      <AppText variation={isResult ? 'h5' : 'mediumButton_black'}>{`${amount} ${t('sar')}`}</AppText>
    </View>
  );
  return (
    <>
      <CardHeading title={t('leaseDetails.SecurityDeposit')} />
      <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.sums}>
        {row('securityDepositAmount', depositAmount)}
        {row('totalDeductionsAmount', deductionAmount)}
        {row('refundedSecurityDepositAmount', totalAmount, true)}
      </ShadowView>
    </>
  );
}

type PromptProps = Pick<ReviewMoveOutsProps, 'isTerminate' | 'isSending'> & { onConfirmPress?: () => void };

function TerminateOrMoveOutPrompt({ isTerminate, isSending, onConfirmPress }: PromptProps) {
  const { t } = useTranslation();
  const [isAsking, setIsAsking] = useState(false);
  const texts = endingTexts(isTerminate);
  return (
    <BottomBar isRow>
      <MainButton
        variation="textBordered_red"
        title={t(texts.title)}
        loading={isSending}
        onPress={() => setIsAsking(true)}
        styleButton={evenly}
      />
      <Confirmation
        visible={isAsking}
        title={t(texts.question)}
        text={t(texts.confirmation)}
        answerColor={KivoColors.kivo_system_error_main}
        isDismissible
        onClose={() => setIsAsking(false)}
        onConfirm={onConfirmPress}
      />
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  warning: {
    flexDirection: 'row',
    gap: rS(10),
    marginTop: rV(8),
    marginBottom: rV(20),
    padding: rS(14),
    borderRadius: 8,
    backgroundColor: '#FCEDC7',
  },
  grown: { flex: 1, gap: 4 },
  warningText: { color: KivoColors.black },
  documents: { marginTop: rV(16) },
  party: { marginBottom: rV(16) },
  dues: { marginTop: rV(12) },
  sums: { gap: rV(12) },
  sum: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  sumTitle: { flex: 1, alignSelf: 'center' },
});
