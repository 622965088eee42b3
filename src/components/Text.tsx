import { createContext, memo, use } from 'react';
import { Platform, StyleSheet, type TextProps, type TextStyle, Text as ToolkitText } from 'react-native';
import { shallowEqual } from 'react-redux';
import { KivoFontFamily } from '@/core/theme/palette';
import { IS_RTL } from '@/core/theme/scale';
import { fitText } from '@/device/fitText';

type Align = TextStyle['textAlign'];

// Phones turn "left" and "right" round in a right-to-left layout; a browser doesn't. Without any alignment an
// iPhone goes by its system language.
const mirrored: Record<string, Align> = { left: 'right', right: 'left' };
const aligned = (align: Align = 'left') => (Platform.OS === 'web' && IS_RTL && mirrored[align]) || align;

// The ends of some Arabic letters hang out of their line, and a browser would cut them off. With this room, it
// would rather push a text's neighbours out of their row than shorten the text.
const roomForLetters = { overflow: 'clip', overflowClipMargin: '3px', minWidth: 0 } as unknown as TextStyle;

// Where lines stand closer, as those of Latin letters do, the next one would show in that room.
const hasRoom = (lines = 0, lineHeight?: number) =>
  lines === 1 || (lines > 1 && IS_RTL && lineHeight === undefined);

// The font has two faces. A heavier weight would only smear the regular one.
const boldFace: TextStyle = { fontFamily: KivoFontFamily.primaryFont700, fontWeight: 'normal' };
const isBold = (weight: TextStyle['fontWeight']) => weight === 'bold' || Number(weight) >= 600;

const IsNested = createContext(false);

// In a browser, a text that may shrink would still keep the width of its longest word, and push its neighbours
// off the screen. On phones it doesn't.
const mayShrink = ({ flex, flexShrink }: TextStyle = {}) => Boolean(flex || flexShrink);

/** No line is lower than 1.3 times its type: heights scale with the screen's height, sizes with its width. */
function lineHeightOf({ fontSize = 14, lineHeight }: TextStyle, keepsNatural?: boolean) {
  if (lineHeight === undefined && keepsNatural) return undefined;
  return Math.max(lineHeight ?? 0, Math.ceil(fontSize * 1.3));
}

function OwnText({ style, ...props }: TextProps) {
  const own = StyleSheet.flatten(style);
  const isNested = use(IsNested);
  // The Arabic face is high enough by itself, a text within a text stands in the lines of the outer one, and
  // one that shrinks needs a line that shrinks with it.
  const lineHeight = lineHeightOf(own ?? {}, isNested || IS_RTL || props.adjustsFontSizeToFit);
  return (
    <IsNested value={true}>
      <ToolkitText
        {...props}
        onLayout={(props.adjustsFontSizeToFit && fitText) || props.onLayout}
        style={[
          styles.text,
          own,
          isBold(own?.fontWeight) && boldFace,
          lineHeight !== undefined && { lineHeight },
          (!isNested || own?.textAlign) && { textAlign: aligned(own?.textAlign) },
          Platform.OS === 'web' && mayShrink(own) && styles.shrinks,
          Platform.OS === 'web' && hasRoom(props.numberOfLines, lineHeight) && roomForLetters,
        ]}
      />
    </IsNested>
  );
}

const isSame = ({ style, ...props }: TextProps, { style: nextStyle, ...next }: TextProps) =>
  shallowEqual(props, next) && shallowEqual(StyleSheet.flatten(style), StyleSheet.flatten(nextStyle));

/** The toolkit's text in the application's font. Every text goes through it, and most never change. */
export const Text = memo(OwnText, isSame);

const styles = StyleSheet.create({
  text: { fontFamily: KivoFontFamily.primaryFont400 },
  shrinks: { minWidth: 0 },
});
