import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainText } from '@/components/text/MainText';
import { KivoColors } from '@/core/theme/palette';

type IconLineProps = { icon: ReactNode; text: string; color?: ColorValue; style?: StyleProp<ViewStyle> };

/** A place or a count behind its sign. */
export const IconLine = ({ icon, text, color = KivoColors.kivo_text_secondary, style }: IconLineProps) => (
  <View style={[styles.line, style]}>
    <View>{icon}</View>
    <MainText color={color} style={styles.text}>
      {text}
    </MainText>
  </View>
);

const styles = StyleSheet.create({
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
});
