import { useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { parseArabic } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { Eye, FieldBox } from './FieldBox';
import { FieldGlyph, type FieldGlyphName } from './FieldGlyph';
import { fitted, type TextFieldRef } from './TextField';

export type FieldError = { message?: string };

type SlotIcon = FieldGlyphName | ImageSourcePropType;

export type IconTextInputProps = Pick<
  TextInputProps,
  'value' | 'placeholder' | 'editable' | 'onFocus' | 'onBlur'
> & {
  ref?: TextFieldRef;
  onChangeText?: (text: string) => void;
  /** Hands the text over as typed, Arabic digits included. */
  disableAutoParseArabic?: boolean;
  /** Without it the placeholder stands above the box. */
  title?: string;
  disabledTitle?: boolean;
  error?: FieldError | string | null;
  isPassword?: boolean;
  isMultiline?: boolean;
  /** Least height of the whole control. */
  customHeight?: number;
  leftIcon?: SlotIcon;
  leftIconType?: string;
  leftIconPress?: () => void;
  leftImageStyle?: StyleProp<ImageStyle>;
  rightIcon?: SlotIcon;
  rightIconType?: string;
  rightIconPress?: () => void;
  rightImageStyle?: StyleProp<ImageStyle>;
  /** Settings of the text field, over the component's own. */
  textInputProps?: TextInputProps;
  mainContainerStyle?: StyleProp<ViewStyle>;
  headerTitleStyle?: StyleProp<TextStyle>;
  textInputContainerStyle?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  errorContainerStyle?: StyleProp<ViewStyle>;
};

type RenderIconProps = {
  icon?: SlotIcon;
  /** "icon" draws a named sign, anything else a picture. */
  type?: string;
  onPress?: () => void;
  iconImageStyle?: StyleProp<ImageStyle>;
  /** Names the press for those who can't see the icon. */
  label?: string;
};

const SlotGlyph = ({ name }: { name: FieldGlyphName }) => (
  <FieldGlyph name={name} size={rS(16)} color={KivoColors.kivo_grey_600} />
);

/** The place for an icon at either end of the box. */
export function RenderIcon({ icon, type, onPress, iconImageStyle, label }: RenderIconProps) {
  if (!icon || !type) return null;
  return (
    <Pressable
      onPress={onPress}
      disabled={!onPress}
      role={onPress && 'button'}
      aria-label={onPress && label}
      hitSlop={6}
      style={styles.slot}
    >
      {type === 'icon' ? (
        <SlotGlyph name={icon as FieldGlyphName} />
      ) : (
        <Image source={icon as ImageSourcePropType} style={[styles.image, iconImageStyle]} />
      )}
    </Pressable>
  );
}

/** The field of the management forms. */
export function IconTextInput({
  title,
  placeholder,
  editable = true,
  error,
  isPassword = false,
  isMultiline = false,
  customHeight = isMultiline ? rV(120) : undefined,
  onChangeText,
  disableAutoParseArabic = false,
  textInputProps,
  ...props
}: IconTextInputProps) {
  const [hidden, setHidden] = useState(true);
  const heading = title || placeholder;
  const { maxLength, ...settings } = textInputProps ?? {};
  const change = (text: string) => {
    const plain = disableAutoParseArabic ? text : parseArabic(text);
    onChangeText?.(maxLength ? fitted(plain, maxLength, props.value) : plain);
  };
  const atLeast = (share: number) => customHeight !== undefined && { minHeight: customHeight * share };

  return (
    <FieldBox
      title={props.disabledTitle ? undefined : heading}
      titleStyle={props.headerTitleStyle}
      message={typeof error === 'string' ? error : error?.message}
      messageStyle={props.errorContainerStyle}
      messageTextStyle={styles.error}
      style={[atLeast(1), props.mainContainerStyle]}
      boxStyle={[
        styles.box,
        atLeast(0.85),
        !editable && styles.lockedBox,
        !!error && styles.wrongBox,
        props.textInputContainerStyle,
      ]}
      start={
        <RenderIcon
          icon={props.leftIcon}
          type={props.leftIconType}
          onPress={props.leftIconPress}
          iconImageStyle={props.leftImageStyle}
          label={heading}
        />
      }
      end={
        isPassword ? (
          <Eye isOpen={!hidden} onPress={() => setHidden(!hidden)} style={styles.slot}>
            <SlotGlyph name={hidden ? 'eye' : 'eye-slash'} />
          </Eye>
        ) : (
          <RenderIcon
            icon={props.rightIcon}
            type={props.rightIconType}
            onPress={props.rightIconPress}
            iconImageStyle={props.rightImageStyle}
            label={heading}
          />
        )
      }
      input={{
        ref: props.ref,
        'aria-label': heading,
        value: props.value,
        placeholder,
        placeholderTextColor: KivoColors.kivo_grey_600,
        selectionColor: KivoColors.kivo_primary_main,
        editable,
        multiline: isMultiline,
        secureTextEntry: isPassword && hidden,
        onFocus: props.onFocus,
        onBlur: props.onBlur,
        onChangeText: change,
        ...settings,
        style: [
          styles.field,
          atLeast(0.8),
          isMultiline && styles.manyLines,
          !editable && styles.lockedField,
          props.textInputStyle,
          settings.style,
        ],
      }}
    />
  );
}

const styles = StyleSheet.create({
  box: { minHeight: Math.max(rV(50), 44), borderWidth: rS(0.7) },
  lockedBox: { backgroundColor: KivoColors.kivo_grey_100 },
  wrongBox: { borderColor: KivoColors.kivo_system_error_main },
  field: {
    ...textStyles.bodyText,
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    marginStart: rS(5),
    paddingHorizontal: rS(8),
    color: KivoColors.kivo_text_secondary,
  },
  manyLines: { textAlignVertical: 'top', paddingVertical: rV(12) },
  lockedField: { color: KivoColors.kivo_grey_400 },
  slot: { height: '100%', justifyContent: 'center', paddingHorizontal: 8 },
  image: { width: rS(23), height: rV(23), tintColor: KivoColors.kivo_grey_600, resizeMode: 'contain' },
  error: { color: KivoColors.kivo_system_error_main },
});
