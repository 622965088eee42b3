import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { theme } from '@/core/theme/theme';
import { ChoiceMark } from './ChoiceMark';

type AppCheckBoxProps = {
  state: readonly [boolean | null | undefined, (checked: boolean) => void];
  text: string;
  text2?: string;
  textStyle?: StyleProp<TextStyle>;
  textStyle2?: StyleProp<TextStyle>;
  /** Called after the state has its new value. */
  onPress?: () => void;
  disabled?: boolean;
  checkboxContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** The box stands first, right before the text. */
  withoutSpaceBetween?: boolean;
  /** The text keeps away from the edge and the box. */
  withSpaceBetween?: boolean;
};

/** A row that ticks a box. */
export function AppCheckBox({
  state: [value, setValue],
  text,
  text2,
  textStyle,
  textStyle2,
  onPress,
  disabled = false,
  checkboxContainerStyle,
  containerStyle,
  withoutSpaceBetween = false,
  withSpaceBetween = false,
}: AppCheckBoxProps) {
  const checked = !disabled && !!value;
  const layout = withoutSpaceBetween ? 'boxFirst' : withSpaceBetween ? 'spread' : 'textFirst';
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => {
        setValue(!value);
        onPress?.();
      }}
      style={({ pressed }) => [
        styles.row,
        layout === 'boxFirst' && styles.reversed,
        pressed && styles.pressed,
        containerStyle,
      ]}
    >
      <Text style={[styles.text, textStyle, styles[layout]]}>
        {text}
        {text2 && layout !== 'spread' && <Text style={textStyle2}>{` ${text2}`}</Text>}
      </Text>
      <View style={[styles.box, checkboxContainerStyle]}>
        <ChoiceMark role="checkbox" size={18} checked={checked} color={theme.primaryColor} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  reversed: { flexDirection: 'row-reverse' },
  pressed: { opacity: 0.5 },
  text: { flex: 1, color: theme.black, textAlign: 'left' },
  boxFirst: { marginHorizontal: 10 },
  spread: { marginStart: 15 },
  textFirst: { color: theme.black },
  box: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', marginVertical: 5 },
});
