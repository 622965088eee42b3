/*
 * Draws text from a size, a font family, a colour and a list of margins. The size goes through rF,
 * but the margins are used as given. Styles are laid in the order look, arabicLineHeight, then the
 * caller's style, so the caller wins.
 */
import type { PropsWithChildren } from 'react';
import type { StyleProp, TextProps, TextStyle } from 'react-native';
import { Text } from '@/components/Text';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { rF } from '@/core/theme/scale';
import { arabicLineHeight } from './lineHeight';

type MainTextProps = PropsWithChildren<{
  size?: number;
  family?: string;
  color?: TextStyle['color'];
  /** Top, bottom, start and end. */
  margins?: number[];
  onPress?: TextProps['onPress'];
  /** Anything else for the text element, such as a line limit; wins over the properties beside it. */
  props?: TextProps;
  style?: StyleProp<TextStyle>;
}>;

/**
 * Margins may be cut short: [4, 8] sets 4 above and 8 below and leaves the sides unset. A style
 * inside props would replace the whole style list, not add to it.
 */
export function MainText({
  children,
  size = 14,
  family = KivoFontFamily.primaryFont400,
  color = KivoColors.kivo_text_primary,
  margins: [marginTop, marginBottom, marginStart, marginEnd] = [],
  onPress,
  props,
  style,
}: MainTextProps) {
  const look: TextStyle = {
    fontSize: rF(size),
    fontFamily: family,
    color,
    marginTop,
    marginBottom,
    marginStart,
    marginEnd,
    textAlign: 'left',
  };
  return (
    <Text onPress={onPress} style={[look, arabicLineHeight(style), style]} {...props}>
      {children}
    </Text>
  );
}
