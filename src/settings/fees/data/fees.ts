import type { InfiniteData } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { catchHandler } from '@/core/marketHttp';
import { GC_TIME_30_SECONDS, queryClient } from '@/core/query';
import type { FromServer } from '@/core/records';
import { i18n } from '@/localization/i18n';

export type FeeBody = { name_en: string; name_ar: string };

/** A kind of fee that a lease may carry beside its rent. */
export type FeeCategoryRecord = FromServer<{ id: number } & FeeBody>;

const transformFeeDomainToDto = (records: FeeCategoryRecord[]) =>
  records.map(({ id, name_en, name_ar }) => ({ id, nameEn: name_en ?? '', nameAr: name_ar ?? '' }));

export type FeeCategoryItem = ReturnType<typeof transformFeeDomainToDto>[number];

const path = '/rf/additional-fees';
const lists = ['leasingList'];
const change = { refreshes: [lists], tell: catchHandler };

export const useLeasingSettingsListData = ({ search }: { search: string }) =>
  usePagedList({
    queryKey: [...lists, { search }],
    path,
    params: { is_paginate: 1, search: search || undefined, active: 1 },
    select: transformFeeDomainToDto,
    gcTime: GC_TIME_30_SECONDS,
  });

/** In the rows, before they are read again: the next edit would begin with the former names, and undo this one. */
const rename = (id: number, names: FeeBody) =>
  queryClient.setQueriesData<InfiniteData<{ items: FeeCategoryRecord[] }>>(
    { queryKey: lists },
    list =>
      list && {
        ...list,
        pages: list.pages.map(page => ({
          ...page,
          items: page.items.map(item => (item.id === id ? { ...item, ...names } : item)),
        })),
      },
  );

export const useAddFee = () =>
  useChange({
    ...change,
    send: ({ body }: { body: FeeBody }) => mngmtHttp.post(path, body),
    success: i18n.t('feeAddedSuccessfully'),
    tell: orMaybeSaved(catchHandler),
  });

export const useUpdateFee = () =>
  useChange({
    ...change,
    send: ({ id, body }: { id: number; body: FeeBody }) => mngmtHttp.put(pathTo(path, id), body),
    onSuccess: (_answer, { id, body }) => rename(id, body),
    success: i18n.t('feeUpdatedSuccessfully'),
  });

export const useDeleteFee = () =>
  useChange({
    ...change,
    send: ({ feeID }: { feeID: number }) => mngmtHttp.delete(pathTo(path, feeID)),
    success: i18n.t('feeDeletedSuccessfully'),
  });
