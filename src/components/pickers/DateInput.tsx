import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS, rV } from '@/core/theme/scale';
import { SharedStyles } from '@/core/theme/sharedStyles';
import { CalendarIcon } from '@/icons/controls';
import { KivoDatePicker, type KivoDatePickerProps } from './KivoDatePicker';
import { type MomentMode, MomentPicker } from './MomentPicker';

type DateInputProps = {
  /** The text in the field. */
  date?: string | null;
  /** Gets "DD/MM/YYYY", or in calendar mode with a time its `ISO_FORMAT` text; else such as "Wed Mar 05 2025". */
  setDate?: (date: string) => void;
  /** Gets the same text in calendar mode, else the date itself. */
  setDateObj?: (date: string | Date) => void;
  /** Calendar mode: the calendar with a time, as `customDatePickerProps` change it. */
  isCustomeDatePicker?: boolean;
  customDatePickerProps?: Partial<KivoDatePickerProps>;
  customHeaderTitle?: string;
  pickerMode?: MomentMode;
  /** The earliest date outside calendar mode. */
  dateLimit?: Date;
  title?: string;
  placeholder?: string;
  /** Laid over the text's own settings. */
  options?: { value?: string; placeholder?: string; style?: StyleProp<TextStyle> };
  styleContainer?: StyleProp<ViewStyle>;
  styleTextInput?: StyleProp<TextStyle>;
};

/** A date that is picked, not typed. */
export function DateInput({
  date,
  setDate,
  setDateObj,
  isCustomeDatePicker = false,
  pickerMode = 'date',
  title,
  options,
  ...props
}: DateInputProps) {
  const [open, setOpen] = useState(false);
  const [last, setLast] = useState<Date>();
  const shown = options?.value ?? date;
  const placeholder = options?.placeholder ?? props.placeholder;

  return (
    <View>
      {!!title && (
        <AppText variation="smallText" style={styles.title}>
          {title}
        </AppText>
      )}
      <Pressable
        role="button"
        aria-label={[title, shown || placeholder].filter(Boolean).join(', ')}
        onPress={() => setOpen(true)}
        style={[styles.box, props.styleContainer]}
      >
        <Text
          numberOfLines={1}
          style={[styles.text, !shown && styles.placeholder, props.styleTextInput, options?.style]}
        >
          {shown || placeholder}
        </Text>
        <CalendarIcon fill={KivoColors.kivo_grey_600} />
      </Pressable>
      {isCustomeDatePicker ? (
        <KivoDatePicker
          show={open}
          setShow={setOpen}
          customHeaderTitle={props.customHeaderTitle}
          hasTime
          onConfirm={text => {
            setDate?.(text);
            setDateObj?.(text);
          }}
          {...props.customDatePickerProps}
        />
      ) : (
        open && (
          <MomentPicker
            mode={pickerMode}
            start={last ?? new Date()}
            minimumDate={props.dateLimit}
            onClose={() => setOpen(false)}
            onConfirm={picked => {
              setLast(picked);
              setDate?.(picked.toDateString());
              setDateObj?.(picked);
            }}
          />
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { textTransform: 'capitalize', marginBottom: rV(8) },
  box: {
    ...SharedStyles.borderRadius,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: rS(50),
    paddingHorizontal: rS(16),
    borderWidth: 1,
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
  text: { flex: 1, fontSize: rF(14), color: KivoColors.black },
  placeholder: { color: KivoColors.kivo_grey_600 },
});
