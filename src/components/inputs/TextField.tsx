import type { Ref } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { parseArabic } from '@/core/format';
import { KivoFontFamily } from '@/core/theme/palette';
import { IS_RTL } from '@/core/theme/scale';

export type TextFieldRef = Ref<TextInput>;

// On phones a field of many lines grows with its text by itself.
const growing = Platform.OS === 'web' && ({ fieldSizing: 'content' } as TextStyle);

// A browser takes a field's direction from its text, and so writes the placeholder of an empty one from the left.
const directionOf = ({ value, placeholder = '' }: TextInputProps) =>
  Platform.OS === 'web' && IS_RTL && !value && /[\u0600-\u06FF]/.test(placeholder) && { dir: 'rtl' };

/** The toolkit's text input in the application's font and direction. Whatever is typed, is typed into it. */
export const TextField = ({ style, ...props }: TextInputProps & { ref?: TextFieldRef }) => (
  <TextInput {...directionOf(props)} {...props} style={[styles.field, props.multiline && growing, style]} />
);

const numberKeyboards = ['numeric', 'number-pad', 'decimal-pad', 'phone-pad'];

export const isOfNumbers = (keyboard?: string) => numberKeyboards.includes(keyboard ?? '');

/** The change handler of a field, which gets plain digits when the field's keyboard is one of numbers. */
export const withPlainDigits = ({ keyboardType, onChangeText }: TextInputProps) =>
  onChangeText && isOfNumbers(keyboardType)
    ? (text: string) => onChangeText(parseArabic(text))
    : onChangeText;

/**
 * What a field takes of a text that may be too long. The phone itself would cut a pasted number before its blanks and
 * unseen marks are out, and so make another number of it.
 */
export function fitted(text: string, longest: number, before = '') {
  const bare = text.length > longest ? text.replace(/[^\p{L}\p{N}+]/gu, '') : text;
  // A stored text may be too long, and can be shortened.
  return bare.length <= Math.max(longest, before.length - 1) ? bare : before || bare.slice(0, longest);
}

const styles = StyleSheet.create({
  field: {
    fontFamily: KivoFontFamily.primaryFont400,
    // Unlike a text, an input is not mirrored by phones.
    textAlign: IS_RTL ? 'right' : 'left',
    padding: 0,
    // In the lines of the English font a browser cuts the feet of Arabic letters off.
    ...(Platform.OS === 'web' && { lineHeight: '1.6' as unknown as number }),
    // The browser's own ring would be drawn inside the box; the cursor shows where one types.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
