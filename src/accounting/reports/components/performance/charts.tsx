import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { IS_RTL, phoneWidth } from '@/core/theme/scale';
import { type Point, scaleOf } from '../../data/performance';
import { useChartLibrary } from './chartLibrary';
import { cardInset, moneyColors } from './parts';

// On a phone the library mirrors its charts for Arabic. In a browser it doesn't, and must not be mirrored by half.
const isMirrored = IS_RTL && Platform.OS !== 'web';
const unmirrored = { dir: 'ltr' } as ViewProps;

type Library = NonNullable<ReturnType<typeof useChartLibrary>['data']>;

function Plot({ children }: { children: (library: Library) => ReactNode }) {
  const { data, isError, refetch } = useChartLibrary();
  if (isError) return <LoadFailedLine onRetry={refetch} />;
  return (
    // Read out, a chart is a nameless button and a row of loose numbers.
    <View {...unmirrored} aria-hidden={Boolean(data)} style={styles.plot}>
      {data ? children(data) : <Loader isLoading />}
    </View>
  );
}

const styles = StyleSheet.create({
  plot: { minWidth: 150, minHeight: 150 },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  label: { fontFamily: KivoFontFamily.primaryFont400, fontSize: 10, color: KivoColors.kivo_text_secondary },
});

const grey = KivoColors.kivo_grey_200;
const yAxisLabelWidth = 44;
const room = phoneWidth - 2 * cardInset - yAxisLabelWidth;

const axes = {
  yAxisLabelWidth,
  xAxisColor: grey,
  yAxisColor: grey,
  rulesType: 'solid',
  rulesColor: KivoColors.kivo_grey_100,
  showVerticalLines: true,
  verticalLinesColor: grey,
  verticalLinesThickness: 1,
  yAxisTextStyle: styles.label,
  xAxisLabelTextStyle: styles.label,
  disableScroll: true,
} as const;

/** The library cuts off what hangs over the plot, such as half the first month's name. */
const labelRoom = 20;

/** The points stand closer where the screen is too narrow for them all. */
export function MoneyChart({ moneyIn, moneyOut }: Record<'moneyIn' | 'moneyOut', Point[]>) {
  const { top, labels } = scaleOf([...moneyIn, ...moneyOut]);
  const months = moneyIn.length > moneyOut.length ? moneyIn : moneyOut;
  const width = Math.min(285, room);
  const spacing = Math.min(57.5, (width - 2 * labelRoom) / Math.max(months.length - 1, 1));
  return (
    <Plot>
      {({ LineChart }) => (
        <LineChart
          {...axes}
          // The library takes the months from the first line alone.
          data={months.map((month, index) => moneyOut[index] ?? { ...month, value: 0 })}
          data2={moneyIn}
          color1={moneyColors.out}
          color2={moneyColors.in}
          dataPointsColor1={moneyColors.out}
          dataPointsColor2={moneyColors.in}
          thickness={2.5}
          dataPointsRadius={4}
          maxValue={top}
          noOfSections={5}
          noOfSectionsBelowXAxis={0}
          yAxisLabelTexts={labels}
          width={width}
          height={150}
          spacing={spacing}
          initialSpacing={labelRoom}
          // The library mirrors the points and forgets their rules. The last point has a whole step behind it.
          verticalLinesShift={isMirrored ? spacing - labelRoom : 0}
          endSpacing={0}
        />
      )}
    </Plot>
  );
}

type DonutProps = { slices: { value: number; color: string }[]; centre: ReactNode };

/** A donut of nothing is a grey ring. The library would draw its centre twice, and have it read out twice. */
export const Donut = ({ slices, centre }: DonutProps) => (
  <View>
    <Plot>
      {({ PieChart }) => (
        <PieChart
          donut
          data={slices.some(({ value }) => value > 0) ? slices : [{ value: 1, color: grey }]}
          radius={75}
          innerRadius={62}
        />
      )}
    </Plot>
    <View style={styles.centre}>{centre}</View>
  </View>
);

/** In place of the library's `initialSpacing`, which counts twice in a browser. */
const leadingGap = { value: 0, spacing: 15, frontColor: 'transparent' };

export function Bars({ bars }: { bars: (Point & { frontColor: string })[] }) {
  // Each of the six sections is a whole number of leases.
  const step = Math.ceil(Math.max(1, ...bars.map(({ value }) => value)) / 6);
  return (
    <Plot>
      {({ BarChart }) => (
        <BarChart
          {...axes}
          data={[leadingGap, ...bars]}
          maxValue={6 * step}
          noOfSections={6}
          yAxisLabelTexts={Array.from({ length: 7 }, (_, section) => `${section * step}`)}
          barWidth={12}
          barBorderRadius={6}
          spacing={27}
          initialSpacing={0}
          verticalLinesSpacing={39}
          verticalLinesShift={-6}
          noOfVerticalLines={bars.length}
          endSpacing={0}
          width={Math.min(261, room)}
          xAxisThickness={1.5}
          yAxisThickness={1.5}
          disablePress
        />
      )}
    </Plot>
  );
}
