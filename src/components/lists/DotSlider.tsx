import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { rS, rV, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';

const dot = { width: rS(10), height: rV(5), margin: 2 };
const activeWidth = rS(20);
const widest = WP(90);

type DotSliderProps = {
  /** How many pages there are. */
  length: number;
  /** The page in view, from 0. */
  active: number;
  containerMarginTop?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The dots under a carousel. A row that is too long moves so that the active dot stays in view. */
export function DotSlider({ length, active, containerMarginTop = rV(5), containerStyle }: DotSliderProps) {
  const step = dot.width + 2 * dot.margin;
  const whole = length * step + activeWidth - dot.width;
  const hidden = Math.max(whole - widest, 0);
  const moved = Math.min(Math.max(active * step - widest / 2, 0), hidden);
  return (
    <View style={[styles.container, { marginTop: containerMarginTop }, containerStyle]}>
      <View style={{ width: Math.min(whole, widest), overflow: 'hidden' }}>
        <View style={[styles.row, { width: whole, marginStart: -moved }]}>
          {Array.from({ length }, (_, page) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: A dot is its place.
            <View key={page} style={[styles.dot, page === active && styles.active]} />
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  row: { flexDirection: 'row' },
  dot: {
    width: dot.width,
    height: dot.height,
    marginHorizontal: dot.margin,
    borderRadius: dot.height,
    backgroundColor: '#CCCCCC',
  },
  active: { width: activeWidth, backgroundColor: theme.primaryColor },
});
