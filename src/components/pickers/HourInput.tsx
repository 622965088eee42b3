import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RowButton } from '@/components/buttons/RowButton';
import { AppText } from '@/components/text/AppText';
import { ErrorText } from '@/components/text/ErrorText';
import { formatWallClock } from '@/core/dates';
import { leftToRight } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { ClockIcon } from '@/icons/general';
import { KivoTimePicker } from './KivoTimePicker';

type HourInputProps = {
  /** Stands in the empty field, and names the wheel. */
  label: string;
  /** Above the field; without it the label stands there. */
  title?: string;
  value?: string | null;
  /** Gets a text such as "09:00 PM". */
  onChange: (time: string) => void;
  error?: { message?: string };
  style?: StyleProp<ViewStyle>;
};

/** A whole hour of the day, such as that of opening or closing. */
export function HourInput({ label, title = label, value, onChange, error, style }: HourInputProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={[styles.whole, style]}>
      <AppText variation="smallText">{title}</AppText>
      <RowButton
        aria-label={[title, value].filter(Boolean).join(', ')}
        onPress={() => setIsOpen(true)}
        style={error && styles.invalid}
      >
        <AppText variation="mediumText" style={[styles.text, !value && styles.prompt]}>
          {value ? leftToRight(value) : label}
        </AppText>
        <ClockIcon width={20} height={20} fill={KivoColors.kivo_grey_600} />
      </RowButton>
      <ErrorText error={error} />
      <KivoTimePicker
        visible={isOpen}
        setVisible={setIsOpen}
        noMinutes
        startTime={formatWallClock(value, 'hh:mm A', 'en')}
        customTitle={`${t('newAnnouncement.select')} ${label}`}
        setTime={onChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { gap: rV(8) },
  invalid: { borderColor: KivoColors.kivo_system_error_main },
  text: { flex: 1 },
  prompt: { color: KivoColors.kivo_grey_600 },
});
