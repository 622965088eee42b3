import dayjs from 'dayjs';
import { useMemo, useState } from 'react';
import type { ListState } from '@/core/lists';
import { useAppSelector } from '@/core/store/store';
import { useIsMarketSignedIn } from './account';
import { fetchListPropertiesAction, selectPropertiesList, selectPropertyFilterData } from './catalogue';
import type { MarketUnitSummary } from './units';
import { useStoreRead } from './useStoreRead';

type Ids = readonly (number | string)[];
type Pair = readonly (number | string | null | undefined)[];

export type UnitSearchFilter = Partial<
  Record<
    'cities' | 'neighbourhoods' | 'amenities' | 'propertyType' | 'furnishingType' | 'availability',
    Ids
  > &
    Record<'area' | 'budget', Pair> &
    Record<'numberOfBedrooms' | 'numberOfBathrooms' | 'page' | 'petFriendly', number> &
    Record<'query' | 'is_buy' | 'sort', string> & { dateListed: readonly number[] }
>;

const daysAgo: Record<number, number> = { 1: 0, 2: 7, 3: 30 };

/** The day from which "today", "last week" or "last month" is counted. */
export function getDateListed(code = 0) {
  const days = daysAgo[code];
  return days === undefined ? undefined : dayjs().subtract(days, 'day').locale('en').format('YYYY-MM-DD');
}

const indexed = (name: string, values: Pair = []) =>
  Object.fromEntries(values.map((value, index) => [`${name}[${index}]`, value]));

const narrowed = (pair: Pair = [], bounds: Pair) =>
  pair[0] === bounds[0] && pair[1] === bounds[1] ? [] : pair;

/** The query of a search. "budgeRange" is the platform's spelling. */
export function prepareFilterRequestBody(filter: UnitSearchFilter, areaBounds: Pair, budgetBounds: Pair) {
  const parameters = {
    date: getDateListed(filter.dateListed?.[0]),
    ...indexed('areaRange', narrowed(filter.area, areaBounds)),
    ...indexed('budgeRange', narrowed(filter.budget, budgetBounds)),
    noOfBedrooms: filter.numberOfBedrooms || undefined,
    noOfBathrooms: filter.numberOfBathrooms || undefined,
    query: filter.query || undefined,
    page: filter.page || undefined,
    is_buy: filter.is_buy ? Number(filter.is_buy === 'buy') : undefined,
    sort: filter.sort || undefined,
    ...indexed('location', filter.neighbourhoods),
    ...indexed('amenities', filter.amenities),
    ...indexed(
      'furnishingStatus',
      filter.furnishingType?.map(id => Number(id) - 1),
    ),
    ...indexed('propertyType', filter.propertyType),
    ...indexed('availability', filter.availability),
    ...indexed('cities', filter.cities),
    petFriendly: filter.petFriendly,
  };
  return Object.fromEntries(Object.entries(parameters).filter(([, value]) => value != null));
}

/** The units that a filter finds, page by page. Another filter begins at the first page again. */
export function useUnitSearch(filter: UnitSearchFilter): ListState<MarketUnitSummary> & { total?: number } {
  const { area, budget } = useAppSelector(selectPropertyFilterData);
  const query = prepareFilterRequestBody(filter, [area?.min, area?.max], [budget?.min, budget?.max]);
  const hash = JSON.stringify([query, useIsMarketSignedIn()]);

  const [asked, setAsked] = useState({ hash, query, page: 1 });
  if (asked.hash !== hash) setAsked({ hash, query, page: 1 });
  const read = useStoreRead(
    useMemo(() => fetchListPropertiesAction({ body: { ...asked.query, page: asked.page } }), [asked]),
  );

  const found = useAppSelector(selectPropertiesList);
  const isFirstPage = asked.page === 1;
  const { list, paginator } =
    read.hasEndedOnce && !(read.isError && isFirstPage) ? found : ({} as typeof found);
  const lastRead = Number(paginator?.current_page);
  const ask = (page: number) => setAsked({ hash, query, page });

  return {
    hash,
    data: list,
    total: read.isError && isFirstPage ? undefined : (paginator?.total ?? 0),
    isError: read.isError,
    isFetchingNextPage: read.isLoading,
    isFetchNextPageError: read.isError,
    fetchNextPage: read.refetch,
    restart: () => ask(1),
    loadMore() {
      if (!read.isLoading && !read.isError && lastRead < Number(paginator?.last_page)) ask(lastRead + 1);
    },
  };
}
