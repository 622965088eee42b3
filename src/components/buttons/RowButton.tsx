import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';

/** A button that stands among the fields of a form, and looks like one. */
export const RowButton = ({ style, ...props }: TouchableOpacityProps) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} {...props} style={[styles.row, style]} />
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(10),
    // A short screen must not make it too low for a finger.
    minHeight: Math.max(rV(48), 44),
    paddingVertical: 6,
    paddingHorizontal: rS(16),
    borderWidth: 1,
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
});
