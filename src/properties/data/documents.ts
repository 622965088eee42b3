import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useScreenCover } from '@/accounts/data/screenCover';
import { AlertHelper } from '@/core/alerts';
import { mapErrors } from '@/core/errors';
import { mngmtHttp } from '@/core/http';
import { i18n } from '@/localization/i18n';
import { refreshDetails } from './propertiesList';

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
      refreshDetails(cache);
      AlertHelper.showMessage('success', i18n.t('common.success'));
    },
    onError: mapErrors,
  });
}
