import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { useFlip } from '@/core/flip';
import { getData, mngmtHttp } from '@/core/http';
import { dropFromCache, putInCache } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import { isSet } from '@/data/contacts';
import { i18n } from '@/localization/i18n';
import type { ServiceSubcategoryRecord } from '@/requests/data/categories';
import { type SubcategoryBody, subcategoryOf } from './subcategoryForm';

export type AvailableForPropertyRecord = FromServer<{
  id: number;
  name: string;
  location: string;
  total_income: number | string;
  requests_count: number | string;
}>;

const path = 'rf/requests/sub-categories';
const lists = ['ServiceSubcategoriesList'];
const details = ['ServiceSubcategoryDetails'];

function put(saved: ServiceSubcategoryRecord) {
  putInCache([lists, details], saved);
}

export const useServiceSubcategoriesData = (category_id: number) =>
  useQuery({
    queryKey: [...lists, category_id],
    queryFn: () => getData<ServiceSubcategoryRecord[]>(mngmtHttp, path, { category_id }),
    gcTime: GC_TIME_30_SECONDS,
  });

export const useAddSubcategory = () =>
  useChange({
    send: ({ body }: { body: SubcategoryBody }) => mngmtHttp.post(path, body),
    refreshes: [lists],
    success: i18n.t('serviceCatalogue.subcategoryCreated'),
    tell: orMaybeSaved(),
  });

export const useUpdateSubcategory = () =>
  useChange({
    send: ({ id, body }: { id: number; body: SubcategoryBody }) => mngmtHttp.put(pathTo(path, id), body),
    refreshes: [lists, details],
    onSuccess: (_answer, { id, body }) => put({ id, ...subcategoryOf(body) }),
    success: i18n.t('serviceCatalogue.subcategoryEdited'),
  });

type Named = { subcategoryID: number };

export const useToggleSubcategory = () =>
  useFlip({
    isOn: async ({ subcategoryID }: Named) =>
      isSet((await getData<ServiceSubcategoryRecord>(mngmtHttp, pathTo(path, subcategoryID))).status),
    send: ({ subcategoryID }) => mngmtHttp.post(pathTo(path, 'change-status', subcategoryID)),
    refreshes: [lists, details],
    onSuccess: (_answer, { subcategoryID: id, to }) => put({ id, status: Number(to) }),
  });

export const useDeleteSubcategory = () =>
  useChange({
    send: ({ subcategoryID }: Named) => mngmtHttp.delete(pathTo(`/${path}`, subcategoryID)),
    refreshes: [lists],
    onSuccess: (_answer, { subcategoryID }) => dropFromCache([lists], subcategoryID),
    contested: [details],
  });

const placesServed = (name: string, places: string, subcategory_id: number) => ({
  queryKey: [name, subcategory_id],
  queryFn: () =>
    getData<AvailableForPropertyRecord[]>(mngmtHttp, places, { is_paginate: 0, is_true: 1, subcategory_id }),
  gcTime: GC_TIME_30_SECONDS,
});

export const useServiceAvailableForCommunitiesData = (subcategory_id: number) =>
  useQuery(placesServed('ServiceAvailableForCommunitiesList', 'rf/communities', subcategory_id));

export const useServiceAvailableForBuildingsData = (subcategory_id: number) =>
  useQuery(placesServed('ServiceAvailableForBuildingsList', 'rf/buildings', subcategory_id));
