import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { ChoiceMark, type ChoiceValue, isSameChoice } from './ChoiceMark';

type RadioButtonProps<Item extends ChoiceValue> = {
  /** The chosen value. */
  checked?: ChoiceValue;
  /** The value that this radio stands for. */
  item: Item;
  setChecked?: (item: Item) => void;
  /** What is chosen, for those who can't see it. */
  'aria-label'?: string;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

export const RadioButton = <Item extends ChoiceValue>({
  checked,
  item,
  setChecked,
  'aria-label': label,
  containerStyle,
  style,
}: RadioButtonProps<Item>) => (
  <View style={[styles.row, containerStyle]}>
    <ChoiceMark
      role="radio"
      label={label}
      round
      size={rS(24)}
      checked={isSameChoice(checked, item)}
      uncheckedColor={KivoColors.kivo_grey_500}
      onPress={setChecked && (() => setChecked(item))}
      style={style}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', margin: 5 },
});
