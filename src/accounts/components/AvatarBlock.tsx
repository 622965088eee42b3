import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { IMAGES } from '@/icons/images';

type AvatarBlockProps = {
  /** An address, or a file of the phone. */
  image?: string | null;
  /** Shows that a press changes the picture. */
  isProfile?: boolean;
  /** The larger picture of the digital ID. */
  isModal?: boolean;
};

/** A user's round picture. */
export function AvatarBlock({ image, isProfile = false, isModal = false }: AvatarBlockProps) {
  const [broken, setBroken] = useState<string | null>();
  const size = isModal ? 100 : 70;
  return (
    <View style={!isProfile && styles.frame}>
      <Image
        source={image && image !== broken ? { uri: image } : IMAGES.owner}
        onError={() => setBroken(image)}
        style={[styles.picture, { width: size, height: size, borderRadius: size / 2 }]}
      />
      {isProfile && <Image source={IMAGES.editProfile} style={styles.badge} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 4, borderRadius: 60, backgroundColor: KivoColors.white },
  picture: { backgroundColor: KivoColors.white },
  badge: { position: 'absolute', top: 0, end: 0, width: 22, height: 22, resizeMode: 'contain' },
});
