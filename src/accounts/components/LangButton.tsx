import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { IS_RTL, rF, rS, rV } from '@/core/theme/scale';
import { SwitchLanguage } from '@/localization/switchLanguage';

/** Turns the application to the other language. */
export const LangButton = () => (
  <Pressable role="button" hitSlop={12} onPress={SwitchLanguage} style={styles.place}>
    <Text style={styles.name}>{IS_RTL ? 'English' : 'عربي'}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', top: rV(60), end: rS(20), zIndex: 1, minHeight: 24 },
  name: { fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(16), color: KivoColors.kivo_primary_main },
});
