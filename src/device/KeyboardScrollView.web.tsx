import type { PropsWithChildren } from 'react';
import { ScrollView } from 'react-native';
import type { KeyboardScrollViewProps } from './KeyboardScrollView';

export const KeyboardRoot = ({ children }: PropsWithChildren) => children;

/** A browser keeps the focused field in view by itself, and its window ends where the keyboard begins. */
export const KeyboardScrollView = ({ foot, bottomOffset, ...props }: KeyboardScrollViewProps) => (
  <>
    <ScrollView {...props} />
    {foot}
  </>
);
