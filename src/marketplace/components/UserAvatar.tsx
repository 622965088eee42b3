import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { type ImageStyle, Pressable, type StyleProp, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/Picture';
import { useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { PenIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';

type UserAvatarProps = {
  /** Shows the member who is signed in, in place of `imageURI`. */
  isUser?: boolean;
  imageURI?: string | null;
  isOnline?: boolean;
  isEdit?: boolean;
  onPressEdit?: () => void;
  style?: StyleProp<ImageStyle>;
};

/** A round picture of a person, which opens the side menu. */
export function UserAvatar({ isUser, imageURI, isOnline, isEdit, onPressEdit, style }: UserAvatarProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const own = useAppSelector(state => state.authSlice.profile.profile_image);
  return (
    <View>
      <Pressable
        role="button"
        aria-label={t('myAccount', { ns: 'market' })}
        hitSlop={12}
        onPress={() => navigation.navigate('SideMenu')}
        style={({ pressed }) => pressed && !isUser && styles.pressed}
      >
        <Picture source={(isUser ? own : imageURI) || IMAGES.owner} style={[styles.picture, style]} />
      </Pressable>
      {isOnline && <View style={styles.online} />}
      {isEdit && (
        <Pressable
          role="button"
          aria-label={t('common.edit')}
          hitSlop={12}
          onPress={onPressEdit}
          style={styles.edit}
        >
          <PenIcon width={10} height={10} fill={KivoColors.white} />
        </Pressable>
      )}
    </View>
  );
}

const badge = (size: number, backgroundColor: string) =>
  ({ position: 'absolute', end: 0, width: size, height: size, borderRadius: size, backgroundColor }) as const;

const styles = StyleSheet.create({
  picture: { width: rV(28), height: rV(28), borderRadius: 999 },
  pressed: { opacity: 0 },
  online: { ...badge(10, KivoColors.kivo_system_success_main), bottom: 0 },
  edit: { ...badge(16, '#004256'), top: 0, alignItems: 'center', justifyContent: 'center' },
});
