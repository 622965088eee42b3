import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Switch } from '@/components/buttons/Switch';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { rS } from '@/core/theme/scale';

type CardWithBorderProps = PropsWithChildren<{
  title?: string | null;
  enabled: boolean;
  disabled: boolean;
  onPress: (to: boolean) => void;
}>;

/** A title with a switch, and under them what shows while it is on. */
export function CardWithBorder({ title, enabled, disabled, onPress, children }: CardWithBorderProps) {
  const { t } = useTranslation();
  const name = title || t('settings.offers.unnamedCategory');

  return (
    <View role="group" aria-label={name}>
      <Line style={styles.band} />
      <View style={styles.head}>
        <AppText variation="mediumButton_black" style={styles.title}>
          {name}
        </AppText>
        <Switch aria-label={name} isEnabled={enabled} disabled={disabled} toggleSwitch={onPress} />
      </View>
      {enabled && (
        <>
          <Line />
          {children}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { height: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: rS(12), padding: rS(20) },
  title: { flex: 1, textTransform: 'capitalize' },
});
