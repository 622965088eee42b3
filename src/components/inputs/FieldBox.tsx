import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { AppText } from '@/components/text/AppText';
import { ErrorMessageText } from '@/components/text/ErrorMessageText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { TextField, type TextFieldRef } from './TextField';

type FieldBoxProps = {
  /** Settings of the text field itself. */
  input: TextInputProps & { ref?: TextFieldRef };
  title?: string;
  /** Stands in the box before the text. */
  start?: ReactNode;
  /** Stands in the box after the text. */
  end?: ReactNode;
  /** What is wrong with the text, below the box. */
  message?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  messageStyle?: StyleProp<ViewStyle>;
  messageTextStyle?: StyleProp<TextStyle>;
};

/** What all text inputs of forms have in common; each of them gives it its own look. */
export const FieldBox = ({ input, title, start, end, message, ...looks }: FieldBoxProps) => (
  <View style={looks.style}>
    {!!title && (
      <AppText variation="smallText" style={[styles.title, looks.titleStyle]}>
        {title}
      </AppText>
    )}
    <View style={[styles.box, looks.boxStyle]}>
      {start}
      <TextField aria-label={title || input.placeholder} {...input} />
      {end}
    </View>
    <ErrorMessageText message={message} style={looks.messageStyle} errorTextStyle={looks.messageTextStyle} />
  </View>
);

type EyeProps = { isOpen: boolean; onPress: () => void; style: StyleProp<ViewStyle>; children: ReactNode };

/** Shows a password, and hides it again. */
export function Eye({ isOpen, onPress, style, children }: EyeProps) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="switch"
      aria-label={t('common.showPassword')}
      aria-checked={isOpen}
      hitSlop={6}
      onPress={onPress}
      style={style}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: rV(8) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
});
