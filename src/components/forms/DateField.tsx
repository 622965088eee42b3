import dayjs from 'dayjs';
import { useState } from 'react';
import { type FieldValues, useController } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { DateButton } from '@/components/pickers/DateButton';
import { DateTimeInput } from '@/components/pickers/DateTimeInput';
import { type MomentLimits, MomentPicker } from '@/components/pickers/MomentPicker';
import { Labelled } from '@/components/text/headings';
import { formatDate } from '@/core/dates';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { DAY_FORMAT } from '@/data/times';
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
    <Labelled label={title}>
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
    </Labelled>
  );
}

/** One field of a form that holds a day with a time: a UTC time stamp once it has been picked. */
export function DateTimeField<Values extends FieldValues>({
  control,
  name,
  rules,
  title,
  placeholder,
  onChange,
  ...limits
}: DateFieldProps<Values>) {
  const { field, fieldState } = useController({ control, name, rules });
  const text = formatDate(field.value, 'LLL');
  return (
    <DateTimeInput
      type="datetime"
      title={title}
      placeholder={placeholder}
      value={text}
      error={fieldState.error}
      onChangeText={moment => {
        field.onChange(moment);
        onChange?.(moment);
      }}
      dateTimePickerProps={{ ...limits, ...(text && { start: dayjs(field.value).toDate() }) }}
      backgroundColor={KivoColors.white}
      containerStyle={styles.flush}
      style={[styles.box, !fieldState.error && styles.calm]}
    />
  );
}

const styles = StyleSheet.create({
  flush: { marginHorizontal: 0 },
  box: { width: '100%', borderRadius: rS(8) },
  calm: { borderColor: KivoColors.kivo_grey_200 },
});
