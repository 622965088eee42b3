import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Modal } from '@/components/alerts/Modal';
import { useFreeEdges } from '@/components/frame/freeEdges';
import { TopBar } from '@/components/frame/TopBar';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, IS_IOS, rS, rV } from '@/core/theme/scale';
import { CodeReader, type ScannedCode, useCameraPermission } from '@/device/CodeReader';

type QRCodeScannerProps = {
  isVisible: boolean;
  /** Is called for as long as a code is before the camera: the host decides when to close. */
  onQRScannerRead: (codes: ScannedCode[]) => void;
  onCloseScanner: () => void;
};

/** Reads a visitor's pass. It asks for the camera as soon as it is mounted, visible or not. */
export function QRCodeScanner({ isVisible, onQRScannerRead, onCloseScanner }: QRCodeScannerProps) {
  const { t } = useTranslation();
  const isAllowed = useCameraPermission();
  return (
    <Modal visible={isVisible} animationType={IS_IOS ? 'slide' : 'fade'} onRequestClose={onCloseScanner}>
      <TopBar name={t('scanQR1')} showNavigate bakcButtonPress={onCloseScanner} />
      <View style={styles.preview}>
        {/* The window takes a moment to leave, and must read nothing meanwhile. */}
        {isVisible && isAllowed && <CodeReader label={t('codeText')} onRead={onQRScannerRead} />}
      </View>
      <Instructions />
    </Modal>
  );
}

function Instructions() {
  const { t } = useTranslation();
  const { paddingBottom } = useFreeEdges();
  return (
    <View style={[styles.instructions, { marginBottom: paddingBottom }]}>
      <AppText variation="h5" style={styles.centred}>
        {t('placeQR1')}
      </AppText>
      <AppText variation="smallText" style={styles.centred}>
        {t('scanningStart')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  preview: {
    flex: 1,
    marginHorizontal: gutter,
    borderRadius: rS(16),
    overflow: 'hidden',
    backgroundColor: KivoColors.kivo_grey_100,
  },
  instructions: { gap: rV(8), paddingHorizontal: gutter, paddingVertical: rV(40) },
  centred: { textAlign: 'center' },
});
