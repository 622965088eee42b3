import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { rS, rV } from '@/core/theme/scale';

type CardHeadProps = PropsWithChildren<{ title?: string | number | null; caption?: string }>;

/** What a card is about, and beside that its status. */
export const CardHead = ({ title, caption, children }: CardHeadProps) => (
  <View style={styles.head}>
    <View style={styles.grown}>
      <AppText variation="h5" numberOfLines={2}>
        {title}
      </AppText>
      {!!caption && <AppText variation="web_caption">{caption}</AppText>}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: rS(12), marginBottom: rV(12) },
  grown: { flex: 1, alignSelf: 'center' },
});
