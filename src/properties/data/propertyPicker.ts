import { usePagedList, useRefetchOnFocus } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import { i18n } from '@/localization/i18n';
import type { PropertyListItem } from './propertiesList';

/** A community or building among those to choose from. */
export type PropertyPickerRecord = PropertyListItem &
  FromServer<{
    location: string;
    /** Belongs to the contact that the list was asked for. */
    is_selected_property: boolean;
  }>;

type Question = {
  /** 0 for communities, anything else for buildings. */
  filter?: number;
  searchText?: string;
  contact_id?: number;
  /** Only properties that offer this service. */
  subcategory_id?: number;
};

/** The communities or buildings that can be assigned to somebody or something. */
export function useGetProperties({ filter = 0, searchText, contact_id, subcategory_id }: Question) {
  const list = usePagedList<PropertyPickerRecord>({
    queryKey: ['GetProperties', searchText, filter, contact_id, subcategory_id],
    path: filter === 0 ? '/rf/communities' : '/rf/buildings',
    params: { is_paginate: 1, search: searchText, contact_id, subcategory_id },
    gcTime: GC_TIME_30_SECONDS,
  });
  useRefetchOnFocus(list.refetch);
  return list;
}

/** How many buildings or units there are, in the word that the number takes in Arabic. */
export function arabicCrazyNaming(count: unknown, kind: 'buildings' | 'units') {
  const number = Number(count);
  const form = number > 10 ? 11 : number > 2 ? 3 : number;
  return i18n.t(`properties.${kind}_numbers.${form as 0 | 1 | 2 | 3 | 11}`);
}
