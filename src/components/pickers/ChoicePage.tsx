import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { Modal } from '@/components/alerts/Modal';
import { CloseButton } from '@/components/buttons/IconButton';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';

type ChoicePageProps = PropsWithChildren<{
  visible: boolean;
  title: string;
  onSave: () => void;
  onRequestClose: () => void;
}>;

/** Slides up over a form, for a choice that takes the whole screen and counts once it is saved. */
export function ChoicePage({ visible, title, onSave, onRequestClose, children }: ChoicePageProps) {
  const { t } = useTranslation();
  return (
    <Modal aria-label={title} visible={visible} animationType="slide" onRequestClose={onRequestClose}>
      <SafeView>
        <MainHeader hasBack={false} title={title} leftCont={<CloseButton onPress={onRequestClose} />} />
        {children}
        <MainBottomButton title={t('common.save')} onPress={onSave} />
      </SafeView>
    </Modal>
  );
}
