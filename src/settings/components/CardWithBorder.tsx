import { type PropsWithChildren, useState } from 'react';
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
  /** The switch has moved already, and shows what is `enabled` again after `onSettled`. */
  onPress: (to: boolean, onSettled: () => void) => void;
}>;

/** A title with a switch, and under them what shows while it is on. */
export function CardWithBorder({ title, enabled, disabled, onPress, children }: CardWithBorderProps) {
  const { t } = useTranslation();
  const [asked, setAsked] = useState<boolean>();
  const isOn = asked ?? enabled;
  const name = title || t('settings.offers.unnamedCategory');

  return (
    <View role="group" aria-label={name}>
      <Line style={styles.band} />
      <View style={styles.head}>
        <AppText variation="mediumButton_black" style={styles.title}>
          {name}
        </AppText>
        <Switch
          aria-label={name}
          isEnabled={isOn}
          disabled={disabled}
          toggleSwitch={to => {
            setAsked(to);
            onPress(to, () => setAsked(undefined));
          }}
        />
      </View>
      {isOn && (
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
