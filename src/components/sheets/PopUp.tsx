/*
 * Draws a modal in two parts, one above the other: a tinted space that closes on a tap, and the
 * sheet with the children and an optional cross. It keeps no state: the tap, the cross and the
 * modal's own close request go to the same callback, and the caller lowers the flag.
 */
import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { type ModalProps, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/components/alerts/Modal';
import { CloseButton } from '@/components/buttons/IconButton';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';

type PopUpProps = PropsWithChildren<{
  visible: boolean;
  /**
   * Without it the space above and the cross are still drawn, but pressing them has no effect.
   */
  onRequestClose?: () => void;
  /** The sheet's share of the screen against 1 for the space above it. */
  hightSize?: number;
  hasXCloseIcon?: boolean;
  animationType?: ModalProps['animationType'];
  /** Laid over the space above the sheet. */
  styleTouchable?: StyleProp<ViewStyle>;
  /** Laid over the area that holds the sheet. */
  styleCont?: StyleProp<ViewStyle>;
  /**
   * Laid over the sheet last, so a paddingBottom given here replaces the one for the safe area.
   */
  style?: StyleProp<ViewStyle>;
}>;

/** A sheet that its screen shows and hides through a flag. */
export function PopUp({
  visible,
  onRequestClose,
  hightSize = 1.5,
  hasXCloseIcon = true,
  animationType = 'fade',
  styleTouchable,
  styleCont,
  style,
  children,
}: PopUpProps) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();

  // The two parts share the height by flex: at 1.5 against 1 the sheet's part gets 1.5 / 2.5, or
  // 60 percent.
  return (
    <Modal transparent visible={visible} animationType={animationType} onRequestClose={onRequestClose}>
      <Pressable
        role="button"
        aria-label={t('dashboard.ownerFlow.close')}
        onPress={onRequestClose}
        style={[styles.tint, styles.above, styleTouchable]}
      />
      <View style={[styles.tint, { flex: hightSize }, styleCont]}>
        <View style={[styles.sheet, { paddingBottom: bottom }, style]}>
          {children}
          {hasXCloseIcon && <CloseButton onPress={onRequestClose} style={styles.cross} />}
        </View>
      </View>
    </Modal>
  );
}

/**
 * The tint lies under the sheet as well, so its rounded corners show the same shade as the space
 * above.
 */
const styles = StyleSheet.create({
  tint: { backgroundColor: 'rgba(29, 37, 45, 0.1)' },
  above: { flex: 1 },
  sheet: {
    flex: 1,
    paddingTop: 24,
    borderTopStartRadius: rS(24),
    borderTopEndRadius: rS(24),
    backgroundColor: KivoColors.white,
  },
  cross: { position: 'absolute', end: rS(24), top: rV(26) },
});
