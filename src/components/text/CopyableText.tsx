/*
 * Draws a value and a copy icon as one button, so a press anywhere on the row hands the value to
 * saveToClipBoard. The value is made a string first: 1250 is copied as "1250", and null or
 * undefined as an empty string.
 */
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { saveToClipBoard } from '@/core/clipboard';
import { IS_IOS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { CopyToClipboard } from '@/icons/general';

type CopyableTextProps = {
  text?: string | number | null;
  /**
   * Wins over the base text style, but not over alignSelf, which is laid on after it.
   */
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Limits only what is drawn; a press still copies the whole value.
   */
  numberOfLines?: number;
};

/** A value that a press copies. */
export const CopyableText = ({ text, style, containerStyle, numberOfLines }: CopyableTextProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    hitSlop={10}
    onPress={() => saveToClipBoard(String(text ?? ''))}
    style={[styles.row, containerStyle]}
  >
    <Text numberOfLines={numberOfLines} style={[styles.text, style, styles.centred]}>
      {text}
    </Text>
    <CopyToClipboard width={14} height={12} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    minHeight: rV(24),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: rV(16),
    marginBottom: rV(6),
    borderRadius: rV(4),
    backgroundColor: '#fffa',
  },
  text: { ...textStyles.label, textAlign: 'left', flex: 1, marginTop: IS_IOS ? rV(4) : 0 },
  centred: { alignSelf: 'center' },
});
