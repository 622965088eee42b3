import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { QuestionCard } from '@/components/alerts/Question';
import { KivoColors } from '@/core/theme/palette';
import { ExclamationInCircle, XIconInCircle } from '@/icons/general';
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
    <QuestionCard
      picture={<XIconInCircle />}
      title={t('ViewProfessional.deactivate')}
      text={t('ViewProfessional.AreUSureDeactivateUser')}
      textStyle={styles.text}
      answer={{ variation: 'textSolid', onPress: onYesPress, loading: isLoading, styleButton: styles.danger }}
      cancel={{ onPress: onNoPress, styleTitle: styles.text }}
    />
  );
}

export function ActivateUserContent({ onYesPress, onNoPress, isLoading }: PanelProps) {
  const { t } = useTranslation();
  return (
    <QuestionCard
      picture={<ExclamationInCircle />}
      title={t('ViewProfessional.accountAlreadyExists')}
      text={t('ViewProfessional.AreUSureReactivateUser')}
      textStyle={styles.text}
      answer={{ variation: 'textSolid', onPress: onYesPress, loading: isLoading }}
      cancel={{ onPress: onNoPress, styleTitle: styles.text }}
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
      onYesPress={() => activate.mutate({ id: userID, onSuccess: navigation.goBack })}
    />
  );
}

const styles = StyleSheet.create({
  text: { color: KivoColors.kivo_text_secondary },
  danger: { backgroundColor: KivoColors.kivo_system_error_main },
});
