import { ActivityIndicator, Modal } from 'react-native';
import { useAppSelector } from '@/core/store/store';
import { theme } from '@/core/theme/theme';

/** Covers the screen while something that must not be disturbed is under way. */
export function GlobalLoader() {
  const isLoading = useAppSelector(state => state.misc.loading);
  return (
    <Modal transparent animationType="fade" visible={isLoading} onRequestClose={() => {}}>
      <ActivityIndicator color={theme.primaryColor} style={{ flex: 1 }} />
    </Modal>
  );
}
