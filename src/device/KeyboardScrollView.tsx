import type { ReactNode } from 'react';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewProps,
  KeyboardProvider,
  KeyboardStickyView,
} from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export type KeyboardScrollViewProps = KeyboardAwareScrollViewProps & {
  /** Stands under the view, and on the keyboard while that is open. */
  foot?: ReactNode;
};

const roomForFoot = 80;

/** A scroll view that keeps the focused field above the keyboard, `bottomOffset` points higher if wanted. */
export function KeyboardScrollView({ foot, ...props }: KeyboardScrollViewProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardProvider statusBarTranslucent navigationBarTranslucent preserveEdgeToEdge>
      <KeyboardAwareScrollView bottomOffset={foot ? roomForFoot : 0} {...props} />
      {foot && <KeyboardStickyView offset={{ opened: bottom }}>{foot}</KeyboardStickyView>}
    </KeyboardProvider>
  );
}
