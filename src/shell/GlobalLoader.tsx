import { Spinner } from '@/components/Spinner';
import { useAppSelector } from '@/core/store/store';
import { Window } from '@/device/Window';

/** Covers the screen while something that must not be disturbed is under way. */
export function GlobalLoader() {
  const isLoading = useAppSelector(state => state.misc.loading);
  return (
    <Window isPassing transparent animationType="fade" visible={isLoading} onRequestClose={() => {}}>
      <Spinner style={{ flex: 1 }} />
    </Window>
  );
}
