import { StyleSheet, View } from 'react-native';
import { Switch } from '@/components/buttons/Switch';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';

type SwitcherProps = {
  number?: number;
  title: string;
  subTitle?: string | null;
  value: boolean;
  disabled?: boolean;
  setValue: (value: boolean) => void;
};

export const SwitcherWithTitleAndSub = ({
  number,
  title,
  subTitle,
  value,
  disabled,
  setValue,
}: SwitcherProps) => (
  <View style={styles.row}>
    {number !== undefined && (
      <View style={styles.circle}>
        <AppText variation="smallButton">{number}</AppText>
      </View>
    )}
    <View style={styles.texts}>
      <AppText variation="mediumButton_black">{title}</AppText>
      {!!subTitle && <AppText variation="smallText">{subTitle}</AppText>}
    </View>
    <Switch aria-label={title} isEnabled={value} disabled={disabled} toggleSwitch={setValue} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  circle: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.kivo_primary_10,
  },
  texts: { flex: 1, gap: 2 },
});
