import { useTranslation } from 'react-i18next';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Portrait } from '@/components/people/PersonRow';
import { KivoColors } from '@/core/theme/palette';
import { WP } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';

type AvatarBlockProps = {
  /** An address, or a file of the phone. */
  logo?: string | null;
  /** The smaller place of an entry that is yet to be made. */
  isNew?: boolean;
  /** With it a badge shows that the logo can be changed. */
  onPress?: () => void;
};

/** An entry's logo at the head of its page. */
export function AvatarBlock({ logo, isNew = false, onPress }: AvatarBlockProps) {
  const { t } = useTranslation();
  const picture = isNew ? (
    <Portrait url={logo} size={WP(20)} fallback={slot} />
  ) : (
    <Portrait url={logo} size={100} />
  );
  if (!onPress) return <View style={styles.block}>{picture}</View>;
  return (
    <Pressable role="button" aria-label={t('contacts.addLogo')} onPress={onPress} style={styles.block}>
      {picture}
      <Image source={IMAGES.editDirectory} style={styles.badge} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { alignSelf: 'center' },
  badge: {
    position: 'absolute',
    bottom: 0,
    end: 0,
    width: 24,
    height: 24,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: KivoColors.white,
    backgroundColor: KivoColors.white,
  },
  slot: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.kivo_primary_main,
  },
  camera: { width: 28, height: 28, resizeMode: 'contain' },
});

const slot = (
  <View style={styles.slot}>
    <Image source={IMAGES.camera} tintColor={KivoColors.white} style={styles.camera} />
  </View>
);
