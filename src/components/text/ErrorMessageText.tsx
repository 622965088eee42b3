/*
 * Shows a plain error string in the error colour, at the size and weight of the theme's c1 style.
 * The alert role lets screen readers announce it.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { AppText } from './AppText';

type ErrorMessageTextProps = {
  message?: string;
  style?: StyleProp<ViewStyle>;
  errorTextStyle?: StyleProp<TextStyle>;
};

/** The error under a form field, from its text. */
export function ErrorMessageText({ message, style, errorTextStyle }: ErrorMessageTextProps) {
  // An empty string counts as no error, so no empty box with its top margin is left under the
  // field.
  if (!message) return null;
  return (
    <View role="alert" style={[styles.box, style]}>
      <AppText
        regular
        Tcolor={KivoColors.kivo_system_error_main}
        fontSize={theme.c1.size}
        fontWeight={theme.c1.fontWeight}
        style={[styles.text, errorTextStyle]}
      >
        {message}
      </AppText>
    </View>
  );
}

/**
 * The zero start margin overrides the 5 that AppText sets for regular text, so the message begins
 * at the edge of its box.
 */
const styles = StyleSheet.create({
  box: { width: '100%', alignItems: 'flex-start', marginTop: rV(5) },
  text: { marginStart: 0 },
});
