import { type ReactNode, useState } from 'react';
import {
  type NativeScrollEvent,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { AppText } from '@/components/text/AppText';
import { gutter, IS_RTL, rS, rV, WP } from '@/core/theme/scale';
import { DotSlider } from './DotSlider';
import { NoDataContent } from './NoDataContent';

type KivoSliderProps<Item> = {
  data?: readonly Item[] | null;
  listItemComponent: (entry: { item: Item; index: number }) => ReactNode;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  hasPaddingHorizontal?: boolean;
  hasMarginHorizontal?: boolean;
  listContentContainerStyle?: StyleProp<ViewStyle>;
  /** One item a page, in its middle, with dots for the pages. */
  isPaginatedCarousel?: boolean;
  dotContainerStyle?: StyleProp<ViewStyle>;
};

/** How far a row has been scrolled from where it begins. Phones count from the left in either direction. */
function scrolled({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
  if (!IS_RTL) return contentOffset.x;
  if (Platform.OS === 'web') return -contentOffset.x;
  return contentSize.width - layoutMeasurement.width - contentOffset.x;
}

/** Items side by side under a title. All of them are mounted: it is for a few. */
export function KivoSlider<Item>({
  data,
  listItemComponent,
  title,
  titleStyle,
  hasPaddingHorizontal,
  hasMarginHorizontal,
  listContentContainerStyle,
  isPaginatedCarousel = false,
  dotContainerStyle,
}: KivoSliderProps<Item>) {
  const [active, setActive] = useState(0);
  const [width, setWidth] = useState(WP(100));
  const content = [listContentContainerStyle, hasPaddingHorizontal && styles.padding];

  const items = (data ?? []).map((item, index) => (
    // The items have no ids that all callers share.
    // biome-ignore lint/suspicious/noArrayIndexKey: See above.
    <View key={index} style={isPaginatedCarousel && [styles.page, content, { width }]}>
      {listItemComponent({ item, index })}
    </View>
  ));

  return (
    <View>
      {title ? (
        <AppText
          role="heading"
          variation="h5"
          style={[hasPaddingHorizontal && styles.padding, hasMarginHorizontal && styles.margin, titleStyle]}
        >
          {title}
        </AppText>
      ) : null}
      {items.length === 0 ? (
        <NoDataContent />
      ) : (
        <ScrollView
          horizontal
          pagingEnabled={isPaginatedCarousel}
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={!isPaginatedCarousel && [styles.row, content]}
          scrollEventThrottle={100}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          onScroll={({ nativeEvent }) =>
            isPaginatedCarousel && setActive(Math.round(scrolled(nativeEvent) / width))
          }
        >
          {items}
        </ScrollView>
      )}
      {isPaginatedCarousel && items.length > 0 && (
        <DotSlider
          length={items.length}
          active={active}
          containerMarginTop={-rV(5)}
          containerStyle={dotContainerStyle}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The cards cast shadows.
  row: { gap: rS(10), paddingVertical: rV(8) },
  page: { alignItems: 'center' },
  padding: { paddingHorizontal: gutter },
  margin: { marginHorizontal: gutter },
});
