import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/components/Text';
import { KivoColors } from '@/core/theme/palette';
import { rF } from '@/core/theme/scale';

type TaglineProps = { /** Of the Arabic half. */ color: string; style?: StyleProp<TextStyle> };

/** Who stands behind the brand's application, said in both languages at once. */
export const Tagline = ({ color, style }: TaglineProps) => (
  <Text style={[{ textAlign: 'center', fontSize: rF(12), color }, style]}>
    منصة كيفو العقارية{' '}
    <Text style={{ fontSize: rF(12), color: KivoColors.kivo_primary_main }}>Kivo real estate platform</Text>
  </Text>
);
