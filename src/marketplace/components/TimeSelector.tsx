import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';

type TimeSelectorProps = {
  title: string;
  /** "HH" */
  availableHours: string[];
  /** "HH:00" */
  time: string;
  setTime: (time: string) => void;
};

export function TimeSelector({ title, availableHours, time, setTime }: TimeSelectorProps) {
  const { t } = useTranslation('market');
  const labels = availableHours.map(hour => `${hour}:00`);
  return (
    <View>
      <AppText variation="smallText">{title}</AppText>
      {labels.length === 0 && (
        <AppText variation="mediumText" style={styles.none}>
          {t('noAvailabilityTime')}
        </AppText>
      )}
      <View role="radiogroup" aria-label={title} style={styles.grid}>
        {labels.map(label => (
          <View key={label} style={styles.cell}>
            <Pressable
              role="radio"
              aria-checked={label === time}
              onPress={() => setTime(label)}
              style={[styles.chip, label === time && styles.chosenChip]}
            >
              <AppText variation="mediumText" style={label === time && styles.chosenLabel}>
                {label}
              </AppText>
            </Pressable>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  none: { marginTop: rV(24), textAlign: 'center', color: KivoColors.kivo_text_secondary },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4, marginTop: 4 },
  cell: { width: '25%', padding: 4 },
  chip: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
  chosenChip: { borderColor: KivoColors.kivo_primary_main },
  chosenLabel: { color: KivoColors.kivo_primary_main },
});
