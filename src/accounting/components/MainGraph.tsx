/*
 * Draws a bar chart of monthly sums, with a column of marks on its left and month names below.
 * `barsOf` first turns the series into value and month pairs, and the filter decides which fields
 * it reads. Each value then becomes a percentage of the largest one, which is the bar's height
 * within the grid. The bars and the names are laid out in two separate rows, so both have to
 * divide the same width into the same number of equal slots. The constants near the end tie the
 * marks, the grid and the names together.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { shortMonth } from '@/core/dates';
import { leftToRight } from '@/core/format';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { type AccountingGraphPoint, barsOf, getPercentage } from '../data/graph';
import type { TransactionFilter } from '../data/transactions';

/**
 * Seven marks bound six rows. The grid therefore maps over the list without its first entry, and
 * the last row draws the closing line at its bottom.
 */
const scale = [100, 60, 20, 0, -20, -60, -100];

/** So many names of months fit side by side as they are written, and so many on their sides. */
const MOST_UPRIGHT = 6;
/**
 * Beyond this number names are left out at regular steps, see `namedEvery`.
 */
const MOST_TURNED = 18;

/** A bar for each month, as high as its share of the largest. */
export function MainGraph({ series, type }: { series: AccountingGraphPoint[]; type: TransactionFilter }) {
  // The place serves as the key, because months can repeat or be an empty string. It also decides
  // which months are named.
  const bars = barsOf(series, type).map((bar, place) => ({ ...bar, place }));
  // With values 50 and 200 the largest is 200, and the bars get 25% and 100%. If all are zero,
  // `getPercentage` returns 0 before it would divide. For an empty series this is -Infinity, but
  // then no bar reads it.
  const largest = Math.max(...bars.map(({ value }) => value));
  const isCrowded = bars.length > MOST_UPRIGHT;
  // Up to 18 months give 1, so each is named. 26 months give 2, so places 0, 2, 4 and so on are
  // named. An empty series gives 0, which is harmless as no month is there to be divided by it.
  const namedEvery = Math.ceil(bars.length / MOST_TURNED);

  // The whole chart is one image to a screen reader, and its label lists each month with its
  // unrounded value. Months whose names are left out below are still in that label.
  return (
    <View
      accessible
      role="img"
      aria-label={bars.map(({ month, value }) => `${month} ${value}`).join(', ')}
      style={styles.graph}
    >
      <View style={styles.scale}>
        {scale.map(mark => (
          <Text key={mark} allowFontScaling={false} style={styles.label}>
            {leftToRight(`${mark}`)}
          </Text>
        ))}
      </View>
      <View style={styles.plot}>
        <View style={styles.grid}>
          {scale.slice(1).map((mark, index, rows) => (
            <Row key={mark} hasBorderBottom={index === rows.length - 1} />
          ))}
          <View style={styles.bars}>
            {bars.map(({ place, value }) => (
              <GraphLine key={place} height={`${getPercentage(value, largest)}%`} />
            ))}
          </View>
        </View>
        <View style={styles.months}>
          {bars.map(({ place, month }) => (
            <View key={place} style={styles.month}>
              {place % namedEvery === 0 && (
                <Text
                  allowFontScaling={false}
                  style={[styles.label, styles.name, isCrowded && styles.turned]}
                >
                  {shortMonth(month)}
                </Text>
              )}
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

const Row = ({ hasBorderBottom }: { hasBorderBottom: boolean }) => (
  <View style={[styles.row, hasBorderBottom && styles.lastRow]}>
    {[1, 2, 3, 4, 5].map(line => (
      <View key={line} style={styles.line} />
    ))}
  </View>
);

/**
 * The `height` here is the bar's percentage and hides the constant of the same name. The slot
 * aligns to its end, so bars grow upwards from the bottom of the grid.
 */
const GraphLine = ({ height }: { height: `${number}%` }) => (
  <View style={styles.slot}>
    <View style={[styles.bar, { height }]} />
  </View>
);

const height = rV(132);
/**
 * The column of marks is taller than the grid by one line, and the plot starts half a line lower.
 * With a height of 132 the column is 146, the middles of the first and last marks lie at 7 and
 * 139, and so do the edges of the grid. Change one and the others must follow.
 */
const lineHeight = 14;
/**
 * Both the width of a name and the height of the row of months. A turned name stands as tall as it
 * was wide, so the two have to stay equal.
 */
const nameSize = 42;
const rule = KivoColors.kivo_grey_100;

const styles = StyleSheet.create({
  graph: { flexDirection: 'row', gap: 6 },
  // The middle of each mark lies on a line of the grid.
  scale: { height: height + lineHeight, justifyContent: 'space-between', alignItems: 'flex-end' },
  label: {
    fontFamily: KivoFontFamily.primaryFont400,
    fontSize: 10,
    lineHeight,
    color: KivoColors.kivo_text_secondary,
  },
  plot: { flex: 1, paddingTop: lineHeight / 2 },
  grid: { height },
  row: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: rule,
  },
  lastRow: { borderBottomWidth: 1 },
  line: { width: 1, backgroundColor: rule },
  bars: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  slot: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  bar: { width: '60%', maxWidth: 12, borderRadius: 6, backgroundColor: `${KivoColors.kivo_primary_main}50` },
  months: { flexDirection: 'row', height: nameSize },
  month: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { position: 'absolute', width: nameSize, maxWidth: nameSize, textAlign: 'center' },
  turned: { transform: [{ rotate: '-90deg' }] },
});
