import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { gutter, rV } from '@/core/theme/scale';
import { dragHidesKeyboard } from '@/device/dragHidesKeyboard';

type ScrollableViewProps = ScrollViewProps & {
  hasPaddingHorizontal?: boolean;
  hasMarginHorizontal?: boolean;
  customBottomPadding?: number;
};

/** The scrolling content of details and forms, with room below for what floats over its end. */
export const ScrollableView = ({
  hasPaddingHorizontal,
  hasMarginHorizontal,
  customBottomPadding,
  ...props
}: ScrollableViewProps) => (
  <ScrollView
    style={styles.view}
    contentContainerStyle={[
      styles.content,
      hasPaddingHorizontal && styles.paddingHorizontal,
      hasMarginHorizontal && styles.marginHorizontal,
      !!customBottomPadding && { paddingBottom: rV(customBottomPadding) },
    ]}
    showsVerticalScrollIndicator={false}
    {...dragHidesKeyboard}
    keyboardShouldPersistTaps="handled"
    {...props}
  />
);

const styles = StyleSheet.create({
  view: { flex: 1 },
  content: { paddingBottom: rV(150) },
  paddingHorizontal: { paddingHorizontal: gutter },
  marginHorizontal: { marginHorizontal: gutter },
});
