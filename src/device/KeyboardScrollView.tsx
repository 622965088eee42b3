import type { PropsWithChildren, ReactNode } from 'react';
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

/** Follows the keyboard for all the views below. Android gives a window only one such listener. */
export const KeyboardRoot = ({ children }: PropsWithChildren) => (
  <KeyboardProvider statusBarTranslucent navigationBarTranslucent preserveEdgeToEdge>
    {children}
  </KeyboardProvider>
);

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
