import { useTranslation } from 'react-i18next';
import { type ColorValue, Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { CloseIconSmall } from '@/icons/general';

type SheetHeadingProps = { title: string; color?: ColorValue; onClose: () => void };

export function SheetHeading({ title, color = KivoColors.kivo_text_primary, onClose }: SheetHeadingProps) {
  const { t } = useTranslation('market');
  return (
    <View style={styles.row}>
      <AppText role="heading" variation="h5" style={[styles.title, { color }]}>
        {title}
      </AppText>
      <Pressable role="button" aria-label={t('close')} hitSlop={10} onPress={onClose}>
        <CloseIconSmall />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
});
