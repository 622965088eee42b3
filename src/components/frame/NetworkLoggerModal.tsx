import { useState, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/components/alerts/Modal';
import { CloseButton } from '@/components/buttons/IconButton';
import { Text } from '@/components/Text';
import { AppText } from '@/components/text/AppText';
import { type LoggedRequest, networkLog, readable } from '@/core/networkLog';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rF } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';
import { theme } from '@/core/theme/theme';
import { CloseIcon } from '@/icons/general';

type NetworkLoggerModalProps = { modalVisible: boolean; setModalVisible: (visible: boolean) => void };

/** The latest requests and their answers, for development builds. */
export default function NetworkLoggerModal({ modalVisible, setModalVisible }: NetworkLoggerModalProps) {
  const requests = useSyncExternalStore(networkLog.watch, networkLog.read);
  const { top, bottom } = useSafeAreaInsets();

  return (
    <Modal
      transparent
      visible={modalVisible}
      animationType="slide"
      onRequestClose={() => setModalVisible(!modalVisible)}
    >
      <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.bar}>
          <Text role="heading" style={styles.title}>
            Network logger
          </Text>
          <CloseButton onPress={() => setModalVisible(false)} style={styles.close}>
            <CloseIcon width={20} height={20} />
          </CloseButton>
        </View>
        <ScrollView contentContainerStyle={styles.list}>
          {requests.map(request => (
            <Entry key={request.id} request={request} />
          ))}
        </ScrollView>
      </View>
    </Modal>
  );
}

function Entry({ request }: { request: LoggedRequest }) {
  const [isOpen, setIsOpen] = useState(false);
  const { method, url, status, duration, sent, received } = request;
  const isGood = status !== undefined && status < 400;
  return (
    <Pressable role="button" aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.entry}>
      <AppText variation="smallButton_black" style={styles.code}>{`${method} ${url}`}</AppText>
      <AppText variation="smallText" style={[styles.code, !isGood && styles.failed]}>
        {duration === undefined ? '…' : `${status ?? 'no answer'} · ${duration} ms`}
      </AppText>
      {isOpen && (
        <AppText variation="smallText" selectable style={styles.code}>
          {[sent, received].filter(Boolean).map(readable).join('\n')}
        </AppText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: KivoColors.white },
  bar: { height: 50, justifyContent: 'center' },
  title: { textAlign: 'center', fontSize: rF(20), fontWeight: '600', color: theme.primaryColor },
  close: { position: 'absolute', end: 10 },
  list: { paddingHorizontal },
  entry: { gap: 4, paddingVertical: 12, borderBottomWidth: 1, borderColor: KivoColors.kivo_grey_200 },
  // Code reads from the left in every language.
  code: { alignSelf: 'stretch', writingDirection: 'ltr', textAlign: IS_RTL ? 'right' : 'left' },
  failed: { color: KivoColors.kivo_system_error_main },
});
