import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS } from '@/core/theme/scale';
import { getArrow } from '@/icons/marketplace';

/** The title above the announcements, which leads to all of them: by its link, or else as a whole. */
export function EventsHeading({ title, link }: { title: string; link?: string }) {
  const navigation = useNavigation();
  const onPress = () => navigation.navigate('EventCalendarStack', { screen: 'EventCalendar' });
  const heading = (
    <AppText role="heading" variation="h5" style={styles.title}>
      {title}
    </AppText>
  );

  return link ? (
    <View style={styles.row}>
      {heading}
      <Pressable role="link" hitSlop={12} onPress={onPress} style={styles.link}>
        <AppText variation="label" style={styles.linkText}>
          {link}
        </AppText>
        {getArrow()}
      </Pressable>
    </View>
  ) : (
    <Pressable role="link" hitSlop={12} onPress={onPress} style={styles.row}>
      {heading}
      {getArrow()}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: gutter },
  title: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: rS(4) },
  linkText: { color: KivoColors.kivo_primary_main },
});
