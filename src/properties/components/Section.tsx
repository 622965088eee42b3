import type { PropsWithChildren, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { CardHeading } from '@/components/text/headings';
import { IconWithLabelAndTitleText } from '@/components/text/IconWithLabelAndTitleText';
import { rV } from '@/core/theme/scale';

type SectionProps = PropsWithChildren<{ title: string; style?: StyleProp<ViewStyle> }>;

/** A card of a details screen. */
export const Section = ({ title, style, children }: SectionProps) => (
  <ShadowView hasPaddingHorizontal hasPaddingVertical style={[styles.card, style]}>
    <CardHeading title={title} />
    {children}
  </ShadowView>
);

export type Fact = {
  label?: string | null;
  /** Without one the fact is left out. */
  value?: string | number | null;
  icon: ReactNode;
  currency?: string;
};

/** Facts side by side, two a row. */
export const Facts = ({ facts }: { facts: Fact[] }) => (
  <View style={styles.grid}>
    {facts.map(({ label, value, ...fact }, index) => (
      <IconWithLabelAndTitleText
        // biome-ignore lint/suspicious/noArrayIndexKey: two rooms may have one name, and no fact keeps a state
        key={index}
        {...fact}
        label={label ?? ''}
        title={value}
        lableStyle={styles.label}
        containerStyle={styles.fact}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: { marginBottom: rV(20) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: rV(12) },
  fact: { marginBottom: 0 },
  label: { textTransform: 'none' },
});
