import { ApiLinks } from '@/core/apiLinks';
import { useFlip } from '@/core/flip';
import { mngmtHttp } from '@/core/http';
import { changeCached, putInCache, usePagedList } from '@/core/lists';
import type { FromServer } from '@/core/records';
import { markFavourite } from '@/core/store/marketCatalogue';
import { store } from '@/core/store/store';
import { marketQueryKeys } from './keys';
import type { MarketUnitSummary } from './units';

export type MarketFavouriteRow = FromServer<{
  id: number;
  property_id: number;
  /** "1" while the unit is marked. */
  fav: string;
  property: MarketUnitSummary;
}>;

const { FAVOURITES, PROPERTIES_LIST } = marketQueryKeys;
const lists = [[FAVOURITES], [PROPERTIES_LIST]];

export const favouritesAPI = {
  getFavourites: (params: object) =>
    mngmtHttp.get(ApiLinks.market.favourites, { params: { ...params, is_paginate: 1 } }),
  /** In spite of its name, `currentState` is the state that is wanted. */
  toggleFavourite: (rf_unit_id: number, currentState: boolean) =>
    mngmtHttp.post(ApiLinks.market.favourites, { rf_unit_id, currentState }),
};

export const useFavouritesList = (params: { isAuthenticated: boolean }) =>
  usePagedList<MarketFavouriteRow>({
    queryKey: [FAVOURITES, params],
    getPage: page => favouritesAPI.getFavourites({ ...params, page }),
    enabled: params.isAuthenticated,
  });

export const useToggleFavourite = () =>
  useFlip({
    send: ({ property_id, to }: { property_id: number; to: boolean }) =>
      favouritesAPI.toggleFavourite(property_id, to),
    refreshes: lists,
    contested: lists,
    onSuccess: (_answer, { property_id: id, to }) => {
      store.dispatch(markFavourite({ id, is_fav: to }));
      putInCache([[PROPERTIES_LIST]], { id, is_fav: to });
      const mark = (row: MarketFavouriteRow) =>
        row.property_id === id ? { ...row, fav: to ? '1' : '0' } : row;
      changeCached<MarketFavouriteRow>([[FAVOURITES]], rows => rows.map(mark));
    },
  });
