import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { rS } from '@/core/theme/scale';
import { HourInput } from './HourInput';

/** As "09:00 AM", or empty. */
type Times = { start: string; end: string };

/** The first and the last hour of something, side by side. */
export function SelectTimeFromAndTo({ times, setData }: { times: Times; setData: (times: Times) => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      {(['start', 'end'] as const).map(edge => {
        const label = t(`newProfile.facilities.${edge}Time`);
        return (
          <HourInput
            key={edge}
            label={label}
            title={`${label}*`}
            value={times[edge]}
            onChange={time => setData({ ...times, [edge]: time })}
            style={styles.half}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: rS(12) }, half: { flex: 1 } });
