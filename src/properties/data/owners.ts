import type { PersonValues } from '@/accounts/data/userDetails';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { mngmtHttp } from '@/core/http';
import { usePagedList, useRefetchOnFocus } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { ContactSummary } from '@/data/contacts';
import { i18n } from '@/localization/i18n';
import { PropertiesQueryKeys } from './propertiesList';

type OwnersQuestion = { type: 'owners'; search?: string; active: 0 | 1; withoutFamily: boolean };

/** The company's owners. */
export function useContactOwnersTenantsList({ type, search, active, withoutFamily }: OwnersQuestion) {
  const list = usePagedList<ContactSummary>({
    queryKey: ['ContactOwnersTenantsList', search, active, type, withoutFamily],
    path: `/rf/${type}`,
    params: { is_paginate: 1, query: search, active, not_has_family_member: Number(withoutFamily) },
    gcTime: GC_TIME_30_SECONDS,
  });
  useRefetchOnFocus(list.refetch);
  return list;
}

type PersonField = 'first_name' | 'last_name' | 'national_id' | 'gender' | 'phone_number' | 'email';

/** One who is known already, or a new one. */
export type OwnerRequest =
  | { owner_id: number; invite_owner: true }
  | ({ [Field in PersonField]?: string | null } & {
      nationality: PersonValues['nationality'] | '';
      phone_country_code: { id: string };
      age: '';
      invite_owner: boolean;
      iam_owner: false;
    });

export const useAssignOwner = (unitId: number) =>
  useChange({
    send: ({ owner }: { owner: OwnerRequest }) =>
      mngmtHttp.post(pathTo('/properties', unitId, 'assign-owner'), owner),
    // The unit's status changes with its owner.
    refreshes: [[PropertiesQueryKeys.UNIT_DETAILS], [PropertiesQueryKeys.PROPERTIES_LIST]],
    success: i18n.t('ownerCreatedSuccessfully'),
    coversScreen: true,
  });
