import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rF, rV } from '@/core/theme/scale';
import { getArrow } from '@/icons/marketplace';

type TotalSectionProps = {
  title?: string;
  buttonTitle?: string;
  /** Without it there is no button. */
  onPress?: () => void;
};

/** How many a list holds, and the way to its other half. It keeps the gutter itself. */
export const TotalSection = ({ title, buttonTitle, onPress }: TotalSectionProps) => (
  <View style={styles.row}>
    <AppText variation="mediumButton_black" style={styles.title}>
      {title}
    </AppText>
    {onPress && (
      <MainButton
        variation="textNoFill"
        title={buttonTitle}
        onPress={onPress}
        otherButtonIcon={getArrow({ width: 20, height: 12, color: KivoColors.kivo_primary_main })}
        styleButton={styles.button}
        styleTitle={styles.buttonTitle}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: rV(14), paddingHorizontal: gutter },
  title: { flex: 1 },
  button: { height: 34, paddingHorizontal: 0 },
  buttonTitle: { color: KivoColors.kivo_primary_main, fontSize: rF(12) },
});
