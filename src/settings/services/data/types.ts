import { useQuery } from '@tanstack/react-query';
import type { TFunction } from 'i18next';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { useFlip } from '@/core/flip';
import { getData, mngmtHttp } from '@/core/http';
import { dropFromCache, putInCache, usePagedList } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { renderNameRTL } from '@/core/named';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import { isSet } from '@/data/contacts';
import { i18n } from '@/localization/i18n';
import type { ServiceTypeRecord } from '@/requests/data/categories';
import type { TypeBody } from './typeForm';

export type AssignedProfessionalRecord = FromServer<{ id: number; name: string }>;

const path = 'rf/requests/types';
const lists = ['fetchSubcategoryTypesList'];
const details = ['ServiceTypeDetails'];

function put(saved: ServiceTypeRecord) {
  putInCache([lists, details], saved);
}

export function getServiceFees(type: ServiceTypeRecord | undefined, t: TFunction) {
  const amount = (name: 'price' | 'fee_from' | 'fee_to') => type?.[name] ?? t('na');
  switch (type?.fee_type) {
    case 'free':
      return t('packages.free');
    case 'fixed':
      return `${amount('price')} ${t('sar')}`;
    case 'range':
      return `${amount('fee_from')} ${t('to')} ${amount('fee_to')} ${t('sar')}`;
    default:
      return undefined;
  }
}

const getType = (typeID: number) => getData<ServiceTypeRecord>(mngmtHttp, pathTo(path, typeID));

export const useServiceTypeDetails = (typeID: number) =>
  useQuery({
    queryKey: [...details, typeID],
    queryFn: () => getType(typeID),
    gcTime: GC_TIME_30_SECONDS,
  });

export const useServiceAssignedProfessionals = (typeID: number) =>
  usePagedList<AssignedProfessionalRecord>({
    queryKey: ['ServiceAssignedProfessionals', typeID],
    path: pathTo(path, 'professionals', typeID),
    gcTime: GC_TIME_30_SECONDS,
  });

export const useAddNewType = () =>
  useChange({
    send: ({ body }: { body: TypeBody }) => mngmtHttp.post(`${path}/`, body),
    refreshes: [lists],
    success: i18n.t('serviceCatalogue.typeSaved'),
    tell: orMaybeSaved(),
  });

export const useUpdateType = () =>
  useChange({
    send: ({ id, body }: { id: number; body: TypeBody }) => mngmtHttp.put(pathTo(path, id), body),
    refreshes: [lists, details],
    onSuccess: (_answer, { id, body }) => put({ id, name: renderNameRTL(body), ...body }),
    success: i18n.t('serviceCatalogue.typeSaved'),
  });

export const useToggleType = () =>
  useFlip({
    isOn: async ({ typeID }: { typeID: number }) => isSet((await getType(typeID)).status),
    send: ({ typeID }) => mngmtHttp.post(pathTo(path, 'change-status', typeID)),
    refreshes: [lists, details],
    onSuccess: (_answer, { typeID: id, to }) => put({ id, status: Number(to) }),
  });

export const useDeleteSubcategoryType = () =>
  useChange({
    send: ({ typeID }: { typeID: number }) => mngmtHttp.delete(pathTo(`/${path}`, typeID)),
    refreshes: [lists],
    onSuccess: (_answer, { typeID }) => dropFromCache([lists], typeID),
    contested: [details],
  });
