/*
 * Sets an icon beside a small label, with either a value or a coloured status below the label. The
 * title decides whether anything appears at all, and the status pair then decides which of the two
 * is drawn.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { AppText } from './AppText';
import { MainText } from './MainText';
import { StatusDot } from './StatusBadge';

type IconWithLabelAndTitleTextProps = {
  /** The value; without one nothing is drawn. */
  title?: string | number | null;
  label?: string;
  icon?: ReactNode;
  /**
   * Put after the value with a space on each side, so 2500 with "SAR" reads "2500 SAR "; without
   * it the title is drawn as it is.
   */
  currency?: string;
  /** A status in place of the value. */
  statusTitle?: string;
  /**
   * Needed together with statusTitle; if either is missing or empty, the value is drawn instead.
   */
  statusColor?: string;
  subTitleNumberOfLines?: number;
  lableStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A fact of a property: an icon beside a label and its value, half a row wide. */
export function IconWithLabelAndTitleText({
  title,
  label,
  icon,
  currency,
  statusTitle,
  statusColor,
  subTitleNumberOfLines,
  lableStyle,
  subtitleStyle,
  containerStyle,
}: IconWithLabelAndTitleTextProps) {
  // Only null and undefined count as missing, so a value of 0 is still drawn. A status without a
  // title draws nothing, even though the title itself would not be shown.
  if (title == null) return null;
  return (
    <View style={[styles.row, containerStyle]}>
      <View style={styles.icon}>{icon}</View>
      <View style={styles.texts}>
        <MainText size={10} color={KivoColors.kivo_text_secondary} style={[styles.label, lableStyle]}>
          {label}
        </MainText>
        {statusTitle && statusColor ? (
          <StatusDot color={statusColor} name={statusTitle} nameStyle={styles.status} />
        ) : (
          <AppText
            variation="label"
            numberOfLines={subTitleNumberOfLines}
            style={[subtitleStyle, styles.value]}
          >
            {currency ? `${title} ${currency} ` : title}
          </AppText>
        )}
      </View>
    </View>
  );
}

/**
 * The icon's box keeps its width without an icon, so the labels of facts below each other stay in
 * line.
 */
const styles = StyleSheet.create({
  row: { width: '50%', flexDirection: 'row', alignItems: 'center', marginBottom: rV(12) },
  icon: { width: rS(27) },
  texts: { flex: 1, paddingEnd: rS(8) },
  label: { textTransform: 'capitalize', marginBottom: rV(4) },
  status: { textTransform: 'capitalize' },
  value: { flex: 1 },
});
