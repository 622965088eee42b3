/*
 * Shows what is left of one transaction, its status, number, category, total and due date in a
 * card. The record is read as it comes, and missing values are replaced here or in `withCurrency`.
 * Whether the card ends in a button to the transaction depends on where it is shown, not on the
 * record.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { RowText } from '@/components/text/RowText';
import { formatDate } from '@/core/dates';
import { rS, rV } from '@/core/theme/scale';
import { withCurrency } from '../data/amounts';
import { isOfLease } from '../data/dues';
import type { TransactionRecord } from '../data/transactions';
import { TransactionStatus } from './TransactionStatus';

/**
 * `comeFrom` is only compared through `isOfLease`, so a value other than 'LEASE_DETAILS' acts like
 * none. Either that value or `fromContact` is enough for the button.
 */
type Props = { data: TransactionRecord; fromContact?: boolean; comeFrom?: string };

/** One due. Those of a contact or a lease lead on to their transaction. */
export function MyDueItem({ data, fromContact, comeFrom }: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // The two amounts pass through `withCurrency`, which gives the "na" text for null. The category
  // and the due date use `||`, so an empty string is replaced as well as a missing value. The
  // button hands over the whole record beside its id, so the next screen receives the data that
  // this card already has.
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
      <View style={styles.head}>
        <View style={styles.left}>
          <AppText variation="h5">{withCurrency(data.left_fmt)}</AppText>
          <AppText variation="caption">{t('myUnits.remainingAmount')}</AppText>
        </View>
        <TransactionStatus status={data.type} />
      </View>
      <RowText
        leftTitle={t('contacts.tenant.transactionId')}
        leftSubtitle={data.id}
        rightTitle={t('contacts.tenant.transactionType')}
        rightSubtitle={data.category?.name || t('na')}
      />
      <RowText
        leftTitle={t('totalAmount')}
        leftSubtitle={withCurrency(data.amount)}
        rightTitle={t('dueDate')}
        rightSubtitle={formatDate(data.due_on, 'DD MMM, YYYY') || t('na')}
      />
      {(fromContact || isOfLease({ comeFrom })) && (
        <>
          <Line />
          <MainButton
            variation="textFill"
            title={t('viewDetails')}
            onPress={() =>
              navigation.navigate('TransactionOverview', { transactionId: data.id, transactionData: data })
            }
          />
        </>
      )}
    </ShadowView>
  );
}

/**
 * The left part takes all the width that the status leaves, which pushes the badge to the far end
 * of the row.
 */
const styles = StyleSheet.create({
  card: { gap: rV(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: rS(8) },
  left: { flex: 1 },
});
