import { StyleSheet, View } from 'react-native';
import { Switch } from '@/components/buttons/Switch';
import { Spinner } from '@/components/Spinner';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';

type SwitchWithLoaderProps = {
  /** What is switched, for those who can't see it. */
  label?: string | null;
  value: boolean;
  isLoading: boolean;
  onPress: (to: boolean) => void;
};

/** A switch that asks the platform, and a spinner until the answer. */
export const SwitchWithLoader = ({ label, value, isLoading, onPress }: SwitchWithLoaderProps) => (
  <View style={styles.control}>
    <View style={styles.spinner}>{isLoading && <Spinner />}</View>
    <Switch aria-label={label ?? ''} isEnabled={value} disabled={isLoading} toggleSwitch={onPress} />
  </View>
);

/** The switch on a tinted strip, beside what it does. */
export const StatusRow = ({ text, ...control }: SwitchWithLoaderProps & { text: string }) => (
  <View style={styles.strip}>
    <AppText variation="smallText" style={styles.text}>
      {text}
    </AppText>
    <SwitchWithLoader {...control} />
  </View>
);

const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignItems: 'center', gap: rS(10) },
  // Its place is kept, so that the text beside it doesn't jump.
  spinner: { width: 20 },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(4),
    padding: rS(12),
    borderRadius: rS(8),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  text: { flex: 1 },
});
