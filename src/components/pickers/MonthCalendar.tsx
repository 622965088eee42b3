import dayjs, { type Dayjs } from 'dayjs';
import { Pressable, StyleSheet, View } from 'react-native';
import { chosenButton } from '@/components/buttons/chosenButton';
import { FieldGlyph } from '@/components/inputs/FieldGlyph';
import { Text } from '@/components/Text';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { IS_RTL, rF } from '@/core/theme/scale';
import { weeksOf } from '@/data/times';
import { expectTap } from '@/device/doubleTap';

export type MonthCalendarProps = {
  month: Dayjs;
  onMonthChange: (month: Dayjs) => void;
  /** A press on the month's name. */
  onTitlePress?: () => void;
  /** Days are texts such as "2025-03-05". */
  chosen?: string;
  isBlocked?: (day: string) => boolean;
  onDayPress: (day: string) => void;
};

const [backwards, forwards] = IS_RTL
  ? (['chevron-right', 'chevron-left'] as const)
  : (['chevron-left', 'chevron-right'] as const);

/** One month, its weeks from Monday on. */
export function MonthCalendar({ month, onMonthChange, onTitlePress, ...days }: MonthCalendarProps) {
  const arrow = (by: number) => {
    const other = month.add(by, 'month');
    return (
      <Pressable
        role="button"
        aria-label={other.format('MMMM YYYY')}
        onPress={() => {
          expectTap();
          onMonthChange(other);
        }}
        style={styles.arrow}
      >
        <FieldGlyph name={by < 0 ? backwards : forwards} size={20} color={KivoColors.kivo_primary_main} />
      </Pressable>
    );
  };

  return (
    <View>
      <View style={styles.row}>
        {arrow(-1)}
        <Pressable role="button" onPress={onTitlePress} style={styles.title}>
          <Text style={styles.titleText}>{month.format('MMMM YYYY')}</Text>
          <FieldGlyph name="chevron-down" size={12} color={KivoColors.kivo_primary_main} />
        </Pressable>
        {arrow(1)}
      </View>
      <View style={styles.row}>
        {[1, 2, 3, 4, 5, 6, 7].map(weekday => (
          <Text key={weekday} numberOfLines={1} style={styles.weekday}>
            {dayjs().day(weekday).format('ddd')}
          </Text>
        ))}
      </View>
      <View style={styles.weeks}>
        {weeksOf(month).map(week => (
          <View key={week.find(Boolean)} style={styles.row}>
            {week.map((day, column) =>
              day ? (
                <Day
                  key={day}
                  day={day}
                  chosen={day === days.chosen}
                  blocked={days.isBlocked?.(day) ?? false}
                  onPress={() => days.onDayPress(day)}
                />
              ) : (
                // biome-ignore lint/suspicious/noArrayIndexKey: an empty place is known by its column
                <View key={column} style={styles.day} />
              ),
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

type DayProps = { day: string; chosen: boolean; blocked: boolean; onPress: () => void };

function Day({ day, chosen, blocked, onPress }: DayProps) {
  const date = dayjs(day);
  return (
    <Pressable
      {...chosenButton(chosen)}
      aria-label={date.format('dddd D MMMM YYYY')}
      disabled={blocked || chosen}
      onPress={onPress}
      style={styles.day}
    >
      <View style={[styles.circle, chosen && !blocked && styles.chosen]}>
        <Text
          style={[
            styles.dayText,
            date.isSame(dayjs(), 'day') && styles.todayText,
            chosen && styles.chosenText,
            blocked && styles.blockedText,
          ]}
        >
          {date.date()}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  titleText: {
    fontSize: rF(16),
    fontFamily: KivoFontFamily.primaryFont700,
    color: KivoColors.kivo_text_primary,
  },
  weekday: { flex: 1, textAlign: 'center', fontSize: rF(11), color: KivoColors.kivo_grey_600 },
  // Room for six weeks, so that nothing below moves from month to month.
  weeks: { minHeight: 240, marginTop: 4 },
  day: { flex: 1, height: 40, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  chosen: { backgroundColor: KivoColors.kivo_primary_main },
  dayText: { fontSize: rF(15), color: KivoColors.kivo_text_primary },
  todayText: { color: KivoColors.kivo_primary_main, fontFamily: KivoFontFamily.primaryFont700 },
  chosenText: { color: KivoColors.white },
  blockedText: { color: KivoColors.kivo_grey_300 },
});
