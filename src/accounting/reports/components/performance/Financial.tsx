/*
 * Shows the totals of money in and money out as two cards, then both as lines of one chart. A
 * single query feeds all of it: `Financial` passes each total to `Total` and turns the two graphs
 * into points with `pointsOf`. `Total` is drawn once for each direction and looks up its texts,
 * pictures and destination in `directions`. Its plus button opens the screen that records such a
 * payment, for users who may create payments.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { AppText } from '@/components/text/AppText';
import { type Destination, goTo } from '@/core/navigation';
import { Can } from '@/core/permissions';
import { IMAGES } from '@/icons/images';
import { pointsOf, useFinancialPerformance } from '../../data/performance';
import { MoneyChart } from './charts';
import { ChartCard, Legend, moneyColors, Tab, unknown } from './parts';

/**
 * The keys are those of `moneyColors`, which `Total` indexes with the same `direction`. `as const`
 * keeps the titles as literal translation keys, and `satisfies` checks each destination without
 * widening it. Money out also carries a parameter for its screen.
 */
const directions = {
  in: {
    title: 'financial.totalMoneyIn',
    name: 'financial.moneyIn',
    picture: IMAGES.moneyOnIconKivo,
    plus: { source: IMAGES.plusIconKivo, tintColor: moneyColors.in },
    record: ['RecordTransaction'] satisfies Destination,
  },
  out: {
    title: 'financial.totalMoneyOut',
    name: 'financial.moneyOut',
    picture: IMAGES.moneyOutIcon,
    plus: { source: IMAGES.redPlusIcon },
    record: ['RecordMoneyOut', { type: 'out' }] satisfies Destination,
  },
} as const;

/**
 * An undefined `amount` means that no figure is known and shows as `--`. Zero is a real figure and
 * shows as `SAR 0`, which is why the test is against undefined and not for a falsy value.
 */
function Total({ direction, amount }: { direction: 'in' | 'out'; amount?: number | string }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { title, name, picture, plus, record } = directions[direction];
  // The plus is 30 wide and high, and `hitSlop` adds 8 on each side, so it takes presses over 46
  // by 46.
  return (
    <CardWithShadow style={styles.total}>
      <Image source={picture} style={styles.picture} />
      <View style={styles.texts}>
        <AppText variation="smallText">{t(title)}</AppText>
        <AppText variation="h5" style={{ color: moneyColors[direction] }}>
          {amount === undefined ? unknown : `SAR ${amount}`}
        </AppText>
        <AppText variation="smallText">{t('financial.janDec2022')}</AppText>
      </View>
      <Can I="CREATE" a="payments">
        <Pressable
          role="button"
          aria-label={`${t('common.add')} ${t(name)}`}
          hitSlop={8}
          onPress={() => navigation.dispatch(goTo(record))}
        >
          <Image {...plus} style={styles.plus} />
        </Pressable>
      </Can>
    </CardWithShadow>
  );
}

/** Money in and money out: their totals, and month by month. */
export function Financial() {
  const { t } = useTranslation();
  const query = useFinancialPerformance();
  const { data } = query;
  // `data &&` must stay outside the `?? 0`. Without an answer the amount is then undefined and
  // reads `--`, while an answer that lacks the total counts as 0. Written as `data?.totalMoneyIn
  // ?? 0`, a failed request would look like an account without money. The chart has only a monthly
  // view, so its position is fixed at 0 and choosing the entry merely folds the list.
  return (
    <Tab query={query}>
      <Total direction="in" amount={data && (data.totalMoneyIn ?? 0)} />
      <Total direction="out" amount={data && (data.totalMoneyOut ?? 0)} />
      <ChartCard
        title={t('financial.performance')}
        entries={[t('performanceMeasure.monthly')]}
        state={[0, () => {}]}
      >
        <MoneyChart moneyIn={pointsOf(data?.MoneyInGraph)} moneyOut={pointsOf(data?.MoneyOutGraph)} />
        <View style={styles.legend}>
          <Legend color={moneyColors.in} text={t('financial.moneyIn')} />
          <Legend color={moneyColors.out} text={t('financial.moneyOut')} />
        </View>
      </ChartCard>
    </Tab>
  );
}

const styles = StyleSheet.create({
  total: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  picture: { width: 44, height: 44, resizeMode: 'contain' },
  texts: { flex: 1, gap: 2 },
  plus: { width: 30, height: 30, resizeMode: 'contain' },
  legend: { flexDirection: 'row', justifyContent: 'center', gap: 24 },
});
