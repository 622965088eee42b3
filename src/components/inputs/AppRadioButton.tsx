import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { ChoiceMark } from './ChoiceMark';

type AppRadioButtonProps<Value> = {
  /** What this row stands for. */
  value: Value;
  /** The group's choice. Unlike the other radios, this one tells 1 from "1". */
  state?: Value | null;
  setState: (value: Value) => void;
  text?: string | null;
  /** A smaller, bold text. */
  customText?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** One of several answers; the whole row takes the press. */
export const AppRadioButton = <Value,>({
  value,
  state,
  setState,
  text,
  customText,
  style,
}: AppRadioButtonProps<Value>) => (
  <TouchableOpacity
    accessibilityRole="radio"
    aria-checked={state === value}
    hitSlop={10}
    onPress={() => setState(value)}
    style={[styles.row, style]}
  >
    <ChoiceMark role="radio" round size={20} checked={state === value} />
    <AppText variation={customText ? 'smallButton_black' : 'mediumText'} style={styles.text}>
      {text}
    </AppText>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, margin: 10 },
  text: { flex: 1, alignSelf: 'center' },
});
