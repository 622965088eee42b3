import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS } from '@/core/theme/scale';

type ClearOrApplyProps = { onClear: () => void; onApply: () => void; isValid?: boolean };

/** The foot of a filter. */
export function ClearOrApply({ onClear, onApply, isValid = true }: ClearOrApplyProps) {
  const { t } = useTranslation('market');
  return (
    <View style={styles.foot}>
      <MainButton variation="textNoFill" title={t('clear')} onPress={onClear} styleButton={styles.half} />
      <MainButton
        variation="textFill"
        title={t('apply')}
        disabled={!isValid}
        onPress={onApply}
        styleButton={styles.half}
        styleTitle={!isValid && styles.off}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    gap: rS(12),
    padding: gutter,
    backgroundColor: KivoColors.white,
    borderTopWidth: 1,
    borderColor: KivoColors.kivo_grey_100,
  },
  half: { flex: 1 },
  off: { color: KivoColors.kivo_grey_400 },
});
