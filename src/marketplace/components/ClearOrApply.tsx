import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { BottomBar, evenly } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { KivoColors } from '@/core/theme/palette';

type ClearOrApplyProps = { onClear: () => void; onApply: () => void; isValid?: boolean };

/** The foot of a filter. */
export function ClearOrApply({ onClear, onApply, isValid = true }: ClearOrApplyProps) {
  const { t } = useTranslation('market');
  return (
    <BottomBar isRow>
      <MainButton variation="textNoFill" title={t('clear')} onPress={onClear} styleButton={evenly} />
      <MainButton
        variation="textFill"
        title={t('apply')}
        disabled={!isValid}
        onPress={onApply}
        styleButton={evenly}
        styleTitle={!isValid && styles.off}
      />
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  off: { color: KivoColors.kivo_grey_400 },
});
