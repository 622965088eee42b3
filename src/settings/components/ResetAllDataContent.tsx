import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Dialog } from '@/components/alerts/Dialog';
import { QuestionCard } from '@/components/alerts/Question';
import { MainButton } from '@/components/buttons/MainButton';
import { AlertHelper } from '@/core/alerts';
import { KivoColors } from '@/core/theme/palette';
import { restart } from '@/device/restart';
import { XIconInCircle } from '@/icons/general';
import { useResetAccount } from '../data/reset';

/** The button that empties the company, with the question that comes first. */
export function ResetAllDataContent({ approved }: { approved: boolean }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [isAsking, setIsAsking] = useState(false);
  const reset = useResetAccount();

  const ask = () => (approved ? setIsAsking(true) : AlertHelper.showError(t('approveResetTermsError')));
  // Once the request has left, "No" can't call it back, and must not seem to.
  const decline = () => setIsAsking(reset.isPending);
  const confirm = () =>
    reset.mutate({
      onSuccess: message => {
        AlertHelper.showMessage('success', message);
        setIsAsking(false);
        navigation.goBack();
        restart();
      },
      onError: () => setIsAsking(false),
    });

  return (
    <>
      <MainButton
        variation="textBordered_red"
        title={t('deleteAllData')}
        onPress={ask}
        styleButton={styles.button}
      />
      <Dialog
        visible={isAsking}
        aria-label={t('deleteAllData')}
        onRequestClose={decline}
        onTouchOutside={decline}
      >
        <QuestionCard
          picture={<XIconInCircle />}
          title={t('deleteAllData')}
          text={t('areYouSureToDeleteAccount')}
          textStyle={styles.quiet}
          answer={{
            variation: 'textSolid',
            onPress: confirm,
            loading: reset.isPending,
            styleButton: styles.yes,
          }}
          cancel={{ title: t('common.no'), onPress: decline, styleTitle: styles.quiet }}
        />
      </Dialog>
    </>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 8 },
  quiet: { color: KivoColors.kivo_text_secondary },
  yes: { backgroundColor: KivoColors.kivo_system_error_main },
});
