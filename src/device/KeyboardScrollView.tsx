import { type PropsWithChildren, type ReactNode, useEffect } from 'react';
import { DeviceEventEmitter, Dimensions, Platform } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewProps,
  KeyboardEvents,
  KeyboardProvider,
  KeyboardStickyView,
} from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export type KeyboardScrollViewProps = KeyboardAwareScrollViewProps & {
  /** Stands under the view, and on the keyboard while that is open. */
  foot?: ReactNode;
};

/**
 * Android gives each dialog a window of its own, and the toolkit tells only of a keyboard over the main one. Dialogs
 * and sheets that make room for the keyboard hear of it from here, in the toolkit's words.
 */
function useKeyboardOfDialogs() {
  const { bottom } = useSafeAreaInsets();
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    const tell = (event: string, height: number) => {
      const { width, height: windowHeight } = Dimensions.get('window');
      const endCoordinates = { screenX: 0, screenY: windowHeight - height, width, height };
      DeviceEventEmitter.emit(event, { duration: 0, easing: 'keyboard', endCoordinates });
    };
    const subscriptions = [
      // The toolkit leaves out the phone's lower edge.
      KeyboardEvents.addListener('keyboardWillShow', ({ height }) =>
        tell('keyboardDidShow', height - bottom),
      ),
      KeyboardEvents.addListener('keyboardDidHide', () => tell('keyboardDidHide', 0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [bottom]);
}

/** Follows the keyboard for all the views below. Android gives a window only one such listener. */
export function KeyboardRoot({ children }: PropsWithChildren) {
  useKeyboardOfDialogs();
  return (
    <KeyboardProvider statusBarTranslucent navigationBarTranslucent preserveEdgeToEdge>
      {children}
    </KeyboardProvider>
  );
}

const roomForFoot = 80;

/** A scroll view that keeps the focused field above the keyboard, `bottomOffset` points higher if wanted. */
export function KeyboardScrollView({ foot, ...props }: KeyboardScrollViewProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      <KeyboardAwareScrollView bottomOffset={foot ? roomForFoot : 0} {...props} />
      {foot && <KeyboardStickyView offset={{ opened: bottom }}>{foot}</KeyboardStickyView>}
    </>
  );
}
