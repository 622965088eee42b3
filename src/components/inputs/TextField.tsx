import type { Ref } from 'react';
import {
  Platform,
  StyleSheet,
  TextInput,
  type TextInputChangeEvent,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { parseArabic } from '@/core/format';
import { KivoFontFamily } from '@/core/theme/palette';
import { IS_RTL } from '@/core/theme/scale';

export type TextFieldRef = Ref<TextInput>;

// On phones a field of many lines grows with its text by itself.
const growing = Platform.OS === 'web' && ({ fieldSizing: 'content' } as TextStyle);

// A browser takes a field's direction from its text, and so writes the placeholder of an empty one from the left.
const directionOf = ({ value, placeholder = '' }: TextInputProps) =>
  Platform.OS === 'web' && IS_RTL && !value && /[\u0600-\u06FF]/.test(placeholder) && { dir: 'rtl' };

/**
 * A browser takes the caret to the end of a text that a field replaces while it is typed: an Arabic digit by a plain one, a
 * digit too many by none. Here, as on phones, it stays as far from the end as it was.
 */
function keepCaret({ target }: TextInputChangeEvent) {
  const input = target as unknown as HTMLInputElement;
  const { value: typed, selectionEnd } = input;
  // An e-mail field doesn't tell.
  if (selectionEnd === null) return;
  queueMicrotask(() => {
    const place = input.value.length - (typed.length - selectionEnd);
    if (input.value !== typed) input.setSelectionRange(place, place);
  });
}

const inBrowser = Platform.OS === 'web' && { onChange: keepCaret };

/** The toolkit's text input in the application's font and direction. Whatever is typed, is typed into it. */
export const TextField = ({ style, ...props }: TextInputProps & { ref?: TextFieldRef }) => (
  <TextInput
    {...inBrowser}
    {...directionOf(props)}
    {...props}
    style={[styles.field, props.multiline && growing, style]}
  />
);

const numberKeyboards = ['numeric', 'number-pad', 'decimal-pad', 'phone-pad'];

/** The change handler of a field, which gets plain digits when the field's keyboard is one of numbers. */
export const withPlainDigits = ({ keyboardType, onChangeText }: TextInputProps) =>
  onChangeText && numberKeyboards.includes(keyboardType ?? '')
    ? (text: string) => onChangeText(parseArabic(text))
    : onChangeText;

/**
 * What a field takes of a number that may be too long. One digit too many is not taken. What was pasted is never cut, as
 * phones would: that makes another number of it. It is shown without blanks and unseen marks, for the form to refuse.
 */
export function fitted(text: string, longest: number, before = '') {
  const bare = text.length > longest ? text.replace(/[^\p{L}\p{N}+]/gu, '') : text;
  const isOneMore =
    bare.length === before.length + 1 &&
    [...bare].some((_, at) => bare.slice(0, at) + bare.slice(at + 1) === before);
  return bare.length > longest && isOneMore ? before : bare;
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
