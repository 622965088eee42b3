import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rvMatch } from '@/core/theme/scale';
import { SharedStyles } from '@/core/theme/sharedStyles';

type BottomBarProps = PropsWithChildren<{
  /** The buttons stand side by side. */
  isRow?: boolean;
  /** In place of the line above it. */
  hasShadow?: boolean;
}>;

/** The buttons at the foot of a screen or sheet, under its scrolling content. */
export const BottomBar = ({ children, isRow, hasShadow }: BottomBarProps) => (
  <View style={[styles.bar, isRow && styles.row, hasShadow ? SharedStyles.shadowAndroid : styles.ruled]}>
    {children}
  </View>
);

/** For buttons that share a row evenly. */
export const evenly = { flex: 1, paddingHorizontal: rS(8) };

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: gutter,
    paddingTop: 12,
    paddingBottom: rvMatch(12, 20),
    backgroundColor: KivoColors.white,
  },
  row: { flexDirection: 'row', gap: rS(12) },
  ruled: { borderTopWidth: 1, borderColor: KivoColors.kivo_grey_100 },
});
