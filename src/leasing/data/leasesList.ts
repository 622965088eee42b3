import type { TFunction } from 'i18next';
import { ApiLinks } from '@/core/apiLinks';
import { formatDate } from '@/core/dates';
import { mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { joinNames } from '@/core/named';
import type { FromServer } from '@/core/records';
import {
  LeaseArchiveSharedSortOptions,
  LeaseSharedSortOptions,
  LeasesArchiveDefaultSortObj,
  LeasesArchiveFilter,
  LeasesDefaultSortObj,
  LeasesFilter,
  type SortOption,
} from '@/data/catalogs';
import { LeasesQueryKeys } from '@/properties/data/leaseKeys';
import type { Named } from '@/properties/data/propertiesList';
import { filled } from './rows';

export const LeaseTypes = { ALL_LEASES: 'all_leases', ARCHIVE: 'archive' } as const;

export type LeaseType = (typeof LeaseTypes)[keyof typeof LeaseTypes];

export const leaseTabs = {
  [LeaseTypes.ALL_LEASES]: {
    title: 'leasing.allLeases',
    sorts: LeaseSharedSortOptions,
    defaultSort: LeasesDefaultSortObj,
    filters: LeasesFilter,
  },
  [LeaseTypes.ARCHIVE]: {
    title: 'leasing.archive',
    sorts: LeaseArchiveSharedSortOptions,
    defaultSort: LeasesArchiveDefaultSortObj,
    filters: LeasesArchiveFilter,
  },
} as const;

export type LeaseListRecord = FromServer<{
  id: number;
  contract_number: string;
  status: Named;
  community: { name: string };
  units: { name: string }[];
  tenant: { name: string };
  days_remaining: number;
  updated_at: string;
}>;

/** What the user has chosen for a tab: a sort, status ids, and the ids of spans of remaining days. */
export type LeaseTabFilter = Partial<Pick<SortOption, 'sortBy' | 'sortDirection'>> & {
  types?: number[];
  days?: number[];
};

export function LeaseFilterAndSortDTO(filter: LeaseTabFilter | undefined, type: LeaseType) {
  const { defaultSort, filters } = leaseTabs[type];
  const statuses = filters.flatMap(({ data }) => data).filter(({ filterType }) => filterType === 'status');
  // Asked without a status, the platform would put the current leases into the archive.
  const chosen = type === LeaseTypes.ARCHIVE && !filter?.types?.length ? undefined : filter?.types;
  return {
    sortBy: filter?.sortBy || defaultSort.sortBy,
    sortDirection: filter?.sortDirection || defaultSort.sortDirection,
    status: chosen ?? statuses.map(({ id }) => id),
    days: filter?.days,
  };
}

export type LeaseListOptions = ReturnType<typeof LeaseFilterAndSortDTO> & {
  type: LeaseType;
  search?: string;
  userID?: number | null;
};

const getLeasesList = (page: number, options: LeaseListOptions, signal: AbortSignal) =>
  mngmtHttp.get(ApiLinks.leases.leases_list, {
    params: {
      is_paginate: 1,
      user_id: options.userID,
      page,
      query: options.search,
      sortBy: options.sortBy,
      sortDirection: options.sortDirection,
      status: options.status,
      days_remaining: options.days,
    },
    signal,
  });

export function useLeasesList(options: LeaseListOptions) {
  const { type, search, userID, ...order } = options;
  return usePagedList<LeaseListRecord>({
    queryKey: [LeasesQueryKeys.LEASES_LIST, type, search, userID, order],
    getPage: (page, signal) => getLeasesList(page, options, signal),
  });
}

const cut = (text: string | null | undefined, length: number) =>
  text && text.length > length ? `${text.slice(0, length).trimEnd()}…` : text;

/** The last row follows the tab, not the lease. */
export function formatLeaseData(lease: LeaseListRecord, type: LeaseType, t: TFunction) {
  const units = joinNames(lease.units?.map(unit => unit.name) ?? []);
  return filled([
    { title: t('leasing.communityName'), subtitle: cut(lease.community?.name, 20) ?? t('na') },
    { title: t('leasing.unitName'), subtitle: cut(units, 15) || t('na') },
    { title: t('leasing.tenantName'), subtitle: lease.tenant?.name ?? t('na') },
    type === LeaseTypes.ALL_LEASES
      ? { title: t('leasing.remainingDays'), subtitle: lease.days_remaining ?? t('na') }
      : {
          title: t('leasing.lastModified'),
          subtitle: formatDate(lease.updated_at, 'DD/MM/YYYY, h:mm\u00A0A') || t('na'),
        },
  ]);
}
