/*
 * Draws a status either as a coloured pill or as a dot before its name. StatusBadge and StatusDot
 * know no particular set of statuses: one is given a function from id to colours, the other a
 * finished colour. RequestsStatusSection ties both to service requests by way of
 * getRequestStatusColors.
 */
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/components/Text';
import { rS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { getRequestStatusColors } from '@/data/requestStatus';
import { AppText } from './AppText';

/**
 * The id picks the colours and the name is what is shown; neither is derived from the other.
 */
export type Status = { id?: number | string | null; name?: string | null };
type BadgeColors = { backgroundColor?: ColorValue; color?: ColorValue };

type StatusBadgeProps = {
  status?: Status | null;
  /** The colours that the vocabulary of this status gives to an id. */
  renderStatusColors: (id?: Status['id']) => BadgeColors;
  numberOfLines?: number;
};

/** A status as a coloured pill. */
export function StatusBadge({ status, renderStatusColors, numberOfLines = 1 }: StatusBadgeProps) {
  // Called even without a status, with undefined as the id, so the given function must cope with
  // that. The pill is then drawn without a name.
  const { backgroundColor, color } = renderStatusColors(status?.id);
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <AppText variation="bodyText" numberOfLines={numberOfLines} style={[styles.name, { color }]}>
        {status?.name}
      </AppText>
    </View>
  );
}

type StatusDotProps = {
  color: ColorValue;
  name?: string | null;
  style?: StyleProp<ViewStyle>;
  nameStyle?: StyleProp<TextStyle>;
};

/** A status as a coloured dot before its name. */
export const StatusDot = ({ color, name, style, nameStyle }: StatusDotProps) => (
  <View style={[styles.row, style]}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text style={[textStyles.label, styles.dotName, nameStyle]}>{name}</Text>
  </View>
);

type RequestsStatusSectionProps = {
  status?: Status | null;
  variation?: 'badge' | 'dot';
  /** Of the dot's row. */
  styleContainer?: StyleProp<ViewStyle>;
};

/** The status of a service request. */
export function RequestsStatusSection({
  status,
  variation = 'badge',
  styleContainer,
}: RequestsStatusSectionProps) {
  // SectionText ends up here whenever it has no value to draw, so a missing status is an ordinary
  // case and must draw nothing.
  if (!status) return null;
  // A line limit of 0 means no limit, so a long name wraps inside the pill instead of being cut at
  // the one line that StatusBadge defaults to.
  return variation === 'badge' ? (
    <StatusBadge status={status} renderStatusColors={getRequestStatusColors} numberOfLines={0} />
  ) : (
    <StatusDot color={getRequestStatusColors(status.id).dotColor} name={status.name} style={styleContainer} />
  );
}

/**
 * The dot's radius is half its side, 5 to 10 before scaling, which makes it round. The name beside
 * it may shrink, so a long one wraps instead of running out of the row.
 */
const styles = StyleSheet.create({
  badge: {
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: rS(20),
    paddingVertical: rV(5),
    borderRadius: rS(20),
  },
  name: { textAlign: 'center', textTransform: 'capitalize' },
  row: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: rS(10), height: rS(10), borderRadius: rS(5), marginEnd: rS(5) },
  dotName: { alignSelf: 'center', flexShrink: 1 },
});
