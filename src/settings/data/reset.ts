import { ALERT_MS, AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { type ApiEnvelope, http } from '@/core/http';
import { restart } from '@/device/restart';

/** Deletes all that the company has, and starts the application again. */
export const useResetAccount = () =>
  useChange({
    send: async () => (await http.post<ApiEnvelope<null> | null>('tenancy/api/reset-tenant')).data?.message,
    // Every key begins so.
    refreshes: [[]],
    onSuccess: message => {
      AlertHelper.showMessage('success', message);
      // The message would go with the screens.
      setTimeout(restart, ALERT_MS);
    },
  });
