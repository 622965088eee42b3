import { useTranslation } from 'react-i18next';
import { CancelRequestModel } from '@/components/sheets/CancelRequestModel';
import { isRefusal } from '@/core/errors';
import { isUserAnOwnerOrTenant } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { RequestCancelTypes, RequestCancelTypesForTenant } from '../data/reasons';
import { useUpdateRequestStatus } from '../data/statusChange';

export type RequestPopUpProps = {
  visible: boolean;
  onClose: () => void;
  request: { id: number };
};

/** Asks why a home or neighbourhood request is cancelled, and cancels it. */
export function CancelRequestSheet({ visible, onClose, request }: RequestPopUpProps) {
  const { t } = useTranslation();
  const isResident = isUserAnOwnerOrTenant(useRole());
  const change = useUpdateRequestStatus(t('requests.cancelRequestAlertMessage'));

  const cancel = (reason: string, reset: () => void) =>
    change.mutate({
      requestID: request.id,
      type: 'canceled',
      reason,
      onSuccess: () => {
        onClose();
        reset();
      },
      onError: failure => isRefusal(failure) && reset(),
    });

  return (
    <CancelRequestModel
      visible={visible}
      setVisible={onClose}
      reasons={isResident ? RequestCancelTypesForTenant(t) : RequestCancelTypes(t)}
      isLoading={change.isPending}
      onSubmit={cancel}
    />
  );
}
