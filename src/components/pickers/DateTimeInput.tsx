import { useState } from 'react';
import { type ColorValue, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FieldGlyph } from '@/components/inputs/FieldGlyph';
import type { FieldError } from '@/components/inputs/IconTextInput';
import { Text } from '@/components/Text';
import { KivoColors } from '@/core/theme/palette';
import { HP, rF, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { momentFrom } from '@/data/times';
import { type MomentLimits, type MomentMode, MomentPicker } from './MomentPicker';

type DateTimeInputProps = {
  /** The text in the field, in the date library's long form. */
  value?: string | null;
  /** Gets the moment as a UTC time stamp. */
  onChangeText: (moment: string) => void;
  type?: MomentMode;
  title?: string;
  placeholder?: string;
  placeholderTextColor?: ColorValue;
  error?: FieldError | null;
  dateTimePickerProps?: MomentLimits & { start?: Date };
  half?: boolean;
  backgroundColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A date with a time, or one of the two. */
export function DateTimeInput({
  value,
  onChangeText,
  type = 'time',
  title,
  placeholder,
  placeholderTextColor = KivoColors.kivo_grey_600,
  error,
  half = false,
  backgroundColor = '#fdfefd',
  ...props
}: DateTimeInputProps) {
  const [open, setOpen] = useState(false);
  return (
    <View style={[styles.whole, props.containerStyle]}>
      {!!title && <Text style={styles.title}>{title}</Text>}
      <Pressable
        role="button"
        aria-label={[title, value || placeholder].filter(Boolean).join(', ')}
        onPress={() => setOpen(true)}
        style={[
          styles.box,
          { width: WP(half ? 40 : 90), backgroundColor },
          !!error && styles.wrongBox,
          props.style,
        ]}
      >
        <Text numberOfLines={1} style={[styles.text, !value && { color: placeholderTextColor }]}>
          {value || placeholder}
        </Text>
        <FieldGlyph name="clock" size={theme.iconSize} color={KivoColors.kivo_grey_600} />
      </Pressable>
      <View style={styles.errorPlace}>
        {!!error && (
          <Text role="alert" style={styles.error}>
            {error.message}
          </Text>
        )}
      </View>
      {open && (
        <MomentPicker
          mode={type}
          start={momentFrom(value)}
          title={title}
          onClose={() => setOpen(false)}
          onConfirm={moment => onChangeText(moment.toISOString())}
          {...props.dateTimePickerProps}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { marginHorizontal: WP(5) },
  title: { marginBottom: 6, fontSize: rF(12), color: KivoColors.kivo_text_secondary },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: Math.max(HP(5.5), 44),
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: WP(2),
    borderColor: KivoColors.kivo_grey_200,
  },
  wrongBox: { borderColor: KivoColors.kivo_system_error_main },
  text: { flex: 1, fontSize: rF(15), color: 'black' },
  errorPlace: { minHeight: HP(2) },
  error: {
    marginTop: 4,
    marginBottom: 10,
    color: KivoColors.kivo_system_error_main,
    fontSize: theme.subTitleFontSize,
  },
});
