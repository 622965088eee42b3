import { type ColorValue, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { TickMarkIcon } from '@/icons/stepper';

export type ChoiceValue = string | number | boolean | null | undefined;

const plain = (value: ChoiceValue) => String(typeof value === 'boolean' ? Number(value) : value);

/** The platform sends one choice as a number, a text or a flag, as it happens. */
export const isSameChoice = (one: ChoiceValue, other: ChoiceValue) =>
  one != null && other != null && plain(one) === plain(other);

/** The ticks after a press on one of them. */
export const withToggled = <Tick,>(ticks: readonly Tick[], tick: Tick) =>
  ticks.includes(tick) ? ticks.filter(other => other !== tick) : [...ticks, tick];

type ChoiceMarkProps = {
  role: 'radio' | 'checkbox';
  label?: string;
  checked: boolean;
  disabled?: boolean;
  /** Without it the mark only shows the choice, and presses reach what is around it. */
  onPress?: () => void;
  size: number;
  /** A ring with a dot instead of a square with a tick. */
  round?: boolean;
  color?: ColorValue;
  uncheckedColor?: ColorValue;
  borderWidth?: number;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
};

/** The mark of a choice that can be made. */
export function ChoiceMark({
  role,
  label,
  checked,
  disabled = false,
  onPress,
  size,
  round = false,
  color = KivoColors.kivo_primary_main,
  uncheckedColor = KivoColors.kivo_grey_400,
  borderWidth = 2,
  borderRadius = 5,
  style,
}: ChoiceMarkProps) {
  const dot = size / 2;
  const look = [
    styles.mark,
    { width: size, height: size, borderWidth, borderColor: checked ? color : uncheckedColor },
    round ? { borderRadius: dot } : { borderRadius, backgroundColor: checked ? color : KivoColors.white },
    style,
  ];
  const sign = round ? (
    <View style={{ width: dot, height: dot, borderRadius: dot / 2, backgroundColor: color }} />
  ) : (
    <TickMarkIcon width={size * 0.7} height={size * 0.7} fill={KivoColors.white} />
  );
  if (!onPress) return <View style={look}>{checked && sign}</View>;
  return (
    <Pressable
      role={role}
      aria-label={label}
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={(44 - size) / 2}
      onPress={onPress}
      style={look}
    >
      {checked && sign}
    </Pressable>
  );
}

const styles = StyleSheet.create({ mark: { alignItems: 'center', justifyContent: 'center' } });
