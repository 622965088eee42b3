import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { QuestionCard } from '@/components/alerts/Question';
import { KivoColors } from '@/core/theme/palette';
import { ExclamationInCircle, XIconInCircle } from '@/icons/general';
import { useChangeStatus } from '../data/activation';
import type { ContactPath } from '../data/kinds';

type PanelProps = {
  onYesPress?: () => void;
  onNoPress?: () => void;
  /** The request that "Yes" has started is under way. */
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

type Account = { type: ContactPath; userID: number };

/** Given an account in place of `onYesPress`, it activates that itself and leaves the screen. */
export function ActivateUserContent(props: PanelProps | (Account & Pick<PanelProps, 'onNoPress'>)) {
  return 'userID' in props ? <ActivateAccount {...props} /> : <ActivationPanel {...props} />;
}

function ActivateAccount({ type, userID, onNoPress }: Account & PanelProps) {
  const navigation = useNavigation();
  const activate = useChangeStatus(type, 500);
  return (
    <ActivationPanel
      onYesPress={() => activate.mutate({ id: userID, onSuccess: navigation.goBack })}
      onNoPress={onNoPress}
      isLoading={activate.isPending}
    />
  );
}

function ActivationPanel({ onYesPress, onNoPress, isLoading }: PanelProps) {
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

const styles = StyleSheet.create({
  text: { color: KivoColors.kivo_text_secondary },
  danger: { backgroundColor: KivoColors.kivo_system_error_main },
});
