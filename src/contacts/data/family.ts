import { usePagedList } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import type { CountryRecord } from '@/core/store/userState';

/** A member of an owner's or a tenant's family, as staff see them. */
export type FamilyMemberRecord = FromServer<{
  id: number;
  name: string;
  first_name: string;
  last_name: string;
  image: string;
  phone_number: string;
  full_phone_number: string;
  national_id: string;
  nationality: CountryRecord;
  georgian_birthdate: string;
  gender: string;
  relation: string | number;
}>;

export const useContactFamilyMemberList = (parent_id: number) =>
  usePagedList<FamilyMemberRecord>({
    queryKey: ['ContactFamilyMemberList', parent_id],
    path: '/rf/family-members',
    params: { is_paginate: 1, parent_id },
    gcTime: GC_TIME_30_SECONDS,
  });
