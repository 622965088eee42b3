/*
 * Asks for a reason, from a list or as typed text, and hands the text to the caller. The chosen id
 * and the typed text share one state, and the reason is derived from them on each render: without
 * one the button is disabled. Closing the sheet empties the form; after a submit, that is left to
 * the caller through the reset it receives.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { MainInput } from '@/components/inputs/MainInput';
import { AppDropDown } from '@/components/pickers/AppDropDown';
import { KivoColors } from '@/core/theme/palette';
import { type CancelReason, OTHER_REASON_ID } from '@/data/cancelReasons';
import { FormSheet } from './FormSheet';

/**
 * The comment is the id of the listed reason, undefined until one is chosen. The typed text is
 * kept as entered and trimmed only when the reason is derived.
 */
type Form = { comment?: number; otherComment: string };
const emptyForm: Form = { otherComment: '' };

type CancelRequestModelProps = {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  reasons: readonly CancelReason[];
  /** Is handed the text of the reason. Sending it, hiding the sheet and emptying it are the caller's. */
  onSubmit: (reason: string, reset: () => void) => void;
  /** The reason is being sent. */
  isLoading: boolean;
  /** A rejection has no list: its reason is always typed. */
  type?: 'cancel' | 'reject';
  customTitle?: string;
  customTitleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** Asks why something is cancelled or rejected. */
export function CancelRequestModel({
  visible,
  setVisible,
  reasons,
  onSubmit,
  isLoading,
  type = 'cancel',
  customTitle,
  customTitleStyle,
  style,
}: CancelRequestModelProps) {
  const { t } = useTranslation();
  const [{ comment, otherComment }, setForm] = useState(emptyForm);

  const isReject = type === 'reject';
  const isTyped = isReject || comment === OTHER_REASON_ID;
  // Three blanks trim to an empty string and an id that isn't listed gives undefined; both count
  // as no reason.
  const reason = isTyped ? otherComment.trim() : reasons.find(({ id }) => id === comment)?.name;
  const missing = t(isReject ? 'rejectReasonRequired' : 'cancellationReasonRequired');
  const title = customTitle ?? t('common.comment');

  // Handed over with the reason, so the text stays in the form until the caller drops it, for
  // instance while sending can still fail.
  const reset = () => setForm(emptyForm);
  // Picking the same id again changes nothing, so typed text survives; another id starts from the
  // empty form and drops it.
  const pick = (id?: number) => id !== comment && setForm({ ...emptyForm, comment: id });
  const close = () => {
    reset();
    setVisible(false);
  };

  return (
    <FormSheet visible={visible} title={title} onClose={close} titleStyle={customTitleStyle} style={style}>
      {!isReject && (
        <AppDropDown
          state={[comment, pick]}
          data={{ data: reasons }}
          placeholder={t('requests.cancelRequestPlaceholder')}
          placeholderTextColor={KivoColors.kivo_grey_700}
          withHeader={false}
          noMargin
          width="100%"
        />
      )}
      {isTyped && (
        <MainInput
          options={{
            multiline: true,
            placeholder: t('booking.typeYourReason'),
            value: otherComment,
            // The state is replaced, not merged: without the comment the id would be lost, and in
            // a cancellation the box would vanish at the first letter.
            onChangeText: text => setForm({ comment, otherComment: text }),
          }}
          errorMessage={reason ? undefined : missing}
          containerStyle={styles.box}
          styleTextInput={styles.typed}
        />
      )}
      <MainButton
        variation="textSolid"
        title={t('common.submit')}
        disabled={!reason}
        loading={isLoading}
        onPress={() => reason && onSubmit(reason, reset)}
      />
    </FormSheet>
  );
}

const styles = StyleSheet.create({
  box: { height: 110, paddingHorizontal: 12, paddingVertical: 10 },
  typed: { textAlignVertical: 'top' },
});
