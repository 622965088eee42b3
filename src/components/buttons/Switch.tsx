import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { IS_RTL } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';

type SwitchProps = {
  isEnabled?: boolean;
  /** Receives the new position. */
  toggleSwitch?: (isEnabled: boolean) => void;
  disabled?: boolean;
  /** What is switched, for those who can't see it. */
  'aria-label': string;
};

const knob = 21;
const width = knob * 1.85;
const gap = 3;
const travel = (width - knob - 2 * gap) * (IS_RTL ? -1 : 1);

export function Switch({ isEnabled = false, toggleSwitch, disabled = false, ...label }: SwitchProps) {
  const color = isEnabled ? theme.primaryColor : '#d1d1d1';
  return (
    <Pressable
      {...label}
      role="switch"
      aria-checked={isEnabled}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={10}
      onPress={() => toggleSwitch?.(!isEnabled)}
      style={[styles.bar, { backgroundColor: color }, disabled && styles.pale]}
    >
      <Animated.View style={[styles.knob, slide, { transform: [{ translateX: isEnabled ? travel : 0 }] }]}>
        <View style={[styles.inner, { borderColor: color }]} />
      </Animated.View>
    </Pressable>
  );
}

const slide = { transitionProperty: 'transform', transitionDuration: 150 } as const;

const styles = StyleSheet.create({
  bar: { width, height: 24, borderRadius: 50, justifyContent: 'center', paddingHorizontal: gap },
  // Its position is still to be seen.
  pale: { opacity: 0.5 },
  knob: {
    width: knob,
    height: knob,
    borderRadius: knob / 2,
    borderWidth: 3,
    borderColor: '#F7F7F7',
    backgroundColor: '#F7F7F7',
  },
  inner: { flex: 1, borderWidth: 1, borderRadius: knob / 2 },
});
