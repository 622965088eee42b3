import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { rS, rV } from '@/core/theme/scale';
import { AppText } from './AppText';

type CardHeadingProps = PropsWithChildren<{ title: string; style?: StyleProp<ViewStyle> }>;

/** Stands over a card or at its head, with what belongs beside it. */
export const CardHeading = ({ title, style, children }: CardHeadingProps) => (
  <View style={[styles.row, style]}>
    <AppText role="heading" variation="mediumButton_black" style={styles.title}>
      {title}
    </AppText>
    {children}
  </View>
);

/** A part of a page under its small heading. */
export const Titled = ({ title, gap = 6, children }: PropsWithChildren<{ title?: string; gap?: number }>) => (
  <View style={{ gap }}>
    {!!title && (
      <AppText role="heading" variation="label">
        {title}
      </AppText>
    )}
    {children}
  </View>
);

/** A control of a form under its name, as the text fields have theirs. */
export const Labelled = ({ label, style, children, ...props }: ViewProps & { label?: string }) => (
  <View {...props} style={[styles.labelled, style]}>
    {!!label && <AppText variation="smallText">{label}</AppText>}
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12), marginBottom: rV(12) },
  title: { flex: 1, alignSelf: 'center' },
  labelled: { gap: rV(8) },
});
