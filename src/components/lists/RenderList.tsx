import {
  FlashList,
  type FlashListProps,
  type FlashListRef,
  type ListRenderItemInfo,
  useFlashListContext,
} from '@shopify/flash-list';
import { Fragment, type Ref, startTransition, useMemo, useRef, useState } from 'react';
import {
  Animated,
  FlatList,
  type FlatListProps,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { gutter, rV } from '@/core/theme/scale';
import { dragHidesKeyboard } from '@/device/dragHidesKeyboard';
import { HorizontalList } from '@/device/HorizontalList';
import { Loader } from './Loader';
import { NoDataContent } from './NoDataContent';

export type ListRef = Pick<FlatList, 'scrollToOffset' | 'scrollToIndex' | 'scrollToEnd'>;

export type RenderListProps<Item> = Omit<FlashListProps<Item>, 'style'> & {
  style?: StyleProp<ViewStyle>;
  innerRef?: Ref<ListRef>;
  /** Shows a spinner under the last row: the next page is on its way. */
  loading?: boolean;
  /** Replaces the space below the last row. */
  customBottomPadding?: number;
  /** Added to the default content style. Its `gap` parts the items, in whichever direction they lie. */
  customContentContainerStyle?: StyleProp<ViewStyle>;
  /** How many rows are drawn before the first picture is shown. */
  initialNumToRender?: number;
  /**
   * For long lists: a row that has left the window is filled with the next item, not built anew.
   * It must keep no state of its item. With a `renderItem` that stays the same, a new page redraws no row.
   */
  reusesRows?: boolean;
};

/** The scrolling list: rows, a grid of `numColumns`, or `horizontal`. Only the rows near the window are mounted. */
export function RenderList<Item>({
  loading = false,
  customBottomPadding,
  customContentContainerStyle,
  contentContainerStyle,
  ...given
}: RenderListProps<Item>) {
  const defaults = [
    given.horizontal ? styles.horizontalContent : styles.content,
    customBottomPadding ? { paddingBottom: customBottomPadding } : null,
    customContentContainerStyle,
  ];
  const props = {
    initialNumToRender: 4,
    showsVerticalScrollIndicator: false,
    showsHorizontalScrollIndicator: false,
    ...dragHidesKeyboard,
    keyboardShouldPersistTaps: 'handled' as const,
    ListFooterComponent: loading ? <Loader isLoading style={styles.footer} /> : null,
    ListEmptyComponent: <NoDataContent />,
    ...given,
    style: StyleSheet.flatten<ViewStyle>([
      given.style ?? (given.horizontal ? styles.horizontalList : styles.list),
    ]),
    content: StyleSheet.flatten<ViewStyle>([contentContainerStyle ?? defaults]),
  };
  return given.horizontal || (given.numColumns ?? 1) > 1 ? <SideBySide {...props} /> : <Rows {...props} />;
}

type LaidOut<Item> = Omit<RenderListProps<Item>, 'style'> & { style: ViewStyle; content: ViewStyle };

function Rows<Item>({
  innerRef,
  content,
  initialNumToRender,
  renderItem,
  reusesRows,
  ...props
}: LaidOut<Item>) {
  // Rows are placed one by one: the gap of the content style would miss them, and part views that nobody sees.
  const gap = Number(content.rowGap ?? content.gap ?? 0);
  const Gap = useMemo(() => () => <View style={{ height: gap }} />, [gap]);

  // The list uses the place of a row that has left for one that arrives: its state must not stay behind.
  const renderRow = (row: ListRenderItemInfo<Item>) => (
    <Fragment key={props.keyExtractor?.(row.item, row.index) ?? row.index}>{renderItem?.(row)}</Fragment>
  );

  return (
    <FlashList
      ref={innerRef as Ref<FlashListRef<Item>>}
      renderItem={reusesRows ? renderItem : renderRow}
      contentContainerStyle={{ ...content, gap: 0, rowGap: 0 }}
      ListHeaderComponentStyle={{ marginBottom: gap }}
      ListFooterComponentStyle={{ marginTop: gap }}
      overrideProps={{ initialDrawBatchSize: initialNumToRender }}
      ItemSeparatorComponent={gap > 0 ? Gap : undefined}
      // Else a row that is added at the top stays hidden above the window.
      maintainVisibleContentPosition={topStays}
      // As on phones; a browser would draw twice as far ahead.
      drawDistance={reusesRows ? 250 : undefined}
      renderScrollComponent={UnhurriedScrollView}
      CellRendererComponent={Cell}
      {...props}
    />
  );
}

/** Rows are drawn well before they come into view, so frames and touches may go first. */
const UnhurriedScrollView = ({ onScroll, ...props }: ScrollViewProps) => (
  <Animated.ScrollView {...props} onScroll={event => startTransition(() => onScroll?.(event))} />
);

/** A row tells its size a little late. The list looks for its place then, and throws when others were deleted. */
function Cell({ index, onLayout, ...props }: ViewProps & { index: number }) {
  const list = useFlashListContext();
  return <View {...props} onLayout={event => list?.getRef()?.getLayout(index) && onLayout?.(event)} />;
}

const topStays = { disabled: true };

/** The recycling list places its items from the left in a browser, whatever the language. */
function SideBySide<Item>({ innerRef, content, renderItem, ...given }: LaidOut<Item>) {
  // This list refuses another handler or rule than those it began with.
  const onViewable = useRef(given.onViewableItemsChanged);
  onViewable.current = given.onViewableItemsChanged;
  const [viewability] = useState<Partial<FlatListProps<Item>>>({
    viewabilityConfig: given.viewabilityConfig ?? undefined,
    onViewableItemsChanged: report => onViewable.current?.(report as never),
  });
  const props = {
    ...(given as Omit<FlatListProps<Item>, 'renderItem'>),
    ...(given.onViewableItemsChanged && viewability),
    ref: innerRef as Ref<FlatList<Item>>,
    contentContainerStyle: content,
  };
  const draw = ({ item, index }: { item: Item; index: number }) =>
    renderItem?.({ item, index, target: 'Cell' }) ?? null;
  if (given.horizontal) return <HorizontalList {...props} renderItem={draw} />;

  // A last line that is not full keeps the width of its cells.
  const half = Number(content.columnGap ?? content.gap ?? 0) / 2;
  const cell = { width: `${100 / Number(given.numColumns)}%`, paddingHorizontal: half } as const;
  return (
    <FlatList
      {...props}
      columnWrapperStyle={{ marginHorizontal: -half }}
      renderItem={row => <View style={cell}>{draw(row)}</View>}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, marginTop: rV(8) },
  content: { paddingHorizontal: gutter, paddingTop: rV(12), gap: rV(15), paddingBottom: rV(100) },
  horizontalList: { flexGrow: 0, flexShrink: 0 },
  // Cards cast shadows.
  horizontalContent: { paddingHorizontal: gutter, paddingVertical: rV(8), gap: gutter },
  footer: { marginTop: 10 },
});
