import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import BrandConfig from '@/core/config/tenant';
import { IS_IOS, IS_RTL, rS, rV } from '@/core/theme/scale';

/** The line height that suits the size in a text's own style, or in the first entry of a list of styles. */
export function iosLineHightHandler(style?: StyleProp<TextStyle>) {
  const { fontSize } = StyleSheet.flatten([style].flat()[0] as StyleProp<TextStyle>) ?? {};
  return fontSize ? fontSize * rS(1.4) : rV(23);
}

const needed = IS_IOS && IS_RTL && BrandConfig.hasTextLineHight;

/** Some Arabic faces lose the tops of their letters on iOS unless the line height is set. */
export const arabicLineHeight = (style?: StyleProp<TextStyle>): TextStyle | undefined =>
  needed ? { lineHeight: iosLineHightHandler(style) } : undefined;
