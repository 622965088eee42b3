import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { getArrow } from '@/icons/marketplace';
import { RowButton } from './RowButton';

type ButtonWithArrowProps = {
  title?: string | null;
  /** How many are chosen. The number 0 shows no badge, the text "0" does. */
  endNum?: number | string | null;
  arrowColor?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A row of a form that leads to the screen where its value is chosen. */
export const ButtonWithArrow = ({
  title,
  endNum,
  arrowColor = KivoColors.black,
  ...props
}: ButtonWithArrowProps) => (
  <RowButton {...props}>
    <AppText variation="label" numberOfLines={2} style={styles.title}>
      {title}
    </AppText>
    {!!endNum && (
      <View style={styles.badge}>
        <AppText variation="smallButton" style={styles.count}>
          {endNum}
        </AppText>
      </View>
    )}
    {getArrow({ width: 8, height: 12, color: arrowColor })}
  </RowButton>
);

const styles = StyleSheet.create({
  title: { flex: 1, alignSelf: 'center' },
  badge: {
    minWidth: 24,
    minHeight: 24,
    paddingHorizontal: 8,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.kivo_primary_main,
  },
  count: { color: KivoColors.white },
});
