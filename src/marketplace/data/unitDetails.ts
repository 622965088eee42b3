import { useMemo } from 'react';
import { useRefetchOnFocus } from '@/core/lists';
import { store, useAppSelector } from '@/core/store/store';
import { fetchPropertyDetailsAction, selectPropertyDetails } from './catalogue';
import type { MarketUnitDetails } from './units';
import { useStoreRead } from './useStoreRead';

/** The unit of a page. The store holds one for all pages, so a page whose unit was displaced reads it again. */
export function useMarketUnit(id?: number) {
  const read = useStoreRead(useMemo(() => fetchPropertyDetailsAction({ id }), [id]));
  const isOwn = (unit: Partial<MarketUnitDetails>): unit is MarketUnitDetails =>
    unit.id !== undefined && String(unit.id) === String(id);

  useRefetchOnFocus(() => {
    if (!read.isLoading && !isOwn(selectPropertyDetails(store.getState()))) read.refetch();
  });

  const held = useAppSelector(selectPropertyDetails);
  return {
    data: !read.isLoading && !read.isError && isOwn(held) ? held : undefined,
    isLoading: read.isLoading,
    /** It has been taken off the marketplace. */
    isGone: read.status === 404,
    refetch: read.refetch,
  };
}
