import { usePagedList, useRefetchOnFocus } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import type { ContactSummary } from '@/data/contacts';
import { useContactOwnersTenantsList } from '@/properties/data/owners';
import { type ContactKind, contactKeys } from './kinds';

/** Only professionals are rated. */
export type ContactRow = ContactSummary & FromServer<{ rate: number | string }>;

type Question = { search?: string; active: 0 | 1 };

function useStaffList(type: 'admins' | 'professionals', { search, active }: Question) {
  const list = usePagedList<ContactRow>({
    queryKey: [contactKeys[type].list, search, active],
    path: `/rf/${type}`,
    params: { is_paginate: 1, query: search, active },
    gcTime: GC_TIME_30_SECONDS,
  });
  useRefetchOnFocus(list.refetch);
  return list;
}

const useContactProfessionalList = (question: Question) => useStaffList('professionals', question);

const useContactAdminList = (question: Question) => useStaffList('admins', question);

const useOwnersList = (question: Question) =>
  useContactOwnersTenantsList({ ...question, type: 'owners', withoutFamily: true });

export const contactLists = {
  Owners: useOwnersList,
  Managers: useContactAdminList,
  serviceProfessionals: useContactProfessionalList,
} satisfies Record<ContactKind, unknown>;
