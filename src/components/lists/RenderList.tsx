import {
  FlashList,
  type FlashListProps,
  type FlashListRef,
  type ListRenderItemInfo,
} from '@shopify/flash-list';
import { Fragment, type Ref, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { gutter, rV } from '@/core/theme/scale';
import { Loader } from './Loader';
import { NoDataContent } from './NoDataContent';

export type RenderListProps<Item> = Omit<FlashListProps<Item>, 'horizontal'> & {
  innerRef?: Ref<FlashListRef<Item>>;
  /** Shows a spinner under the last row: the next page is on its way. */
  loading?: boolean;
  /** Replaces the space below the last row. */
  customBottomPadding?: number;
  /** Added to the default content style. */
  customContentContainerStyle?: StyleProp<ViewStyle>;
  /** How many rows are drawn before the first picture is shown. */
  initialNumToRender?: number;
};

/** The scrolling list. Only the rows near the window are mounted. */
export function RenderList<Item>({
  innerRef,
  loading = false,
  customBottomPadding,
  customContentContainerStyle,
  initialNumToRender = 4,
  contentContainerStyle,
  renderItem,
  ...props
}: RenderListProps<Item>) {
  const { keyExtractor } = props;
  const defaults = [
    styles.content,
    customBottomPadding ? { paddingBottom: customBottomPadding } : null,
    customContentContainerStyle,
  ];
  const content = StyleSheet.flatten<ViewStyle>([contentContainerStyle ?? defaults]);
  // Rows are placed one by one, so that the gap of the content style doesn't reach them.
  const gap = Number(content.rowGap ?? content.gap ?? 0);
  const Gap = useMemo(() => () => <View style={{ height: gap }} />, [gap]);

  // The list uses the place of a row that has left for one that arrives: its state must not stay behind.
  const renderRow = (row: ListRenderItemInfo<Item>) => (
    <Fragment key={keyExtractor?.(row.item, row.index) ?? row.index}>{renderItem?.(row)}</Fragment>
  );

  return (
    <FlashList
      ref={innerRef}
      renderItem={renderRow}
      style={styles.list}
      contentContainerStyle={content}
      showsVerticalScrollIndicator={false}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      overrideProps={{ initialDrawBatchSize: initialNumToRender }}
      ItemSeparatorComponent={gap > 0 ? Gap : undefined}
      ListFooterComponent={<Loader isLoading={loading} style={styles.footer} />}
      ListEmptyComponent={<NoDataContent />}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, marginTop: rV(8) },
  content: { paddingHorizontal: gutter, paddingTop: rV(12), rowGap: rV(15), paddingBottom: rV(100) },
  footer: { marginTop: 10 },
});
