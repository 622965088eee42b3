import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Line } from '@/components/text/Line';
import { rS, rV } from '@/core/theme/scale';

/** Buttons side by side; with the style `evenly` they share the width. */
export const ButtonRow = ({ style, children }: Pick<ViewProps, 'style' | 'children'>) => (
  <View style={[styles.row, style]}>{children}</View>
);

/** The buttons of a card that has no gaps of its own, under a line. */
export const CardFoot = ({ children }: PropsWithChildren) => (
  <>
    <Line style={styles.line} />
    <ButtonRow>{children}</ButtonRow>
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: rS(12) },
  line: { marginVertical: rV(12) },
});
