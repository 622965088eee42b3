import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useScreenCover } from '@/accounts/data/screenCover';
import { AlertHelper } from '@/core/alerts';
import { mapErrors } from '@/core/errors';
import { mngmtHttp } from '@/core/http';
import { i18n } from '@/localization/i18n';
import { PropertiesQueryKeys } from './propertiesList';

const { UNIT_DETAILS, COMMUNITY_OR_BUILDING } = PropertiesQueryKeys;

/** Deletes documents of a unit, building or community, whose details are then read again. */
export function useDeleteDocuments() {
  const cache = useQueryClient();
  return useMutation({
    ...useScreenCover(),
    mutationFn: (ids: number[]) => {
      const body = new FormData();
      for (const id of ids) body.append('ids[]', String(id));
      return mngmtHttp.post('/files/destroy', body);
    },
    onSuccess: () => {
      void cache.invalidateQueries({ queryKey: [UNIT_DETAILS] });
      void cache.invalidateQueries({ queryKey: [COMMUNITY_OR_BUILDING] });
      AlertHelper.showMessage('success', i18n.t('common.success'));
    },
    onError: mapErrors,
  });
}
