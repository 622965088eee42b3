/*
 * Draws a row with a round picture beside a name and, if there is one, a subtitle.
 */
import { StyleSheet, View } from 'react-native';
import { AppImage } from '@/components/media/AppImage';
import { AppText } from '@/components/text/AppText';
import { rS, rV } from '@/core/theme/scale';

type ContactDetailsProps = { name?: string | null; subtitle?: string | null; imageUrl?: string | null };

/** Who a card is about. */
export const ContactDetails = ({ name, subtitle, imageUrl }: ContactDetailsProps) => (
  <View style={styles.row}>
    <View style={styles.picture}>
      <AppImage source={imageUrl} />
    </View>
    <View style={styles.texts}>
      <AppText variation="label">{name}</AppText>
      {!!subtitle && <AppText variation="smallText">{subtitle}</AppText>}
    </View>
  </View>
);

/**
 * The radius is half the side, and `overflow: 'hidden'` cuts the image to that circle. `flex: 1`
 * gives the texts the width left over, so long ones wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12), marginBottom: rV(16) },
  picture: { width: rS(50), height: rS(50), borderRadius: rS(25), overflow: 'hidden' },
  texts: { flex: 1, gap: rV(4) },
});
