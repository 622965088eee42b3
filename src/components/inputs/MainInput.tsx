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
import { AppText } from '@/components/text/AppText';
import { ErrorMessageText } from '@/components/text/ErrorMessageText';
import { ErrorText } from '@/components/text/ErrorText';
import { leftToRight } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS, rV } from '@/core/theme/scale';
import { asText, TextField, type TextFieldRef, withPlainDigits } from './TextField';

export type MainInputProps = {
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
  const canPressEnd = isPassword || !!props.onPress;
  const pressEnd = () => {
    if (isPassword) setHidden(!hidden);
    props.onPress?.();
  };

  return (
    <View style={props.style}>
      {!!title && (
        <AppText variation="smallText" style={styles.title}>
          {title}
        </AppText>
      )}
      <View style={[styles.box, disabled && styles.disabledBox, props.containerStyle]}>
        {props.rightContent && <View style={styles.slot}>{props.rightContent}</View>}
        <TextField
          ref={props.inputRef}
          aria-label={title || options.placeholder}
          placeholderTextColor="gray"
          secureTextEntry={isPassword && hidden}
          editable={!disabled}
          {...options}
          onChangeText={withPlainDigits(options)}
          style={[styles.field, disabled && styles.disabledField, props.styleTextInput, options.style]}
        />
        {props.hasCode && <Text style={styles.code}>{leftToRight('+966')}</Text>}
        {props.leftContent && (
          <Pressable
            role={canPressEnd ? 'button' : undefined}
            aria-label={isPassword ? title : undefined}
            disabled={!canPressEnd}
            onPress={pressEnd}
            hitSlop={10}
            style={[styles.slot, styles.endSlot]}
          >
            {props.leftContent}
          </Pressable>
        )}
      </View>
      <ErrorMessageText
        message={props.errorMessage}
        style={props.errorStyle}
        errorTextStyle={props.errorTextStyle}
      />
    </View>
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
        options={{
          value: asText(field.value),
          onChangeText: field.onChange,
          onBlur: field.onBlur,
          ...textInputOptions,
        }}
      />
      <ErrorText error={fieldState.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { textTransform: 'capitalize', marginBottom: rV(8) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: rS(8),
    height: rS(50),
    paddingHorizontal: rS(16),
    borderWidth: 1,
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
  disabledBox: { backgroundColor: KivoColors.kivo_grey_200 },
  field: { flex: 1, minWidth: 0, height: '100%', fontSize: rF(14), color: KivoColors.black },
  disabledField: { color: KivoColors.kivo_grey_600 },
  slot: { justifyContent: 'center' },
  endSlot: { alignItems: 'flex-end' },
  code: { fontSize: rF(16), color: KivoColors.black },
});
