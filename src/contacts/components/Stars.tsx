import { StyleSheet, View } from 'react-native';
import { rounded } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { StarIcon } from '@/icons/general';

const places = [0, 1, 2, 3, 4];

/** Five stars to look at, filled as far as the rate goes: a part of a star too. */
export function Stars({ rate, size }: { rate?: number | string | null; size: number }) {
  const filled = Number(rate) || 0;
  return (
    <View accessible role="img" aria-label={`${rounded(filled, 1)} / ${places.length}`} style={styles.row}>
      {places.map(place => (
        <View key={place}>
          <StarIcon width={size} height={size} fill={KivoColors.kivo_grey_300} />
          <View style={[styles.fill, { width: size * Math.min(Math.max(filled - place, 0), 1) }]}>
            <View style={{ width: size }}>
              <StarIcon width={size} height={size} />
            </View>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 1 },
  fill: { position: 'absolute', top: 0, start: 0, overflow: 'hidden' },
});
