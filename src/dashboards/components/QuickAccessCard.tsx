/*
 * Draws a titled row of tiles, each with an icon, a title and, when its count is above zero, a
 * badge. The slider drops the items that aren't visible, works out one size from the number that
 * remain, and hands it to the cards along with the item's own fields. Callers therefore list all
 * their tiles and settle permissions through isVisible alone.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { KivoSlider } from '@/components/lists/KivoSlider';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, phoneWidth, rF, rS } from '@/core/theme/scale';

export type QuickAccessItem = {
  id: number;
  title: string;
  icon: ReactNode;
  countNumber?: number | string | null;
  onPress: () => void;
  isVisible: boolean;
};

const gap = rS(10);

/** The tiles that the user may see, under their title. Four stand as close as they must to be seen at once. */
export function QuickAccessSlider({ title, items }: { title: string; items: QuickAccessItem[] }) {
  const shown = items.filter(({ isVisible }) => isVisible);
  // One or two tiles are measured as if there were three, so that they don't get a half or the
  // whole of the screen as their width.
  const abreast = Math.max(shown.length, 3);
  // The gutters and the gaps between tiles come off the screen first, and the rest is shared out.
  // If phoneWidth were 375, gutter 16 and gap 10, four tiles would get (375 - 32 - 30) / 4 = 78.25
  // each, and three or fewer (375 - 32 - 20) / 3, about 107.7.
  const size = (phoneWidth - 2 * gutter - (abreast - 1) * gap) / abreast;
  return (
    <KivoSlider
      title={title}
      hasPaddingHorizontal
      data={shown}
      listContentContainerStyle={styles.row}
      listItemComponent={({ item }) => <QuickAccessCard {...item} size={size} />}
    />
  );
}

function QuickAccessCard({ title, icon, countNumber, onPress, size }: QuickAccessItem & { size: number }) {
  // A count may be a number or a numeric string, and Number() takes both. Null becomes 0 and
  // undefined becomes NaN, neither of which is above 0, so a count that hasn't come shows no
  // badge.
  const hasBadge = Number(countNumber) > 0;
  return (
    <ShadowView style={[styles.card, { width: size, minHeight: size }]}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={hasBadge ? `${title}, ${countNumber}` : title}
        onPress={() => onPress()}
        style={styles.area}
      >
        <View style={[styles.icon, { height: size / 2 }]}>{icon}</View>
        <AppText variation="smallText" style={styles.title}>
          {title}
        </AppText>
        {hasBadge && (
          <View style={styles.badge}>
            <AppText variation="smallButton" style={styles.count}>
              {countNumber}
            </AppText>
          </View>
        )}
      </TouchableOpacity>
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  row: { gap, paddingVertical: 12 },
  card: { flexGrow: 1 },
  area: { flexGrow: 1, alignItems: 'center', paddingHorizontal: rS(4), paddingVertical: rS(8) },
  icon: { justifyContent: 'center' },
  title: { fontSize: rF(11), textAlign: 'center', color: KivoColors.kivo_text_primary },
  badge: {
    position: 'absolute',
    top: rS(6),
    end: rS(6),
    minWidth: rS(22),
    minHeight: rS(22),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: rS(6),
    borderRadius: rS(11),
    backgroundColor: KivoColors.kivo_system_error_main,
  },
  count: { color: KivoColors.white },
});
