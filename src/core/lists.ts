import { useFocusEffect } from '@react-navigation/native';
import {
  hashKey,
  type InfiniteData,
  type QueryKey,
  useInfiniteQuery,
  useQueryClient,
} from '@tanstack/react-query';
import type { AxiosInstance } from 'axios';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { type ApiEnvelope, dataOf, mngmtHttp } from './http';
import { queryClient } from './query';

/** What lists and drop-downs show. The results of `usePagedList`, and of a `useQuery` for a list, are such. */
export type ListState<Row> = {
  data?: readonly Row[] | null;
  isLoading?: boolean;
  isFetching?: boolean;
  isError?: boolean;
  refetch?: () => Promise<unknown>;

  // Of a list with pages.
  hash?: string;
  hasNextPage?: boolean;
  isFetchingNextPage?: boolean;
  isFetchNextPageError?: boolean;
  fetchNextPage?: () => unknown;
  loadMore?: () => void;
  restart?: () => void;
};

/** What is asked for again after a failure. */
export const retryOf = (list: ListState<unknown>) =>
  list.isFetchNextPageError ? list.fetchNextPage : list.refetch;

type Paging = { last_page?: number | string | null; total?: number | string | null } | null;

type PageData<Item> = Item[] | { list?: Item[] | null; paginator?: Paging; pagination?: Paging };

type PageAnswer<Item> = { data: (ApiEnvelope<PageData<Item>> & { meta?: Paging }) | null };

/** The platform pages in three forms: a paginator or a pagination beside the list, or a meta beside the data. */
function pageOf<Item>(answer: PageAnswer<Item>) {
  const data = dataOf<PageData<Item>>(answer);
  const [items, paging] = Array.isArray(data)
    ? [data, answer.data?.meta]
    : [data.list, data.paginator ?? data.pagination];
  return {
    items: items?.filter(Boolean) ?? [],
    lastPage: Number(paging?.last_page) || 1,
    total: Number(paging?.total) || 0,
  };
}

/** A list that has left the screen keeps its first page: its return would ask for all the others again. */
function useShortMemory(hash: string) {
  const cache = useQueryClient();
  useEffect(() => {
    const shorten = () => {
      const query = cache.getQueryCache().get<InfiniteData<unknown>>(hash);
      if (!query || query.getObserversCount() > 0) return;
      cache.setQueryData<InfiniteData<unknown>>(
        query.queryKey,
        data => data && { pages: data.pages.slice(0, 1), pageParams: data.pageParams.slice(0, 1) },
        { updatedAt: query.state.isInvalidated ? 0 : query.state.dataUpdatedAt },
      );
    };
    // The list itself lets go of its pages a moment later.
    return () => queueMicrotask(shorten);
  }, [cache, hash]);
}

type PageSource<Item> =
  | {
      path: string;
      /** Sent beside `page`. Most lists page only when `is_paginate: 1` is among them. */
      params?: object;
      client?: AxiosInstance;
    }
  | { getPage: (page: number, signal: AbortSignal) => Promise<PageAnswer<Item>> };

type PagedListOptions<Item, Row> = PageSource<Item> & {
  /** Begins with the list's name; all that the answer depends on follows. */
  queryKey: QueryKey;
  /** Makes the platform's items into rows, or leaves some out. It is to be the same function at every draw. */
  select?: (items: Item[]) => Row[];
  /** Rows of the last search or tab stay until the new ones are there. */
  keepsRows?: boolean;
  enabled?: boolean;
  retry?: false;
  staleTime?: number;
  /** How long rows that no screen shows are kept. */
  gcTime?: number;
};

export type Identified = { id?: number | string | null };

type Page<Row> = { items: Row[]; total: number };

const countIn = (pages: Page<unknown>[]) => pages.flatMap(({ items }) => items).length;

/** Changes what the cache has under keys that begin so: rows, or a record of its own. */
export function changeCached<Row extends Identified>(
  queryKeys: QueryKey[],
  ofRows: (rows: Row[]) => Row[],
  ofRecord = (record: Row | null) => record,
) {
  for (const queryKey of queryKeys) {
    queryClient.setQueriesData<object | null>({ queryKey }, kept => {
      if (kept === undefined) return kept;
      if (Array.isArray(kept)) return ofRows(kept);
      if (!kept || !('pages' in kept)) return ofRecord(kept as Row | null);
      const before = kept.pages as Page<Row>[];
      const pages = before.map(page => ({ ...page, items: ofRows(page.items) }));
      const gone = countIn(before) - countIn(pages);
      return { ...kept, pages: pages.map(page => ({ ...page, total: page.total - gone })) };
    });
  }
}

