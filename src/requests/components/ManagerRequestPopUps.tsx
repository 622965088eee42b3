import { type PropsWithChildren, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { useKeyboardListeners } from '@/components/inputs/keyboard';
import { Accordion, accordionPanel } from '@/components/lists/Accordion';
import { PopUp } from '@/components/sheets/PopUp';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';
import { textStyles } from '@/core/theme/textStyles';
import { type CancelReason, OTHER_REASON_ID } from '@/data/cancelReasons';
import { ManagerRequestsCancelTypes } from '../data/reasons';
import { useUpdateRequestStatus } from '../data/statusChange';
import type { RequestPopUpProps } from './CancelRequestSheet';
import { TextBox } from './TextBox';

type SheetProps = PropsWithChildren<{ visible: boolean; onClose: () => void; title: string; share: number }>;

function Sheet({ visible, onClose, title, share, children }: SheetProps) {
  const { isKeyboardVisible } = useKeyboardListeners();
  return (
    <PopUp visible={visible} hightSize={isKeyboardVisible ? 3 : share} onRequestClose={onClose}>
      <AppText role="heading" variation="h5" style={styles.title}>
        {title}
      </AppText>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </PopUp>
  );
}

/** Completes a manager request, with a word on what was done. */
export function CompleteManagerRequestPopUp({
  request,
  visible,
  onClose,
  onSuccess,
}: RequestPopUpProps & { onSuccess?: () => void }) {
  const { t } = useTranslation();
  const [reason, setReason] = useState('');
  const change = useUpdateRequestStatus();

  const close = () => {
    setReason('');
    onClose();
  };
  const complete = () =>
    change.mutate({
      requestID: request.id,
      type: 'complete',
      reason,
      onSuccess: () => {
        close();
        onSuccess?.();
      },
    });

  return (
    <Sheet visible={visible} onClose={close} title={t('completeRequestTitle')} share={0.6}>
      <TextBox placeholder={t('addDescriptionHere')} state={[reason, setReason]} />
      <MainButton
        variation="textSolid"
        title={t('completeRequestTitle')}
        loading={change.isPending}
        onPress={complete}
      />
    </Sheet>
  );
}

/** Asks why a manager request is cancelled, and cancels it. */
export function CancelManagerRequestPopUp({ request, visible, onClose }: RequestPopUpProps) {
  const { t } = useTranslation();
  const [picked, setPicked] = useState<CancelReason>();
  const [typed, setTyped] = useState('');
  const change = useUpdateRequestStatus(t('requests.cancelRequestAlertMessage'));
  const isTyped = picked?.id === OTHER_REASON_ID;
  const reason = isTyped ? typed.trim() : picked?.name;

  const close = () => {
    setPicked(undefined);
    setTyped('');
    onClose();
  };
  const cancel = () => change.mutate({ requestID: request.id, type: 'canceled', reason, onSettled: close });

  return (
    <Sheet visible={visible} onClose={close} title={t('requests.cancelRequest')} share={1}>
      <MainAccordion
        data={ManagerRequestsCancelTypes(t)}
        placeholder={t('requests.cancelRequestPlaceholder')}
        value={picked?.name}
        onPick={setPicked}
      />
      {isTyped && (
        <TextBox
          placeholder={t('booking.typeYourReason')}
          state={[typed, setTyped]}
          errorMessage={reason ? undefined : t('cancellationReasonRequired')}
        />
      )}
      <MainButton
        variation="textSolid"
        title={t('requests.cancelRequest')}
        disabled={!reason}
        loading={change.isPending}
        onPress={cancel}
      />
    </Sheet>
  );
}

type MainAccordionProps = {
  data: CancelReason[];
  placeholder: string;
  value?: string;
  onPick: (reason: CancelReason) => void;
};

const MainAccordion = ({ data, placeholder, value, onPick }: MainAccordionProps) => (
  <Accordion
    title={value || placeholder}
    style={styles.picker}
    styleButton={styles.bar}
    titleStyle={[textStyles.mediumText, !value && styles.placeholder]}
    content={(_isOpen, setIsOpen) => (
      <View style={accordionPanel}>
        {data.map(reason => (
          <Pressable
            key={reason.id}
            role="button"
            onPress={() => {
              onPick(reason);
              setIsOpen(false);
            }}
            style={styles.option}
          >
            <AppText variation="bodyText">{reason.name}</AppText>
          </Pressable>
        ))}
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  // In line with the sheet's cross.
  title: { marginTop: rV(26) - 24, marginStart: gutter, marginEnd: rS(56) },
  content: { gap: 12, paddingHorizontal: gutter, paddingVertical: 12 },
  picker: { marginBottom: 0 },
  bar: { minHeight: 48 },
  placeholder: { color: KivoColors.kivo_grey_700 },
  option: { justifyContent: 'center', minHeight: 44, paddingHorizontal },
});
