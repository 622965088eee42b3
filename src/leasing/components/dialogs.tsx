import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import type { ColorValue } from 'react-native';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { Dialog } from '@/components/alerts/Dialog';
import { ConfirmationCard } from '@/components/alerts/Question';
import { UpdateAppContent } from '@/components/alerts/UpdateAppContent';

type ConfirmationProps = {
  visible: boolean;
  title: string;
  text: string;
  picture?: ReactNode;
  /** In place of "Yes". */
  answer?: string;
  answerColor?: ColorValue;
  /** The system's back control and a tap beside the card close it too. */
  isDismissible?: boolean;
  onClose: () => void;
  onConfirm?: () => void;
};

/** Asks before what can't be undone. It closes at once, whatever the answer. */
export function Confirmation({ visible, isDismissible, onClose, onConfirm, ...card }: ConfirmationProps) {
  const dismiss = isDismissible ? onClose : undefined;
  const confirm = () => {
    onClose();
    onConfirm?.();
  };
  return (
    <Dialog visible={visible} onRequestClose={dismiss} onTouchOutside={dismiss}>
      <ConfirmationCard {...card} onConfirm={confirm} onCancel={onClose} />
    </Dialog>
  );
}

export function ComingSoon({ visible, onClose }: Pick<ConfirmationProps, 'visible' | 'onClose'>) {
  const { t } = useTranslation();
  return (
    <CustomAlert visible={visible} canCloseOnSpaceTotch={false}>
      <UpdateAppContent
        title={t('CustomAlerts.comingSoonTitle')}
        subtitle={t('CustomAlerts.comingSoonSubtitle')}
        buttonText={t('CustomAlerts.comingSoonButtonTitle')}
        onButtonPress={onClose}
      />
    </CustomAlert>
  );
}
