import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { DoneContent } from '@/components/alerts/DoneContent';
import { UpdateAppContent } from '@/components/alerts/UpdateAppContent';
import { MainButton } from '@/components/buttons/MainButton';
import { KivoColors } from '@/core/theme/palette';
import { rV, WP } from '@/core/theme/scale';
import { ExclamationInCircle } from '@/icons/general';
import type { useRegisterCommunityInterest } from '../data/communities';

type RegisterYourInterestAlertProps = {
  register: ReturnType<typeof useRegisterCommunityInterest>;
  onRequestClose: () => void;
};

/** Asks before a member's interest is registered, which can't be taken back, and says that it has been. */
export function RegisterYourInterestAlert({ register, onRequestClose }: RegisterYourInterestAlertProps) {
  const { t } = useTranslation('market');

  const answers = () => (
    <>
      <MainButton
        variation="textSolid"
        title={t('yes')}
        loading={register.isPending}
        onPress={() => register.mutate({ onError: onRequestClose })}
        styleButton={styles.yes}
      />
      <MainButton variation="textNoFill" title={t('no')} onPress={onRequestClose} styleTitle={styles.no} />
    </>
  );

  return (
    <CustomAlert onClosePress={onRequestClose}>
      {register.isSuccess ? (
        <DoneContent
          title={t('registerSuccessfully')}
          subtitle={t('registerSuccessfullyMSG')}
          buttonText={t('close')}
          onButtonPress={onRequestClose}
        />
      ) : (
        <UpdateAppContent
          icon={<ExclamationInCircle />}
          title={`${t('registerYourInterest')}!`}
          subtitle={t('registerYourInterestMSG')}
          hasButton={false}
          secondButton={answers}
        />
      )}
    </CustomAlert>
  );
}

const styles = StyleSheet.create({
  yes: { width: WP(80), marginTop: rV(28), marginBottom: rV(6) },
  no: { color: KivoColors.black },
});
