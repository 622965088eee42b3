import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ChoiceMark } from '@/components/inputs/ChoiceMark';
import { AppText } from '@/components/text/AppText';
import { rS, rV } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';

type MainRadioButtonProps<Value> = {
  label?: string;
  checked?: boolean;
  value?: Value;
  onSelect?: (value: Value) => void;
  styleContainer?: StyleProp<ViewStyle>;
  styleRadioCircle?: StyleProp<ViewStyle>;
  /** The label keeps its natural width. */
  noFlex?: boolean;
};

export const MainRadioButton = <Value,>({
  label,
  checked = false,
  value,
  onSelect,
  styleContainer,
  styleRadioCircle,
  noFlex = false,
}: MainRadioButtonProps<Value>) => (
  <Pressable
    role="radio"
    aria-checked={checked}
    aria-label={label}
    onPress={() => onSelect?.(value as Value)}
    style={[styles.row, styleContainer]}
  >
    <AppText variation="bodyText" style={[styles.label, !noFlex && styles.wide]}>
      {label}
    </AppText>
    <ChoiceMark
      role="radio"
      round
      size={rS(18)}
      borderWidth={rS(2)}
      checked={checked}
      style={[styles.circle, styleRadioCircle]}
    />
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal,
  },
  label: { textAlign: 'left', lineHeight: rV(20) },
  wide: { flex: 1 },
  circle: { marginEnd: 10 },
});
