import { View } from 'react-native';
import { rV } from '@/core/theme/scale';

/** An empty block between sections, as `Space(12)` or `<Space height={12} />`. */
export function Space(given: number | { height?: number } = {}) {
  const { height = rV(20) } = typeof given === 'number' ? { height: given } : given;
  return <View style={{ height }} />;
}
