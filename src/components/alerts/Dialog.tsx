import { useTranslation } from 'react-i18next';
import { type ModalProps, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Modal } from './Modal';

type DialogProps = ModalProps & {
  /** Called by a tap beside the content; without it such a tap does nothing. */
  onTouchOutside?: () => void;
  /** Laid over the dimmed screen; this is where its tint and the place of the content are given. */
  style?: StyleProp<ViewStyle>;
};

/** The dimmed screen under every dialog, its content in the middle. */
export function Dialog({ onTouchOutside, style, animationType = 'fade', children, ...props }: DialogProps) {
  const { t } = useTranslation();
  return (
    <Modal transparent animationType={animationType} {...props}>
      <View style={[styles.screen, style]}>
        {onTouchOutside && (
          <Pressable
            role="button"
            aria-label={t('dashboard.ownerFlow.close')}
            onPress={onTouchOutside}
            style={StyleSheet.absoluteFill}
          />
        )}
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', alignItems: 'center', backgroundColor: 'rgba(0, 0, 0, 0.25)' },
});
