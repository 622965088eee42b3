import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { expectTap } from '@/device/doubleTap';
import { StepperMinusIcon, StepperPlusIcon } from '@/icons/controls';

type NumberPickerProps<Field extends string> = {
  value?: number | string | null;
  /** Takes the form's own setter. */
  setValue: (fieldName: Field, value: number) => void;
  fieldName: Field;
  min?: number;
  /** None or 0 means no upper bound. */
  max?: number;
  increaseBy?: number;
  decreaseBy?: number;
  isIncreaseDisabled?: boolean;
  isDecreaseDisabled?: boolean;
  unit?: string;
  /** Shown in place of the value and its unit. */
  customValueText?: string;
  primaryColor?: ColorValue;
  styleContainer?: StyleProp<ViewStyle>;
};

/** A number between a minus and a plus. The value before a step, not after it, is held to the bounds. */
export function NumberPicker<Field extends string>({
  value,
  setValue,
  fieldName,
  min = 0,
  max,
  increaseBy = 1,
  decreaseBy = 1,
  isIncreaseDisabled = false,
  isDecreaseDisabled = false,
  unit = '',
  customValueText,
  primaryColor = KivoColors.kivo_grey_600,
  styleContainer,
}: NumberPickerProps<Field>) {
  const number = Number(value) || 0;

  const button = (
    label: string,
    Icon: typeof StepperPlusIcon,
    disabled: boolean,
    step: number,
    canStep: boolean,
  ) => (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={label}
      disabled={disabled}
      onPress={() => {
        expectTap();
        if (canStep) setValue(fieldName, number + step);
      }}
      style={[styles.button, disabled && styles.disabled]}
    >
      <Icon />
    </TouchableOpacity>
  );

  return (
    <View style={[styles.box, styleContainer]}>
      {button('−', StepperMinusIcon, isDecreaseDisabled, -decreaseBy, number > min)}
      <AppText Tcolor={primaryColor} textAlign="center" style={styles.value}>
        {customValueText || `${value ?? 0} ${unit}`}
      </AppText>
      {button('+', StepperPlusIcon, isIncreaseDisabled, increaseBy, !max || number < max)}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: rS(173),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderWidth: 1,
    borderColor: KivoColors.kivo_grey_200,
    borderRadius: rS(8),
    backgroundColor: KivoColors.white,
  },
  button: { width: 24 + rS(24), height: 24 + rS(24), alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  value: { flexShrink: 1, marginHorizontal: 0 },
});
