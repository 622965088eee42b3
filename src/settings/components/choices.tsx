import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { RadioController } from '@/components/inputs/RadioController';
import { AppText } from '@/components/text/AppText';
import { ErrorText } from '@/components/text/ErrorText';
import { rV } from '@/core/theme/scale';

// What the forms of the settings are made of.

type SectionProps = PropsWithChildren<{ title: string; error?: string }>;

/** A part of a form, with what is wrong with it. */
export const Section = ({ title, error, children }: SectionProps) => (
  <View role="group" aria-label={title} style={styles.part}>
    <AppText variation="label">{title}</AppText>
    {children}
    <ErrorText error={{ message: error }} />
  </View>
);

type RuleCardProps = PropsWithChildren<{ title: string; subtitle?: string }>;

export const RuleCard = ({ title, subtitle, children }: RuleCardProps) => (
  <ShadowView hasPaddingHorizontal hasPaddingVertical>
    <View role="group" aria-label={title} style={styles.part}>
      <AppText role="heading" variation="mediumButton_black">
        {title}
      </AppText>
      {!!subtitle && <AppText variation="smallText">{subtitle}</AppText>}
      {children}
    </View>
  </ShadowView>
);

type RadiosProps<Key> = {
  options: { key: Key; name: string }[];
  chosen?: string;
  onChoose: (key: Key) => void;
};

export const Radios = <const Key extends string>({ options, chosen, onChoose }: RadiosProps<Key>) => (
  <View role="radiogroup" style={styles.radios}>
    {options.map(({ key, name }) => (
      <RadioController key={key} name={key} title={name} type={chosen} setType={onChoose} />
    ))}
  </View>
);

type CapacityCardProps = RuleCardProps & Omit<RadiosProps<'nolimit' | 'custom'>, 'options'>;

/** No limit, or the one that its children set. */
export function CapacityCard({ chosen, onChoose, children, ...texts }: CapacityCardProps) {
  const { t } = useTranslation();
  return (
    <RuleCard {...texts}>
      <Radios
        options={[
          { key: 'nolimit', name: t('noLimit') },
          { key: 'custom', name: t('custom') },
        ]}
        chosen={chosen}
        onChoose={onChoose}
      />
      {chosen === 'custom' && children}
    </RuleCard>
  );
}

const styles = StyleSheet.create({
  part: { gap: rV(8) },
  radios: { flexDirection: 'row', flexWrap: 'wrap', marginStart: -10 },
});
