import { StyleSheet, View } from 'react-native';
import { SelectedButton } from '@/components/buttons/SelectedButton';
import { Days, type WeekDay } from '@/core/days';
import { IS_RTL, rF, rS } from '@/core/theme/scale';

type SelectDaysProps = {
  selectedWorkingDays: readonly string[];
  /** Gets the days in the order of the week. */
  setData: (data: { selectedDays: WeekDay[] }) => void;
};

/** The days of the week, of which any can be chosen. */
export function SelectDays({ selectedWorkingDays, setData }: SelectDaysProps) {
  const flip = (pressed: WeekDay) =>
    setData({
      selectedDays: Days.map(({ day }) => day).filter(
        day => selectedWorkingDays.includes(day) !== (day === pressed),
      ),
    });
  return (
    <View style={styles.days}>
      {Days.map(({ day, title }) => (
        <SelectedButton
          key={day}
          title={IS_RTL ? title : title.slice(0, 3)}
          selectedProp={selectedWorkingDays.includes(day)}
          onPress={() => flip(day)}
          style={styles.day}
          styleTitle={styles.title}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', flexWrap: 'wrap', gap: rS(8) },
  day: { minWidth: rS(66), minHeight: 40 },
  title: { fontSize: rF(14) },
});
