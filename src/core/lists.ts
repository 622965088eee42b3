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
import { mngmtHttp } from './http';

type Paging = { current_page: number | string; last_page: number | string; total?: number };

type Page<Row> = { rows: Row[]; paging?: Paging };

type Body<Row> = {
  data?: Row[] | { list?: Row[]; paginator?: Paging; pagination?: Paging };
  meta?: Paging;
};

/** The platform pages in three forms: a paginator or a pagination beside the list, or a meta beside the data. */
export function pageOf<Row>({ data, meta }: Body<Row>): Page<Row> {
  if (Array.isArray(data)) return { rows: data, paging: meta };
  return { rows: data?.list ?? [], paging: data?.paginator ?? data?.pagination };
}

export function nextPageOf({ paging }: Page<unknown>) {
  const current = Number(paging?.current_page);
  return current < Number(paging?.last_page) ? current + 1 : undefined;
}

/** A list that has left the screen keeps its first page: its return would ask for all the others again. */
function useShortMemory(queryKey: QueryKey) {
  const cache = useQueryClient();
  const hash = hashKey(queryKey);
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

type PagedList = {
  /** Begins with the list's name; all that the answer depends on follows. */
  queryKey: QueryKey;
  path: string;
  params?: object;
  client?: AxiosInstance;
  enabled?: boolean;
  staleTime?: number;
  /** How long rows that no screen shows are kept. */
  gcTime?: number;
  /** Rows of the last search or tab stay until the new ones are there. */
  keepsRows?: boolean;
};

/** An endless list: its rows so far, and what a list component needs to go on. */
export function usePagedList<Row extends { id: number | string }>({
  queryKey,
  path,
  params,
  client = mngmtHttp,
  keepsRows = false,
  ...options
}: PagedList) {
  const cache = useQueryClient();
  useShortMemory(queryKey);
  const query = useInfiniteQuery({
    queryKey,
    initialPageParam: 1,
    queryFn: async ({ pageParam: page, signal }) =>
      pageOf<Row>((await client.get(path, { params: { ...params, page, is_paginate: 1 }, signal })).data),
    getNextPageParam: nextPageOf,
    placeholderData: keepsRows ? previous => previous : undefined,
    ...options,
  });

  // A row that moved to a later page while the user scrolled comes twice.
  const rows = useMemo(
    () => [...new Map(query.data?.pages.flatMap(page => page.rows).map(row => [row.id, row])).values()],
    [query.data],
  );

  const { hasNextPage, isFetching, fetchNextPage } = query;
  return {
    ...query,
    rows,
    total: query.data?.pages[0]?.paging?.total ?? 0,
    loadMore: () => void (hasNextPage && !isFetching && fetchNextPage()),
    /** Forgets the rows and begins again at the first page. */
    restart: () => void cache.resetQueries({ queryKey, exact: true }),
  };
}

/** Asks again whenever the screen comes back to the front; its first showing has asked by itself. */
export function useRefetchOnFocus(refetch: () => unknown) {
  const isFirst = useRef(true);
  const latest = useRef(refetch);
  latest.current = refetch;
  useFocusEffect(
    useCallback(() => {
      if (!isFirst.current) latest.current();
      isFirst.current = false;
    }, []),
  );
}
