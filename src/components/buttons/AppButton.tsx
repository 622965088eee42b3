import type { ReactNode } from 'react';
import {
  type ColorValue,
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { Spinner } from '@/components/Spinner';
import { AppText } from '@/components/text/AppText';
import { HP, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';

export type AppButtonProps = {
  title?: string;
  onPress?: () => void;
  /** The background; "transparent" also makes the button flatter. */
  Bcolor?: ColorValue;
  Tcolor?: ColorValue;
  /** Used as it is, without scaling. */
  fontSize?: number;
  fontWeight?: TextStyle['fontWeight'];
  half?: boolean;
  customWidth?: DimensionValue;
  customHeight?: DimensionValue;
  customMargin?: number;
  /** Corner radius. */
  rounded?: number;
  children?: ReactNode;
  /** Shows a spinner in place of the content and ignores presses. */
  loading?: boolean;
  loaderColor?: ColorValue;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The wide pill of older screens. */
export function AppButton({
  title,
  onPress,
  Bcolor,
  Tcolor,
  fontSize,
  fontWeight = '500',
  half,
  customWidth = WP(half ? 43 : 90),
  customHeight = HP(6),
  customMargin,
  rounded,
  children,
  loading = false,
  loaderColor = theme.whiteColor,
  isDisabled = false,
  style,
}: AppButtonProps) {
  const flat = Bcolor === 'transparent';
  const off = isDisabled || loading;
  const box: ViewStyle = {
    width: customWidth,
    height: customHeight,
    marginHorizontal: customMargin ?? WP(5),
    marginVertical: customMargin ?? HP(flat ? 0.5 : 1),
    borderRadius: rounded ?? WP(flat ? 10 : 20),
    backgroundColor: isDisabled ? theme.greyColor : Bcolor,
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={title}
      aria-disabled={off}
      aria-busy={loading}
      disabled={off}
      hitSlop={5}
      activeOpacity={0.5}
      onPress={onPress}
      style={[styles.row, box, style]}
    >
      {loading ? (
        <Spinner color={loaderColor} />
      ) : (
        <>
          {children}
          <AppText
            Tcolor={Tcolor}
            fontWeight={fontWeight}
            textAlign="center"
            style={[styles.title, { fontSize: fontSize || theme.titleFontSize }]}
          >
            {title}
          </AppText>
        </>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  title: { flexShrink: 1 },
});
