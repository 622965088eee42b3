/*
 * Shows one transaction as a card in two parts: the facts, which open the transaction when
 * pressed, and a foot with the reminder button. Whether the transaction is paid decides both the
 * date and its title. The reminder itself is left to the parent, which gets the id.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { Avatar } from '@/components/people/Avatar';
import { AppText } from '@/components/text/AppText';
import { QuickDisclaimerSection } from '@/components/text/Disclaimer';
import { Line } from '@/components/text/Line';
import { RowText } from '@/components/text/RowText';
import { formatWallClock } from '@/core/dates';
import { IS_RTL, rS, rV } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';
import { ExclamationInCircleHollow } from '@/icons/general';
import { balanceOf, withCurrency } from '../data/amounts';
import { isOld, isPaid, lastPaidAt, type TransactionRecord } from '../data/transactions';
import { TransactionStatus } from './TransactionStatus';

/**
 * The parent gets only the id and has to find the record again if it needs more.
 */
type Props = { item: TransactionRecord; onReminderClick: (id: number) => void };

/** A card of the accounting list. */
export function TransactionItem({ item, onReminderClick }: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // A name of spaces alone becomes an empty string, so the `||` fallbacks for the avatar and the
  // text treat it like a missing one.
  const name = item.assignee?.trim();
  // A paid transaction shows when it was last paid, cut to the day, and others show the due date
  // as received. The title below asks `isPaid` too, and the two have to agree or the date would
  // stand under the wrong name.
  const date = isPaid(item) ? formatWallClock(lastPaidAt(item), 'YYYY-MM-DD') : item.due_on;

  // The button is a sibling of the pressable part and not inside it, so a reminder doesn't also
  // open the transaction. Outside right-to-left layouts a negative amount such as -250 goes
  // through `balanceOf` and stands in parentheses. Other amounts use the received text, where
  // `withCurrency` places the minus for right-to-left. A null amount counts as 0 in the comparison
  // and so takes that second way too.
  return (
    <ShadowView>
      <Pressable
        role="button"
        onPress={() => navigation.navigate('TransactionOverview', { transactionId: item.id })}
        style={styles.facts}
      >
        <View style={styles.head}>
          <Avatar text={name || '- -'} ofAllWords />
          <View style={styles.names}>
            <AppText variation="label" numberOfLines={2} style={styles.name}>
              {name || t('na')}
            </AppText>
            <AppText variation="smallText">{item.category?.name}</AppText>
          </View>
          <TransactionStatus status={item.type} />
        </View>
        <RowText
          leftTitle={t('OverdueReceipts.amount')}
          leftSubtitle={
            !IS_RTL && Number(item.amount) < 0 ? balanceOf(item.amount) : withCurrency(item.amount_fmt)
          }
          rightTitle={t(isPaid(item) ? 'OverdueReceipts.paidOn' : 'OverdueReceipts.dueDate')}
          rightSubtitle={date || t('na')}
        />
        <RowText leftTitle={t('myUnits.remainingAmount')} leftSubtitle={balanceOf(item.left)} />
        {isOld(item) && (
          <QuickDisclaimerSection
            item={{ label: t('oldTransactionMsg') }}
            customIcon={<ExclamationInCircleHollow width={rS(24)} height={rV(24)} />}
            containerStyle={styles.notice}
          />
        )}
      </Pressable>
      <View style={styles.foot}>
        <Line />
        <MainButton
          variation="textFill"
          title={t('OverdueReceipts.sendReminder')}
          onPress={() => onReminderClick(item.id)}
        />
      </View>
    </ShadowView>
  );
}

/**
 * The padding is on the two parts and not on the card, so the area that can be pressed reaches the
 * card's edges. The notice drops its own padding and background to line up with the rows above it.
 */
const styles = StyleSheet.create({
  facts: { gap: rV(12), paddingHorizontal, paddingTop: rV(16), paddingBottom: rV(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: rS(10) },
  names: { flex: 1, gap: 2 },
  name: { textAlign: 'left' },
  notice: { paddingHorizontal: 0, paddingVertical: 0, backgroundColor: 'transparent' },
  foot: { gap: rV(12), paddingHorizontal, paddingBottom: rV(16) },
});
