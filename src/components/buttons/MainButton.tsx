import type { ReactNode } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextProps,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Spinner } from '@/components/Spinner';
import { MainText } from '@/components/text/MainText';
import { KivoColors } from '@/core/theme/palette';
import { buttonStyles, pale } from '@/core/theme/sharedStyles';
import { textStyles } from '@/core/theme/textStyles';

const { white, kivo_primary_main, kivo_system_error_main } = KivoColors;

type Look = { box?: ViewStyle; disabled?: ViewStyle; title?: TextStyle };

const look = (backgroundColor: string, color: string, box: ViewStyle = buttonStyles.rounded): Look => ({
  box: { ...box, backgroundColor },
  title: { ...textStyles.mediumButton, color },
});

const looks = {
  textSolid: { ...look(kivo_primary_main, white), disabled: { backgroundColor: KivoColors.kivo_grey_500 } },
  textFill: look(KivoColors.kivo_primary_10, kivo_primary_main),
  textNoFill: look(white, kivo_system_error_main),
  textBordered: {
    ...look(white, kivo_primary_main, buttonStyles.roundedBordered),
    disabled: pale,
  },
  textBordered_red: look(white, kivo_system_error_main, {
    ...buttonStyles.roundedBordered,
    borderColor: kivo_system_error_main,
  }),
  custom: { title: textStyles.button },
} satisfies Record<string, Look>;

export type MainButtonProps = {
  title?: string;
  /** The kind of action; without one the caller's styles are the whole look. */
  variation?: keyof typeof looks;
  onPress?: () => void;
  disabled?: boolean;
  /** Shows a spinner in place of the title and ignores presses. */
  loading?: boolean;
  loadingColor?: ColorValue;
  buttonIcon?: ReactNode;
  otherButtonIcon?: ReactNode;
  styleButton?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
  textProps?: TextProps;
};

export function MainButton({
  title,
  variation,
  onPress,
  disabled = false,
  loading = false,
  loadingColor,
  buttonIcon,
  otherButtonIcon,
  styleButton,
  styleTitle,
  textProps,
}: MainButtonProps) {
  const own: Look = variation ? looks[variation] : {};
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={title}
      aria-disabled={disabled || loading}
      aria-busy={loading}
      disabled={disabled || loading}
      hitSlop={own.box ? 5 : 12}
      onPress={onPress}
      style={[styles.row, own.box, disabled && own.disabled, styleButton]}
    >
      {buttonIcon && <View style={[styles.icon, { marginEnd: 5 }]}>{buttonIcon}</View>}
      {loading ? (
        <Spinner color={loadingColor ?? own.title?.color ?? white} />
      ) : (
        <MainText style={[own.title, styles.title, styleTitle]} props={{ numberOfLines: 2, ...textProps }}>
          {title}
        </MainText>
      )}
      {otherButtonIcon && <View style={[styles.icon, { marginStart: 5 }]}>{otherButtonIcon}</View>}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { height: '100%', justifyContent: 'center', alignItems: 'center' },
  title: { flexShrink: 1, textAlign: 'center' },
});
