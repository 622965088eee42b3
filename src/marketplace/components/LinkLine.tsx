import { type ColorValue, StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { rF } from '@/core/theme/scale';

type LinkLineProps = { text: string; link: string; onPress: () => void; color?: ColorValue };

/** A question under a form, and the link that answers it. */
export const LinkLine = ({ text, link, onPress, color }: LinkLineProps) => (
  <Text style={[styles.line, { color: color ?? KivoColors.kivo_text_secondary }]}>
    {text.trim()}{' '}
    <Text
      role="link"
      onPress={onPress}
      style={[styles.link, { color: color ?? KivoColors.kivo_primary_main }]}
    >
      {link}
    </Text>
  </Text>
);

const styles = StyleSheet.create({
  line: { fontSize: rF(14), lineHeight: 44, textAlign: 'center' },
  link: { fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(14) },
});
