import {
  type ComponentType,
  type Context,
  type PropsWithChildren,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import {
  Animated,
  Keyboard,
  Modal,
  type ModalProps,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { countWindow, isScreenFree, MOVE_MS, watchSystemWindow } from './windows';

export type WindowProps = Omit<ModalProps, 'onDismiss' | 'presentationStyle'> & {
  /** Covers whatever is open for a moment, and takes nobody's place. */
  isPassing?: boolean;
};

/**
 * The toolkit's modal, made to open at any time. An iPhone presents one window above the screens, and drops or
 * freezes a second that comes while the first is there or leaving. So only a window that finds the screen
 * free is presented, and any other is laid over it.
 */
export function Window({ visible = true, ...props }: WindowProps) {
  const [isThere, setIsThere] = useState(visible);
  if (visible && !isThere) setIsThere(true);
  return isThere && <OpenWindow {...props} visible={visible} onGone={() => setIsThere(false)} />;
}

function OpenWindow({
  visible,
  transparent,
  animationType = 'none',
  isPassing,
  onShow,
  onRequestClose,
  onGone,
  children,
}: WindowProps & { onGone: () => void }) {
  const { height } = useWindowDimensions();
  const [way, setWay] = useState<'presented' | 'laidOver'>();
  const [isUnderSystem, setIsUnderSystem] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const [hasLeft, setHasLeft] = useState(false);

  useLayoutEffect(() => {
    setWay(!isPassing && isScreenFree() ? 'presented' : 'laidOver');
    if (isPassing) return;
    Keyboard.dismiss();
    return countWindow();
  }, [isPassing]);

  useLayoutEffect(() => watchSystemWindow(setIsUnderSystem), []);

  // Moved here and not by UIKit, which can't take a window away while it is still coming.
  const arrive = useEffectEvent(() => (visible ? (onShow as () => void)?.() : setHasLeft(true)));
  useEffect(() => {
    const duration = animationType === 'none' ? 0 : MOVE_MS;
    setHasLeft(false);
    Animated.timing(progress, { toValue: visible ? 1 : 0, duration, useNativeDriver: true }).start();
    const timer = setTimeout(arrive, duration);
    return () => clearTimeout(timer);
  }, [visible, animationType, progress]);

  // Taking away a window that a picker stands on would take the picker, and leave the window for good.
  const isHeld = way === 'presented' && isUnderSystem;
  useEffect(() => {
    if (!visible && hasLeft && !isHeld) onGone();
  }, [visible, hasLeft, isHeld, onGone]);

  const movement =
    animationType === 'slide'
      ? {
          transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }],
        }
      : { opacity: progress };
  const content = (
    <Animated.View
      pointerEvents={visible ? 'auto' : 'none'}
      onAccessibilityEscape={onRequestClose as () => void}
      style={[styles.whole, !transparent && styles.opaque, movement]}
    >
      {children}
    </Animated.View>
  );

  if (way === 'laidOver') return <LaidOver isHidden={isUnderSystem}>{content}</LaidOver>;
  return (
    way && (
      <Modal transparent>
        {/* A touch that arrives here shows that the system's window has gone, also if it never said so. */}
        <View style={styles.whole} collapsable={false} onTouchStart={() => setIsUnderSystem(false)}>
          {content}
        </View>
      </Modal>
    )
  );
}

// The toolkit's own means, missing from its types, to keep a list from taking itself for part of an outer one.
const OutsideLists = (Modal as unknown as { Context: ComponentType<PropsWithChildren> }).Context;
const OuterScrollView = (ScrollView as unknown as { Context: Context<null> }).Context;

/** Stands above everything, the system's windows too: for those it hides. */
const LaidOver = ({ isHidden, children }: PropsWithChildren<{ isHidden: boolean }>) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isHidden}>
    {/* No press goes on to what holds this window in the tree. As a view of its own this would hold the lists still. */}
    <View style={styles.unseen} onStartShouldSetResponder={() => true}>
      <View style={[styles.whole, isHidden && styles.hidden]} collapsable={false}>
        <OutsideLists>
          <OuterScrollView value={null}>{children}</OuterScrollView>
        </OutsideLists>
      </View>
    </View>
  </FullWindowOverlay>
);

const styles = StyleSheet.create({
  whole: { flex: 1 },
  unseen: { display: 'contents' },
  opaque: { backgroundColor: 'white' },
  hidden: { opacity: 0, pointerEvents: 'none' },
});
