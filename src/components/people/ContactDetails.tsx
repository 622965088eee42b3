import { StyleSheet, View } from 'react-native';
import { AppImage } from '@/components/media/AppImage';
import { AppText } from '@/components/text/AppText';
import { rS, rV } from '@/core/theme/scale';
import { UserAvatar } from '@/icons/illustrationsUserAvatar';

const SIZE = rS(50);

type ContactDetailsProps = { name?: string | null; subtitle?: string | null; imageUrl?: string | null };

/** Who a card is about. */
export const ContactDetails = ({ name, subtitle, imageUrl }: ContactDetailsProps) => (
  <View style={styles.row}>
    <View style={styles.picture}>
      {imageUrl ? <AppImage source={imageUrl} /> : <UserAvatar width={SIZE} height={SIZE} />}
    </View>
    <View style={styles.texts}>
      <AppText variation="label">{name}</AppText>
      {!!subtitle && <AppText variation="smallText">{subtitle}</AppText>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12), marginBottom: rV(16) },
  picture: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, overflow: 'hidden' },
  texts: { flex: 1, gap: rV(4) },
});
