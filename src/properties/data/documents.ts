import { useChange } from '@/core/change';
import { mngmtHttp } from '@/core/http';
import { forgetDocuments } from '@/data/fileRequests';
import { i18n } from '@/localization/i18n';
import { detailsKeys } from './propertiesList';

/** Deletes documents of a unit, building or community, whose details are then read again. */
export const useDeleteDocuments = () =>
  useChange({
    send: ({ ids }: { ids: number[] }) => {
      const body = new FormData();
      for (const id of ids) body.append('ids[]', String(id));
      return mngmtHttp.post('/files/destroy', body);
    },
    refreshes: detailsKeys,
    onSuccess: (_answer, { ids }) => forgetDocuments(detailsKeys, ids),
    success: i18n.t('common.success'),
    coversScreen: true,
  });
