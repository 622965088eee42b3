import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Dialog } from '@/components/alerts/Dialog';
import { MainButton } from '@/components/buttons/MainButton';
import { useKeyboardListeners } from '@/components/inputs/keyboard';
import { MainInput } from '@/components/inputs/MainInput';
import { AppDropDown } from '@/components/pickers/AppDropDown';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, IS_IOS, rS } from '@/core/theme/scale';
import { icon } from '@/icons/Drawing';

const CloseMark = icon({
  size: [28, 28],
  ink: KivoColors.kivo_grey_600,
  draw: ['disc-fill', ['x', [7, 7, 14, 14], KivoColors.white]],
});

/** The entry of every list of reasons that stands for a typed one. */
export const OTHER_REASON_ID = 5;

export type CancelReason = { id: number; name: string };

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
  const { top, bottom } = useSafeAreaInsets();
  const { isKeyboardVisible, keyboardHeight } = useKeyboardListeners();
  const [{ comment, otherComment }, setForm] = useState(emptyForm);

  const isReject = type === 'reject';
  const isTyped = isReject || comment === OTHER_REASON_ID;
  const reason = isTyped ? otherComment : reasons.find(({ id }) => id === comment)?.name;
  const missing = t(isReject ? 'rejectReasonRequired' : 'cancellationReasonRequired');
  const title = customTitle ?? t('common.comment');
  // The height of the keyboard takes in the phone's lower edge on iOS, and leaves it out on Android.
  const lift = isKeyboardVisible ? keyboardHeight + (IS_IOS ? 0 : bottom) : bottom;

  const reset = () => setForm(emptyForm);
  const pick = (id?: number) => id !== comment && setForm({ ...emptyForm, comment: id });
  const close = () => {
    reset();
    setVisible(false);
  };

  return (
    <Dialog
      aria-label={title}
      visible={visible}
      animationType="slide"
      onRequestClose={close}
      style={[styles.screen, { paddingTop: top }]}
    >
      <View style={[styles.sheet, { paddingBottom: lift }, style]}>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          <View style={styles.head}>
            <AppText role="heading" variation="h5" style={[styles.title, customTitleStyle]}>
              {title}
            </AppText>
            <Pressable role="button" aria-label={t('dashboard.ownerFlow.close')} hitSlop={10} onPress={close}>
              <CloseMark />
            </Pressable>
          </View>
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
                onChangeText: text => setForm({ comment, otherComment: text }),
              }}
              errorMessage={otherComment ? undefined : missing}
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
        </ScrollView>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end', alignItems: 'stretch' },
  sheet: {
    flexShrink: 1,
    borderTopStartRadius: rS(24),
    borderTopEndRadius: rS(24),
    backgroundColor: KivoColors.white,
  },
  content: { gap: 16, padding: gutter },
  head: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  title: { flex: 1 },
  box: { height: 110, paddingHorizontal: 12, paddingVertical: 10 },
  typed: { textAlignVertical: 'top' },
});
