import type { TextStyle } from 'react-native';
import { KivoColors, KivoFontFamily } from './palette';
import { rF, rV } from './scale';
import { theme } from './theme';

const { primaryFont400, primaryFont700 } = KivoFontFamily;

const preset = (fontFamily: string, size: number, color: string, further: TextStyle = {}): TextStyle => ({
  fontFamily,
  fontSize: rF(size),
  color,
  ...further,
});

const { kivo_text_primary, kivo_text_secondary, kivo_primary_main } = KivoColors;

/** As wide as its words, but no wider than its column: in a browser a long word would reach into the next one. */
const atStart: TextStyle = { alignSelf: 'flex-start', maxWidth: '100%' };

export const textStyles = {
  caption: preset(primaryFont400, 10, kivo_text_secondary, atStart),
  web_caption: preset(primaryFont400, 12, kivo_text_secondary, atStart),
  label: preset(primaryFont700, 14, kivo_text_primary, atStart),
  button: preset(primaryFont400, 16, KivoColors.kivo_secondary_main, {
    alignSelf: 'center',
    textTransform: 'capitalize',
  }),
  button_700: preset(primaryFont700, 16, kivo_primary_main, {
    alignSelf: 'center',
    textTransform: 'capitalize',
  }),
  web_button: preset(primaryFont700, 16, kivo_text_primary),
  h4: preset(primaryFont700, 24, kivo_text_primary),
  h5: preset(primaryFont700, 18, kivo_text_primary, { textAlign: 'left' }),
  mediumButton: preset(primaryFont700, 14, KivoColors.kivo_system_error_main, { lineHeight: rV(20) }),
  mediumButton_black: preset(primaryFont700, 14, kivo_text_primary, {
    textAlign: 'left',
    lineHeight: rV(21),
  }),
  mediumText: preset(primaryFont400, 14, kivo_text_primary, { textAlign: 'left' }),
  smallText: preset(primaryFont400, 12, kivo_text_secondary, { textAlign: 'left', lineHeight: rV(16) }),
  bodyText: preset(primaryFont400, 16, KivoColors.kivo_grey_900),
  smallButton: preset(primaryFont700, 12, kivo_primary_main),
  smallButton_black: preset(primaryFont700, 12, kivo_text_primary, atStart),
};

export type TextVariation = keyof typeof textStyles;

const sizes = {
  Regular: [9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20],
  Medium: [9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20],
  Bold: [9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 24, 32],
} as const;

type FontStyleName = {
  [Weight in keyof typeof sizes]: `${Weight}${(typeof sizes)[Weight][number]}`;
}[keyof typeof sizes];

/** Sizes by name; the weight word names the preset only, its users add the weight that they want. */
export const fontStyle = Object.fromEntries(
  Object.entries(sizes).flatMap(([weight, numbers]) =>
    numbers.map(size => [
      `${weight}${size}`,
      { fontSize: rF(size), color: theme.blackText, textAlign: 'left' } satisfies TextStyle,
    ]),
  ),
) as Record<FontStyleName, TextStyle>;
