/*
 * Draws text with either a ready style from textStyles or one built from the single properties.
 * Only the built one passes the font size through rF and adds what arabicLineHeight derives from
 * the caller's style.
 */
import type { TextProps, TextStyle } from 'react-native';
import { Text } from '@/components/Text';
import { rF } from '@/core/theme/scale';
import { type TextVariation, textStyles } from '@/core/theme/textStyles';
import { theme } from '@/core/theme/theme';
import { arabicLineHeight } from './lineHeight';

export type AppTextProps = TextProps &
  Pick<TextStyle, 'fontSize' | 'textAlign' | 'fontWeight' | 'textTransform'> & {
    /** A ready look; the properties below and the size, weight and alignment then have no effect. */
    variation?: TextVariation;
    Tcolor?: TextStyle['color'];
    /** Narrower side margins. */
    regular?: boolean;
  };

export function AppText({
  variation,
  Tcolor = theme.blackColor,
  fontSize,
  textAlign = 'left',
  fontWeight,
  textTransform,
  regular,
  style,
  ...props
}: AppTextProps) {
  const look = variation
    ? textStyles[variation]
    : [
        {
          marginHorizontal: regular ? 5 : 10,
          color: Tcolor,
          fontSize: rF(fontSize),
          textTransform,
          fontWeight,
          textAlign,
        },
        arabicLineHeight(style),
      ];
  // The caller's style comes last, so it wins over both kinds of look; ErrorText relies on this to
  // colour a ready variation.
  return <Text {...props} style={[look, style]} />;
}
