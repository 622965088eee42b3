/*
 * Shows a PDF in a full-screen modal under a bar with a close button. `Pages` is mounted only
 * while the modal is visible and is keyed by the address, so reopening or another document starts
 * without the earlier failure. It draws either the document or a warning in its place.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/components/alerts/Modal';
import { CloseButton } from '@/components/buttons/IconButton';
import { WarningView } from '@/components/text/WarningView';
import { rS } from '@/core/theme/scale';
import { isWebAddress } from '@/device/openLink';
import { Pdf } from '@/device/Pdf';
import { XIconInCircle } from '@/icons/general';

type PDFViewProps = { source: { uri?: string | null }; visible: boolean; onRequestClose: () => void };

/** A PDF document over the whole screen. */
export function PDFView({ source, visible, onRequestClose }: PDFViewProps) {
  const { top } = useSafeAreaInsets();
  return (
    <Modal aria-label="PDF" visible={visible} animationType="slide" onRequestClose={onRequestClose}>
      <View style={[styles.bar, { paddingTop: top + 8 }]}>
        <CloseButton onPress={onRequestClose}>
          <XIconInCircle width={rS(35)} height={rS(35)} />
        </CloseButton>
      </View>
      {visible && <Pages key={source.uri} uri={source.uri} />}
    </Modal>
  );
}

function Pages({ uri }: PDFViewProps['source']) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  // Once set it stays set for this mount, so the document is not tried again until `Pages` is
  // mounted anew.
  const [hasFailed, setHasFailed] = useState(false);
  // An address that `isWebAddress` turns down gets the same warning as a failed load, without
  // `Pdf` being mounted. The hooks stay above this return because React needs them in the same
  // order on every render.
  if (hasFailed || !isWebAddress(uri))
    return <WarningView text={t('common.tryAgainError')} styleContainer={styles.failure} />;
  return (
    <Pdf uri={uri} onError={() => setHasFailed(true)} style={[styles.document, { marginBottom: bottom }]} />
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'flex-end', paddingHorizontal: 16, paddingBottom: 8 },
  failure: { margin: 16 },
  document: { flex: 1, width: '100%' },
});
