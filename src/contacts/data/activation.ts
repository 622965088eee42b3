import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { type ApiEnvelope, mngmtHttp } from '@/core/http';
import { type ContactPath, keysOf } from './kinds';

/** Turns an active account off and an inactive one on: a second request undoes the first. */
export const useChangeStatus = (type: ContactPath, pauseMs = 0) =>
  useChange({
    send: ({ id }: { id: number }) =>
      mngmtHttp.post<ApiEnvelope<unknown> | null>(pathTo('/rf', type, 'change-status', id)),
    refreshes: keysOf(type),
    async onSuccess({ data }) {
      if (pauseMs) await new Promise(resolve => setTimeout(resolve, pauseMs));
      AlertHelper.showMessage('success', data?.message);
    },
  });
