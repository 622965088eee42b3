/*
 * Draws a thin grey rule over the full width of its parent; the given style comes last and can
 * change both.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';

export const Line = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[styles.line, style]} />;

const styles = StyleSheet.create({
  line: { width: '100%', height: rV(1), backgroundColor: KivoColors.kivo_grey_100 },
});
