import { type ReactNode, useState } from 'react';
import { type FieldValues, type UseControllerProps, useController } from 'react-hook-form';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/components/Text';
import { ErrorText } from '@/components/text/ErrorText';
import { asText, leftToRight } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS, rV } from '@/core/theme/scale';
import { Eye, FieldBox } from './FieldBox';
import { type TextFieldRef, withPlainDigits } from './TextField';

type MainInputProps = {
  /** Settings of the text field, over the component's own. */
  options?: TextInputProps;
  title?: string;
  disabled?: boolean;
  errorMessage?: string;
  /** Stands before the text. */
  rightContent?: ReactNode;
  /** Stands after the text and can be pressed. */
  leftContent?: ReactNode;
  onPress?: () => void;
  /** Hides the text; a press on `leftContent` shows it. */
  isPassword?: boolean;
  /** Shows the Saudi calling code, which is no part of the value. */
  hasCode?: boolean;
  inputRef?: TextFieldRef;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  styleTextInput?: StyleProp<TextStyle>;
  errorStyle?: StyleProp<ViewStyle>;
  errorTextStyle?: StyleProp<TextStyle>;
};

export function MainInput({
  options = {},
  title,
  disabled = false,
  isPassword = false,
  ...props
}: MainInputProps) {
  const [hidden, setHidden] = useState(true);
  const pressEye = () => {
    setHidden(!hidden);
    props.onPress?.();
  };

  return (
    <FieldBox
      title={title}
      titleStyle={styles.title}
      message={props.errorMessage}
      messageStyle={props.errorStyle}
      messageTextStyle={props.errorTextStyle}
      style={props.style}
      boxStyle={[styles.box, disabled && styles.disabledBox, props.containerStyle]}
      start={props.rightContent && <View style={styles.slot}>{props.rightContent}</View>}
      end={
        <>
          {props.hasCode && <Text style={styles.code}>{leftToRight('+966')}</Text>}
          {props.leftContent &&
            (isPassword ? (
              <Eye isOpen={!hidden} onPress={pressEye} style={styles.slot}>
                {props.leftContent}
              </Eye>
            ) : (
              <Pressable
                role={props.onPress && 'button'}
                disabled={!props.onPress}
                onPress={props.onPress}
                hitSlop={10}
                style={styles.slot}
              >
                {props.leftContent}
              </Pressable>
            ))}
        </>
      }
      input={{
        ref: props.inputRef,
        placeholderTextColor: KivoColors.kivo_grey_600,
        secureTextEntry: isPassword && hidden,
        editable: !disabled,
        ...options,
        onChangeText: withPlainDigits(options),
        style: [styles.field, disabled && styles.disabledField, props.styleTextInput, options.style],
      }}
    />
  );
}

type MainInputControllerProps<Values extends FieldValues> = Pick<
  UseControllerProps<Values>,
  'control' | 'name' | 'defaultValue' | 'rules'
> &
  Pick<MainInputProps, 'title' | 'disabled' | 'style'> & { textInputOptions?: TextInputProps };

/** A `MainInput` that holds one field of a form. */
export function MainInputController<Values extends FieldValues>({
  textInputOptions,
  title,
  disabled,
  style,
  ...binding
}: MainInputControllerProps<Values>) {
  const { field, fieldState } = useController(binding);
  return (
    <View style={style}>
      <MainInput
        title={title}
        disabled={disabled}
        inputRef={field.ref}
        options={{
          value: asText(field.value),
          onChangeText: field.onChange,
          onBlur: field.onBlur,
          ...textInputOptions,
        }}
      />
      <ErrorText error={fieldState.error} style={styles.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { textTransform: 'capitalize' },
  box: { gap: rS(8), height: rS(50), paddingHorizontal: rS(16), borderWidth: 1 },
  disabledBox: { backgroundColor: KivoColors.kivo_grey_200 },
  field: { flex: 1, minWidth: 0, height: '100%', fontSize: rF(14), color: KivoColors.black },
  disabledField: { color: KivoColors.kivo_grey_600 },
  slot: { justifyContent: 'center' },
  error: { marginTop: rV(5) },
  code: { fontSize: rF(16), color: KivoColors.black },
});
