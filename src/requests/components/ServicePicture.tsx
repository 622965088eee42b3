import type { ImageStyle, StyleProp } from 'react-native';
import { Picture } from '@/components/Picture';
import { KivoColors } from '@/core/theme/palette';
import { IMAGES } from '@/icons/images';

/** The icon of a category or sub-category in the brand's colour, or a general one. */
export const ServicePicture = ({ url, style }: { url?: string | null; style: StyleProp<ImageStyle> }) => (
  <Picture
    source={url || IMAGES.other}
    contentFit="contain"
    tintColor={KivoColors.kivo_primary_main}
    style={style}
  />
);
