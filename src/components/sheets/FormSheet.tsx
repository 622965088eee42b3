import type { PropsWithChildren } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Dialog } from '@/components/alerts/Dialog';
import { useKeyboardListeners } from '@/components/inputs/keyboard';
import { KivoColors } from '@/core/theme/palette';
import { gutter, IS_IOS, rS } from '@/core/theme/scale';
import { icon } from '@/icons/Drawing';
import { SheetHeading } from './SheetHeading';

const CloseMark = icon({
  size: [28, 28],
  ink: KivoColors.kivo_grey_600,
  draw: ['disc-fill', ['x', [7, 7, 14, 14], KivoColors.white]],
});

type FormSheetProps = PropsWithChildren<{
  visible: boolean;
  title: string;
  /** By the cross or the system's back control. */
  onClose: () => void;
  /** With it a tap beside the sheet closes it too. Called for that tap and for the back control. */
  onDismiss?: () => void;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}>;

/** A few fields and their button, on a card that rises from the bottom and keeps clear of the keyboard. */
export function FormSheet({
  visible,
  title,
  onClose,
  onDismiss,
  titleStyle,
  style,
  children,
}: FormSheetProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { isKeyboardVisible, keyboardHeight } = useKeyboardListeners();
  // The height of the keyboard takes in the phone's lower edge on iOS, and leaves it out on Android.
  const lift = isKeyboardVisible ? keyboardHeight + (IS_IOS ? 0 : bottom) : bottom;

  return (
    <Dialog
      aria-label={title}
      visible={visible}
      animationType="slide"
      onRequestClose={onDismiss ?? onClose}
      onTouchOutside={onDismiss}
      style={[styles.screen, { paddingTop: top }]}
    >
      <View style={[styles.sheet, { paddingBottom: lift }, style]}>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          <SheetHeading title={title} titleStyle={titleStyle} cross={<CloseMark />} onClose={onClose} />
          {children}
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
});
