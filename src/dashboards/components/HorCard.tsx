import type { ReactNode } from 'react';
import { Image, type ImageRequireSource, StyleSheet, TouchableOpacity, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rS } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';

export type HorCardProps = {
  title: string;
  image?: ImageRequireSource;
  icon?: ReactNode;
  onPress: () => void;
};

/** A row that opens one of the main sections. */
export const HorCard = ({ title, image, icon, onPress }: HorCardProps) => (
  <ShadowView>
    <TouchableOpacity accessibilityRole="button" onPress={() => onPress()} style={styles.row}>
      <View style={styles.holder}>
        {icon ?? <Image source={image} resizeMode="contain" style={styles.image} />}
      </View>
      <AppText variation="mediumButton_black" style={styles.title}>
        {title}
      </AppText>
      <Image source={IMAGES.forward} resizeMode="contain" style={[styles.arrow, IS_RTL && styles.turned]} />
    </TouchableOpacity>
  </ShadowView>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12), padding: rS(12), paddingEnd: rS(16) },
  holder: {
    width: rS(44),
    height: rS(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rS(22),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  image: { width: 24, height: 24, tintColor: KivoColors.kivo_primary_main },
  title: { flex: 1 },
  arrow: { width: rS(16), height: rS(16) },
  turned: { transform: [{ rotate: '180deg' }] },
});
