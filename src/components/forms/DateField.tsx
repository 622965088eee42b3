import dayjs from 'dayjs';
import { useState } from 'react';
import { type FieldValues, useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { DateButton } from '@/components/pickers/DateButton';
import { DateTimeInput } from '@/components/pickers/DateTimeInput';
import { type MomentLimits, MomentPicker } from '@/components/pickers/MomentPicker';
import { DAY_FORMAT, momentOf } from '@/components/pickers/times';
import { AppText } from '@/components/text/AppText';
import { formatDate, formatWallClock } from '@/core/dates';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import type { FieldProps } from './field';

type DateFieldProps<Values extends FieldValues> = FieldProps<Values> &
  MomentLimits & {
    title?: string;
    placeholder?: string;
    /** After the field has its new value. */
    onChange?: (value: string) => void;
  };

/** One field of a form that holds a day as "YYYY-MM-DD". */
export function DateField<Values extends FieldValues>({
  control,
  name,
  rules,
  title,
  placeholder,
  disabled,
  onChange,
  ...limits
}: DateFieldProps<Values> & { disabled?: boolean }) {
  const { field, fieldState } = useController({ control, name, rules });
  const [isOpen, setIsOpen] = useState(false);
  const choose = (date: Date) => {
    const day = formatDate(date, DAY_FORMAT);
    field.onChange(day);
    onChange?.(day);
  };
  return (
    <View style={styles.titled}>
      {!!title && <AppText variation="smallText">{title}</AppText>}
      <DateButton
        date={field.value}
        label={title}
        title={placeholder ?? title}
        error={fieldState.error?.message}
        disabled={disabled}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && (
        <MomentPicker
          {...limits}
          mode="date"
          title={title}
          start={dayjs(field.value || undefined)
            .startOf('day')
            .toDate()}
          onConfirm={choose}
          onClose={() => setIsOpen(false)}
        />
      )}
    </View>
  );
}

const kinds = {
  time: {
    shown: (time: string) => formatWallClock(time, 'hh:mm A'),
    picked: (time: string) => momentOf(formatDate(new Date(), DAY_FORMAT), time).toDate(),
    held: (moment: string) => formatDate(moment, 'HH:mm'),
  },
  datetime: {
    shown: (moment: string) => formatDate(moment, 'LLL'),
    picked: (moment: string) => dayjs(moment).toDate(),
    held: (moment: string) => moment,
  },
};

function ClockField<Values extends FieldValues>({
  type,
  control,
  name,
  rules,
  title,
  placeholder,
  onChange,
  ...limits
}: DateFieldProps<Values> & { type: keyof typeof kinds }) {
  const { field, fieldState } = useController({ control, name, rules });
  const { shown, picked, held } = kinds[type];
  const text = shown(field.value);
  return (
    <DateTimeInput
      type={type}
      title={title}
      placeholder={placeholder}
      value={text}
      error={fieldState.error}
      onChangeText={moment => {
        field.onChange(held(moment));
        onChange?.(held(moment));
      }}
      dateTimePickerProps={{ ...limits, ...(text && { start: picked(field.value) }) }}
      backgroundColor={KivoColors.white}
      containerStyle={styles.flush}
      style={[styles.box, !fieldState.error && styles.calm]}
    />
  );
}

/** One field of a form that holds a time of day as "HH:mm". */
export const TimeField = <Values extends FieldValues>(props: DateFieldProps<Values>) => (
  <ClockField {...props} type="time" />
);

/** One field of a form that holds a day with a time: a UTC time stamp once it has been picked. */
export const DateTimeField = <Values extends FieldValues>(props: DateFieldProps<Values>) => (
  <ClockField {...props} type="datetime" />
);

const styles = StyleSheet.create({
  titled: { gap: rV(8) },
  flush: { marginHorizontal: 0 },
  box: { width: '100%', borderRadius: rS(8) },
  calm: { borderColor: KivoColors.kivo_grey_200 },
});
