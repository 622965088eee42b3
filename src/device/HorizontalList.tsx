import type { Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { isRTL } from './direction';

export type HorizontalListProps<Item> = FlatListProps<Item> & { ref?: Ref<FlatList<Item>> };

/** From right to left all items are drawn at once: one that came later would shift the others under the finger. */
export const HorizontalList = <Item,>(props: HorizontalListProps<Item>) => (
  <FlatList
    {...props}
    {...(isRTL && { initialNumToRender: props.data?.length, removeClippedSubviews: false })}
    horizontal
  />
);
