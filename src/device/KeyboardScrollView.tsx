import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewProps,
  KeyboardProvider,
} from 'react-native-keyboard-controller';

/** A scroll view that keeps the focused field above the keyboard, `bottomOffset` points higher if wanted. */
export const KeyboardScrollView = (props: KeyboardAwareScrollViewProps) => (
  <KeyboardProvider statusBarTranslucent navigationBarTranslucent preserveEdgeToEdge>
    <KeyboardAwareScrollView {...props} />
  </KeyboardProvider>
);
