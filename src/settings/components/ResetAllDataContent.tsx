import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Dialog } from '@/components/alerts/Dialog';
import { ConfirmationCard } from '@/components/alerts/Question';
import { MainButton } from '@/components/buttons/MainButton';
import { AlertHelper } from '@/core/alerts';
import { KivoColors } from '@/core/theme/palette';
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
      onSuccess: () => {
        setIsAsking(false);
        navigation.goBack();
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
        <ConfirmationCard
          title={t('deleteAllData')}
          text={t('areYouSureToDeleteAccount')}
          refusal={t('common.no')}
          ink={KivoColors.kivo_text_secondary}
          isLoading={reset.isPending}
          onConfirm={confirm}
          onCancel={decline}
        />
      </Dialog>
    </>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 8 },
});
