import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { chosenButton } from '@/components/buttons/chosenButton';
import { SelectedButton } from '@/components/buttons/SelectedButton';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AppText } from '@/components/text/AppText';
import { Titled } from '@/components/text/headings';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rF, rS, rV } from '@/core/theme/scale';
import { ClockIcon } from '@/icons/general';
import type { BookingTimeSlot } from '../data/newBooking';
import { clockTime, DURATION_STEP, formatMinutesToReadableTime, timeSpanText } from '../data/times';

type DurationSlotsProps = { maxDuration?: number; selected?: number; setSelected: (minutes: number) => void };

/** How long a booking can be. */
export function DurationSlots({ maxDuration, selected, setSelected }: DurationSlotsProps) {
  const { t } = useTranslation();
  if (!maxDuration) return null;
  const durations = Array.from(
    { length: maxDuration / DURATION_STEP },
    (_, index) => (index + 1) * DURATION_STEP,
  );
  return (
    <Titled title={t('selectDuration')} gap={rV(10)}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.chips}
      >
        {durations.map(minutes => (
          <SelectedButton
            key={minutes}
            title={formatMinutesToReadableTime(minutes)}
            selectedProp={minutes === selected}
            onPress={() => setSelected(minutes)}
            style={[styles.chip, minutes === selected && styles.chosen]}
            styleTitle={styles.chipTitle}
          />
        ))}
      </ScrollView>
    </Titled>
  );
}

type FacilityAvailableTimesProps = {
  selectedDuration?: number;
  generatedTimeSlots?: BookingTimeSlot[];
  selected?: BookingTimeSlot;
  onSlotSelect: (index: number) => void;
  /** Given when the slots could not be read. */
  onRetry?: () => unknown;
};

/** The free slots of the chosen day and duration. */
export function FacilityAvailableTimes({
  selectedDuration,
  generatedTimeSlots = [],
  selected,
  onSlotSelect,
  onRetry,
}: FacilityAvailableTimesProps) {
  const { t } = useTranslation();
  const withoutSlots = onRetry ? <LoadFailedLine onRetry={onRetry} /> : <NoTimeMessageContent />;
  return (
    <Titled title={t('booking.AvailableTime')} gap={rV(10)}>
      {!selectedDuration ? (
        <AppText variation="mediumText" style={styles.grey}>
          {t('selectDurationErrMsg')}
        </AppText>
      ) : generatedTimeSlots.length === 0 ? (
        withoutSlots
      ) : (
        <View style={styles.tiles}>
          {generatedTimeSlots.map((slot, index) => (
            <Pressable
              key={slot.start_time ?? index}
              {...chosenButton(slot === selected)}
              aria-label={timeSpanText(slot)}
              onPress={() => onSlotSelect(index)}
              style={[styles.tile, slot === selected && styles.chosen]}
            >
              <AppText variation="mediumButton_black">{clockTime(slot.start_time)}</AppText>
              <AppText variation="smallText" style={styles.span}>
                {timeSpanText(slot)}
              </AppText>
            </Pressable>
          ))}
        </View>
      )}
    </Titled>
  );
}

function NoTimeMessageContent() {
  const { t } = useTranslation();
  return (
    <View style={styles.message}>
      <ClockIcon width={rS(36)} height={rS(36)} fill={KivoColors.kivo_grey_600} />
      <AppText variation="mediumText" style={[styles.grey, styles.centred]}>
        {t('noAvailableTime')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { marginHorizontal: -gutter },
  chips: { gap: rS(8), paddingHorizontal: gutter },
  chip: { minHeight: 40 },
  chipTitle: { fontSize: rF(14) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: rS(10) },
  tile: {
    width: '48.5%',
    alignItems: 'center',
    gap: 2,
    paddingVertical: rV(10),
    borderWidth: 1,
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
  chosen: { borderColor: KivoColors.kivo_primary_main, backgroundColor: KivoColors.kivo_primary_10 },
  span: { color: KivoColors.kivo_grey_700 },
  message: { alignItems: 'center', gap: rV(8), padding: gutter },
  grey: { color: KivoColors.kivo_grey_700 },
  centred: { textAlign: 'center' },
});
