import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Dialog } from '@/components/alerts/Dialog';
import { ConfirmationCard } from '@/components/alerts/Question';
import { KivoColors } from '@/core/theme/palette';
import { ExclamationInCircle } from '@/icons/general';
import { useChangeStatus } from '../data/activation';
import type { ContactPath } from '../data/kinds';

type PanelProps = {
  onYesPress: () => void;
  onNoPress: () => void;
  isLoading?: boolean;
};

export function DeactivateUserContent({ onYesPress, onNoPress, isLoading }: PanelProps) {
  const { t } = useTranslation();
  return (
    <ConfirmationCard
      title={t('ViewProfessional.deactivate')}
      text={t('ViewProfessional.AreUSureDeactivateUser')}
      ink={KivoColors.kivo_text_secondary}
      isLoading={isLoading}
      onConfirm={onYesPress}
      onCancel={onNoPress}
    />
  );
}

export function ActivateUserContent({ onYesPress, onNoPress, isLoading }: PanelProps) {
  const { t } = useTranslation();
  return (
    <ConfirmationCard
      picture={<ExclamationInCircle />}
      title={t('ViewProfessional.accountAlreadyExists')}
      text={t('ViewProfessional.AreUSureReactivateUser')}
      answerColor={KivoColors.kivo_primary_main}
      ink={KivoColors.kivo_text_secondary}
      isLoading={isLoading}
      onConfirm={onYesPress}
      onCancel={onNoPress}
    />
  );
}

type ActivateAccountProps = {
  type: ContactPath;
  userID: number;
  visible: boolean;
  /** The account is no longer known to be off. */
  isOutdated: boolean;
  onClose: () => void;
};

/** The same question in a dialog, which activates the account itself and then leaves the screen. */
export function ActivateAccount({ type, userID, visible, isOutdated, onClose }: ActivateAccountProps) {
  const navigation = useNavigation();
  const activate = useChangeStatus(type, userID, 500);
  const isOver = visible && isOutdated && !activate.isPending;
  useEffect(() => {
    if (isOver) onClose();
  }, [isOver, onClose]);

  return (
    <Dialog visible={visible} onRequestClose={onClose}>
      <ActivateUserContent
        onYesPress={() => activate.mutate({ to: true, onSuccess: navigation.goBack })}
        onNoPress={onClose}
        isLoading={activate.isPending}
      />
    </Dialog>
  );
}
