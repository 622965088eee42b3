import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_RTL, rvMatch } from '@/core/theme/scale';
import { VoraOTPBottomShape } from '@/icons/brandShapes';
import { Tagline } from './Tagline';

/** The foot of the code screen: the tagline under an arch of lines that run past the screen's edge. */
export function BottomShapeAndText() {
  const { bottom } = useSafeAreaInsets();
  const aboveSystemBar = Math.max(bottom - 12, 0);
  return (
    <View pointerEvents="none" style={[styles.foot, { bottom: rvMatch(-15, -25) + aboveSystemBar }]}>
      <Tagline color="#4D5356" style={styles.tagline} />
      <VoraOTPBottomShape />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { position: 'absolute', end: 0 },
  // The lines come down on the right in both languages.
  tagline: { position: 'absolute', bottom: 30, start: IS_RTL ? 30 : 0, end: IS_RTL ? 0 : 30 },
});
