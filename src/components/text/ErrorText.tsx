/*
 * Shows the message of an error record in the smallText look, recoloured as an error. Unlike
 * ErrorMessageText, it adds a top margin only when hasMarginTop asks for it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { AppText } from './AppText';

type ErrorTextProps = {
  error?: { message?: string } | null;
  style?: StyleProp<ViewStyle>;
  hasMarginTop?: boolean;
};

/** The error under a form field, from the form's error record. */
export function ErrorText({ error, style, hasMarginTop }: ErrorTextProps) {
  // A record without a message, or with an empty one, draws nothing, just as null does.
  if (!error?.message) return null;
  return (
    <View role="alert" style={[hasMarginTop && styles.marginTop, style]}>
      <AppText variation="smallText" style={styles.text}>
        {error.message}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  marginTop: { marginTop: rV(10) },
  text: { color: KivoColors.kivo_system_error_main, alignSelf: 'flex-start' },
});
