import { type ColorValue, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { theme } from '@/core/theme/theme';

export const AVATAR_SIZE = 40;

export function initialsOf(text: unknown, most = 2) {
  if (typeof text !== 'string') return '';
  // The platform joins a name from its halves, also where one is missing.
  if (text.includes('null')) return 'NA';
  const letters = text
    .split(' ')
    .slice(0, most)
    .map(([first = '']) => first.toUpperCase());
  // Two Arabic letters would join and read as a word.
  return letters.filter(Boolean).join(/[\u0600-\u06FF]/.test(text) ? '\u2009' : '');
}

type AvatarProps = {
  text?: string | null;
  Bcolor?: ColorValue;
  /** An initial of every word, not only of the first two. */
  ofAllWords?: boolean;
};

/** The initials of a name in a circle. The name stands beside it, so screen readers pass it over. */
export function Avatar({ text = 'A C', Bcolor, ofAllWords }: AvatarProps) {
  const initials = initialsOf(text, ofAllWords ? Number.POSITIVE_INFINITY : 2);
  const fontSize = Math.min(theme.s1.size, (AVATAR_SIZE - 6) / initials.replaceAll('\u2009', '').length);
  return (
    <View aria-hidden style={[styles.circle, { backgroundColor: Bcolor || theme.primaryColor }]}>
      <Text allowFontScaling={false} numberOfLines={1} style={[styles.initials, { fontSize }]}>
        {initials}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    borderRadius: AVATAR_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  initials: { color: theme.whiteColor, fontWeight: theme.s1.fontWeight },
});
