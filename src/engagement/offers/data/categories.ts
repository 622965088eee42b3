import { useQuery } from '@tanstack/react-query';
import { getData, mngmtHttp } from '@/core/http';
import type { FromServer } from '@/core/records';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/core/store/store';

export type OfferCategoryRecord = FromServer<{
  id: number;
  name: string;
  name_en: string;
  name_ar: string;
  /** "1" while the category is active. */
  status: string;
  image: string;
  /** "2" for the categories of offers. */
  type: string;
}>;

export const offerCategoriesKey = ['OfferCategories'];

export const getAllCategories = (): AppThunk<Promise<OfferCategoryRecord[]>> => async dispatch => {
  const payload = await getData<OfferCategoryRecord[]>(mngmtHttp, 'categories', { type: 2 });
  dispatch({ type: 'GET_OFFERS_CATEGORIES', payload });
  return payload;
};

/** The active categories as the store holds them, which a failed reading leaves as they are. */
export function useOfferCategories({ readsAnew = false } = {}) {
  const dispatch = useAppDispatch();
  const data = useAppSelector(state => state.offersReducer.offersCategories) as OfferCategoryRecord[];
  const { isLoading, isError, refetch } = useQuery({
    queryKey: offerCategoriesKey,
    queryFn: () => dispatch(getAllCategories()),
    enabled: readsAnew || data.length === 0,
  });
  return { data, isLoading, isError, refetch };
}
