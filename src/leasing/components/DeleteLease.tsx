import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { DoneContent } from '@/components/alerts/DoneContent';
import { UpdateAppContent } from '@/components/alerts/UpdateAppContent';
import { evenly } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { useDeleteLease } from '../data/leaseDetails';

/** The button that deletes a lease, with its question before and its word afterwards. */
export function DeleteLease({ id, onDeleted }: { id: number | string; onDeleted: () => void }) {
  const { t } = useTranslation();
  const remove = useDeleteLease();
  const [dialog, setDialog] = useState<'question' | 'success'>();
  const close = () => setDialog(undefined);

  const confirm = () => {
    close();
    remove.mutate({ id, onSuccess: () => setDialog('success') });
  };
  const leave = () => {
    close();
    onDeleted();
  };

  return (
    <>
      <MainButton
        variation="textSolid"
        title={t('leasing.deleteLease')}
        loading={remove.isPending}
        onPress={() => setDialog('question')}
        styleButton={[evenly, styles.button]}
      />
      <CustomAlert visible={dialog === 'question'} canCloseOnSpaceTotch={false}>
        <UpdateAppContent
          icon={false}
          title={`${t('leasing.deleteLease')}!`}
          subtitle={t('leasing.confirmDelete')}
          buttonText={t('common.yes')}
          buttonFill={KivoColors.kivo_system_error_main}
          onButtonPress={confirm}
          secondButton={() => (
            <MainButton
              variation="textNoFill"
              title={t('common.no')}
              onPress={close}
              styleButton={styles.no}
              styleTitle={styles.noTitle}
            />
          )}
        />
      </CustomAlert>
      <CustomAlert visible={dialog === 'success'} canCloseOnSpaceTotch={false}>
        <DoneContent
          title={`${t('leasing.deleteSuccessTitle')}!`}
          subtitle={t('leasing.deleteSuccessSubtitle')}
          buttonText={t('common.ok')}
          onButtonPress={leave}
        />
      </CustomAlert>
    </>
  );
}

const styles = StyleSheet.create({
  button: { backgroundColor: KivoColors.kivo_system_error_main },
  no: { alignSelf: 'stretch', marginTop: -rV(12) },
  noTitle: { color: KivoColors.kivo_text_primary },
});
