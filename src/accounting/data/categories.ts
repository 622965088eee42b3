/*
 * Loads transaction categories by direction and finds the subcategories of a chosen one.
 */
import { useQuery } from '@tanstack/react-query';
import { getData, mngmtHttp } from '@/core/http';
import { DEFAULT_STALE_TIME_5_MINUTES } from '@/core/query';
import type { FromServer } from '@/core/records';

export type TransactionCategoryRecord = FromServer<{
  id: number;
  name: string;
  name_en: string;
  name_ar: string;
  subcategories: { id: number; name: string }[];
}>;

const getCategories = (type: 'in' | 'out') =>
  getData<TransactionCategoryRecord[]>(mngmtHttp, '/transactions/categories', { type });

/**
 * Stored under its own key, apart from the 'in' list of `useTransCategories`, so refreshing one
 * doesn't refresh the other.
 */
export const useMoneyInCategoriesData = () =>
  useQuery({ queryKey: ['allCategoriesAndSubcategories'], queryFn: () => getCategories('in') });

export const useTransCategories = (type: 'in' | 'out') =>
  useQuery({
    queryKey: ['TransCategories', type],
    queryFn: () => getCategories(type),
    staleTime: DEFAULT_STALE_TIME_5_MINUTES,
  });

/**
 * Both sides become numbers, so a form's '3' finds id 3. An undefined choice becomes NaN, which
 * equals nothing, and gives an empty list.
 */
export const subcategoriesOf = (categories: TransactionCategoryRecord[] | undefined, chosen: unknown) =>
  categories?.find(({ id }) => Number(id) === Number(chosen))?.subcategories ?? [];
