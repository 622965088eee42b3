import { FlatList, type FlatListProps } from 'react-native';

type AppFlatListProps<Item> = Pick<
  FlatListProps<Item>,
  | 'data'
  | 'renderItem'
  | 'ListEmptyComponent'
  | 'ListHeaderComponent'
  | 'ListFooterComponent'
  | 'ItemSeparatorComponent'
  | 'onEndReached'
  | 'onEndReachedThreshold'
>;

/** A plain vertical list. Its items have no ids that all callers share, so they are known by their places. */
export const AppFlatList = <Item,>(props: AppFlatListProps<Item>) => (
  <FlatList
    {...props}
    keyExtractor={(_item, index) => String(index)}
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
  />
);
