import { Modal } from 'react-native';
import { Spinner } from '@/components/Spinner';
import { useAppSelector } from '@/core/store/store';

/** Covers the screen while something that must not be disturbed is under way. */
export function GlobalLoader() {
  const isLoading = useAppSelector(state => state.misc.loading);
  return (
    <Modal transparent animationType="fade" visible={isLoading} onRequestClose={() => {}}>
      <Spinner style={{ flex: 1 }} />
    </Modal>
  );
}
