import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import type { ColorValue } from 'react-native';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { Dialog } from '@/components/alerts/Dialog';
import { QuestionCard } from '@/components/alerts/Question';
import { UpdateAppContent } from '@/components/alerts/UpdateAppContent';
import { KivoColors } from '@/core/theme/palette';
import { XIconInCircle } from '@/icons/general';

type ConfirmationProps = {
  visible: boolean;
  title: string;
  text: string;
  picture?: ReactNode;
  /** In place of "Yes". */
  answer?: string;
  answerColor?: ColorValue;
  /** The system's back control and a tap beside the card close it too. */
  isDismissible?: boolean;
  onClose: () => void;
  onConfirm?: () => void;
};

/** Asks before what can't be undone. It closes at once, whatever the answer. */
export function Confirmation({
  visible,
  title,
  text,
  picture = <XIconInCircle />,
  answer,
  answerColor = KivoColors.kivo_system_error_main,
  isDismissible,
  onClose,
  onConfirm,
}: ConfirmationProps) {
  const dismiss = isDismissible ? onClose : undefined;
  const confirm = () => {
    onClose();
    onConfirm?.();
  };
  return (
    <Dialog visible={visible} onRequestClose={dismiss} onTouchOutside={dismiss}>
      <QuestionCard
        picture={picture}
        title={title}
        text={text}
        textStyle={plain}
        answer={{
          variation: 'textSolid',
          title: answer,
          onPress: confirm,
          styleButton: { backgroundColor: answerColor },
        }}
        cancel={{ onPress: onClose, styleTitle: plain }}
      />
    </Dialog>
  );
}

const plain = { color: KivoColors.kivo_text_primary };

export function ComingSoon({ visible, onClose }: Pick<ConfirmationProps, 'visible' | 'onClose'>) {
  const { t } = useTranslation();
  return (
    <CustomAlert visible={visible} canCloseOnSpaceTotch={false}>
      <UpdateAppContent
        title={t('CustomAlerts.comingSoonTitle')}
        subtitle={t('CustomAlerts.comingSoonSubtitle')}
        buttonText={t('CustomAlerts.comingSoonButtonTitle')}
        onButtonPress={onClose}
      />
    </CustomAlert>
  );
}
