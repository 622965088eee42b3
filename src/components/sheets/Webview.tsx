import { StyleSheet } from 'react-native';
import { Modal } from '@/components/alerts/Modal';
import { CloseButton } from '@/components/buttons/IconButton';
import { SafeView } from '@/components/frame/SafeView';
import { rS, rV } from '@/core/theme/scale';
import { CloseIcon, XIconInCircle } from '@/icons/general';
import { HostedPage } from './HostedPage';
import { closeSheet, SHEET_TYPES, SheetModal } from './SheetModal';

type WebviewProps = { source?: { uri: string }; visible?: boolean; onRequestClose?: () => void };

/** A hosted page over the whole screen. */
export function Webview({ source, visible, onRequestClose }: WebviewProps) {
  return (
    <Modal visible={visible} animationType="slide" onRequestClose={onRequestClose}>
      <SafeView>
        <CloseButton onPress={onRequestClose} style={styles.circle}>
          <XIconInCircle width={rS(25)} height={rS(25)} />
        </CloseButton>
        <HostedPage uri={source?.uri} />
      </SafeView>
    </Modal>
  );
}

/** Hosted terms in the sheet "WEBVIEW". Without an address, opening it does nothing. */
export function TermsSheet({ uri }: { uri?: string }) {
  // It still holds the id, or the terms of a screen behind would open.
  if (!uri) return <SheetModal id={SHEET_TYPES.WEBVIEW} />;
  return (
    <SheetModal id={SHEET_TYPES.WEBVIEW} gestureEnabled={false} style={styles.sheet}>
      <CloseButton onPress={() => closeSheet(SHEET_TYPES.WEBVIEW)} style={styles.cross}>
        <CloseIcon width={24} height={24} />
      </CloseButton>
      <HostedPage uri={uri} />
    </SheetModal>
  );
}

const styles = StyleSheet.create({
  circle: { alignSelf: 'flex-start', margin: 10 },
  sheet: { height: '90%', paddingTop: rV(10) },
  cross: { alignSelf: 'flex-end', margin: 10 },
});
