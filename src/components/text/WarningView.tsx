import type { ParseKeys } from 'i18next';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { AppText } from './AppText';

const looks = {
  success: {
    role: 'status',
    ground: KivoColors.kivo_system_success_lighter,
    ink: KivoColors.kivo_text_primary,
  },
  error: {
    role: 'alert',
    ground: KivoColors.kivo_system_error_lighter,
    ink: KivoColors.kivo_system_error_darker,
  },
} as const;

type WarningViewProps = {
  /** A key of the marketplace's texts, or a finished text. Of a list the last is shown. */
  text: string | readonly string[];
  icon?: ReactNode;
  isSuccessView?: boolean;
  /** With a colour of its own the strip is a standing note, which is not read out when it appears. */
  color?: ColorValue;
  textColor?: ColorValue;
  styleContainer?: StyleProp<ViewStyle>;
};

/** A strip that says how something has ended, or what to bear in mind. */
export function WarningView({
  text,
  icon,
  isSuccessView,
  color,
  textColor,
  styleContainer,
}: WarningViewProps) {
  const { t } = useTranslation('market');
  const { role, ground, ink } = looks[isSuccessView ? 'success' : 'error'];
  const shown = [text].flat().at(-1) ?? '';
  return (
    <View
      role={color ? undefined : role}
      style={[styles.strip, { backgroundColor: color ?? ground }, styleContainer]}
    >
      {icon}
      <AppText variation="smallText" style={[styles.text, { color: textColor ?? ink }]}>
        {t(shown as ParseKeys<'market'>)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(8),
    paddingHorizontal: rS(12),
    borderRadius: 8,
  },
  text: { flex: 1, paddingVertical: 12 },
});
