import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';
import { Picture } from '@/components/Picture';
import { useAppSelector } from '@/core/store/store';
import { rV } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';

/** The member's round picture, which opens the side menu. */
export function UserAvatar({ size = rV(28) }: { size?: number }) {
  const { t } = useTranslation('market');
  const navigation = useNavigation();
  const picture = useAppSelector(state => state.authSlice.profile.profile_image);
  return (
    <Pressable
      role="button"
      aria-label={t('myAccount')}
      hitSlop={12}
      onPress={() => navigation.navigate('SideMenu')}
    >
      <Picture
        source={picture || IMAGES.owner}
        style={{ width: size, height: size, borderRadius: size / 2 }}
      />
    </Pressable>
  );
}
