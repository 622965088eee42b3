/*
 * Draws one entry of a list of reports: a line with icon, title and arrow, and below it a dotted
 * line for each item of `descData`. The whole card is a single button, so a press on a dotted line
 * runs `onPress` as well. The title arrives already worded, while the items arrive as translation
 * keys and are looked up when they are drawn.
 */
import type { ParseKeys } from 'i18next';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rF } from '@/core/theme/scale';
import { getArrow } from '@/icons/marketplace';

/**
 * `ParseKeys` makes the compiler refuse a title that isn't a translation key. The title is also
 * the React key of its line, so a card can't list the same one twice.
 */
export type Bullet = { title: ParseKeys };

type ReportCardProps = { title: string; leftIcon: ReactNode; descData: Bullet[]; onPress: () => void };

/** A report of the catalogue, and what it holds. */
export const ReportCard = ({ title, leftIcon, descData, onPress }: ReportCardProps) => (
  <Pressable role="button" onPress={onPress} style={styles.card}>
    <View style={[styles.row, styles.head]}>
      <View style={styles.mark}>{leftIcon}</View>
      <AppText variation="h5" style={[styles.text, styles.title]}>
        {title}
      </AppText>
      {getArrow({ width: 8, height: 12, color: KivoColors.black })}
    </View>
    {descData.map(bullet => (
      <ReportText key={bullet.title} {...bullet} />
    ))}
  </Pressable>
);

/**
 * The dot sits in the same 24-wide `mark` column as the icon of the card, which lines its text up
 * with the title above.
 */
function ReportText({ title }: Bullet) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <View style={styles.mark}>
        <View style={styles.dot} />
      </View>
      <AppText variation="mediumText" style={[styles.text, styles.bullet]}>
        {t(title)}
      </AppText>
    </View>
  );
}

/**
 * `row` doesn't centre its children vertically, so the dot stays beside the first line when a text
 * wraps, and its top margin lowers it towards the middle of that line. Only `head` centres them.
 */
const styles = StyleSheet.create({
  card: { gap: 8, paddingVertical: 20, borderBottomWidth: 1, borderColor: KivoColors.kivo_grey_200 },
  row: { flexDirection: 'row', gap: 10 },
  head: { alignItems: 'center', marginBottom: 4 },
  mark: { width: 24, alignItems: 'center' },
  dot: { width: 5, height: 5, marginTop: 8, borderRadius: 3, backgroundColor: KivoColors.kivo_primary_main },
  text: { flex: 1 },
  title: { fontSize: rF(16) },
  bullet: { color: KivoColors.kivo_text_secondary },
});
