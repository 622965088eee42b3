/*
 * Puts EndlessList through its states by handing it made-up list objects, so no request is needed
 * to see loading, empty, failed and paging.
 */
import { View } from 'react-native';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { AppText } from '@/components/text/AppText';
import type { ListState } from '@/core/lists';
import { IS_RTL } from '@/core/theme/scale';
import { EndlessList } from './EndlessList';

const data = [1, 2].map(id => ({ id, name: IS_RTL ? `الوحدة ${id}` : `Unit ${id}` }));

/**
 * Each caller passes just the fields its state is about.
 */
const shown = (list: ListState<(typeof data)[number]>, height = 420) => (
  <View style={{ height }}>
    <EndlessList
      list={list}
      empty={{ type: 'community' }}
      renderItem={({ item }) => (
        <CardWithShadow>
          <AppText variation="mediumButton_black">{item.name}</AppText>
        </CardWithShadow>
      )}
    />
  </View>
);

/**
 * The last entry differs from 'old rows' by isFetchNextPageError alone, which tells a failed next
 * page from a failed reading of the whole list.
 */
export default {
  loading: shown({ isLoading: true }, 200),
  empty: shown({ data: [] }),
  failed: shown({ isError: true }),
  'old rows': shown({ data, isError: true }, 240),
  'next page on its way': shown({ data, isFetchingNextPage: true }, 240),
  'next page failed': shown({ data, isError: true, isFetchNextPageError: true }, 240),
};
