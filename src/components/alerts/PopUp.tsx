import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type ModalProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { HP, rF, rS, rV, WP } from '@/core/theme/scale';
import { PopUpCancelIcon, PopUpSuccessIcon } from '@/icons/controls';
import { NotfBellFilledMainColorIcon } from '@/icons/notifications';
import { Dialog } from './Dialog';

const { kivo_primary_main, kivo_system_error_main, kivo_system_success_main, kivo_text_primary } = KivoColors;

type Card = {
  /** Share of the screen's height. */
  height: number;
  picture?: ReactNode;
  confirm?: 'yes' | 'applyForm';
  fill?: string;
  dismiss: 'cancel' | 'no' | 'ignore' | 'common.ok';
};

const cards = {
  successful: { height: 40, picture: <PopUpSuccessIcon />, dismiss: 'common.ok' },
  cancel: {
    height: 50,
    picture: <PopUpCancelIcon />,
    confirm: 'yes',
    fill: kivo_system_error_main,
    dismiss: 'cancel',
  },
  confirmCheckIn: { height: 35, confirm: 'yes', dismiss: 'no' },
  notification: {
    height: 55,
    picture: <NotfBellFilledMainColorIcon fill={kivo_primary_main} />,
    confirm: 'applyForm',
    dismiss: 'ignore',
  },
} satisfies Record<string, Card>;

type PopUpProps = {
  visible: boolean;
  variation: keyof typeof cards;
  title?: string;
  subtitle?: string;
  onConfirm?: () => void;
  onRequestClose?: () => void;
  isLoading?: boolean;
  /** The labels of the "cancel" card. */
  oneButtonTitle?: string;
  secondButtonTitle?: string;
  isOneButton?: boolean;
  isCentered?: boolean;
  /** The namespace of the card's own labels; the empty text means the general one. */
  translation?: 'market' | 'translation' | '';
  animationType?: ModalProps['animationType'];
  styleModalContainer?: StyleProp<ViewStyle>;
  modalProps?: ModalProps;
};

/** A ready card: a success notice, or a question with one or two answers. */
export function PopUp({
  visible,
  variation,
  title,
  subtitle,
  onConfirm,
  onRequestClose,
  isLoading,
  oneButtonTitle,
  secondButtonTitle,
  isOneButton,
  isCentered,
  translation = 'market',
  animationType,
  styleModalContainer,
  modalProps,
}: PopUpProps) {
  const { t } = useTranslation();
  const { t: own } = useTranslation(translation || 'translation');
  const { height, picture, confirm, fill, dismiss }: Card = cards[variation];
  const isSuccess = dismiss === 'common.ok';

  return (
    <Dialog
      visible={visible}
      animationType={animationType}
      onRequestClose={onRequestClose}
      style={[styles.screen, !isCentered && styles.corner, styleModalContainer]}
      {...modalProps}
    >
      <View style={[styles.card, { minHeight: HP(height) }]}>
        <View style={styles.column}>
          {picture}
          <AppText role="heading" variation="h4" style={styles.title}>
            {title}
          </AppText>
          <AppText variation="bodyText" style={styles.subtitle}>
            {subtitle}
          </AppText>
        </View>
        <View style={styles.column}>
          {confirm && (
            <MainButton
              variation="textSolid"
              title={oneButtonTitle ?? own(confirm)}
              loading={isLoading}
              onPress={onConfirm}
              styleButton={[styles.confirm, fill && { backgroundColor: fill }]}
            />
          )}
          {!isOneButton && (
            <MainButton
              variation="textNoFill"
              title={isSuccess ? t('common.ok') : (secondButtonTitle ?? own(dismiss))}
              onPress={onRequestClose}
              styleTitle={isSuccess ? styles.ok : styles.dismiss}
            />
          )}
        </View>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: KivoColors.kivo_grey_20 },
  corner: { justifyContent: 'flex-start', alignItems: 'flex-start' },
  card: {
    width: WP(90),
    justifyContent: 'space-between',
    alignItems: 'center',
    gap: rV(24),
    paddingVertical: rV(32),
    borderRadius: rS(8),
    backgroundColor: KivoColors.white,
  },
  column: { width: '80%', alignItems: 'center', gap: rV(10) },
  title: { textAlign: 'center' },
  subtitle: { textAlign: 'center', color: kivo_text_primary },
  confirm: { alignSelf: 'stretch' },
  ok: { color: kivo_system_success_main, fontSize: rF(16) },
  dismiss: { color: kivo_text_primary },
});
