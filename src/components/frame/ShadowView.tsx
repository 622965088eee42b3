import { StyleSheet, View, type ViewProps } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { paddingHorizontal, SharedStyles } from '@/core/theme/sharedStyles';

// In this order: a later one wins.
const options = StyleSheet.create({
  hasTopLine: { borderTopWidth: 1, borderTopColor: KivoColors.kivo_grey_100 },
  hasPaddingHorizontal: { paddingHorizontal },
  hasPaddingVertical: { paddingVertical: rV(16) },
  hasMarginTop: { marginTop: rV(16) },
  hasMarginBottom: { marginBottom: rV(16) },
  hasMarginHorizontal: { marginHorizontal: gutter },
});

type Option = keyof typeof options;
type ShadowViewProps = Pick<ViewProps, 'children' | 'style'> & { [Key in Option]?: boolean };

/** The white card of details, lists and form sections. */
export function ShadowView({ children, style, ...chosen }: ShadowViewProps) {
  const extras = (Object.keys(options) as Option[]).map(option => chosen[option] && options[option]);
  return <View style={[styles.card, style, extras]}>{children}</View>;
}

const styles = StyleSheet.create({
  card: { borderRadius: rS(12), backgroundColor: KivoColors.white, ...SharedStyles.shadowAndroid },
});