/**
 * Puts what was saved into the record and into its row. Before they are read again, the next form would begin with the old
 * ones and undo the change. What is saved without an id is the only record there, or no row yet.
 */
export function putInCache<Saved extends object>(queryKeys: QueryKey[], saved: Saved & Identified) {
  const { id, ...fields } = saved;
  const put = (record: Identified) => (String(record.id) === String(id) ? { ...record, ...fields } : record);
  changeCached(
    queryKeys,
    rows => rows.map(put),
    record => (id === undefined ? { ...record, ...fields } : record && put(record)),
  );
}

/** Takes what was deleted out of the lists: until they are read again, its row would offer that once more. */
export const dropFromCache = (queryKeys: QueryKey[], id: number | string) =>
  changeCached(queryKeys, rows => rows.filter(row => String(row.id) !== String(id)));

/** An endless list. Its `data` are the rows of all pages so far; `EndlessList` and `AppDropDown` take it whole. */
export function usePagedList<Item extends Identified, Row = Item>({
  queryKey,
  select,
  keepsRows = false,
  ...options
}: PagedListOptions<Item, Row>) {
  const cache = useQueryClient();
  const hash = hashKey(queryKey);
  useShortMemory(hash);

  const getPage = (page: number, signal: AbortSignal) =>
    'getPage' in options
      ? options.getPage(page, signal)
      : (options.client ?? mngmtHttp).get<PageAnswer<Item>['data']>(options.path, {
          params: { ...options.params, page },
          signal,
        });

  const query = useInfiniteQuery({
    ...options,
    queryKey,
    initialPageParam: 1,
    queryFn: async ({ pageParam, signal }) => pageOf(await getPage(pageParam, signal)),
    getNextPageParam: ({ lastPage }, _pages, page) => (page < lastPage ? page + 1 : undefined),
    placeholderData: keepsRows ? previous => previous : undefined,
  });
  const { hasNextPage, isFetching, isError, isFetchNextPageError, fetchNextPage } = query;
  const pages = query.data?.pages;

  const data = useMemo(() => {
    if (!pages) return undefined;
    // An item that moved to a later page while the user scrolled comes twice.
    const items = [
      ...new Map(pages.flatMap(page => page.items).map(item => [item.id ?? item, item])).values(),
    ];
    return select ? select(items) : (items as unknown as Row[]);
  }, [pages, select]);

  // A list tells only once that its end is near: not again after a refetch, nor after a page that added no row.
  const endsAt = useRef<{ hash: string; length: number }>(undefined);
  const length = data?.length ?? 0;
  // Where the rows could not be read again, the next page alone would make them pass for new.
  const mayGoOn = hasNextPage && !isFetching && !isError;
  useEffect(() => {
    if (endsAt.current?.hash !== hash || endsAt.current.length !== length) endsAt.current = undefined;
    const isWanted = endsAt.current !== undefined || length === 0;
    if (isWanted && mayGoOn && pages?.at(-1)?.items.length) void fetchNextPage({ cancelRefetch: false });
  }, [hash, length, mayGoOn, pages, fetchNextPage]);

  return {
    ...query,
    data,
    hash,
    /** Unknown until the first page is there. */
    total: pages?.[0]?.total,
    /** For the end of the list. After a page has failed, only the user asks again. */
    loadMore: () => {
      if (!hasNextPage || isFetchNextPageError) return;
      endsAt.current = { hash, length };
      if (mayGoOn) void fetchNextPage({ cancelRefetch: false });
    },
    /** Forgets the rows and begins again at the first page. */
    restart: () => void cache.resetQueries({ queryKey, exact: true }),
  };
}

/**
 * Asks whenever the screen comes to the front, and when it is enabled there. A request that is under way is not
 * begun again. A new function alone asks for nothing: one written in place would otherwise ask without end.
 */
export function useRefetchOnFocus(refetch?: (options: { cancelRefetch: false }) => unknown, enabled = true) {
  const latest = useRef(refetch);
  latest.current = refetch;
  useFocusEffect(
    useCallback(() => {
      if (enabled) latest.current?.({ cancelRefetch: false });
    }, [enabled]),
  );
}
