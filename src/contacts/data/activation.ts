import { AlertHelper } from '@/core/alerts';
import { pathTo } from '@/core/client';
import { useFlip } from '@/core/flip';
import { type ApiEnvelope, getData, mngmtHttp } from '@/core/http';
import { putInCache } from '@/core/lists';
import { isSet } from '@/data/contacts';
import { type ContactPath, keysOf } from './kinds';
import type { PersonRecord } from './people';

/** An owner without a status counts as active. */
export const isActivated = (type: ContactPath, { active }: Pick<PersonRecord, 'active'>) =>
  type === 'owners' ? String(active) !== '0' : isSet(active);

export const useChangeStatus = (type: ContactPath, id: number, pauseMs = 0) =>
  useFlip({
    scope: { id: `${type} ${id}` },
    isOn: async () => isActivated(type, await getData<PersonRecord>(mngmtHttp, pathTo('/rf', type, id))),
    send: () => mngmtHttp.post<ApiEnvelope<unknown> | null>(pathTo('/rf', type, 'change-status', id)),
    refreshes: keysOf(type),
    async onSuccess(answer, { to }) {
      putInCache(keysOf(type), { id, active: Number(to) });
      if (pauseMs) await new Promise(resolve => setTimeout(resolve, pauseMs));
      if (answer) AlertHelper.showMessage('success', answer.data?.message);
    },
  });
