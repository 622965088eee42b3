import { StyleSheet, View } from 'react-native';
import Toast, { type ToastConfig } from 'react-native-toast-message';
import { MainText } from '@/components/text/MainText';
import { KivoColors } from '@/core/theme/palette';
import { rF } from '@/core/theme/scale';

const config: ToastConfig = {
  notice: ({ text1 }) => (
    <View role="status" style={styles.notice}>
      <MainText style={styles.text}>{text1}</MainText>
    </View>
  ),
};

/** Where short notices appear, near the bottom of the screen. The shell mounts it once, above the screens. */
export const Notices = () => <Toast config={config} type="notice" />;

const styles = StyleSheet.create({
  notice: {
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderRadius: 20,
    backgroundColor: KivoColors.kivo_grey_900,
  },
  text: { color: KivoColors.white, fontSize: rF(13) },
});
