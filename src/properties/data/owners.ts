import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useScreenCover } from '@/accounts/data/screenCover';
import type { PersonValues } from '@/accounts/data/userDetails';
import { AlertHelper } from '@/core/alerts';
import { mapErrors } from '@/core/errors';
import { mngmtHttp } from '@/core/http';
import { usePagedList, useRefetchOnFocus } from '@/core/lists';
import { i18n } from '@/localization/i18n';
import { type Named, PropertiesQueryKeys, refreshPropertiesLists } from './propertiesList';

type OwnersQuestion = { type: 'owners'; search: string; active: 0 | 1; withoutFamily: boolean };

/** The company's owners. */
export function useContactOwnersTenantsList({ type, search, active, withoutFamily }: OwnersQuestion) {
  const list = usePagedList<Named>({
    queryKey: ['ContactOwnersTenantsList', search, active, type, withoutFamily],
    path: `/rf/${type}`,
    params: { query: search, active, not_has_family_member: Number(withoutFamily) },
    gcTime: 30_000,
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

export function useAssignOwner(unitId: number) {
  const cache = useQueryClient();
  return useMutation({
    ...useScreenCover(),
    mutationFn: (owner: OwnerRequest) => mngmtHttp.post(`/properties/${unitId}/assign-owner`, owner),
    onSuccess: () => {
      void cache.invalidateQueries({ queryKey: [PropertiesQueryKeys.UNIT_DETAILS] });
      // The unit's status changes with its owner.
      refreshPropertiesLists(cache);
      AlertHelper.showMessage('success', i18n.t('ownerCreatedSuccessfully'));
    },
    onError: mapErrors,
  });
}
