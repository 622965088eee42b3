import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { KivoColors } from '@/core/theme/palette';
import { rF } from '@/core/theme/scale';
import { expectTap } from '@/device/doubleTap';

const rowHeight = 44;
const rowsAround = 2;

type WheelProps = {
  label: string;
  entries: readonly string[];
  selected: number;
  onSelect: (index: number) => void;
};

/** A column that is turned until the wanted entry stands in the marked row. */
export function Wheel({ label, entries, selected, onSelect }: WheelProps) {
  const scroll = useRef<ScrollView>(null);
  // At once: on its way the wheel would select every entry that it passes, and Save could come first.
  const turnTo = (index: number) => scroll.current?.scrollTo({ y: index * rowHeight, animated: false });

  // A wheel that opens again shows where it was left.
  const turnToStart = useEffectEvent(() => turnTo(selected));
  useEffect(() => turnToStart(), []);

  const margin = Array.from({ length: rowsAround }, (_, index) => (
    <View key={-index - 1} style={styles.row} />
  ));

  return (
    <View role="radiogroup" aria-label={label} style={styles.wheel}>
      <View style={styles.band} />
      <ScrollView
        ref={scroll}
        // A dialog gives the focus to the first that takes it. An entry that did would turn the wheel to itself.
        tabIndex={-1}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        decelerationRate="fast"
        snapToInterval={rowHeight}
        // A browser snaps to its rows by this setting; on phones it would snap to whole pages.
        pagingEnabled={Platform.OS === 'web'}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          const index = Math.round(nativeEvent.contentOffset.y / rowHeight);
          onSelect(Math.min(Math.max(index, 0), entries.length - 1));
        }}
      >
        {margin}
        {entries.map((entry, index) => (
          <Pressable
            key={entry}
            role="radio"
            aria-checked={index === selected}
            // One stop on the way through the dialog; from there the arrow keys turn the wheel.
            tabIndex={index === selected ? 0 : -1}
            onPress={() => {
              expectTap();
              turnTo(index);
            }}
            style={styles.row}
          >
            <Text style={[styles.entry, index === selected && styles.selected]}>{entry}</Text>
          </Pressable>
        ))}
        {margin}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: rowHeight * (2 * rowsAround + 1) },
  band: {
    position: 'absolute',
    start: 0,
    end: 0,
    top: rowHeight * rowsAround,
    height: rowHeight,
    borderRadius: 8,
    backgroundColor: KivoColors.kivo_primary_10,
  },
  row: { height: rowHeight, alignItems: 'center', justifyContent: 'center' },
  entry: { fontSize: rF(16), color: KivoColors.kivo_grey_600 },
  selected: { color: KivoColors.kivo_text_primary },
});
