import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { rV, rvMatch } from '@/core/theme/scale';
import { VoraOTPBottomShape } from '@/icons/brandShapes';
import { Tagline } from './Tagline';

/** The foot of the code screen; the lines run past the screen's edge. */
export function BottomShapeAndText() {
  const { bottom } = useSafeAreaInsets();
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Tagline color="#4D5356" style={[styles.tagline, { bottom: bottom + rV(15) }]} />
      <View style={styles.shape}>
        <VoraOTPBottomShape />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tagline: { position: 'absolute', start: 0, end: 0 },
  shape: { position: 'absolute', end: 0, bottom: rvMatch(-15, -25) },
});
