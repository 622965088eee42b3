/*
 * Draws the accounting graph with its heading, a button for the period, and the totals below. It
 * keeps no state: the filter, the query and the period come from the caller. The filter chooses
 * the heading and the totals, one sum of the amounts for 0 and otherwise three parts. Points that
 * are already there stay in view when a later fetch fails; the line to retry appears only when
 * there are none.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AppText } from '@/components/text/AppText';
import { formatDate } from '@/core/dates';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { CalendarIcon } from '@/icons/controls';
import { type AccountingGraphPoint, graphTotal } from '../data/graph';
import type { TransactionFilter } from '../data/transactions';
import { MainGraph } from './MainGraph';

/**
 * Indexed by the filter, so the order must follow its numbers: 0 for all, 1 for money in, 2 for
 * money out.
 */
const titles = ['accounting.allTransactions', 'accounting.moneyIn', 'accounting.moneyOut'] as const;

/**
 * Each name is both the end of a translation key and the field to sum: 'paid' gives
 * accounting.paid and graphTotal(data, 'paid'). `as const` keeps the names literal for both uses.
 * The order is that on the screen.
 */
const parts = [
  ['paid', KivoColors.kivo_primary_main],
  ['outstanding', '#004256'],
  ['overdue', '#CCE8ED'],
] as const;

type Props = {
  filter: TransactionFilter;
  series: UseQueryResult<AccountingGraphPoint[]>;
  /**
   * Shown on the button as it comes. The month under the heading is today's and doesn't follow it.
   */
  period: string;
  onPeriodPress: () => void;
};

/** The months of a period as bars, and what they come to. */
export function GraphCard({ filter, series: { data, isError, refetch }, period, onPeriodPress }: Props) {
  const { t } = useTranslation();
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
      <View style={styles.head}>
        <View>
          <AppText role="heading" variation="label">
            {t(titles[filter])}
          </AppText>
          <AppText variation="smallText">{formatDate(new Date(), 'MMM YYYY')}</AppText>
        </View>
        <Pressable role="button" hitSlop={10} onPress={onPeriodPress} style={styles.period}>
          <CalendarIcon width={16} height={16} fill={KivoColors.kivo_primary_main} />
          <AppText variation="smallButton" style={styles.shrinking}>
            {period}
          </AppText>
        </Pressable>
      </View>
      <MainGraph series={data ?? []} type={filter} />
      {!data && isError ? (
        <LoadFailedLine onRetry={refetch} />
      ) : (
        <View style={styles.totals}>
          {filter === 0 ? (
            <ValueView value={data && graphTotal(data, 'amount')} />
          ) : (
            parts.map(([name, color]) => (
              <ValueView
                key={name}
                title={t(`accounting.${name}`)}
                value={data && graphTotal(data, name)}
                color={color}
              />
            ))
          )}
        </View>
      )}
    </ShadowView>
  );
}

type ValueViewProps = { title?: string; value?: string; color?: string };

/**
 * Without a value, as while the points load, it says that there is none. Values are text, so a '0'
 * still counts as one and shows as SAR 0. The single sum has no title and is set larger.
 */
function ValueView({ title, value, color = KivoColors.kivo_primary_main }: ValueViewProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.value}>
      <View style={[styles.marker, { backgroundColor: color }]} />
      <View>
        {title && <AppText variation="smallText">{title}</AppText>}
        <AppText variation={title ? 'label' : 'h5'}>{value ? `SAR ${value}` : t('na')}</AppText>
      </View>
    </View>
  );
}

/**
 * The marker has no height of its own: its row stretches it to the text beside it, less 3 above
 * and below.
 */
const styles = StyleSheet.create({
  card: { gap: rV(8) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: rS(8) },
  period: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(4),
    padding: rS(8),
    borderRadius: rS(8),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  shrinking: { flexShrink: 1 },
  // Sums in the millions go on in a second line.
  totals: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: rS(10) },
  value: { flexDirection: 'row', gap: rS(6) },
  marker: { width: 4, marginVertical: 3, borderRadius: 2 },
});
