/*
 * Lays out small labelled facts, each with a picture or an icon beside a label and its value.
 * `EventFacts` is the row, and each `EventFact` takes an equal part of it through `flex: 1`, so a
 * fact that stands alone fills the whole row.
 */
import type { ReactNode } from 'react';
import { Image, type ImageRequireSource, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { rS } from '@/core/theme/scale';

/**
 * The `undefined` members make the two forms exclude each other: passing both a picture and an
 * icon, or neither, is a type error.
 */
type EventFactProps = { label: string; value: string } & (
  | { picture: ImageRequireSource; icon?: undefined }
  | { picture?: undefined; icon: ReactNode }
);

/** When, where or for whom. The facts of an `EventFacts` share its width. */
export const EventFact = ({ picture, icon, label, value }: EventFactProps) => (
  <View style={styles.fact}>
    {icon ?? <Image source={picture} style={styles.picture} />}
    <View style={styles.texts}>
      <AppText variation="smallText" style={styles.label}>
        {label}
      </AppText>
      <AppText variation="smallButton_black">{value}</AppText>
    </View>
  </View>
);

export const EventFacts = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: rS(8) },
  fact: { flex: 1, flexDirection: 'row', gap: rS(8) },
  picture: { width: 20, height: 20, resizeMode: 'contain' },
  texts: { flex: 1, gap: 3 },
  label: { textTransform: 'capitalize' },
});
