import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';
import { Modal } from '@/components/alerts/Modal';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { CloseIconSmall } from '@/icons/general';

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
    <Modal visible={visible} animationType="slide" onRequestClose={onRequestClose}>
      <SafeView>
        <MainHeader
          hasBack={false}
          title={title}
          leftCont={
            <Pressable
              role="button"
              aria-label={t('dashboard.ownerFlow.close')}
              hitSlop={12}
              onPress={onRequestClose}
            >
              <CloseIconSmall />
            </Pressable>
          }
        />
        {children}
        <MainBottomButton title={t('common.save')} onPress={onSave} />
      </SafeView>
    </Modal>
  );
}
