/*
 * Fills its parent with a grey rounded box and centres in it the default picture from the brand
 * configuration, or a drawn icon when none is configured. The caller's styles come after the
 * built-in ones, so they win where both set a value.
 */
import { Image, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import BrandConfig from '@/core/config/tenant';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { NoImgIcon } from '@/icons/emptyStates';

/**
 * `imageStyle` reaches only the configured picture; the icon keeps its `rS(70)` square.
 */
type DefaultNoImageProps = { style?: StyleProp<ViewStyle>; imageStyle?: StyleProp<ImageStyle> };

/** Stands where a property or another record has no picture. */
export const DefaultNoImage = ({ style, imageStyle }: DefaultNoImageProps) => (
  <View style={[styles.box, style]}>
    {BrandConfig.defaultPropertyImage ? (
      <Image source={BrandConfig.defaultPropertyImage} style={[styles.picture, imageStyle]} />
    ) : (
      <NoImgIcon width={rS(70)} height={rS(70)} />
    )}
  </View>
);

const styles = StyleSheet.create({
  box: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rS(10),
    backgroundColor: KivoColors.kivo_grey_100,
  },
  picture: { width: rS(78), height: rS(78), resizeMode: 'contain' },
});
