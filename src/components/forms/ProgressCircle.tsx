import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';

const Ring = Animated.createAnimatedComponent(Circle);

type ProgressCircleProps = {
  step?: number;
  steps?: number;
  /** Scales the ring. */
  factor?: number;
  topText?: string;
  bottomText?: string;
  /** The part that is not filled yet. */
  customCircleBackgroundColor?: string;
  /** The inside of the ring. */
  customTextBackgroundColor?: string;
  style?: StyleProp<ViewStyle>;
};

/** A ring that fills as the steps are done. */
export function ProgressCircle({
  step = 1,
  steps = 3,
  factor = 1,
  topText = `${step}/${steps}`,
  bottomText,
  customCircleBackgroundColor = KivoColors.kivo_primary_10,
  customTextBackgroundColor = 'none',
  style,
}: ProgressCircleProps) {
  const { t } = useTranslation();
  const size = 64 * factor;
  const strokeWidth = 5 * factor;
  const r = (size - strokeWidth) / 2;
  const length = 2 * Math.PI * r;
  const share = steps > 0 ? Math.min(Math.max(step / steps, 0), 1) : 0;

  const drawn = useSharedValue(0);
  useEffect(() => {
    drawn.value = withTiming(share, { duration: 500 });
  }, [share, drawn]);
  const filled = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - drawn.value),
    // A round end would show as a dot on an empty ring.
    strokeOpacity: drawn.value > 0 ? 1 : 0,
  }));

  const circle = { cx: size / 2, cy: size / 2, r, strokeWidth };
  return (
    <View
      accessible
      role="progressbar"
      aria-label={bottomText ? `${topText} ${bottomText}` : t('common.stepOf', { step, steps })}
      aria-valuemin={0}
      aria-valuemax={steps}
      aria-valuenow={step}
      style={[styles.ring, { width: size, height: size }, style]}
    >
      <Svg width={size} height={size} style={StyleSheet.absoluteFill}>
        <Circle {...circle} stroke={customCircleBackgroundColor} fill={customTextBackgroundColor} />
        <Ring
          {...circle}
          animatedProps={filled}
          stroke={KivoColors.kivo_primary_main}
          strokeLinecap="round"
          strokeDasharray={length}
          fill="none"
          transform={`rotate(-90 ${size / 2} ${size / 2})`}
        />
      </Svg>
      <AppText variation="mediumButton_black" style={{ color: KivoColors.kivo_text_primary }}>
        {topText}
      </AppText>
      {bottomText && (
        <AppText variation="caption" style={styles.bottomText}>
          {bottomText}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  bottomText: { alignSelf: 'center', color: KivoColors.kivo_grey_600 },
});
