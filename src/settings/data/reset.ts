import { useChange } from '@/core/change';
import { type ApiEnvelope, http } from '@/core/http';

/** Deletes all that the company has. Gives what the platform says to that. */
export const useResetAccount = () =>
  useChange({
    send: async () => (await http.post<ApiEnvelope<null> | null>('tenancy/api/reset-tenant')).data?.message,
    // Every key begins so.
    refreshes: [[]],
  });
