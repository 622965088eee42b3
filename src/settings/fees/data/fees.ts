import { useIsMutating } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { mngmtHttp } from '@/core/http';
import { dropFromCache, putInCache, usePagedList } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { catchHandler } from '@/core/marketHttp';
import { GC_TIME_30_SECONDS } from '@/core/query';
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
const saving = { ...change, mutationKey: ['saveFee'] };

/** Whether this fee, or a new one, is being saved: also by a sheet that has been closed since. */
export const useIsSavingFee = (id?: number) =>
  useIsMutating({
    mutationKey: saving.mutationKey,
    predicate: ({ state }) => (state.variables as { id?: number }).id === id,
  }) > 0;

export const useLeasingSettingsListData = ({ search }: { search: string }) =>
  usePagedList({
    queryKey: [...lists, { search }],
    path,
    params: { is_paginate: 1, search: search || undefined, active: 1 },
    select: transformFeeDomainToDto,
    gcTime: GC_TIME_30_SECONDS,
  });

export const useAddFee = () =>
  useChange({
    ...saving,
    send: ({ body }: { body: FeeBody }) => mngmtHttp.post(path, body),
    success: i18n.t('feeAddedSuccessfully'),
    tell: orMaybeSaved(catchHandler),
  });

export const useUpdateFee = () =>
  useChange({
    ...saving,
    send: ({ id, body }: { id: number; body: FeeBody }) => mngmtHttp.put(pathTo(path, id), body),
    onSuccess: (_answer, { id, body }) => putInCache([lists], { id, ...body }),
    success: i18n.t('feeUpdatedSuccessfully'),
  });

export const useDeleteFee = () =>
  useChange({
    ...change,
    send: ({ feeID }: { feeID: number }) => mngmtHttp.delete(pathTo(path, feeID)),
    rowOf: ({ feeID }) => feeID,
    onSuccess: (_answer, { feeID }) => dropFromCache([lists], feeID),
    success: i18n.t('feeDeletedSuccessfully'),
  });
