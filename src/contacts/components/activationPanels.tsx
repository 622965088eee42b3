import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { ConfirmationCard } from '@/components/alerts/Question';
import { KivoColors } from '@/core/theme/palette';
import { ExclamationInCircle } from '@/icons/general';
import { useChangeStatus } from '../data/activation';
import type { ContactPath } from '../data/kinds';

type PanelProps = {
  onYesPress: () => void;
  onNoPress: () => void;
  /** "Yes" waits: for its own request, or for the status to be read. */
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

/** The same question, which activates the account itself and then leaves the screen. */
export function ActivateAccount({
  type,
  userID,
  ...panel
}: Omit<PanelProps, 'onYesPress'> & { type: ContactPath; userID: number }) {
  const navigation = useNavigation();
  const activate = useChangeStatus(type, 500);
  return (
    <ActivateUserContent
      {...panel}
      onYesPress={() => activate.mutate({ id: userID, to: true, onSuccess: navigation.goBack })}
    />
  );
}
