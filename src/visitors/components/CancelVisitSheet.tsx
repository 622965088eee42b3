import { useTranslation } from 'react-i18next';
import { CancelRequestModel } from '@/components/sheets/CancelRequestModel';
import { OTHER_REASON_ID } from '@/data/cancelReasons';
import { useUpdateVisitorStatus, type VisitorRequestRecord } from '../data/visitorRequests';

type CancelVisitSheetProps = {
  /** The sheet is open while there is one. */
  request?: VisitorRequestRecord;
  onClose: () => void;
};

/** Asks the professional at the gate why a visit is cancelled, and cancels it. */
export function CancelVisitSheet({ request, onClose }: CancelVisitSheetProps) {
  const { t } = useTranslation();
  const update = useUpdateVisitorStatus();

  function cancel(reason: string, reset: () => void) {
    if (!request) return;
    const onSettled = () => {
      reset();
      onClose();
    };
    update.mutate({ requestID: request.id, type: 'cancel', body: { reason }, onSettled });
  }

  return (
    <CancelRequestModel
      visible={request !== undefined}
      setVisible={onClose}
      reasons={[
        { id: 1, name: t('requests.incorrectVisitorInformation') },
        { id: OTHER_REASON_ID, name: t('requests.other') },
      ]}
      isLoading={update.isPending}
      onSubmit={cancel}
    />
  );
}
