import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rF, rV } from '@/core/theme/scale';
import { StarIcon } from '@/icons/general';
import { type RatesRecord, summaryOf } from '../data/reviews';
import { Stars } from './Stars';

/** In per cent of its place: the rest is for the figure beside it. */
const longestBar = 75;

/** How often each number of stars was given, beside their mean. */
export function RatingsSection({ ratings }: { ratings: RatesRecord['rateCounts'] }) {
  const { t } = useTranslation();
  const { rows, total, average, shownAverage } = summaryOf(ratings);
  if (rows.length === 0) return null;
  const reviews = t('ViewProfessional.reviews');

  return (
    <View style={styles.panel}>
      <View style={styles.histogram}>
        {rows.map(({ rating, share }) => (
          <View key={rating} accessible style={styles.row}>
            <AppText variation="h5" style={styles.rating}>
              {rating}
            </AppText>
            <StarIcon width={20} height={20} />
            <View style={[styles.row, styles.barArea]}>
              <View style={[styles.bar, { width: `${Math.min(share, longestBar)}%` }]} />
              <AppText variation="smallText" numberOfLines={1} style={styles.share}>
                {`${Math.round(share)}%`}
              </AppText>
            </View>
          </View>
        ))}
      </View>
      <View style={styles.summary}>
        <AppText variation="h4" style={styles.average}>
          {shownAverage}
        </AppText>
        <Stars rate={average} size={20} />
        <AppText variation="mediumText">{IS_RTL ? `${reviews} ${total}` : `${total} ${reviews}`}</AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: rV(200),
    padding: 12,
    borderRadius: 8,
    backgroundColor: KivoColors.kivo_primary_10,
  },
  histogram: { width: '64%', gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  rating: { minWidth: 12, textAlign: 'center' },
  barArea: { flex: 1, marginStart: 2 },
  bar: { flexShrink: 1, height: 6, borderRadius: 8, backgroundColor: KivoColors.kivo_primary_main },
  share: { flexShrink: 0 },
  summary: { width: '34%', alignItems: 'center', gap: 6 },
  average: { fontSize: rF(48), lineHeight: rF(63) },
});
