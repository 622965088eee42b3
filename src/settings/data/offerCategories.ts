import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { tellAsError } from '@/core/errors';
import { useFlip } from '@/core/flip';
import { getData, mngmtHttp } from '@/core/http';
import { dropFromCache, putInCache } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { renderNameRTL } from '@/core/named';
import { isSet } from '@/data/contacts';
import { type OfferCategoryRecord, offerCategoriesKey } from '@/engagement/offers/data/categories';
import { i18n } from '@/localization/i18n';

const queryKey = ['OFFER_SETTINGS_CATEGORY'];
const refreshes = [queryKey, offerCategoriesKey];

/** The inactive ones too. */
const getCategories = () =>
  getData<OfferCategoryRecord[]>(mngmtHttp, 'categories', { type: 2, status: 'all' });

export const useAllOfferCategoriesData = () =>
  useQuery({
    queryKey,
    queryFn: getCategories,
  });

export const useToggleOfferCategory = () =>
  useFlip({
    isOn: async ({ id }: { id: number }) =>
      isSet((await getCategories()).find(category => category.id === id)?.status),
    send: ({ id }) =>
      // A GET that changes something: no cache on the way may answer it.
      mngmtHttp.get(pathTo('/categories/change-status', id), {
        headers: { 'Cache-Control': 'no-cache, no-store' },
      }),
    refreshes,
    onSuccess: (_answer, { id, to }) => putInCache([queryKey], { id, status: Number(to) }),
    coversScreen: true,
  });

const change = { refreshes, success: i18n.t('common.success'), coversScreen: true };

export type CategoryNames = { name_en: string; name_ar: string };

/** Renames the category with this id; without one, adds a category. */
export const useSaveOfferCategory = () =>
  useChange({
    ...change,
    send: ({ id, names }: { id?: number; names: CategoryNames }) => {
      const body = { ...names, type: '2' };
      return id ? mngmtHttp.put(pathTo('/categories', id), body) : mngmtHttp.post('/categories', body);
    },
    onSuccess: (_answer, { id, names }) =>
      putInCache([queryKey], { id, name: renderNameRTL(names), ...names }),
    tell: orMaybeSaved(tellAsError),
  });

export const useDeleteOfferCategory = () =>
  useChange({
    ...change,
    send: ({ id }: { id: number }) => mngmtHttp.delete(pathTo('/categories', id)),
    onSuccess: (_answer, { id }) => dropFromCache([queryKey], id),
    tell: tellAsError,
  });
