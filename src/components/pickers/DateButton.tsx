import { StyleSheet, View } from 'react-native';
import { RowButton } from '@/components/buttons/RowButton';
import { AppText } from '@/components/text/AppText';
import { ErrorMessageText } from '@/components/text/ErrorMessageText';
import { formatDate } from '@/core/dates';
import { KivoColors } from '@/core/theme/palette';
import { DAY_FORMAT } from '@/data/times';
import { CalendarIcon } from '@/icons/controls';

type DateButtonProps = {
  date?: Date | string | null;
  /** Stands there until a date is chosen. */
  title?: string;
  /** What the date is for, where the title doesn't say so. */
  label?: string;
  error?: string;
  disabled?: boolean;
  onPress?: () => void;
};

/** Shows a date; its screen opens the picker. */
export function DateButton({
  date,
  title,
  label = title,
  error,
  disabled = false,
  onPress,
}: DateButtonProps) {
  const day = formatDate(date, DAY_FORMAT);
  return (
    <View>
      <RowButton
        aria-label={[label, day].filter(Boolean).join(', ')}
        disabled={disabled}
        onPress={onPress}
        style={[!!error && styles.invalid, disabled && styles.disabled]}
      >
        <AppText variation="mediumText" style={[styles.text, !day && styles.prompt]}>
          {day || title}
        </AppText>
        <CalendarIcon width={20} height={20} fill={KivoColors.kivo_grey_600} />
      </RowButton>
      <ErrorMessageText message={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  invalid: { borderColor: KivoColors.kivo_system_error_main },
  disabled: { backgroundColor: KivoColors.kivo_grey_100 },
  text: { flex: 1 },
  prompt: { color: KivoColors.kivo_grey_600 },
});
