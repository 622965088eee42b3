/*
 * Lays a heading and a pressable link with an arrow in one row; where the press leads is left to
 * the caller's `onPress`.
 */
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS } from '@/core/theme/scale';
import type { TextVariation } from '@/core/theme/textStyles';
import { getArrow } from '@/icons/marketplace';

type ViewAllHeadingProps = { title: string; variation?: TextVariation; onPress: () => void };

/** The title of a strip that shows the first few, with the way to all of them. It keeps the gutter itself. */
export function ViewAllHeading({ title, variation = 'h5', onPress }: ViewAllHeadingProps) {
  const { t } = useTranslation();
  // Only the link reacts to a press, not the title. `hitSlop` extends its touch area by 12 on each
  // side without changing the layout.
  return (
    <View style={styles.row}>
      <AppText role="heading" variation={variation} style={styles.title}>
        {title}
      </AppText>
      <Pressable role="link" hitSlop={12} onPress={onPress} style={styles.link}>
        <AppText variation="label" style={styles.linkText}>
          {t('dashboard.main.viewAll')}
        </AppText>
        {getArrow({ width: 7, height: 11 })}
      </Pressable>
    </View>
  );
}

/**
 * `title` takes the width that the link leaves, which pushes the link to the end of the row and
 * makes a long title wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: gutter },
  title: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: rS(6) },
  linkText: { color: KivoColors.kivo_primary_main },
});
