import { useQuery } from '@tanstack/react-query';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { refusesField } from '@/core/errors';
import { getData, mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import { i18n } from '@/localization/i18n';
import type { PropertyPickerRecord } from '@/properties/data/propertyPicker';
import { contactKeys } from './kinds';

export type PropertyType = 'community' | 'building';

/** Where a person works or a service is offered, as it is sent. */
export type AvailableForScope = (
  | 'all'
  | 'all_community'
  | 'all_building'
  | { id: number; type: PropertyType }
)[];

export type PropertySelection = {
  selectedCommunitiesIDS: number[];
  selectedBuildingsIDS: number[];
  isAllCommunitesSelected: boolean;
  isAllBuildingsSelected: boolean;
};

export type PreviousPropertySelection = FromServer<{
  hasAllcommunity: boolean;
  hasAllbuildings: boolean;
  propertiesAllData: AvailableForScope;
}>;

export function availableForOf(selection: PropertySelection): AvailableForScope {
  const items = (type: PropertyType, ids: number[]) => ids.map(id => ({ id, type }));
  const communities = items('community', selection.selectedCommunitiesIDS);
  const buildings = items('building', selection.selectedBuildingsIDS);
  if (selection.isAllCommunitesSelected) {
    return selection.isAllBuildingsSelected ? ['all'] : ['all_community', ...buildings];
  }
  return selection.isAllBuildingsSelected ? ['all_building', ...communities] : [...communities, ...buildings];
}

export function selectionOf(previous?: PreviousPropertySelection | null): PropertySelection {
  const idsOf = (type: PropertyType) =>
    (previous?.propertiesAllData ?? []).flatMap(entry =>
      typeof entry === 'object' && entry?.type === type ? Number(entry.id) : [],
    );
  return {
    selectedCommunitiesIDS: idsOf('community'),
    selectedBuildingsIDS: idsOf('building'),
    isAllCommunitesSelected: Boolean(previous?.hasAllcommunity),
    isAllBuildingsSelected: Boolean(previous?.hasAllbuildings),
  };
}

type PropertyPage = FromServer<{ list: PropertyPickerRecord[]; paginator: { last_page: number | string } }>;

export const assignedAmong = (rows: PropertyPickerRecord[] = []) => [
  ...new Set(rows.filter(row => Number(row?.is_selected_property)).map(({ id }) => Number(id))),
];

// A phone opens five connections to one server; the list on the screen needs one of them.
const pagesAtOnce = 4;

async function flaggedIn(path: string, contact_id: number | undefined, signal: AbortSignal) {
  const read = (page: number) =>
    getData<PropertyPage>(mngmtHttp, path, { is_paginate: 1, page, contact_id }, { signal });
  const first = await read(1);
  const lastPage = Number(first.paginator?.last_page) || 1;
  const pages = [first];
  while (pages.length < lastPage) {
    const length = Math.min(pagesAtOnce, lastPage - pages.length);
    pages.push(...(await Promise.all(Array.from({ length }, (_, step) => read(pages.length + step + 1)))));
  }
  return assignedAmong(pages.flatMap(({ list }) => list ?? []));
}

/** All that a person is assigned to. Saving replaces it, so a row on a page that was never shown must be known too. */
export const useAssignedPropertyIds = (contact_id?: number) =>
  useQuery({
    queryKey: ['AssignedPropertyIds', contact_id],
    async queryFn({ signal }) {
      const [selectedCommunitiesIDS, selectedBuildingsIDS] = await Promise.all([
        flaggedIn('/rf/communities', contact_id, signal),
        flaggedIn('/rf/buildings', contact_id, signal),
      ]);
      return { selectedCommunitiesIDS, selectedBuildingsIDS };
    },
    enabled: contact_id !== undefined,
    gcTime: 0,
  });

type Attachment = { ID: number; type: 'professionals' | 'admins'; data: AvailableForScope };

export const useAttachPropertiesToContact = () =>
  useChange({
    send: ({ ID, type, data }: Attachment) =>
      mngmtHttp.post(pathTo('/rf', type, 'attach', 'property', ID), { available_for: data }),
    refreshes: [[contactKeys.professionals.details], [contactKeys.admins.details]],
    success: i18n.t('common.success'),
    tell: failure =>
      refusesField(failure, 'available_for')
        ? AlertHelper.showError('', i18n.t('assignToPropertiesErrMsg'))
        : AlertHelper.showError(i18n.t('common.error')),
  });

type Assigned = { professionalID: number; type: PropertyType; search: string };

/** Of a professional or a manager. */
export const useAssignedPropertiesList = ({ professionalID, type, search }: Assigned) =>
  usePagedList<PropertyPickerRecord>({
    queryKey: ['AssignedPropertiesList', professionalID, type, search],
    path: pathTo('/rf/attach', type, professionalID),
    params: { is_paginate: 1, query: search },
    gcTime: GC_TIME_30_SECONDS,
  });
