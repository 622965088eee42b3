import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/components/alerts/Modal';
import { Pdf } from '@/device/Pdf';
import { XIconInCircle } from '@/icons/general';

type PDFViewProps = { source: { uri: string }; visible: boolean; onRequestClose: () => void };

/** A PDF document over the whole screen. */
export function PDFView({ source, visible, onRequestClose }: PDFViewProps) {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Modal visible={visible} animationType="slide" onRequestClose={onRequestClose}>
      <View style={[styles.bar, { paddingTop: top + 8 }]}>
        <Pressable
          role="button"
          aria-label={t('dashboard.ownerFlow.close')}
          hitSlop={8}
          onPress={onRequestClose}
        >
          <XIconInCircle width={32} height={32} />
        </Pressable>
      </View>
      {visible && <Pdf uri={source.uri} style={[styles.document, { marginBottom: bottom }]} />}
    </Modal>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'flex-end', paddingHorizontal: 16, paddingBottom: 8 },
  document: { flex: 1, width: '100%' },
});
