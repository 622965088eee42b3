import { useState } from 'react';
import {
  type ColorValue,
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { parseArabic } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { HP, IS_IOS, rF, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { Eye, FieldBox } from './FieldBox';
import { FieldGlyph, type FieldGlyphName } from './FieldGlyph';
import type { FieldError } from './IconTextInput';
import type { TextFieldRef } from './TextField';

type LabeledTextInputProps = Pick<
  TextInputProps,
  | 'placeholder'
  | 'placeholderTextColor'
  | 'onBlur'
  | 'onSubmitEditing'
  | 'returnKeyType'
  | 'maxLength'
  | 'autoCapitalize'
  | 'keyboardType'
  | 'editable'
  | 'multiline'
  | 'numberOfLines'
> & {
  ref?: TextFieldRef;
  /** The text at the start; the field keeps its own from then on. */
  value?: string;
  onChangeText: (text: string) => void;
  title?: string;
  disabledTitle?: boolean;
  fromOwnerFlow?: boolean;
  headerTitleStyle?: StyleProp<TextStyle>;
  textColor?: ColorValue;
  password?: boolean;
  eyeStyle?: StyleProp<ViewStyle>;
  icon?: FieldGlyphName;
  leftIcon?: FieldGlyphName;
  leftIconColor?: string;
  /** The text's share of the row. */
  inputFlex?: number;
  customHeight?: number;
  multilineHeight?: number;
  customWidth?: DimensionValue;
  backgroundColor?: ColorValue;
  borderWidth?: number;
  borderColor?: ColorValue;
  error?: FieldError | null;
  errorMsgContainer?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
};

/** The older field with its label, which hands over plain digits whatever is typed. */
export function LabeledTextInput({
  value,
  onChangeText,
  title,
  disabledTitle,
  fromOwnerFlow,
  headerTitleStyle,
  textColor,
  password = false,
  eyeStyle,
  icon,
  leftIcon,
  leftIconColor = KivoColors.kivo_grey_600,
  inputFlex = icon || password ? 0.7 : 1,
  customHeight,
  multilineHeight = HP(30),
  customWidth,
  backgroundColor = '#fdfefd',
  borderWidth = 0.25,
  borderColor = theme.primaryColor,
  error,
  errorMsgContainer,
  style,
  ...props
}: LabeledTextInputProps) {
  const [hidden, setHidden] = useState(true);
  const label = title ?? props.placeholder;
  const color = textColor ?? (props.editable ? theme.blackColor : KivoColors.kivo_grey_600);
  const height = customHeight ?? (props.multiline ? multilineHeight : HP(5.5));

  return (
    <FieldBox
      title={disabledTitle ? undefined : label}
      titleStyle={[styles.label, fromOwnerFlow && styles.ownerLabel, headerTitleStyle]}
      message={error?.message}
      messageStyle={[styles.error, { width: customWidth }, errorMsgContainer]}
      boxStyle={[
        styles.box,
        {
          width: customWidth ?? WP(90),
          backgroundColor,
          borderWidth,
          borderColor: error ? KivoColors.kivo_system_error_main : borderColor,
        },
      ]}
      start={
        leftIcon && (
          <View style={styles.start}>
            <FieldGlyph name={leftIcon} size={theme.iconSize} color={leftIconColor} />
          </View>
        )
      }
      end={
        <>
          {password && (
            <Eye isOpen={!hidden} onPress={() => setHidden(!hidden)} style={[styles.end, eyeStyle]}>
              <FieldGlyph
                name={hidden ? 'eye-slash' : 'eye'}
                size={theme.iconSize}
                color={KivoColors.kivo_grey_600}
              />
            </Eye>
          )}
          {icon && (
            <View style={styles.end}>
              <FieldGlyph name={icon} size={theme.p1.size} color={KivoColors.kivo_grey_600} />
            </View>
          )}
        </>
      }
      input={{
        'aria-label': label,
        autoCapitalize: 'none',
        autoComplete: 'off',
        autoCorrect: false,
        enablesReturnKeyAutomatically: true,
        keyboardType: IS_IOS ? 'ascii-capable' : 'default',
        placeholderTextColor: KivoColors.kivo_grey_600,
        selectionColor: color,
        ...props,
        defaultValue: value,
        onChangeText: text => onChangeText(parseArabic(text)),
        secureTextEntry: password && hidden,
        style: [styles.field, { flex: inputFlex, height, color }, props.multiline && styles.manyLines, style],
      }}
    />
  );
}

const styles = StyleSheet.create({
  label: { marginHorizontal: 20, fontSize: theme.subTitleFontSize, color: KivoColors.kivo_grey_600 },
  ownerLabel: { fontSize: rF(16), lineHeight: undefined, color: theme.blackColor },
  box: { alignSelf: 'center', marginHorizontal: 20, marginBottom: 5 },
  field: { minWidth: 0, paddingHorizontal: 12 },
  manyLines: { paddingTop: 12, textAlignVertical: 'top' },
  start: { flex: 0.15, alignItems: 'center' },
  end: { flex: 0.3, alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  error: { marginTop: 0, paddingHorizontal: 20 },
});
