import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { ChoiceMark } from '@/components/inputs/ChoiceMark';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';

/** Ticks a whole list, and empties it again. */
export function SelectAllButton({ isOn, onPress }: { isOn: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Pressable role="checkbox" aria-checked={isOn} onPress={onPress} style={styles.row}>
      <AppText variation="smallButton" style={isOn && styles.undo}>
        {t(isOn ? 'newProfile.facilities.removeAll' : 'newProfile.facilities.selectAll')}
      </AppText>
      <ChoiceMark role="checkbox" size={20} checked={isOn} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 8, minHeight: 44 },
  undo: { color: KivoColors.kivo_system_error_main },
});
