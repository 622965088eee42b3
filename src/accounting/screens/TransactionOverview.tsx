import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { evenly } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { NavButtonWithArrow } from '@/components/buttons/NavButtonWithArrow';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { ShadowView } from '@/components/frame/ShadowView';
import { Loaded } from '@/components/lists/Loaded';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { useMayEdit } from '@/components/lists/useMayEdit';
import { AppText } from '@/components/text/AppText';
import { QuickDisclaimerSection } from '@/components/text/Disclaimer';
import { CardHeading } from '@/components/text/headings';
import { Line } from '@/components/text/Line';
import { RowDataCard } from '@/components/text/RowDataCard';
import { formatWallClock } from '@/core/dates';
import { isNotFound } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, Can } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { HistoryIcon } from '@/icons/general';
import { NothingYet } from '../components/NothingYet';
import { TransactionStatus } from '../components/TransactionStatus';
import { balanceOf, priceOf } from '../data/amounts';
import { useDownloadInvoice, usePaymentsData } from '../data/payments';
import { feesOf, summaryOf } from '../data/summary';
import { isOld, isPayable, type TransactionRecord, useTransactionData } from '../data/transactions';

/** One transaction in full, with its payments. */
export default function TransactionOverview({ route, navigation }: ScreenProps<'TransactionOverview'>) {
  const { t } = useTranslation();
  const { transactionId, comesFrom } = route.params;
  const record = useTransactionData(transactionId);
  const mayPay = useMayEdit(record);
  const payments = usePaymentsData(transactionId);
  const downloadInvoice = useDownloadInvoice(transactionId);
  const transaction = record.data;
  const contact = transaction?.assignee_id;

  return (
    <SafeView isMissing={isNotFound(record.error)}>
      <Header
        name={t('transactionOverview.title')}
        navigation={navigation}
        rightIcon={<HistoryIcon />}
        rightIconLabel={t('TransactionHistory')}
        rightIconOnPress={() => contact && navigation.navigate('TransactionHistory', { contact })}
      />
      <Loaded query={record}>
        {loaded => (
          <ScrollableView hasPaddingHorizontal customBottomPadding={16}>
            <Details transaction={loaded} />
            <Can I={AbilityActions.VIEW} a={AbilitySubjects.TRANSACTION_PAYMENTS}>
              <Payments payments={payments} />
            </Can>
          </ScrollableView>
        )}
      </Loaded>
      <Line />
      <Can I={AbilityActions.CREATE} a={AbilitySubjects.TRANSACTION_PAYMENTS}>
        <ButtonRow style={styles.buttons}>
          <MainButton
            variation="textBordered"
            title={t('transactionOverview.viewInvoice')}
            loading={downloadInvoice.isPending}
            onPress={() => downloadInvoice.mutate()}
            styleButton={evenly}
          />
          {transaction && isPayable(transaction) && (
            <MainButton
              variation="textSolid"
              title={t('accounting.recordPayment')}
              disabled={record.isFetching && !mayPay}
              onPress={() => navigation.navigate('PaymentCU', { transaction, comesFrom })}
              styleButton={evenly}
            />
          )}
        </ButtonRow>
      </Can>
    </SafeView>
  );
}

function Details({ transaction }: { transaction: TransactionRecord }) {
  const { t } = useTranslation();
  const fees = feesOf(transaction);
  return (
    <>
      <View style={styles.top}>
        <View style={styles.row}>
          <AppText role="heading" variation="h5" style={styles.title}>
            {t('transactionOverview.transactionDetails')}
          </AppText>
          <TransactionStatus status={transaction.type} />
        </View>
        {isOld(transaction) && (
          <QuickDisclaimerSection
            item={{ label: t('transactionOverview.oldTransactionWarning') }}
            iconStyle={{ fill: KivoColors.kivo_system_warning_main }}
            containerStyle={styles.warning}
          />
        )}
        <View style={styles.row}>
          <Sum title={t('transactionOverview.paid')} amount={Math.abs(transaction.paid ?? 0)} />
          <Sum title={t('transactionOverview.remaining')} amount={transaction.left ?? 0} />
        </View>
      </View>
      <RowDataCard title={t('transactionOverview.summary')} data={summaryOf(t, transaction)} />
      {fees.length > 0 && <RowDataCard title={t('additionalFees')} data={fees} />}
    </>
  );
}

const Sum = ({ title, amount }: { title: string; amount: number }) => (
  <ShadowView hasPaddingVertical style={styles.sum}>
    <AppText variation="web_button" numberOfLines={1} adjustsFontSizeToFit>
      {balanceOf(amount)}
    </AppText>
    <AppText variation="smallText">{title}</AppText>
  </ShadowView>
);

function Payments({ payments }: { payments: ReturnType<typeof usePaymentsData> }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <>
      <CardHeading title={t('transactionOverview.paymentDetails')} style={styles.heading} />
      <Loader isLoading={payments.isLoading}>
        {payments.data?.map(({ id, amount, paid_at }) => (
          <NavButtonWithArrow
            key={id}
            title={priceOf(amount)}
            subtitle={formatWallClock(paid_at, 'DD MMM, YYYY') || t('na')}
            onPress={() => navigation.navigate('PaymentDetails', { id })}
          />
        ))}
        {payments.data?.length === 0 && (
          <NothingYet
            title={t('transactionOverview.noRecordTitle')}
            subTitle={t('transactionOverview.noRecordSubtitle')}
          />
        )}
        {payments.isError && <LoadFailedLine onRetry={payments.refetch} />}
      </Loader>
    </>
  );
}

const styles = StyleSheet.create({
  top: { gap: rV(16), paddingTop: rV(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  title: { flex: 1 },
  warning: { backgroundColor: KivoColors.kivo_system_warning_lighter },
  sum: { flex: 1, alignItems: 'center', gap: rV(4), paddingHorizontal: rS(8) },
  heading: { marginTop: rV(12) },
  buttons: { paddingHorizontal: gutter, paddingVertical: 12 },
});
