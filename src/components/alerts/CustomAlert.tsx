import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PixelPerfect, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { Dialog } from './Dialog';

type CustomAlertProps = PropsWithChildren<{
  visible?: boolean;
  /** Called by the system's back control and by a tap beside the card. */
  onClosePress?: () => void;
  /** Off: a tap beside the card does nothing. */
  canCloseOnSpaceTotch?: boolean;
  styleWhiteView?: StyleProp<ViewStyle>;
  styleCont?: StyleProp<ViewStyle>;
}>;

/** A white card in the middle of the dimmed screen. */
export const CustomAlert = ({
  visible = true,
  onClosePress,
  canCloseOnSpaceTotch = true,
  styleWhiteView,
  styleCont,
  children,
}: CustomAlertProps) => (
  <Dialog
    visible={visible}
    onRequestClose={onClosePress}
    onTouchOutside={canCloseOnSpaceTotch ? onClosePress : undefined}
    style={[styles.screen, styleCont]}
  >
    <View style={[styles.card, styleWhiteView]}>{children}</View>
  </Dialog>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: 'rgba(113, 113, 113, 0.5)' },
  card: {
    width: WP(90),
    alignItems: 'center',
    padding: PixelPerfect(40),
    paddingBottom: PixelPerfect(10),
    borderRadius: 10,
    backgroundColor: theme.whiteColor,
  },
});
